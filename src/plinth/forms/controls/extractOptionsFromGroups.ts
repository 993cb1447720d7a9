import type { OptionValue } from '../../pickers/Option';
import type { SelectOption } from '../../select/SelectOption';
import type { SelectOptionGroups } from './SelectOptionGroups';

/** All options in one list, each with the name of its group before its own: "Today, 12:30PM". */
export function extractOptionsFromGroups<Value extends OptionValue>(
  groups: SelectOptionGroups<Value>,
): SelectOption<Value>[] {
  return Object.entries(groups).flatMap(([name, options]) =>
    options.map((option) => ({ ...option, label: option.label ? `${name}, ${option.label}` : name })),
  );
}
