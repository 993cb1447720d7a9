import { useIntl } from 'react-intl';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import {
  type ModalHeaderProps,
  type ModalProps,
  Modal as PlinthModal,
  ModalHeader as PlinthModalHeader,
} from '@/plinth/modals';

import { NoticeBannersOverlay } from '../notice-banners/NoticeBannersOverlay';
import { useModalClearNoticeBannersOnClose } from './useModalClearNoticeBannersOnClose';

function AppModal({ onRequestClose, children, ...props }: ModalProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const clearAndClose = useModalClearNoticeBannersOnClose(onRequestClose);

  const close = () => {
    track('modal.close');
    clearAndClose();
  };

  return (
    <PlinthModal
      backdropAccessibilityLabel={formatMessage({ id: '/ZHqwo', defaultMessage: 'Dismiss dialog' })}
      {...props}
      onRequestClose={onRequestClose && close}
      // A dialog is a separate window, which would cover the screen's banners. So it has its own overlay.
      overlay={<NoticeBannersOverlay />}
    >
      {children}
    </PlinthModal>
  );
}

/** The dialog of the app's screens. Its members build its content. */
export const Modal = Object.assign(AppModal, {
  Row: PlinthModal.Row,
  CloseBtn: PlinthModal.CloseBtn,
  Header: ModalHeader,
  Headline: PlinthModal.Headline,
  Subhead: PlinthModal.Subhead,
  FloatingCloseBtn: PlinthModal.FloatingCloseBtn,
  BodyText: PlinthModal.BodyText,
  Image: PlinthModal.Image,
  Footer: PlinthModal.Footer,
  WithTelemetry: PlinthModal.WithTelemetry,
});

export function ModalHeader({ accessibilityLabel, onClose, ...props }: ModalHeaderProps) {
  const { formatMessage } = useIntl();
  return (
    <PlinthModalHeader
      {...props}
      accessibilityLabel={accessibilityLabel ?? formatMessage({ id: 'wdR5Gb', defaultMessage: 'Close dialog' })}
      onClose={useModalClearNoticeBannersOnClose(onClose)}
    />
  );
}
