import { assign, not, setup } from 'xstate';

type ModalEvent = { type: 'open' | 'close' | 'windowShown' | 'windowDismissed' };

const doNothing = () => {};

/**
 * The life of a dialog beside that of its window. Whoever counts openings gets "shown" and "dismissed" once each and in
 * this order, also when the dialog is closed while it opens: its window goes up first, which is the only way that a
 * phone can take it down again.
 */
export const modalMachine = setup({
  types: { context: {} as { isWanted: boolean }, events: {} as ModalEvent },
  actions: { onShowing: doNothing, onShown: doNothing, onDismissing: doNothing, onDismissed: doNothing },
  guards: { isWanted: ({ context }) => context.isWanted },
  /** By then a window that says nothing is up or gone. */
  delays: { silence: 1000 },
}).createMachine({
  context: { isWanted: false },
  on: {
    open: { actions: assign({ isWanted: true }) },
    close: { actions: assign({ isWanted: false }) },
  },
  initial: 'hidden',
  states: {
    hidden: { always: { guard: 'isWanted', target: 'showing' } },
    showing: {
      entry: 'onShowing',
      on: { windowShown: 'shown' },
      initial: 'opening',
      states: {
        opening: { always: { guard: not('isWanted'), target: 'turningBack' } },
        turningBack: { after: { silence: '#shown' } },
      },
    },
    shown: { id: 'shown', entry: 'onShown', always: { guard: not('isWanted'), target: 'dismissing' } },
    dismissing: {
      entry: 'onDismissing',
      exit: 'onDismissed',
      on: { windowDismissed: 'hidden' },
      after: { silence: 'hidden' },
    },
  },
});
