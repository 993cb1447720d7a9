export { BackButton, type BackButtonProps } from './BackButton';
export { Button, type ButtonProps } from './Button';
export { BagIcon, ButtonBag, type ButtonBagProps } from './ButtonBag';
export { ButtonCenterLocation, DEFAULT_A11Y_HINT, DEFAULT_A11Y_LABEL } from './ButtonCenterLocation';
export { ButtonFluid } from './ButtonFluid';
export { ButtonGroup, type ButtonGroupOption, type ButtonGroupProps } from './ButtonGroup';
export { type ButtonPalette, ValidButtonPalettes } from './ButtonPalette';
export {
  BUTTON_SEARCH_DEFAULT_A11Y_HINT,
  BUTTON_SEARCH_DEFAULT_A11Y_LABEL,
  BUTTON_SEARCH_DEFAULT_TEXT,
  ButtonSearch,
} from './ButtonSearch';
export { BUTTON_PROPS_BY_TYPE, ButtonZoom, type ButtonZoomProps } from './ButtonZoom';
export type { ButtonSize } from './buttonSizes';
export { TagLabel, type TagLabelProps } from './TagLabel';
