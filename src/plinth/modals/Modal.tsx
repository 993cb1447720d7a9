import type { StyleProp, ViewProps, ViewStyle } from 'react-native';

import { useResponsive } from '../theme/useResponsive';
import { chooseAnimation } from './chooseAnimation';
import { ModalBackdrop } from './ModalBackdrop';
import { ModalBodyText } from './ModalBodyText';
import { ModalCloseBtn } from './ModalCloseBtn';
import { ModalContainer, type ModalContainerProps } from './ModalContainer';
import { ModalContent } from './ModalContent';
import { ModalFloatingCloseBtn } from './ModalFloatingCloseBtn';
import { ModalFooter } from './ModalFooter';
import { ModalHeader } from './ModalHeader';
import { ModalHeadline } from './ModalHeadline';
import { ModalImage } from './ModalImage';
import { ModalRow } from './ModalRow';
import { ModalSubhead } from './ModalSubhead';
import { ModalWindow } from './ModalWindow';
import type { ModalWindowProps } from './ModalWindowProps';
import { ModalWrapper } from './ModalWrapper';
import type { ModalPalette } from './modalPalettes';
import { useActiveModalRecord } from './useActiveModalRecord';
import {
  type ModalAnimationType,
  type ModalLifecycleCallbacks,
  useModalMachineIntegration,
} from './useModalMachineIntegration';

export type ModalProps = Omit<ModalWindowProps, 'visible' | 'animationType' | 'onShow' | 'onDismiss' | 'id'> &
  Omit<ModalContainerProps, keyof ViewProps | 'isModalShown' | 'isAnimated'> &
  ModalLifecycleCallbacks & {
    visible: boolean;
    /** Names it in the modal context. */
    id?: string;
    palette?: ModalPalette;
    animationType?: ModalAnimationType;
    backdropOpacity?: number;
    backdropAccessibilityLabel?: string;
    /** Leaves out the backdrop. */
    transparent?: boolean;
    withSafeAreaView?: boolean;
    contentContainerStyle?: StyleProp<ViewStyle>;
  };

function BareModal({
  visible,
  id,
  size = 'small',
  palette,
  animationType,
  backdropOpacity,
  backdropAccessibilityLabel,
  transparent = false,
  fitHeight,
  offset,
  maxWidth,
  maxHeight,
  withSafeAreaView,
  containerStyle,
  contentContainerStyle,
  onRequestClose,
  onShowing,
  onShown,
  onDismissing,
  onDismissed,
  children,
  ...props
}: ModalProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { isSheet, windowType } = chooseAnimation({ size, transparent, isXS, animationType });
  const { modalState, modalServiceHelpers } = useModalMachineIntegration({
    visible,
    animationType: windowType,
    onShowing,
    onShown,
    onDismissing,
    onDismissed,
  });
  const { isShown, isDismissing } = modalState;
  const isUp = modalState.isShowing || isShown;
  useActiveModalRecord(isShown || isDismissing, id);

  if (!isUp && !isDismissing) return null;
  const requestClose = () => onRequestClose?.();
  return (
    <ModalWindow
      {...props}
      visible={isUp}
      animationType={windowType}
      onRequestClose={requestClose}
      onShow={modalServiceHelpers.sendShowEvent}
      onDismiss={modalServiceHelpers.sendDismissEvent}
    >
      <ModalWrapper onAccessibilityEscape={requestClose}>
        <ModalContainer
          {...{ size, fitHeight, offset, maxWidth, maxHeight, containerStyle }}
          isModalShown={isUp}
          isAnimated={isSheet}
        >
          <ModalContent
            palette={palette}
            shouldFitToFill={size === 'full' || size === 'drawer'}
            withSafeAreaView={withSafeAreaView}
            style={contentContainerStyle}
          >
            {children}
          </ModalContent>
        </ModalContainer>
        {!transparent && (
          <ModalBackdrop
            opacity={backdropOpacity}
            backdropAccessibilityLabel={backdropAccessibilityLabel}
            onPress={requestClose}
          />
        )}
      </ModalWrapper>
    </ModalWindow>
  );
}

/** A dialog: a sheet at the bottom of a phone, a card in the middle of a wider screen. Its members build its content. */
export const Modal = Object.assign(BareModal, {
  Row: ModalRow,
  CloseBtn: ModalCloseBtn,
  Header: ModalHeader,
  Headline: ModalHeadline,
  Subhead: ModalSubhead,
  FloatingCloseBtn: ModalFloatingCloseBtn,
  BodyText: ModalBodyText,
  Image: ModalImage,
  Footer: ModalFooter,
  WithTelemetry: BareModal,
});
