import { webOnlyProps } from '@/device/platform/webOnlyProps';

import { getAriaState } from '../theme/getAriaState';

/** For rows that are buttons: in a browser a button can't be selected, but pressed. */
export function getSelectedRowState(isSelected: boolean) {
  return {
    ...getAriaState({ selected: isSelected }),
    ...webOnlyProps({ 'aria-selected': undefined, 'aria-pressed': isSelected }),
  };
}
