import { useSelector } from '@xstate/react';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';

import { useAppState } from '@/device/useAppState';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';
import { usePermanentNoticeBanner } from '@/plinth/notices/usePermanentNoticeBanner';

import { useDietaryPreferencesActor } from './dietaryPreferencesState';
import { checkIfHasSelectedPreferences } from './machine/preferenceMaps';

/** Restores the selection when the app starts, and reads it again at a sign-in or a return to the app. */
export function useInitializeDietaryPreferences(): void {
  const actor = useDietaryPreferencesActor();
  const isAllergensEnabled = useFeatureFlag('DEZO-5135-allergen-compliance-enabled');
  const isLoggedIn = useIsLoggedIn();

  // Only the first value of the flag counts: a later change applies from the next start.
  useEffect(() => {
    actor.send({ type: 'INITIALIZE', isAllergensEnabled });
  }, [actor, isAllergensEnabled]);

  // For a customer who is signed in from the start, a request is already running. The machine ignores this event.
  useEffect(() => {
    if (isLoggedIn) actor.send({ type: 'FETCH_CUSTOMER_PREFERENCES' });
  }, [actor, isLoggedIn]);

  // Another window may have changed the selection, or an answer got lost. Without this, dishes would lack their
  // warnings until the next start.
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
