import { SelectListContainer } from './SelectListContainer';
import { SelectListOption } from './SelectListOption';
import { SelectListOptionIcon } from './SelectListOptionIcon';
import { SelectListOptionLabel } from './SelectListOptionLabel';

/** A scrolling choice of one. Its owner assembles it and keeps what is selected. */
export const SelectList = {
  Container: SelectListContainer,
  Option: SelectListOption,
  OptionLabel: SelectListOptionLabel,
  OptionIcon: SelectListOptionIcon,
} as const;
