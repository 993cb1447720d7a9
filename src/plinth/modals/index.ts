export { FocusScope, type FocusScopeProps } from './focus/FocusScope';
export { getIosModalPresentationConfig } from './getIosModalPresentationConfig';
export { Modal, type ModalProps } from './Modal';
export { ModalAnimatedContent } from './ModalAnimatedContent';
export { ModalBackdrop, type ModalBackdropProps } from './ModalBackdrop';
export { ModalBodyText, type ModalBodyTextProps } from './ModalBodyText';
export { ModalCloseBtn, type ModalCloseBtnProps } from './ModalCloseBtn';
export { ModalContainer, type ModalContainerProps } from './ModalContainer';
export { ModalContent, type ModalContentProps } from './ModalContent';
export { ModalContext, type ModalContextValue, useModalContext } from './ModalContext';
export { ModalDialogue, type ModalDialogueProps } from './ModalDialogue';
export { ModalFloatingCloseBtn, type ModalFloatingCloseBtnProps } from './ModalFloatingCloseBtn';
export { ModalFooter, type ModalFooterProps } from './ModalFooter';
export { ModalHeader, type ModalHeaderProps } from './ModalHeader';
export { ModalHeadline, type ModalHeadlineProps } from './ModalHeadline';
export { ModalImage, type ModalImageProps } from './ModalImage';
export { ModalProvider } from './ModalProvider';
export { ModalRow } from './ModalRow';
export { ModalSubhead, type ModalSubheadProps } from './ModalSubhead';
export { ModalWrapper } from './ModalWrapper';
export type { ModalPalette } from './modalPalettes';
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
} from './modalSizes';
export { Overlay } from './Overlay';
export type { OverlayProps } from './OverlayProps';
export { TransparentModal, type TransparentModalProps } from './TransparentModal';
export { useModalBottomSpacingStyle } from './useModalBottomSpacingStyle';
export { useModalMachineIntegration } from './useModalMachineIntegration';
