/*
 * Puts the address header and form into one dialog and leaves all state to the parent, which
 * decides on visibility, saves the address and reports progress. Submitting does not close the
 * dialog here.
 */
import { useIntl } from 'react-intl';

import { useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';
import { useModalClearNoticeBannersOnClose } from '@/ui/modal/useModalClearNoticeBannersOnClose';

import { CompleteAddressForm, type CompleteAddressFormProps } from './CompleteAddressForm';
import { CompleteAddressFormHeader } from './CompleteAddressFormHeader';

interface CompleteAddressFormModalProps extends Pick<CompleteAddressFormProps, 'address' | 'onSubmit'> {
  /**
   * The parent must set this to false to close the dialog: onRequestClose merely asks for it.
   */
  isVisible: boolean;
  /**
   * Passed to the form as isLoading.
   */
  isAddingAddress: boolean;
  /**
   * The modal calls this directly, whereas the header's arrow goes through
   * useModalClearNoticeBannersOnClose.
   */
  onRequestClose: () => void;
}

/** Saves a found delivery address: its menu opens by the saved one. */
export function CompleteAddressFormModal({
  address,
  isVisible,
  isAddingAddress,
  onRequestClose,
  onSubmit,
}: CompleteAddressFormModalProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  return (
    <Modal
      visible={isVisible}
      size={match(['full', 'small'])}
      fitHeight
      accessibilityLabel={formatMessage({ id: 'YhALb7', defaultMessage: 'Complete address form' })}
      onRequestClose={onRequestClose}
    >
      <CompleteAddressFormHeader onGoBack={useModalClearNoticeBannersOnClose(onRequestClose)} />
      <CompleteAddressForm address={address} isLoading={isAddingAddress} onSubmit={onSubmit} />
    </Modal>
  );
}
