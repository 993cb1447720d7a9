import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { FadeView } from '../images/FadeView';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { HorizontalScrollRailArrow } from './HorizontalScrollRailArrow';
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

// A browser would still let the keyboard find what is only transparent.
const shown = { opacity: 1, pointerEvents: 'auto', ...webOnlyStyles({ visibility: 'visible' }) } as const;
const hidden = { opacity: 0, pointerEvents: 'none', ...webOnlyStyles({ visibility: 'hidden' }) } as const;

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
  const presence = useAnimatedStyle(() =>
    prevItemIndexSV.get() === -1 && nextItemIndexSV.get() === -1 ? hidden : shown,
  );
  return (
    <View style={styles.row}>
      <HorizontalScrollRailCount count={count} />
      <FadeView show={showNavControls}>
        <Animated.View style={[styles.row, presence]}>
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

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: SIZES[4] } });
