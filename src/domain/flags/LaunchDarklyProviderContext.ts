/*
 * Declares what components can read and change about feature flags, and the React context that
 * carries it. Served values, overrides and defaults stay three separate records that nothing here
 * merges, so a reader must choose between them.
 */
import { createContext } from 'react';

import { noop } from '@/common/functions/noop';
import type { FlagRecord, FlagService, TargetingContext } from '@/services/flags/flagService';

import { type FeatureFlags, featureFlagDefaults } from './featureFlagDefaults';

export interface LaunchDarklyState {
  isLaunchDarklyReady: boolean;
  isLaunchDarklyTargetingContextSet: boolean;
  setTargetingContext(context: TargetingContext): void;
  track: FlagService['track'];
  servedFlags: FlagRecord;
  flagOverrides: FlagRecord;
  defaultFlags: FeatureFlags;
  /**
   * The types accept any key, so a mistyped one still compiles.
   */
  overrideFeatureFlag(key: string, value: unknown): void;
  clearFeatureFlagOverrides(): void;
}

/** Outside the provider every flag has its default. */
export const LaunchDarklyProviderContext = createContext<LaunchDarklyState>({
  isLaunchDarklyReady: false,
  isLaunchDarklyTargetingContextSet: false,
  setTargetingContext: noop,
  track: noop,
  servedFlags: {},
  flagOverrides: {},
  defaultFlags: featureFlagDefaults,
  overrideFeatureFlag: noop,
  clearFeatureFlagOverrides: noop,
});
