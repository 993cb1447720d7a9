export { BirthdayPicker, type BirthdayPickerProps } from './controls/BirthdayPicker';
export { extractOptionsFromGroups } from './controls/extractOptionsFromGroups';
export { Picker, type PickerProps } from './controls/Picker';
export { ResponsiveSelect, type ResponsiveSelectProps } from './controls/ResponsiveSelect';
export { removeDisabledOptionsFromGroups } from './controls/removeDisabledOptionsFromGroups';
export type { SelectOptionGroups } from './controls/SelectOptionGroups';
export { Stepper, type StepperProps } from './controls/Stepper';
export { Form } from './Form';
export { getFormattedLabelOfDate } from './getFormattedLabelOfDate';
