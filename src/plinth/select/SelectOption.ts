import type { Option, OptionValue } from '../pickers/Option';

export type SelectOption<Value extends OptionValue = OptionValue> = Option<Value> & { disabled?: boolean };
