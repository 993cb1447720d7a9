import type { FlagRecord } from '@/services/flags/flagService';

import { type FeatureFlagKey, type FeatureFlags, featureFlagDefaults } from './featureFlagDefaults';
import { useLaunchDarkly } from './OrderLaunchDarklyProvider';

/** The flag's value: a local override, else the flag service's value for this customer or guest, else the default. */
export function useFeatureFlag<Key extends FeatureFlagKey>(key: Key): FeatureFlags[Key] {
  const { flagOverrides, servedFlags } = useLaunchDarkly();
  return resolveFeatureFlag(key, [flagOverrides, servedFlags]);
}

function getKind(value: unknown): string {
  if (Array.isArray(value)) return 'list';
  return value === null ? 'null' : typeof value;
}

function checkIfOfSameKind<Value>(value: unknown, example: Value): value is Value {
  return getKind(value) === getKind(example);
}

/**
 * Takes the first source that has a value for the key; the default comes last. A value of another type than the
 * default's is skipped, so that a typing error in the override editor can't crash a screen.
 */
function resolveFeatureFlag<Key extends FeatureFlagKey>(key: Key, sources: readonly FlagRecord[]): FeatureFlags[Key] {
  const fallback = featureFlagDefaults[key];
  for (const source of sources) {
    const value = source[key];
    if (checkIfOfSameKind(value, fallback)) return value;
  }
  return fallback;
}
