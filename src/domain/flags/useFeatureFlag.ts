import type { FeatureFlagKey, FeatureFlags } from './featureFlagDefaults';
import { resolveFeatureFlag } from './resolveFeatureFlag';
import { useLaunchDarkly } from './useLaunchDarkly';

/** The flag's value for whoever holds the phone: a local override, else what the flag service says, else the default. */
export function useFeatureFlag<Key extends FeatureFlagKey>(key: Key): FeatureFlags[Key] {
  const { flagOverrides, servedFlags } = useLaunchDarkly();
  return resolveFeatureFlag(key, [flagOverrides, servedFlags]);
}
