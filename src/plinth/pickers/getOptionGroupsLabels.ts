/*
 * Makes each group's name an option, as both label and value.
 */
import type { Option, OptionGroups } from './Option';

export function getOptionGroupsLabels(groups: OptionGroups): Option<string>[] {
  return Object.keys(groups).map((name) => ({ label: name, value: name }));
}
