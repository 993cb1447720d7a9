/*
 * Turns the state of a field into two style lists, one for the outer container and one for the
 * wrapper that draws the border. The hook keeps no state of its own: it picks from styles that are
 * created once with the module, and conditions that don't hold leave `false` in the list, which
 * React Native ignores.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import type { LabelOffset } from './calculatedFloatingLabelPosition';
import { FLOATING_LABEL_OFFSET } from './textFieldConstants';

type FieldState = {
  isActive: boolean;
  isMultiline: boolean;
  isDisabled: boolean;
  isInvalid: boolean;
  hasFloatingLabel: boolean;
  /**
   * Only a number changes the container's padding: 6 gives 12 + 6 = 18. A `LabelOffset` object
   * leaves it as it is.
   */
  labelOffset?: number | LabelOffset;
};

export function useConditionalStyles({
  isActive,
  isMultiline,
  isDisabled,
  isInvalid,
  hasFloatingLabel,
  labelOffset,
}: FieldState): Readonly<Record<'container' | 'wrapper', StyleProp<ViewStyle>>> {
  // Later entries win, so the order ranks the states: invalid overrides active, and disabled
  // overrides both. The multiline variants set `borderColor` as well, because the plain ones
  // colour only the bottom edge.
  return {
    container: [
      hasFloatingLabel && styles.containerWithLabel,
      typeof labelOffset === 'number' && { paddingTop: FLOATING_LABEL_OFFSET + labelOffset },
    ],
    wrapper: [
      styles.wrapper,
      webWrapper,
      isMultiline && styles.multilineWrapper,
      isActive && styles.wrapperActive,
      isInvalid && styles.wrapperInvalid,
      isDisabled && styles.wrapperDisabled,
      isMultiline && isActive && styles.multilineWrapperActive,
      isMultiline && isInvalid && styles.multilineWrapperInvalid,
      isMultiline && isDisabled && styles.multilineWrapperDisabled,
    ],
  };
}

const webWrapper = webOnlyStyles({ cursor: 'text', outlineWidth: 0, transition: TRANSITIONS.presets.colors });

const styles = StyleSheet.create({
  containerWithLabel: { paddingTop: FLOATING_LABEL_OFFSET },
  wrapper: {
    position: 'relative',
    width: '100%',
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: COLORS.GRAY,
  },
  multilineWrapper: { borderWidth: 1, borderColor: COLORS.GRAY, borderRadius: RADIUS.small, padding: SIZES[2] },
  wrapperActive: { borderBottomColor: COLORS.TEXT_COLOR },
  wrapperInvalid: { borderBottomColor: COLORS.CAUTION },
  wrapperDisabled: { borderBottomColor: COLORS.GRAY, borderStyle: 'dashed', opacity: 1 },
  multilineWrapperActive: { borderColor: COLORS.TEXT_COLOR },
  multilineWrapperInvalid: { borderColor: COLORS.CAUTION },
  multilineWrapperDisabled: { borderColor: COLORS.GRAY },
});
