import { webOnlyProps, webOnlyStyles } from '@/device/platform/platform';

import { focusRing } from '../theme/focusRing';
import { getAriaState } from '../theme/pressables';
import { SIZES } from '../theme/sizes';

/** A focus ring for rows in a list that cuts off everything outside its edges. */
export const innerFocusRing = [focusRing, webOnlyStyles({ outlineOffset: -2 })];

/** The height of every row. A wheel calculates its rows' positions from it. */
export const PICKER_OPTION_HEIGHT = 40;

export const PICKER_OPTIONS_WRAPPER_HEIGHT = 200;

/** Puts the first row into the middle of the wheel. */
export const PICKER_OPTIONS_WRAPPER_TOP_OFFSET = 80;

export const PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM = SIZES[6];

export const PICKER_OPTIONS_WRAPPER_GAP_SM = SIZES[1];

/** The state of a row that is a button. In a browser, a button can be "pressed", but not "selected". */
export function getSelectedRowState(isSelected: boolean) {
  return {
    ...getAriaState({ selected: isSelected }),
    ...webOnlyProps({ 'aria-selected': undefined, 'aria-pressed': isSelected }),
  };
}
