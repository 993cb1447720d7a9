import { assign, fromPromise, setup } from 'xstate';

import { attempt } from '@/device/attempt';
import { getStoredRecord, getStoredText, removeStoredText, storage } from '@/device/storage/storage';

import { convertPreferences } from './convertPreferences';
import { type DietaryPreferencesContext, generateInitialContext } from './generateInitialContext';
import {
  checkIfHasUnsavedPreferences,
  keepUnseenPreferences,
  mergeKnownProperties,
  type PreferenceMap,
} from './preferenceMaps';

/** The storage key of the device's copy. A log-out removes this key, so no copy may have another one. */
export const DIETARY_PREFERENCES_KEY = 'DIETARY_PREFERENCES';

type DietaryPreferencesEvent =
  | { type: 'INITIALIZE'; isAllergensEnabled: boolean }
  | { type: 'START'; stayActiveAfterConfirm?: boolean }
  | { type: 'TOGGLE_PREFERENCE'; value: string }
  | { type: 'SYNC_PREFERENCES'; preferences: PreferenceMap }
  | { type: 'CONFIRM' | 'CANCEL' | 'RESET' | 'FETCH_CUSTOMER_PREFERENCES' };

export type FetchInput = Pick<DietaryPreferencesContext, 'preferences' | 'isAllergensEnabled'>;
export type UpdateInput = FetchInput & Pick<DietaryPreferencesContext, 'pendingPreferences'>;

/** The account gave no answer: it has to be asked again. */
export class AccountUnread extends Error {}

const LONGEST_PAUSE_MS = 60_000;

/** Edited and confirmed are the same. */
const settleOn = (preferences: PreferenceMap) => ({ preferences, pendingPreferences: preferences });

/** The machine's actions and tasks. By default it knows neither an account nor a stored copy: the app provides both. */
export const dietaryPreferencesSetup = setup({
  types: {
    context: {} as DietaryPreferencesContext,
    events: {} as DietaryPreferencesEvent,
    /** An answer is about to come. */
    tags: {} as 'awaited',
  },
  actors: {
    /** This writes at once, so that a log-out can't overtake it and leave the copy to the next person. */
    hydrateDietaryPreferences: fromPromise<void, PreferenceMap>(async ({ input }) =>
      storage.set(DIETARY_PREFERENCES_KEY, JSON.stringify(input)),
    ),
    rehydrateDietaryPreferences: fromPromise<PreferenceMap, boolean>(async () =>
      JSON.parse(getStoredText(DIETARY_PREFERENCES_KEY) || '{}'),
    ),
    fetchCustomerDietaryPreferences: fromPromise<PreferenceMap, FetchInput>(() =>
      Promise.reject(new Error('fetchCustomerDietaryPreferences implementation required')),
    ),
    updateRemotePreferences: fromPromise<PreferenceMap, UpdateInput>(() =>
      Promise.reject(new Error('updateRemotePreferences implementation required')),
    ),
  },
  delays: {
    /** A menu that opens waits for the account's first answer, but not longer than this. */
    patience: 3000,
    /** It grows: a server in trouble doesn't get better by being asked. */
    untilNextRead: ({ context }) => Math.min(LONGEST_PAUSE_MS, 1000 * 2 ** (context.readsInVain ?? 0)),
  },
  guards: {
    shouldRehydrate: () => false,
    checkIfSignedIn: () => false,
    canUpdateRemotePreferences: () => false,
    isAccountUnread: ({ context }) => Boolean(context.readsInVain),
    hasNoChanges: ({ context }) => !checkIfHasUnsavedPreferences(context.preferences, context.pendingPreferences),
    shouldActivateAfterFetch: ({ context }) => context.activateAfterFetch,
    shouldStayActiveAfterConfirm: ({ context }) => context.stayActiveAfterConfirm,
  },
  actions: {
    /** Called when the selection is saved. */
    onConfirm: () => {},
    /** Called when the selection isn't saved, or the app can't tell. The error says why. */
    onExternalUpdateFailure: (_, _error: unknown) => {},

    initialize: assign(({ context }, isAllergensEnabled: boolean) => ({
      isAllergensEnabled,
      ...settleOn(convertPreferences(context.preferences, isAllergensEnabled)),
    })),
    togglePreference: assign(({ context: { pendingPreferences } }, name: string) => ({
      pendingPreferences: { ...pendingPreferences, [name]: !pendingPreferences[name] },
    })),
    resetPendingChanges: assign(({ context }) => settleOn(context.preferences)),
    /** Another window may have changed the device's copy. */
    keepUnseenPreferences: assign(({ context }) => {
      const stored = getStoredRecord<PreferenceMap>(DIETARY_PREFERENCES_KEY) ?? {};
      const listed = convertPreferences(stored, context.isAllergensEnabled);
      return { pendingPreferences: keepUnseenPreferences(context, listed) };
    }),
    confirmPendingChanges: assign(({ context }) => settleOn(context.pendingPreferences)),
    resetPreferences: assign(({ context }) => generateInitialContext(context.isAllergensEnabled)),
    clearHydratedDietaryPreferences: () => {
      attempt('Removing the dietary preferences', () => removeStoredText(DIETARY_PREFERENCES_KEY));
    },
    processRehydratedPreferences: assign(({ context }, stored: PreferenceMap) =>
      settleOn(mergeKnownProperties(context.preferences, stored)),
    ),
    syncPreferences: assign(({ context }, given: PreferenceMap) => ({
      ...settleOn({ ...context.preferences, ...given }),
      readsInVain: null,
    })),
    noteFailedFetch: assign(({ context: { readsInVain } }, error: unknown) => ({
      readsInVain: error instanceof AccountUnread && readsInVain !== null ? readsInVain + 1 : null,
    })),
    setActivateAfterFetch: assign({ activateAfterFetch: true }),
    resetActivateAfterFetch: assign({ activateAfterFetch: false }),
    setStayActiveAfterConfirm: assign((_, stayActiveAfterConfirm: boolean) => ({ stayActiveAfterConfirm })),
    resetStayActiveAfterConfirm: assign({ stayActiveAfterConfirm: false }),
  },
});
