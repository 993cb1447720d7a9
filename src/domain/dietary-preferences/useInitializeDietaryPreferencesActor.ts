import { useActorRef } from '@xstate/react';
import { useIntl } from 'react-intl';
import { type ActorRefFrom, fromPromise } from 'xstate';

import { getStoredText } from '@/device/storage/getStoredText';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { AuthMachineRef } from '@/domain/session/useInitAuthMachine';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { convertPreferences } from './machine/convertPreferences';
import { dietaryPreferencesMachine } from './machine/dietaryPreferencesMachine';
import { DIETARY_PREFERENCES_KEY } from './machine/dietaryPreferencesSetup';
import type { PreferenceMap } from './machine/preferenceMaps';
import { useFetchDietaryPreferencesActor } from './useFetchDietaryPreferencesActor';
import { useUpdateDietaryPreferencesActor } from './useUpdateDietaryPreferencesActor';

/** The copy may come from a time when the app spoke of restrictions, or of allergens. */
const readStoredPreferences = fromPromise<PreferenceMap, boolean>(async ({ input: isAllergensEnabled }) => {
  const text = getStoredText(DIETARY_PREFERENCES_KEY);
  return text ? convertPreferences(JSON.parse(text), isAllergensEnabled) : {};
});

/** Runs the app-wide dietary preferences for the life of the caller. */
export function useInitializeDietaryPreferencesActor({ authMachineRef }: { authMachineRef: AuthMachineRef }) {
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const isRemoteEnabled = useFeatureFlag('DEZO-3623-remote-dietary-restrictions-enabled');

  return useActorRef(
    dietaryPreferencesMachine.provide({
      actors: {
        rehydrateDietaryPreferences: readStoredPreferences,
        fetchCustomerDietaryPreferences: useFetchDietaryPreferencesActor(),
        updateRemotePreferences: useUpdateDietaryPreferencesActor(),
      },
      guards: {
        shouldRehydrate: () => true,
        canUpdateRemotePreferences: () => isRemoteEnabled,
        checkIfSignedIn: () => authMachineRef.getSnapshot().matches({ session: 'loggedIn' }),
      },
      actions: {
        onConfirm: () => {
          const text = formatMessage({ id: 'fo2nNi', defaultMessage: 'Your dietary restrictions are saved!' });
          push({ id: 'dietary-preferences-success', text, palette: 'success' }, true);
        },
        onExternalUpdateFailure: () => {
          const text = formatMessage({
            id: 'tnc6w9',
            defaultMessage: 'Something went wrong updating your dietary restrictions.',
          });
          push({ id: 'dietary-preferences-failure', text, palette: 'caution' }, true);
        },
      },
    }),
  );
}

declare module '@/domain/app-state/GlobalAppStateRecord' {
  interface GlobalAppStateRecord {
    dietaryRestrictionsMachineRef: ActorRefFrom<typeof dietaryPreferencesMachine>;
  }
}
