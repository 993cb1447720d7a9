import type { Ref } from 'react';
import { type HostInstance, StyleSheet, View, type ViewProps } from 'react-native';

import { FadeView } from '../images/FadeView';
import type { Placement } from '../placement/Placement';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TooltipArrow } from './TooltipArrow';

export type TooltipProps = Pick<ViewProps, 'onLayout'> & {
  ref?: Ref<HostInstance>;
  shouldShowTooltip: boolean;
  /** The side of its trigger on which the bubble stands: the arrow points the other way. */
  placement: Placement;
  text?: string;
  /** Of the text, for what it describes. */
  nativeID?: string;
};

export const TOOLTIP_FADE_DURATION = 100;

const directions = { top: 'column', right: 'row-reverse', bottom: 'column-reverse', left: 'row' } as const;

export function Tooltip({ ref, shouldShowTooltip, placement, text, nativeID, onLayout }: TooltipProps) {
  return (
    <FadeView show={shouldShowTooltip} duration={TOOLTIP_FADE_DURATION}>
      <View ref={ref} onLayout={onLayout} style={[styles.frame, { flexDirection: directions[placement] }]}>
        <View style={styles.bubble}>
          <BodyText size={4} id={nativeID} testID="ot-with-tooltip-text">
            {text}
          </BodyText>
        </View>
        <TooltipArrow placement={placement} />
      </View>
    </FadeView>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', padding: 10 },
  bubble: {
    ...ELEVATIONS[4],
    maxWidth: 180,
    paddingVertical: SIZES[2],
    paddingHorizontal: SIZES[3],
    borderRadius: RADIUS.small,
    backgroundColor: COLORS.NEUTRAL_7,
  },
});
