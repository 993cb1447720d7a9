import { type ActorRefFrom, assign, setup } from 'xstate';

import type { ReorderDetails } from './ReorderDetails';
import { mergeDetails, noReorder, type ReorderContext, type ReorderStep } from './reorderContext';

type DetailsEventType =
  'ACTIVE_BAG_WARNING' | 'CHANGE_LOCATION' | 'CONFIRM_LOCATION' | 'CONFLICT_REVIEW' | 'SET_REORDERING';

type ReorderEvent =
  | (ReorderDetails & { type: DetailsEventType })
  /** With `step`, this ends the reorder only at that step. So a closed screen can't end the step that followed it. */
  | { type: 'CANCEL_REORDER'; step?: ReorderStep }
  /** Nothing was sent, so the guest can try again at the same step. */
  | { type: 'STOP_REORDERING' }
  | { type: 'FINISH_REORDER' };

/** The state machine of a reorder: its current step, what to copy, and where to. */
export const reorderMachine = setup({
  types: { context: {} as ReorderContext, events: {} as ReorderEvent },
  guards: {
    checkIfMeant: ({ event }, currentStep: ReorderStep) =>
      !('step' in event && event.step) || event.step === currentStep,
  },
  actions: {
    reset: assign(noReorder),
    copyDetails: assign(({ context, event }) => mergeDetails(context, event)),
    // When the guest goes on to another step, the app no longer waits for the running copy.
    setPreviousStep: assign((_, previousStep: ReorderStep | undefined) => ({ previousStep, reordering: false })),
    // A place from the search comes with its own address, or isn't for delivery. So an earlier address must go.
    replaceAddress: assign(({ event }) => ({
      deliveryAddressName: ('deliveryAddressName' in event && event.deliveryAddressName) || '',
      deliveryOrderDetail: 'deliveryOrderDetail' in event ? event.deliveryOrderDetail : undefined,
    })),
    startCopying: assign({ reordering: true, response: undefined }),
    takeAnswer: assign(({ event }) => ({
      reordering: false,
      response: 'response' in event ? event.response : undefined,
      isAnswerLost: 'isAnswerLost' in event && event.isAnswerLost === true,
    })),
  },
}).createMachine({
  id: 'otReorderMachine',
  context: noReorder,
  initial: 'idle',
  on: { STOP_REORDERING: { actions: assign({ reordering: false }) } },
  states: {
    idle: {
      entry: 'reset',
      on: {
        ACTIVE_BAG_WARNING: { target: 'activeBagWarning', actions: 'copyDetails' },
        CHANGE_LOCATION: { target: 'locationSearch', actions: 'copyDetails' },
        CONFIRM_LOCATION: { target: 'locationConfirmation', actions: 'copyDetails' },
        CONFLICT_REVIEW: { target: 'conflictReview', actions: ['copyDetails', 'takeAnswer'] },
        SET_REORDERING: { target: 'locationSearch', actions: ['copyDetails', 'startCopying'] },
      },
    },
    activeBagWarning: {
      on: {
        CONFIRM_LOCATION: {
          target: 'locationConfirmation',
          actions: { type: 'setPreviousStep', params: 'activeBagWarning' },
        },
        CHANGE_LOCATION: { target: 'locationSearch', actions: { type: 'setPreviousStep', params: 'activeBagWarning' } },
        FINISH_REORDER: 'idle',
        CANCEL_REORDER: { guard: { type: 'checkIfMeant', params: 'activeBagWarning' }, target: 'idle' },
      },
    },
    locationSearch: {
      on: {
        CONFIRM_LOCATION: {
          target: 'locationConfirmation',
          actions: { type: 'setPreviousStep', params: undefined },
        },
        CONFLICT_REVIEW: {
          target: 'conflictReview',
          actions: [
            'copyDetails',
            'replaceAddress',
            'takeAnswer',
            { type: 'setPreviousStep', params: 'locationSearch' },
          ],
        },
        SET_REORDERING: { actions: ['copyDetails', 'replaceAddress', 'startCopying'] },
        CANCEL_REORDER: { guard: { type: 'checkIfMeant', params: 'locationSearch' }, target: 'idle' },
      },
    },
    locationConfirmation: {
      on: {
        CHANGE_LOCATION: {
          target: 'locationSearch',
          actions: { type: 'setPreviousStep', params: 'locationConfirmation' },
        },
        CONFLICT_REVIEW: {
          target: 'conflictReview',
          actions: ['takeAnswer', { type: 'setPreviousStep', params: 'locationConfirmation' }],
        },
        SET_REORDERING: { actions: ['copyDetails', 'startCopying'] },
        CANCEL_REORDER: { guard: { type: 'checkIfMeant', params: 'locationConfirmation' }, target: 'idle' },
      },
    },
    conflictReview: {
      on: {
        CHANGE_LOCATION: { target: 'locationSearch', actions: { type: 'setPreviousStep', params: 'conflictReview' } },
        CONFIRM_LOCATION: { target: 'locationConfirmation', actions: { type: 'setPreviousStep', params: undefined } },
        FINISH_REORDER: 'idle',
        CANCEL_REORDER: { guard: { type: 'checkIfMeant', params: 'conflictReview' }, target: 'idle' },
      },
    },
  },
});

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    reorderMachineRef: ActorRefFrom<typeof reorderMachine>;
  }
}
