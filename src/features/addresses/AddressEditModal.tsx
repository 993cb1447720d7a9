/*
 * Shows a dialog in which one saved address is changed or removed. The caller passes just the id;
 * the address itself is looked up in the customer's current list, so the form gets the stored
 * values of the moment. Saving and removing both run through `useAddressHandlers`, and either
 * success closes the dialog.
 */
import { useIntl } from 'react-intl';

import { useAddressHandlers } from '@/domain/addresses/saving/useAddressHandlers';
import { useCustomer } from '@/domain/customer/customer';
import { useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { AddressForm } from './form/AddressForm';

interface Props {
  addressId: string;
  visible: boolean;
  onRequestClose: () => void;
}

/** A saved address, to be changed or removed. */
export function AddressEditModal({ addressId, visible, onRequestClose }: Props) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  // If no address in this list has the id, the form gets undefined as its address.
  const { addresses = [] } = useCustomer().customer;
  // Updating and deleting have separate flags, so that the form can show which of the two is under
  // way.
  const { handleOnEdit, handleOnDelete, isUpdatingAddress, isDeletingAddress } = useAddressHandlers({
    isOpen: visible,
    editingAddressId: addressId,
    onSuccess: onRequestClose,
  });
  const title = formatMessage({ id: 'addresses.editTitle', defaultMessage: 'Edit Address' });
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
      <AddressForm
        address={addresses.find(({ id }) => id === addressId)}
        customerAddresses={addresses}
        editingAddressId={addressId}
        isLoading={isUpdatingAddress}
        isDeleting={isDeletingAddress}
        onSubmit={handleOnEdit}
        onDelete={handleOnDelete}
      />
    </Modal>
  );
}
