export { ListBox } from './ListBox';
export { ListBoxOption, type ListBoxOptionProps } from './ListBoxOption';
export { Select, type SelectProps } from './Select';
export type { SelectOption } from './SelectOption';
