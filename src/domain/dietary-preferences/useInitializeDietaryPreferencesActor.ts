import type { Client } from '@urql/core';
import { useActorRef } from '@xstate/react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';
import { type ActorRefFrom, fromPromise } from 'xstate';

import { getStoredText } from '@/device/storage/storage';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { AuthMachineRef } from '@/domain/session/useInitAuthMachine';
import { askAnew, askNetworkInTime, sendOnce } from '@/order-api/requests';
import {
  Allergen,
  type CustomerPreference,
  type CustomerPreferencesInput,
  DietaryRestriction,
} from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import {
  GetDietaryPreferencesDocument,
  GetDietaryPreferencesWithAllergensDocument,
  UpdateDietaryPreferencesDocument,
  type UpdateDietaryPreferencesMutation,
  UpdateDietaryPreferencesWithAllergensDocument,
} from './DietaryPreferences.generated';
import { convertPreferences } from './machine/convertPreferences';
import { dietaryPreferencesMachine } from './machine/dietaryPreferencesMachine';
import {
  AccountUnread,
  DIETARY_PREFERENCES_KEY,
  type FetchInput,
  type UpdateInput,
} from './machine/dietaryPreferencesSetup';
import {
  checkIfHasSelectedPreferences,
  checkIfHasUnsavedPreferences,
  keepUnseenPreferences,
  mergeRemoteAllergens,
  mergeRemoteDietaryRestrictions,
  type PreferenceMap,
} from './machine/preferenceMaps';
import { reportUnknownPreferences } from './preferenceNames';

const SUCCESS_ID = 'dietary-preferences-success';
const FAILURE_ID = 'dietary-preferences-failure';

const messages = {
  failure: { id: 'tnc6w9', defaultMessage: 'Something went wrong updating your dietary restrictions.' },
  outcomeUnknown: {
    id: 'dietaryPreferences.outcomeUnknown',
    defaultMessage:
      'We have not heard back about your dietary restrictions. Please look at them again before you order.',
  },
} as const;

/** The app can't tell whether the account has the new selection. */
class OutcomeUnknown extends Error {}

/** The copy may hold restrictions or allergens, whichever the app used when it wrote it. */
const readStoredPreferences = fromPromise<PreferenceMap, boolean>(async ({ input: isAllergensEnabled }) => {
  const text = getStoredText(DIETARY_PREFERENCES_KEY);
  return text ? convertPreferences(JSON.parse(text), isAllergensEnabled) : {};
});

/** Runs the app-wide dietary preferences for the life of the caller. */
export function useInitializeDietaryPreferencesActor({ authMachineRef }: { authMachineRef: AuthMachineRef }) {
  const { formatMessage } = useIntl();
  const { push, replace, remove } = useNoticeBannersStackContext();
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
          remove(FAILURE_ID);
          push({ id: SUCCESS_ID, text, palette: 'success' }, true);
        },
        onExternalUpdateFailure: (_, error) => {
          const text = formatMessage(error instanceof OutcomeUnknown ? messages.outcomeUnknown : messages.failure);
          // The notice about an earlier change would come back as the last word.
          remove(SUCCESS_ID);
          replace({ id: FAILURE_ID, text, palette: 'caution' });
        },
      },
    }),
  );
}

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    dietaryRestrictionsMachineRef: ActorRefFrom<typeof dietaryPreferencesMachine>;
  }
}

/** The task that brings this device and the customer's account to the same selection. */
export function useFetchDietaryPreferencesActor() {
  const client = useClient();
  return fromPromise<PreferenceMap, FetchInput>(async ({ input: { preferences, isAllergensEnabled }, signal }) => {
    const listed = await fetchDietaryPreferences(client, isAllergensEnabled);
    if (listed) return listed;

    // An empty selection must not replace the account's: this device may be new, or unable to read its copy.
    if (!checkIfHasSelectedPreferences(preferences)) throw new Error('There are no dietary preferences to sync');
    // Another customer may have signed in since, and must not get this selection.
    if (signal.aborted) throw new Error('The customer has left');
    await saveDietaryPreferences(client, preferences, isAllergensEnabled);
    return preferences;
  });
}

/** Makes the task that saves the edited selection to the customer's account, and returns the account's new one. */
export function useUpdateDietaryPreferencesActor() {
  const client = useClient();
  return fromPromise<PreferenceMap, UpdateInput>(async ({ input, signal }) => {
    const { isAllergensEnabled } = input;
    // Editing can begin without the account's selection.
    const listed = (await fetchDietaryPreferences(client, isAllergensEnabled)) ?? {};
    const selection = keepUnseenPreferences(input, listed);

    if (signal.aborted) throw new Error('The customer has left');
    await saveDietaryPreferences(client, selection, isAllergensEnabled);
    return selection;
  });
}

/** Replaces the account's selection. Throws unless the order API has accepted it. */
async function saveDietaryPreferences(
  client: Client,
  preferences: PreferenceMap,
  isAllergensEnabled: boolean,
): Promise<void> {
  const isSelected = (name: string) => preferences[name] ?? false;
  const input: CustomerPreferencesInput = isAllergensEnabled
    ? { allergens: Object.values(Allergen).filter(isSelected) }
    : { dietaryRestrictions: Object.values(DietaryRestriction).filter(isSelected) };

  const { outcome } = await sendOnce<UpdateDietaryPreferencesMutation, PreferenceMap>(
    client,
    isAllergensEnabled ? UpdateDietaryPreferencesWithAllergensDocument : UpdateDietaryPreferencesDocument,
    { input },
    {
      checkAnswer: ({ updatePreferences }) => updatePreferences?.__typename === 'CustomerPreference',
      doubt: {
        ask: () => fetchDietaryPreferences(client, isAllergensEnabled, askAnew),
        hasHappened: (listed) => !checkIfHasUnsavedPreferences(listed, preferences),
      },
    },
  );
  if (outcome === 'unknown') throw new OutcomeUnknown();
  if (outcome === 'refused') throw new Error('The order API has refused the dietary preferences');
}

/** The selection in the customer's account; undefined when it never had one. Throws when the account can't be read. */
async function fetchDietaryPreferences(
  client: Client,
  isAllergensEnabled: boolean,
  ask = askNetworkInTime,
): Promise<PreferenceMap | undefined> {
  const { data, error } = await ask<{ getPreferences?: Partial<CustomerPreference> | null }>(
    client,
    isAllergensEnabled ? GetDietaryPreferencesWithAllergensDocument : GetDietaryPreferencesDocument,
  );
  // Beside an error stands what the cache knew: the account may list more by now.
  if (error || !data?.getPreferences) throw new AccountUnread('Failed to fetch customer dietary preferences');

  const { allergens = [], dietaryRestrictions = [], hasSyncedRestrictions } = data.getPreferences;
  if (!hasSyncedRestrictions) return undefined;
  reportUnknownPreferences([...allergens, ...dietaryRestrictions]);
  return isAllergensEnabled ? mergeRemoteAllergens(allergens) : mergeRemoteDietaryRestrictions(dietaryRestrictions);
}
