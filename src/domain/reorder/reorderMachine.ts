import { type ActorRefFrom, assign, setup } from 'xstate';

import type { ReorderDetails } from './ReorderDetails';
import { mergeDetails, noReorder, type ReorderContext, type ReorderStep } from './reorderContext';

interface DetailsEvent extends ReorderDetails {
  type: 'ACTIVE_BAG_WARNING' | 'CHANGE_LOCATION' | 'CONFIRM_LOCATION' | 'CONFLICT_REVIEW' | 'SET_REORDERING';
}

type ReorderEvent =
  | DetailsEvent
  /** With a step it ends the reorder only there: a screen that is gone can't end the one that took its place. */
  | { type: 'CANCEL_REORDER'; step?: ReorderStep }
  | { type: 'FINISH_REORDER' };

/** Knows which step of a reorder is on the screen, what it copies and where to. */
export const reorderMachine = setup({
  types: { context: {} as ReorderContext, events: {} as ReorderEvent },
  guards: {
    checkIfMeant: ({ event }, step: ReorderStep) => !('step' in event) || !event.step || event.step === step,
  },
  actions: {
    reset: assign(noReorder),
    copyDetails: assign(({ context }, details: ReorderDetails) => mergeDetails(context, details)),
    setPreviousStep: assign((_, previousStep: ReorderStep | undefined) => ({ previousStep })),
    setReordering: assign(({ context, event }, reordering: boolean) => ({
      reordering,
      response: ('response' in event && event.response) || context.response,
    })),
  },
}).createMachine({
  id: 'otReorderMachine',
  context: noReorder,
  initial: 'idle',
  states: {
    idle: {
      entry: 'reset',
      on: {
        ACTIVE_BAG_WARNING: {
          target: 'activeBagWarning',
          actions: { type: 'copyDetails', params: ({ event }) => event },
        },
        CHANGE_LOCATION: { target: 'locationSearch', actions: { type: 'copyDetails', params: ({ event }) => event } },
        CONFIRM_LOCATION: {
          target: 'locationConfirmation',
          actions: { type: 'copyDetails', params: ({ event }) => event },
        },
      },
    },
  },
});
