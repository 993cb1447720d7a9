/*
 * Shows a dialog with an empty address form and saves what the customer enters. The form gets the
 * addresses already on file, and its submit goes to `useAddressHandlers`, which is told whether
 * the dialog is open and closes it through `onRequestClose` on success.
 */
import { useIntl } from 'react-intl';

import { useAddressHandlers } from '@/domain/addresses/saving/useAddressHandlers';
import { useCustomer } from '@/domain/customer/customer';
import { useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { AddressForm } from './form/AddressForm';

interface Props {
  visible: boolean;
  onRequestClose: () => void;
}

export function AddressAddModal({ visible, onRequestClose }: Props) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  // A customer without a list of addresses counts as one with an empty list.
  const { addresses = [] } = useCustomer().customer;
  const { handleOnSave, isAddingAddress } = useAddressHandlers({ isOpen: visible, onSuccess: onRequestClose });
  const title = formatMessage({ id: 'addresses.addTitle', defaultMessage: 'Add Address' });
  return (
    <Modal
      visible={visible}
      size={match(['full', 'small'])}
      fitHeight
      presentationStyle="pageSheet"
      accessibilityLabel={title}
      onRequestClose={onRequestClose}
    >
      <Modal.Header onClose={onRequestClose}>{title}</Modal.Header>
      <AddressForm customerAddresses={addresses} isLoading={isAddingAddress} onSubmit={handleOnSave} />
    </Modal>
  );
}
