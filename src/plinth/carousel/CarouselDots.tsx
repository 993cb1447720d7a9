import { StyleSheet, View } from 'react-native';

import { SIZES } from '../theme/sizes';
import { CarouselDot } from './CarouselDot';
import { DotsIndicator } from './DotsIndicator';
import { type DotColors, dotColors } from './dotColors';

export type CarouselDotsProps = {
  slidesCount: number;
  activeSlideIndex: number;
  /** Of each dot, followed by the number of its slide. */
  accessibilityLabel: string;
  accessibilityHint?: string;
  colors?: DotColors;
  layout?: 'standard' | 'compact';
  onPress: (slideIndex: number) => void;
};

/** With more slides than this the dots only show where one is. */
const MAX_PRESSABLE_DOTS = 5;

export function CarouselDots({
  slidesCount,
  activeSlideIndex,
  accessibilityLabel,
  accessibilityHint,
  colors = dotColors,
  layout = 'standard',
  onPress,
}: CarouselDotsProps) {
  return (
    <View style={[styles.row, layout === 'compact' ? styles.compact : styles.standard]}>
      {slidesCount > MAX_PRESSABLE_DOTS ? (
        <DotsIndicator
          active={activeSlideIndex}
          length={slidesCount}
          activeColor={colors.active.idle}
          inactiveColor={colors.inactive.idle}
        />
      ) : (
        Array.from({ length: slidesCount }, (_, index) => (
          <CarouselDot
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its position
            key={index}
            isActive={index === activeSlideIndex}
            colors={colors}
            accessibilityLabel={`${accessibilityLabel} ${index + 1}`}
            accessibilityHint={accessibilityHint && `${accessibilityHint} ${index + 1}`}
            onPress={() => onPress(index)}
          />
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', paddingVertical: SIZES[1] },
  compact: { marginBottom: SIZES[5] },
  standard: { marginVertical: SIZES[6] },
});
