import type { ComponentProps } from 'react';
import type { Modal as PlatformModal } from 'react-native';

import type { CloseRequestOptions } from '../focus/useCloseRequest';
import type { ModalAnimationType } from './useModalMachineIntegration';

export type ModalWindowProps = Omit<ComponentProps<typeof PlatformModal>, 'transparent' | 'onRequestClose' | 'ref'> &
  CloseRequestOptions & {
    visible: boolean;
    animationType: ModalAnimationType;
    /** Is called for a press on the backdrop, for the system's back action and for Escape. */
    onRequestClose?: () => void;
    onShow: () => void;
    /** Some platforms don't call this. */
    onDismiss: () => void;
  };
