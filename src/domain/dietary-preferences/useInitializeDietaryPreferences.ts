import { useSelector } from '@xstate/react';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';

import { useAppState } from '@/device/useAppState';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';
import { usePermanentNoticeBanner } from '@/plinth/notices/usePermanentNoticeBanner';

import { useDietaryPreferencesActor } from './dietaryPreferencesState';
import { checkIfHasSelectedPreferences } from './machine/preferenceMaps';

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

  const { formatMessage } = useIntl();
  const isUnknown = useSelector(
    actor,
    ({ context }) => Boolean(context.readsInVain) && !checkIfHasSelectedPreferences(context.preferences),
  );
  const text = formatMessage({
    id: 'dietaryPreferences.notLoaded',
    defaultMessage: "We can't load your dietary preferences right now. Until we can, dishes show no warnings.",
  });
  usePermanentNoticeBanner(isUnknown, text, 'dietary-preferences-not-loaded', { palette: 'caution' });
}
