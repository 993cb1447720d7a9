import { useEffect } from 'react';

import { useHasLoggedOut } from '@/domain/session/useHasLoggedOut';

import { useDietaryPreferencesActor } from './useDietaryPreferencesActor';

/** The next person on this phone starts with a selection of their own. */
export function useResetDietaryRestrictionsOnLogout(): void {
  const actor = useDietaryPreferencesActor();
  const hasLoggedOut = useHasLoggedOut();

  useEffect(() => {
    if (hasLoggedOut) actor.send({ type: 'RESET' });
  }, [actor, hasLoggedOut]);
}
