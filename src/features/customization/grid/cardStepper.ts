import { useActorRef, useSelector } from '@xstate/react';
import { type ActorRefFrom, assign, not, setup } from 'xstate';

import { useBrowserEventListener } from '@/device/useBrowserEventListener';

/** How long a stepper stays open on a card that nobody touches any more, in ms. */
export const STEPPER_TIMEOUT = 4000;

interface StepperContext {
  /** The ingredient on whose card the stepper is open. */
  activeStepperId?: string;
  /** The one that a pointer rests on. */
  hoveredId?: string;
  isByKeyboard: boolean;
}

type StepperEvent =
  | { type: 'open'; ingredientId: string; isByKeyboard: boolean }
  | { type: 'close' }
  | { type: 'touch' }
  | { type: 'enter' | 'leave'; ingredientId: string }
  | { type: 'leave-window' };

/** The one stepper that is open among the cards of a grid. Once nobody is at it any more it closes by itself. */
const cardStepperMachine = setup({
  types: { context: {} as StepperContext, events: {} as StepperEvent },
  delays: { STEPPER_TIMEOUT },
  guards: {
    // Who came by the keyboard may take their time: the keys would have to find the way back to the card.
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

/** For the owner of a grid, who hands it to the cards. */
export function useCustomizationStepperTimeout(): CardStepper {
  const stepper = useActorRef(cardStepperMachine);
  // A pointer that has left the window tells no card that it is gone.
  useBrowserEventListener(window, 'blur', () => stepper.send({ type: 'leave-window' }));
  return stepper;
}

/** Draws the caller again only when its own stepper opens or closes. */
export const useIsStepperOpen = (stepper: CardStepper, ingredientId: string): boolean =>
  useSelector(stepper, ({ context }) => context.activeStepperId === ingredientId);
