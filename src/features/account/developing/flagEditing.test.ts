/*
 * Checks how typed text becomes a flag's value and back, and how flags are ordered and searched.
 */
import { featureFlagDefaults } from '@/domain/flags/featureFlagDefaults';

import { filterFlags, getFlagValue, orderFlags, showFlagValue } from './flagEditing';

it.each([
  ['true', true],
  ['12', 12],
  ['{"days": [1]}', { days: [1] }],
  ['"12"', '12'],
  ['abc', 'abc'],
  ['', ''],
])('reads %j as %j', (text, value) => {
  expect(getFlagValue(text)).toEqual(value);
  // The string "12" doesn't survive the round trip: it is shown without quotes, so reading it
  // again gives the number 12.
  expect(getFlagValue(showFlagValue(value))).toEqual(text === '"12"' ? 12 : value);
});

it('lists all flags by name, those changed on this device first, and finds them in any spelling', () => {
  // The null still counts as an override, because orderFlags looks for the key and not at its
  // value.
  const names = orderFlags(featureFlagDefaults, { 'permanent-sierra-enabled': null });
  expect(names).toHaveLength(Object.keys(featureFlagDefaults).length);
  expect(names[0]).toBe('permanent-sierra-enabled');
  expect(names.slice(1)).toEqual(names.slice(1).toSorted((first, second) => first.localeCompare(second)));
  expect(filterFlags(names, 'SIERRA')).toContain('permanent-sierra-enabled');
});
