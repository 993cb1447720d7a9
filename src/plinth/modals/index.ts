export { FocusScope, type FocusScopeProps } from '../focus/FocusScope';
export { getIosModalPresentationConfig } from './getIosModalPresentationConfig';
export {
  Modal,
  ModalCloseBtn,
  type ModalCloseBtnProps,
  ModalContent,
  type ModalContentProps,
  type ModalProps,
  ModalWrapper,
} from './Modal';
export { ModalAnimatedContent } from './ModalAnimatedContent';
export { ModalBackdrop, type ModalBackdropProps } from './ModalBackdrop';
export { ModalContainer, type ModalContainerProps } from './ModalContainer';
export { ModalDialogue, type ModalDialogueProps } from './ModalDialogue';
export { ModalFloatingCloseBtn, type ModalFloatingCloseBtnProps } from './ModalFloatingCloseBtn';
export {
  ModalFooter,
  type ModalFooterProps,
  ModalHeader,
  type ModalHeaderProps,
  ModalImage,
  type ModalImageProps,
  ModalRow,
} from './ModalParts';
export { ModalContext, type ModalContextValue, ModalProvider, useModalContext } from './ModalProvider';
export {
  ModalBodyText,
  type ModalBodyTextProps,
  ModalHeadline,
  type ModalHeadlineProps,
  ModalSubhead,
  type ModalSubheadProps,
} from './ModalTexts';
export type { ModalPalette } from './modalLook';
export {
  MODAL_MAX_HEIGHT,
  MODAL_SIZE_DRAWER,
  MODAL_SIZE_FULL,
  MODAL_SIZE_LARGE,
  MODAL_SIZE_MEDIUM,
  MODAL_SIZE_SMALL,
  type ModalOffset,
  type ModalSize,
  ModalSizesStyles,
} from './modalLook';
export { Overlay } from './Overlay';
export type { OverlayProps } from './OverlayProps';
export { TransparentModal, type TransparentModalProps } from './TransparentModal';
export { useModalBottomSpacingStyle } from './useModalBottomSpacingStyle';
export { useModalMachineIntegration } from './useModalMachineIntegration';
