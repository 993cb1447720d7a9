import type { Option, OptionGroups, OptionValue } from './Option';

/** The first group that holds the value, with its options; empty when none does. */
export function getSelectedValueParentGroup<Value extends OptionValue>(
  groups: OptionGroups<Value>,
  value: Value | undefined,
): [name: string, options: readonly Option<Value>[]] | [] {
  return Object.entries(groups).find(([, options]) => options.some((option) => option.value === value)) ?? [];
}
