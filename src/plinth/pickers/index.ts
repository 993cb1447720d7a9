export type { Option, OptionGroups, OptionValue } from './options';
export { PickerContainer, type PickerContainerProps, type PickerFrameProps } from './PickerContainer';
export { PickerControl, type PickerControlHandle, type PickerControlProps } from './PickerControl';
export { PickersGroup, type PickersGroupProps } from './PickersGroup';
export { usePickerState } from './usePickerState';
