import { useTelemetry } from '@/domain/telemetry/telemetry';

import { useDietaryPreferencesActor } from './dietaryPreferencesState';
import { useDietaryPreferencesMachine as useMachine } from './machine/useDietaryPreferencesMachine';

interface Options {
  /** Where the customer is, for telemetry. */
  referrer?: string;
  onToggleRestriction?: (name: string) => void;
}

/** The customer's dietary preferences: `restrictions` are confirmed, and dishes are marked by them. */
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
