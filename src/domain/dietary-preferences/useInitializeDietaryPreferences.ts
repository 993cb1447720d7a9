import { useEffect } from 'react';

import { useAppState } from '@/device/useAppState';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';

import { useDietaryPreferencesActor } from './dietaryPreferencesState';

/** Restores the customer's selection when the app starts, and fetches the account's when they sign in or come back. */
export function useInitializeDietaryPreferences(): void {
  const actor = useDietaryPreferencesActor();
  const isAllergensEnabled = useFeatureFlag('DEZO-5135-allergen-compliance-enabled');
  const isLoggedIn = useIsLoggedIn();

  // Only the first one counts: a flag that changes later waits for the next start.
  useEffect(() => {
    actor.send({ type: 'INITIALIZE', isAllergensEnabled });
  }, [actor, isAllergensEnabled]);

  // Who is signed in from the start is fetched for already, and the machine drops this.
  useEffect(() => {
    if (isLoggedIn) actor.send({ type: 'FETCH_CUSTOMER_PREFERENCES' });
  }, [actor, isLoggedIn]);

  // An answer that was lost must not leave the dishes without their warnings until the next start.
  useAppState({ onVisible: () => actor.send({ type: 'FETCH_CUSTOMER_PREFERENCES' }) });
}
