import { createContext, type PropsWithChildren, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { noop } from '@/common/functions/functions';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { webOnlyProps } from '@/device/platform/platform';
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

const radarFlags = {
  'dezo-4731-radar-pickup-autocomplete': true,
  'dezo-4823-enable-radar-delivery-address-predictions': true,
} satisfies Partial<FeatureFlags>;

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
        // Google's search for places refuses web pages. So browsers search with Radar, whatever the service says.
        servedFlags: { ...servedFlags, ...(getEnvVars().RADAR_SDK_KEY && webOnlyProps(radarFlags)) },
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
 * Asks the flag service for the current customer's values, and tells how far it has come. It starts with a guest's
 * values, while the app still checks who is signed in.
 */
function useFlagTargeting() {
  const [context, setTargetingContext] = useState<TargetingContext>();
  const [isReady, setIsReady] = useState(false);
  const [isTargetingContextSet, setIsTargetingContextSet] = useState(false);
  // Both waits share one limit, so that an unreachable service delays the start only once.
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

/** Reads the stored overrides. An invalid text counts as none, and the next write replaces it. */
function parseOverrides(text: string | null): FlagRecord {
  try {
    const record: unknown = JSON.parse(text ?? '');
    return typeof record === 'object' && !Array.isArray(record) ? { ...record } : {};
  } catch {
    return {};
  }
}

/** The flag values that were overridden on this device. */
export function useAsyncStorageOverrides() {
  const [text, setText] = useAsyncStorage(storageKey);

  function setFeatureFlagOverrides(record: FlagRecord): void {
    setText(JSON.stringify(record));
  }

  return {
    overrides: parseOverrides(text),
    setFeatureFlagOverrides,
    // The overrides are read again here, so that a second one in the same turn doesn't lose the first.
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

/** Keeps the flag values in step with the signed-in customer, or with a guest. */
export function useLaunchDarklyIntegration({ customer, isLoggingIn, hasLoggedOut }: Session): void {
  const { setTargetingContext } = useLaunchDarkly();
  const { email, firstName, lastName } = customer;
  const id = hasLoggedOut ? undefined : customer.id;

  useEffect(() => {
    // The customer is known only after the sign-in. Until then, nothing on the screen should change.
    if (isLoggingIn) return;
    setTargetingContext(id ? { id, email, firstName, lastName } : {});
  }, [id, email, firstName, lastName, isLoggingIn, setTargetingContext]);
}
