import { useMachine } from '@xstate/react';
import { useEffect } from 'react';
import { Platform } from 'react-native';

import { modalMachine } from './modalMachine';

export type ModalAnimationType = 'slide' | 'fade' | 'none';

export type ModalLifecycleCallbacks = {
  onShowing?: () => void;
  /** The dialog is on the screen. */
  onShown?: () => void;
  onDismissing?: () => void;
  /** The dialog has gone: the moment to navigate. */
  onDismissed?: () => void;
};

export type ModalLifecycleOptions = ModalLifecycleCallbacks & {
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
