import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

import { focusRing } from '../theme/focusRing';
import { getAriaState } from '../theme/pressables';
import { SIZES } from '../theme/sizes';

/** For rows whose list cuts off what stands out at its sides. */
export const innerFocusRing = [focusRing, webOnlyStyles({ outlineOffset: -2 })];

/** Every row is this high, whatever it holds: a wheel finds its rows by counting. */
export const PICKER_OPTION_HEIGHT = 40;

export const PICKER_OPTIONS_WRAPPER_HEIGHT = 200;

/** Puts the first row into the middle of the wheel. */
export const PICKER_OPTIONS_WRAPPER_TOP_OFFSET = 80;

export const PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM = SIZES[6];

export const PICKER_OPTIONS_WRAPPER_GAP_SM = SIZES[1];

/** For rows that are buttons: in a browser a button can't be selected, but pressed. */
export function getSelectedRowState(isSelected: boolean) {
  return {
    ...getAriaState({ selected: isSelected }),
    ...webOnlyProps({ 'aria-selected': undefined, 'aria-pressed': isSelected }),
  };
}
