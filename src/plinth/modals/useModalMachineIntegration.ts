import { useMachine } from '@xstate/react';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { assign, not, setup } from 'xstate';

type ModalEvent = { type: 'open' | 'close' | 'windowShown' | 'windowDismissed' };

const doNothing = () => {};

/**
 * The life of a dialog beside that of its window. Whoever counts openings gets "shown" and "dismissed" once each and in
 * this order, also when the dialog is closed while it opens: its window goes up first, which is the only way that a
 * phone can take it down again.
 */
const modalMachine = setup({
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

export type ModalAnimationType = 'slide' | 'fade' | 'none';

export type ModalLifecycleCallbacks = {
  onShowing?: () => void;
  /** The dialog is on the screen. */
  onShown?: () => void;
  onDismissing?: () => void;
  /** The dialog has gone: the moment to navigate. */
  onDismissed?: () => void;
};

type ModalLifecycleOptions = ModalLifecycleCallbacks & {
  visible: boolean;
  /** How the window itself comes and goes. */
  animationType: ModalAnimationType;
};

/** Android's windows never say that they have gone: a sheet has slid out by then, and the window has faded. */
const ANDROID_LEAVING_TIME = { none: 100, fade: 300, slide: 300 };

/** Follows a dialog from its opening to its end. The window reports to the helpers when it is up and when it has gone. */
export function useModalMachineIntegration({
  visible,
  animationType,
  onShowing,
  onShown,
  onDismissing,
  onDismissed,
}: ModalLifecycleOptions) {
  const [state, send] = useMachine(
    modalMachine.provide({
      actions: {
        onShowing: () => onShowing?.(),
        onShown: () => onShown?.(),
        onDismissing: () => onDismissing?.(),
        onDismissed: () => onDismissed?.(),
      },
      ...(Platform.OS === 'android' && { delays: { silence: ANDROID_LEAVING_TIME[animationType] } }),
    }),
  );

  useEffect(() => send({ type: visible ? 'open' : 'close' }), [visible, send]);

  return {
    modalState: {
      isShowing: state.matches('showing'),
      isShown: state.matches('shown'),
      isDismissing: state.matches('dismissing'),
    },
    modalServiceHelpers: {
      sendShowEvent: () => send({ type: 'windowShown' }),
      sendDismissEvent: () => send({ type: 'windowDismissed' }),
    },
  };
}
