import { useActorRef, useSelector } from '@xstate/react';
import { type ActorRefFrom, assign, not, setup } from 'xstate';

import { useBrowserEventListener } from '@/device/useBrowserEventListener';

/** The time in ms after which an unused stepper closes. */
export const STEPPER_TIMEOUT = 4000;

interface StepperContext {
  /** The ingredient on whose card the stepper is open. */
  activeStepperId?: string;
  /** The id of the ingredient under the pointer. */
  hoveredId?: string;
  isByKeyboard: boolean;
}

type StepperEvent =
  | { type: 'open'; ingredientId: string; isByKeyboard: boolean }
  | { type: 'close' }
  | { type: 'touch' }
  | { type: 'enter' | 'leave'; ingredientId: string }
  | { type: 'leave-window' };

/** The state of the grid's stepper. Only one is open at a time, and it closes when the guest no longer uses it. */
const cardStepperMachine = setup({
  types: { context: {} as StepperContext, events: {} as StepperEvent },
  delays: { STEPPER_TIMEOUT },
  guards: {
    // A stepper that was opened by keyboard stays open, because a keyboard user would have to find the card again.
    isLeftAlone: ({ context: { activeStepperId, hoveredId, isByKeyboard } }) =>
      activeStepperId !== undefined && activeStepperId !== hoveredId && !isByKeyboard,
  },
}).createMachine({
  context: { isByKeyboard: false },
  initial: 'resting',
  on: {
    open: {
      target: '.resting',
      actions: assign(({ event }) => ({ activeStepperId: event.ingredientId, isByKeyboard: event.isByKeyboard })),
    },
    close: { target: '.resting', actions: assign({ activeStepperId: undefined }) },
    touch: '.resting',
    enter: { actions: assign(({ event }) => ({ hoveredId: event.ingredientId })) },
    leave: {
      guard: ({ context, event }) => context.hoveredId === event.ingredientId,
      actions: assign({ hoveredId: undefined }),
    },
    'leave-window': { actions: assign({ hoveredId: undefined }) },
  },
  states: {
    resting: { always: { guard: 'isLeftAlone', target: 'waiting' } },
    waiting: {
      always: { guard: not('isLeftAlone'), target: 'resting' },
      after: { STEPPER_TIMEOUT: { target: 'resting', actions: assign({ activeStepperId: undefined }) } },
    },
  },
});

export type CardStepper = ActorRefFrom<typeof cardStepperMachine>;

/** Creates the state for a grid, which passes it to its cards. */
export function useCustomizationStepperTimeout(): CardStepper {
  const stepper = useActorRef(cardStepperMachine);
  // When the pointer leaves the window, the card gets no event. So this resets it.
  useBrowserEventListener(window, 'blur', () => stepper.send({ type: 'leave-window' }));
  return stepper;
}

/** Draws the caller again only when its own stepper opens or closes. */
export const useIsStepperOpen = (stepper: CardStepper, ingredientId: string): boolean =>
  useSelector(stepper, ({ context }) => context.activeStepperId === ingredientId);
