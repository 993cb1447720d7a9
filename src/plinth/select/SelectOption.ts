/*
 * Adds to a picker's option whether it is disabled.
 */
import type { Option, OptionValue } from '../pickers/options';

export type SelectOption<Value extends OptionValue = OptionValue> = Option<Value> & { disabled?: boolean };
