import { useSelector } from '@xstate/react';
import { useEffect } from 'react';

import { useAsyncStorage } from '@/device/storage/storage';
import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useHasLoggedOut } from '@/domain/session/authState';

import { checkIfHasSelectedPreferences } from './machine/preferenceMaps';

export const HAS_OPENED_DIETARY_PREFERENCES_MODAL_STORAGE_KEY = 'HAS_OPENED_DIETARY_PREFERENCES_MODAL';

/** Whether the menu's dialog was ever closed on this device, by any customer. */
export function useDietaryPreferencesState() {
  const [marker, setMarker] = useAsyncStorage(HAS_OPENED_DIETARY_PREFERENCES_MODAL_STORAGE_KEY);
  return {
    hasOpenedDietaryPreferences: marker === 'true',
    setHasOpenedDietaryPreferencesState: () => setMarker('true'),
  };
}

/** The app-wide instance. Other machines may be absent; without this one no dish would carry its allergy warning. */
export function useDietaryPreferencesActor() {
  const { dietaryRestrictionsMachineRef } = useGlobalAppState();
  if (!dietaryRestrictionsMachineRef) throw new Error('The global app state lacks `dietaryRestrictionsMachineRef`');
  return dietaryRestrictionsMachineRef;
}

/** Whether the app is about to learn what the customer avoids. Later reads seldom change that, so they don't count. */
export function useAreDietaryPreferencesAwaited(): boolean {
  return useSelector(useDietaryPreferencesActor(), (state) => {
    const { preferences, readsInVain } = state.context;
    return state.hasTag('awaited') && readsInVain === 0 && !checkIfHasSelectedPreferences(preferences);
  });
}

/**
 * Clears the selection at a log-out, for the next person on this phone. A session that ran out while the app was closed
 * is no log-out: usually the same person comes back, and a needless warning harms less than a missing one.
 */
export function useResetDietaryRestrictionsOnLogout(): void {
  const actor = useDietaryPreferencesActor();
  const hasLoggedOut = useHasLoggedOut();

  useEffect(() => {
    if (hasLoggedOut) actor.send({ type: 'RESET' });
  }, [actor, hasLoggedOut]);
}
