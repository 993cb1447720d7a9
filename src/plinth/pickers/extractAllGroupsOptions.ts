/*
 * Joins the groups' options into one list, group after group.
 */
import type { Option, OptionGroups, OptionValue } from './Option';

export function extractAllGroupsOptions<Value extends OptionValue>(groups: OptionGroups<Value>): Option<Value>[] {
  return Object.values(groups).flat();
}
