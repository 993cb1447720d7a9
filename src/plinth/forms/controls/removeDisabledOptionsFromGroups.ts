import type { OptionValue } from '../../pickers/Option';
import type { SelectOptionGroups } from './SelectOptionGroups';

/** What is left of each group. One that has nothing to choose stays, so that one can see that. */
export function removeDisabledOptionsFromGroups<Value extends OptionValue>(
  groups: SelectOptionGroups<Value>,
): SelectOptionGroups<Value> {
  return Object.fromEntries(
    Object.entries(groups).map(([name, options]) => [name, options.filter(({ disabled }) => !disabled)]),
  );
}
