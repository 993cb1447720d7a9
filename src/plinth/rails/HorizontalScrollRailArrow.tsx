import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { IconLink, type IconLinkProps } from '../icons/IconLink';
import { TRANSITIONS } from '../theme/transitions';

export type HorizontalScrollRailArrowProps = Pick<
  IconLinkProps,
  'name' | 'color' | 'accessibilityLabel' | 'onPress'
> & {
  /** The item that the arrow leads to, or −1. */
  itemIndexSV: SharedValue<number>;
};

export const RAIL_ARROW_SIZE = 22;

export function HorizontalScrollRailArrow({ itemIndexSV, ...props }: HorizontalScrollRailArrowProps) {
  const state = useAnimatedStyle(() => {
    const leadsOn = itemIndexSV.get() !== -1;
    return {
      opacity: withTiming(leadsOn ? 1 : 0.2, { duration: TRANSITIONS.short }),
      pointerEvents: leadsOn ? 'auto' : 'none',
    };
  });
  return (
    <Animated.View style={state}>
      <IconLink {...props} width={RAIL_ARROW_SIZE} height={RAIL_ARROW_SIZE} iconSize={RAIL_ARROW_SIZE} />
    </Animated.View>
  );
}
