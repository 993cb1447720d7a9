import { type PropsWithChildren, useSyncExternalStore } from 'react';

import { flagService } from '@/services/flags/flagService';

import { featureFlagDefaults } from './featureFlagDefaults';
import { LaunchDarklyProviderContext } from './LaunchDarklyProviderContext';
import { useAsyncStorageOverrides } from './useAsyncStorageOverrides';
import { useFlagTargeting } from './useFlagTargeting';

export function OrderLaunchDarklyProvider({ children }: PropsWithChildren) {
  const servedFlags = useSyncExternalStore(flagService.subscribe, flagService.getFlags, flagService.getFlags);
  const { isReady, isTargetingContextSet, setTargetingContext } = useFlagTargeting();
  const { overrides, assignFeatureFlagOverrides, clearFeatureFlagOverrides } = useAsyncStorageOverrides();

  return (
    <LaunchDarklyProviderContext
      value={{
        isLaunchDarklyReady: isReady,
        isLaunchDarklyTargetingContextSet: isTargetingContextSet,
        setTargetingContext,
        track: flagService.track,
        servedFlags,
        flagOverrides: overrides,
        defaultFlags: featureFlagDefaults,
        overrideFeatureFlag: (key, value) => assignFeatureFlagOverrides({ [key]: value }),
        clearFeatureFlagOverrides,
      }}
    >
      {children}
    </LaunchDarklyProviderContext>
  );
}
