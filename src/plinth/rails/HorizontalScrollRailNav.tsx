import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedReaction, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { FadeView } from '../images/FadeView';
import { LabelText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import type { SectionHeaderProps } from './SectionHeader';

type HorizontalScrollRailArrowProps = Pick<IconLinkProps, 'name' | 'color' | 'accessibilityLabel' | 'onPress'> & {
  /** The index of the item to which the arrow scrolls; −1 for none. */
  itemIndexSV: SharedValue<number>;
};

const RAIL_ARROW_SIZE = 22;

function HorizontalScrollRailArrow({ itemIndexSV, ...props }: HorizontalScrollRailArrowProps) {
  const [isAtEnd, setIsAtEnd] = useState(true);
  useAnimatedReaction(
    () => itemIndexSV.get() === -1,
    (isNow, was) => {
      if (isNow !== (was ?? true)) scheduleOnRN(setIsAtEnd, isNow);
    },
  );
  const state = useAnimatedStyle(() => {
    const leadsOn = itemIndexSV.get() !== -1;
    return {
      opacity: withTiming(leadsOn ? 1 : 0.2, { duration: TRANSITIONS.short }),
      pointerEvents: leadsOn ? 'auto' : 'none',
    };
  });
  return (
    <Animated.View style={state}>
      <IconLink
        {...props}
        ariaDisabled={isAtEnd}
        tabIndex={isAtEnd ? -1 : 0}
        width={RAIL_ARROW_SIZE}
        height={RAIL_ARROW_SIZE}
        iconSize={RAIL_ARROW_SIZE}
      />
    </Animated.View>
  );
}

export type HorizontalScrollRailNavProps = {
  count?: number;
  showNavControls?: boolean;
  prevBtnA11yLabel?: string;
  nextBtnA11yLabel?: string;
  headerPalette?: SectionHeaderProps['palette'];
  /** The indexes of the items to which the arrows scroll; −1 for none. */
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

export function HorizontalScrollRailCount({ count }: { count?: number }) {
  if (!count) return null;
  return (
    <View style={styles.circle}>
      <LabelText size={1} maxFontSizeMultiplier={1.2}>
        {count}
      </LabelText>
    </View>
  );
}

const styles = StyleSheet.create({
  // The height of the arrows, so that nothing moves when they appear.
  row: { flexDirection: 'row', alignItems: 'center', minHeight: RAIL_ARROW_SIZE },
  arrows: { flexDirection: 'row', gap: SIZES[4], marginLeft: SIZES[4] },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZES[7],
    height: SIZES[7],
    borderWidth: 1,
    borderColor: COLORS.BLACK,
    borderRadius: SIZES[7],
  },
});
