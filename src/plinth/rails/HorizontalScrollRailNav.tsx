import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { FadeView } from '../images/FadeView';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { HorizontalScrollRailArrow, RAIL_ARROW_SIZE } from './HorizontalScrollRailArrow';
import { HorizontalScrollRailCount } from './HorizontalScrollRailCount';
import type { SectionHeaderProps } from './SectionHeader';

export type HorizontalScrollRailNavProps = {
  count?: number;
  showNavControls?: boolean;
  prevBtnA11yLabel?: string;
  nextBtnA11yLabel?: string;
  headerPalette?: SectionHeaderProps['palette'];
  /** The items that the arrows lead to, or −1. */
  prevItemIndexSV: SharedValue<number>;
  nextItemIndexSV: SharedValue<number>;
  onPrevBtnPress: () => void;
  onNextBtnPress: () => void;
};

export function HorizontalScrollRailNav({
  count,
  showNavControls = false,
  prevBtnA11yLabel = 'Previous item',
  nextBtnA11yLabel = 'Next item',
  headerPalette = 'dark',
  prevItemIndexSV,
  nextItemIndexSV,
  onPrevBtnPress,
  onNextBtnPress,
}: HorizontalScrollRailNavProps) {
  const color = headerPalette === 'light' ? COLORS.WHITE : COLORS.BLACK;
  const presence = useAnimatedStyle(() => ({
    display: prevItemIndexSV.get() === -1 && nextItemIndexSV.get() === -1 ? 'none' : 'flex',
  }));
  return (
    <View style={styles.row}>
      <HorizontalScrollRailCount count={count} />
      <FadeView show={showNavControls}>
        <Animated.View style={[styles.arrows, presence]}>
          <HorizontalScrollRailArrow
            name="IconArrowLeft"
            color={color}
            accessibilityLabel={prevBtnA11yLabel}
            itemIndexSV={prevItemIndexSV}
            onPress={onPrevBtnPress}
          />
          <HorizontalScrollRailArrow
            name="IconArrowRight"
            color={color}
            accessibilityLabel={nextBtnA11yLabel}
            itemIndexSV={nextItemIndexSV}
            onPress={onNextBtnPress}
          />
        </Animated.View>
      </FadeView>
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the arrows, so that nothing moves when they come.
  row: { flexDirection: 'row', alignItems: 'center', minHeight: RAIL_ARROW_SIZE },
  arrows: { flexDirection: 'row', gap: SIZES[4], marginLeft: SIZES[4] },
});
