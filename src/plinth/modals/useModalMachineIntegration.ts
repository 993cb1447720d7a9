import { useMachine } from '@xstate/react';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { assign, not, setup } from 'xstate';

type ModalEvent = { type: 'open' | 'close' | 'windowShown' | 'windowDismissed' };

const doNothing = () => {};

/**
 * The states of a dialog and its window. Each opening reports "shown" and "dismissed" once, in this order, also when
 * the dialog is closed while it opens. In that case its window still opens first, because a phone can't remove it
 * otherwise.
 */
const modalMachine = setup({
  types: { context: {} as { isWanted: boolean }, events: {} as ModalEvent },
  actions: { onShowing: doNothing, onShown: doNothing, onDismissing: doNothing, onDismissed: doNothing },
  guards: { isWanted: ({ context }) => context.isWanted },
  /** Some windows never report. After this time, the window is open or closed in any case. */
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
  /** Is called when the dialog is on the screen. */
  onShown?: () => void;
  onDismissing?: () => void;
  /** Is called when the dialog has disappeared. Only now the app can open another screen. */
  onDismissed?: () => void;
};

type ModalLifecycleOptions = ModalLifecycleCallbacks & {
  visible: boolean;
  /** The window's own animation. */
  animationType: ModalAnimationType;
};

/** Android's windows don't report that they have closed. After these times, their animation is over. */
const ANDROID_LEAVING_TIME = { none: 100, fade: 300, slide: 300 };

/** Follows a dialog from opening to closing. Its window calls the returned functions when it has opened or closed. */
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
