import { useSelector } from '@xstate/react';
import type { ActorRefFrom } from 'xstate';

import type { dietaryPreferencesMachine } from './dietaryPreferencesMachine';
import { checkIfHasSelectedPreferences, checkIfHasUnsavedPreferences, sortPreferencesByName } from './preferenceMaps';

interface Options {
  actor: ActorRefFrom<typeof dietaryPreferencesMachine>;
  onTogglePreference?: (name: string) => void;
}

/** Reads and drives any running instance of the machine. Screens use the app's accessor of the same name. */
export function useDietaryPreferencesMachine({ actor, onTogglePreference }: Options) {
  const preferences = useSelector(actor, ({ context }) => context.preferences);
  const pendingPreferences = useSelector(actor, ({ context }) => context.pendingPreferences);
  const isUpdatingRemotePreferences = useSelector(actor, (state) => state.matches('updatingRemotePreferences'));
  const isEditing = useSelector(actor, (state) => state.matches('active'));

  return {
    isAllergensEnabled: useSelector(actor, ({ context }) => context.isAllergensEnabled),
    preferences,
    pendingPreferences,
    sortedPreferencesNames: sortPreferencesByName(pendingPreferences),
    isIdle: useSelector(actor, (state) => state.matches('idle')),
    isActive: isEditing || isUpdatingRemotePreferences,
    isUpdatingRemotePreferences,
    isFetchingCustomerPreferences: useSelector(actor, (state) => state.matches('fetchingCustomerPreferences')),
    hasUnsavedPreferences: checkIfHasUnsavedPreferences(preferences, pendingPreferences),
    hasSelectedPreferences: checkIfHasSelectedPreferences(preferences),
    start: ({ stayActiveAfterConfirm }: { stayActiveAfterConfirm?: boolean } = {}) =>
      actor.send({ type: 'START', stayActiveAfterConfirm }),
    togglePreference: (name: string) => {
      actor.send({ type: 'TOGGLE_PREFERENCE', value: name });
      onTogglePreference?.(name);
    },
    confirmChanges: () => actor.send({ type: 'CONFIRM' }),
    cancelChanges: () => actor.send({ type: 'CANCEL' }),
    resetPreferences: () => actor.send({ type: 'RESET' }),
    fetchCustomerPreferences: () => actor.send({ type: 'FETCH_CUSTOMER_PREFERENCES' }),
  };
}
