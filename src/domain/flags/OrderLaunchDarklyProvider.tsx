import { createContext, type PropsWithChildren, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { noop } from '@/common/functions/functions';
import { getStoredText, useAsyncStorage } from '@/device/storage/storage';
import { type FlagRecord, type FlagService, flagService, type TargetingContext } from '@/services/flags/flagService';
import { settleWithin } from '@/services/outside/requests';

import { type FeatureFlags, featureFlagDefaults } from './featureFlagDefaults';

interface LaunchDarklyState {
  isLaunchDarklyReady: boolean;
  isLaunchDarklyTargetingContextSet: boolean;
  setTargetingContext(context: TargetingContext): void;
  track: FlagService['track'];
  servedFlags: FlagRecord;
  flagOverrides: FlagRecord;
  defaultFlags: FeatureFlags;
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

export const CONFIG = {
  /** How long the flag service may hold up the start. */
  INIT_TIMEOUT_IN_SECONDS: 10,
  FEATURE_FLAG_OVERRIDES_STORAGE_KEY: 'FEATURE_FLAG_OVERRIDES',
} as const;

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

/**
 * Asks the flag service for the values of whoever holds the phone, and says how far the service has come. It starts
 * with a guest's values, while the app still finds out who that is.
 */
function useFlagTargeting() {
  const [context, setTargetingContext] = useState<TargetingContext>();
  const [isReady, setIsReady] = useState(false);
  const [isTargetingContextSet, setIsTargetingContextSet] = useState(false);
  // One limit for both waits: a service that can't be reached holds up the start once, not twice.
  const [deadline] = useState(() => Date.now() + CONFIG.INIT_TIMEOUT_IN_SECONDS * 1000);

  useEffect(() => {
    const patience = Math.max(0, deadline - Date.now());
    settleWithin(patience, flagService.identify(context ?? {})).then(() => {
      setIsReady(true);
      if (context) setIsTargetingContextSet(true);
    });
  }, [context, deadline]);

  return { isReady, isTargetingContextSet, setTargetingContext };
}

const storageKey = CONFIG.FEATURE_FLAG_OVERRIDES_STORAGE_KEY;

/** A text that holds no record counts as no overrides; the next write replaces it. */
function parseOverrides(text: string | null): FlagRecord {
  try {
    const record: unknown = JSON.parse(text ?? '');
    return typeof record === 'object' && !Array.isArray(record) ? { ...record } : {};
  } catch {
    return {};
  }
}

/** The flag values that a person has set on this device. */
export function useAsyncStorageOverrides() {
  const [text, setText] = useAsyncStorage(storageKey);

  function setFeatureFlagOverrides(record: FlagRecord): void {
    setText(JSON.stringify(record));
  }

  return {
    overrides: parseOverrides(text),
    setFeatureFlagOverrides,
    // Read anew: a second override in the same turn must not lose the first.
    assignFeatureFlagOverrides: (record: FlagRecord) =>
      setFeatureFlagOverrides({ ...parseOverrides(getStoredText(storageKey)), ...record }),
    clearFeatureFlagOverrides: () => setFeatureFlagOverrides({}),
  };
}

export function useLaunchDarkly(): LaunchDarklyState {
  return useContext(LaunchDarklyProviderContext);
}

interface Session {
  customer: TargetingContext;
  isLoggingIn: boolean;
  hasLoggedOut: boolean;
}

/** Keeps the flag values those of the signed-in customer, or of a guest. */
export function useLaunchDarklyIntegration({ customer, isLoggingIn, hasLoggedOut }: Session): void {
  const { setTargetingContext } = useLaunchDarkly();
  const { email, firstName, lastName } = customer;
  const id = hasLoggedOut ? undefined : customer.id;

  useEffect(() => {
    // Who is signing in shows only afterwards. Until then nothing on the screen should change.
    if (isLoggingIn) return;
    setTargetingContext(id ? { id, email, firstName, lastName } : {});
  }, [id, email, firstName, lastName, isLoggingIn, setTargetingContext]);
}
