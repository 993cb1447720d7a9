export { BirthdayPicker, type BirthdayPickerProps } from './controls/BirthdayPicker';
export { Picker, type PickerProps } from './controls/Picker';
export type { SelectOptionGroups } from './controls/ResponsiveSelect';
export {
  extractOptionsFromGroups,
  ResponsiveSelect,
  type ResponsiveSelectProps,
  removeDisabledOptionsFromGroups,
} from './controls/ResponsiveSelect';
export { Stepper, type StepperProps } from './controls/Stepper';
export { Form } from './Form';
export { getFormattedLabelOfDate } from './getFormattedLabelOfDate';
