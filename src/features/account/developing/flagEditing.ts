import type { FeatureFlagKey, FeatureFlags } from '@/domain/flags/featureFlagDefaults';
import type { FlagRecord } from '@/services/flags/flagService';

const checkIfKeyOf =
  (flags: FeatureFlags) =>
  (key: string): key is FeatureFlagKey =>
    key in flags;

/** Sorts the flags by name. Those with a value for this device come first. */
export function orderFlags(defaults: FeatureFlags, overrides: FlagRecord): FeatureFlagKey[] {
  const names = Object.keys(defaults)
    .filter(checkIfKeyOf(defaults))
    .sort((first, second) => first.localeCompare(second));
  return [...names.filter((name) => name in overrides), ...names.filter((name) => !(name in overrides))];
}

export function filterFlags(names: readonly FeatureFlagKey[], filter: string): FeatureFlagKey[] {
  return names.filter((name) => name.toLowerCase().includes(filter.trim().toLowerCase()));
}

export function showFlagValue(value: unknown): string {
  return typeof value === 'string' ? value : JSON.stringify(value, null, 2);
}

/** A text that isn't valid JSON is taken as it is, so that testers needn't type quotes. */
export function getFlagValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
