/*
 * Wraps the plinth modal header so that closing it first clears the notice banners, and supplies a
 * translated accessibility label when the caller passes none.
 */
import { useIntl } from 'react-intl';

import { type ModalHeaderProps, ModalHeader as PlinthModalHeader } from '@/plinth/modals';

import { useModalClearNoticeBannersOnClose } from './useModalClearNoticeBannersOnClose';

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
