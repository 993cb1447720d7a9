import { useTelemetry } from '@/domain/telemetry/telemetry';

import { useDietaryPreferencesActor } from './dietaryPreferencesState';
import { useDietaryPreferencesMachine as useMachine } from './machine/useDietaryPreferencesMachine';

interface Options {
  /** The screen that the customer is on, for telemetry. */
  referrer?: string;
  onToggleRestriction?: (name: string) => void;
}

/** The customer's dietary preferences. `restrictions` holds the confirmed ones, by which dishes are marked. */
export function useDietaryPreferencesMachine({ referrer, onToggleRestriction }: Options = {}) {
  const { track } = useTelemetry();
  const {
    preferences,
    pendingPreferences,
    sortedPreferencesNames,
    isUpdatingRemotePreferences,
    hasSelectedPreferences,
    togglePreference,
    resetPreferences,
    ...machine
  } = useMachine({ actor: useDietaryPreferencesActor() });

  return {
    ...machine,
    restrictions: preferences,
    pendingRestrictions: pendingPreferences,
    sortedRestrictionsNames: sortedPreferencesNames,
    isUpdatingRemoteRestrictions: isUpdatingRemotePreferences,
    hasSelectedRestrictions: hasSelectedPreferences,
    resetRestrictions: resetPreferences,
    toggleRestriction: (name: string) => {
      track('dietary-restrictions.select', {
        route: referrer,
        restriction: name,
        selected: !pendingPreferences[name],
      });
      togglePreference(name);
      onToggleRestriction?.(name);
    },
  };
}
