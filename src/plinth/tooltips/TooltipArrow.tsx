import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { Placement } from '../placement/Placement';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';

/** How far the arrow reaches into the bubble, so that only its point shows. */
export const TOOLTIP_ARROW_OFFSET = -9;

const SIZE = 14;

const shadowOffset = (width: number, height: number, shadowOpacity: number): ViewStyle => ({
  shadowOffset: { width, height },
  shadowOpacity,
});

const sides: Readonly<Record<Placement, ViewStyle>> = {
  top: { marginTop: TOOLTIP_ARROW_OFFSET, ...shadowOffset(3, 3, 0.15) },
  right: { marginRight: TOOLTIP_ARROW_OFFSET, ...shadowOffset(-3, 3, 0.06) },
  bottom: { marginBottom: TOOLTIP_ARROW_OFFSET, ...shadowOffset(-3, -3, 0.03) },
  left: { marginLeft: TOOLTIP_ARROW_OFFSET, ...shadowOffset(3, -3, 0.06) },
};

export function TooltipArrow({ placement }: { placement: Placement }) {
  return <View testID="ot-tooltip-arrow" style={[styles.arrow, sides[placement]]} />;
}

const styles = StyleSheet.create({
  arrow: {
    ...ELEVATIONS[4],
    flexShrink: 0,
    width: SIZE,
    height: SIZE,
    borderRadius: 2,
    backgroundColor: COLORS.NEUTRAL_7,
    transform: [{ rotate: '45deg' }],
    pointerEvents: 'none',
  },
});
