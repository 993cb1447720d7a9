import type { ComponentProps } from 'react';
import type { Modal as PlatformModal } from 'react-native';

import type { ModalAnimationType } from './useModalMachineIntegration';

export type ModalWindowProps = Omit<ComponentProps<typeof PlatformModal>, 'transparent' | 'onRequestClose' | 'ref'> & {
  visible: boolean;
  animationType: ModalAnimationType;
  /** For a press on the backdrop, the system's back action and Escape. */
  onRequestClose?: () => void;
  onShow: () => void;
  /** Not every platform reports it. */
  onDismiss: () => void;
};
