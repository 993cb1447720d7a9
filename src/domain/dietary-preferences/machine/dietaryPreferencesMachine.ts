import { and, raise } from 'xstate';

import { dietaryPreferencesSetup } from './dietaryPreferencesSetup';
import { generateInitialContext } from './generateInitialContext';
import type { PreferenceMap } from './preferenceMaps';

/** Whether the selection is also stored in an account. */
const hasAccount = and(['canUpdateRemotePreferences', 'checkIfSignedIn']);

const getOutput = ({ event }: { event: { output: PreferenceMap } }) => event.output;
const getError = ({ event }: { event: { error: unknown } }) => event.error;
const reportFailure = { type: 'onExternalUpdateFailure', params: getError } as const;
const noteFailure = { type: 'noteFailedFetch', params: getError } as const;
const takeStored = { type: 'processRehydratedPreferences', params: getOutput } as const;
const takeFetched = { type: 'syncPreferences', params: getOutput } as const;
/** Who leaves before an answer has finished editing, whatever it says. */
const finishEditing = { actions: ['resetActivateAfterFetch', 'resetStayActiveAfterConfirm'] } as const;

/** Holds the customer's dietary preferences, and the changes that they haven't confirmed yet. */
export const dietaryPreferencesMachine = dietaryPreferencesSetup.createMachine({
  id: 'dietaryPreferencesMachine',
  context: generateInitialContext(false),
  initial: 'waiting',
  on: { RESET: { target: '.idle', actions: ['resetPreferences', 'clearHydratedDietaryPreferences'] } },
  states: {
    waiting: {
      tags: 'awaited',
      on: {
        INITIALIZE: {
          target: 'initializing',
          actions: { type: 'initialize', params: ({ event }) => event.isAllergensEnabled },
        },
      },
    },
    initializing: {
      always: [
        { guard: 'shouldRehydrate', target: 'rehydration' },
        { guard: hasAccount, target: 'fetchingCustomerPreferences' },
        { target: 'idle' },
      ],
    },
    rehydration: {
      tags: 'awaited',
      invoke: {
        src: 'rehydrateDietaryPreferences',
        input: ({ context }) => context.isAllergensEnabled,
        onDone: [
          { guard: hasAccount, target: 'fetchingCustomerPreferences', actions: takeStored },
          { target: 'idle', actions: takeStored },
        ],
        // When the device's copy can't be read, the account may still have the selection.
        onError: [{ guard: hasAccount, target: 'fetchingCustomerPreferences' }, { target: 'idle' }],
      },
    },
    fetchingCustomerPreferences: {
      initial: 'early',
      states: { early: { tags: 'awaited', after: { patience: 'late' } }, late: {} },
      on: { CANCEL: finishEditing },
      invoke: {
        src: 'fetchCustomerDietaryPreferences',
        input: ({ context: { preferences, isAllergensEnabled } }) => ({ preferences, isAllergensEnabled }),
        onDone: [
          {
            guard: and(['shouldActivateAfterFetch', 'shouldRehydrate']),
            target: 'hydrationBeforeActive',
            actions: takeFetched,
          },
          { guard: 'shouldActivateAfterFetch', target: 'active', actions: [takeFetched, 'resetActivateAfterFetch'] },
          { guard: 'shouldRehydrate', target: 'hydration', actions: takeFetched },
          { target: 'idle', actions: takeFetched },
        ],
        onError: [
          { guard: 'shouldActivateAfterFetch', target: 'active', actions: [noteFailure, 'resetActivateAfterFetch'] },
          { target: 'idle', actions: noteFailure },
        ],
      },
    },
    idle: {
      after: { untilNextRead: { guard: and(['isAccountUnread', hasAccount]), target: 'fetchingCustomerPreferences' } },
      on: {
        START: [
          {
            guard: hasAccount,
            target: 'fetchingCustomerPreferences',
            actions: [
              'setActivateAfterFetch',
              { type: 'setStayActiveAfterConfirm', params: ({ event }) => event.stayActiveAfterConfirm ?? false },
            ],
          },
          {
            target: 'active',
            actions: {
              type: 'setStayActiveAfterConfirm',
              params: ({ event }) => event.stayActiveAfterConfirm ?? false,
            },
          },
        ],
        SYNC_PREFERENCES: { actions: { type: 'syncPreferences', params: ({ event }) => event.preferences } },
        FETCH_CUSTOMER_PREFERENCES: [
          { guard: hasAccount, target: 'fetchingCustomerPreferences' },
          { guard: 'shouldRehydrate', target: 'rehydration' },
        ],
      },
    },
    active: {
      after: {
        untilNextRead: {
          guard: and(['isAccountUnread', 'hasNoChanges', hasAccount]),
          target: 'fetchingCustomerPreferences',
          actions: 'setActivateAfterFetch',
        },
      },
      on: {
        TOGGLE_PREFERENCE: { actions: { type: 'togglePreference', params: ({ event }) => event.value } },
        CANCEL: {
          target: 'idle',
          actions: [
            'resetPendingChanges',
            'resetStayActiveAfterConfirm',
            // During the editing, a return to the app reads nothing, so it may have missed another window's changes.
            raise({ type: 'FETCH_CUSTOMER_PREFERENCES' }),
          ],
        },
        CONFIRM: [
          { guard: hasAccount, target: 'updatingRemotePreferences' },
          {
            guard: 'shouldRehydrate',
            target: 'hydrationAfterConfirm',
            actions: ['keepUnseenPreferences', 'confirmPendingChanges'],
          },
          { target: 'postConfirmation', actions: ['confirmPendingChanges', 'onConfirm'] },
        ],
      },
    },
    updatingRemotePreferences: {
      on: { CANCEL: finishEditing },
      invoke: {
        src: 'updateRemotePreferences',
        input: ({ context: { preferences, pendingPreferences, isAllergensEnabled } }) => ({
          preferences,
          pendingPreferences,
          isAllergensEnabled,
        }),
        onDone: [
          { guard: 'shouldRehydrate', target: 'hydrationAfterConfirm', actions: takeFetched },
          { target: 'postConfirmation', actions: [takeFetched, 'onConfirm'] },
        ],
        onError: {
          target: 'idle',
          actions: ['resetPendingChanges', 'resetStayActiveAfterConfirm', reportFailure],
        },
      },
    },
    hydrationAfterConfirm: {
      invoke: {
        src: 'hydrateDietaryPreferences',
        input: ({ context }) => context.preferences,
        onDone: { target: 'postConfirmation', actions: 'onConfirm' },
        onError: [
          { guard: hasAccount, target: 'postConfirmation', actions: 'onConfirm' },
          // The device has the only copy. When it can't be written, the selection would be gone at the next start.
          { target: 'postConfirmation', actions: reportFailure },
        ],
      },
    },
    postConfirmation: {
      always: [{ guard: 'shouldStayActiveAfterConfirm', target: 'active' }, { target: 'idle' }],
    },
    hydration: {
      invoke: {
        src: 'hydrateDietaryPreferences',
        input: ({ context }) => context.preferences,
        onDone: 'idle',
        onError: 'idle',
      },
    },
    hydrationBeforeActive: {
      invoke: {
        src: 'hydrateDietaryPreferences',
        input: ({ context }) => context.preferences,
        onDone: { target: 'active', actions: 'resetActivateAfterFetch' },
        onError: { target: 'active', actions: 'resetActivateAfterFetch' },
      },
    },
  },
});
