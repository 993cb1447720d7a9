import type { OptionValue } from '../../pickers/Option';
import type { SelectOption } from '../../select/SelectOption';

/** Lists of options by the name of their group. */
export type SelectOptionGroups<Value extends OptionValue = OptionValue> = Readonly<
  Record<string, readonly SelectOption<Value>[]>
>;
