export { Checkbox, type CheckboxProps } from './Checkbox';
export { CheckboxButton, type CheckboxButtonProps } from './CheckboxButton';
export type { ChipMenuProps } from './Chip';
export { Chip, type ChipProps } from './Chip';
export { RadioGroup } from './RadioGroup';
export { RadioItem, type RadioItemProps } from './RadioItem';
export { Rating, type RatingProps } from './Rating';
export { Spacer } from './Spacer';
export { iconsStylesConfigs, Switch, type SwitchProps, sizeStylesConfigs, thumbStylesConfigs } from './Switch';
