import { useState } from 'react';

import { useAddressHandlers } from '@/domain/addresses/saving/useAddressHandlers';
import { useCustomer } from '@/domain/customer/useCustomer';
import { AddressAddModal } from '@/features/addresses/AddressAddModal';
import { AddressForm } from '@/features/addresses/form/AddressForm';
import { Button } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';
import { Modal } from '@/ui/modal/Modal';

export const title = 'Tmp addresses';

export default function Page() {
  const { addresses = [] } = useCustomer().customer;
  const [isAdding, setIsAdding] = useState(false);
  const [id, setId] = useState('');
  const close = () => setId('');
  const handlers = useAddressHandlers({ isOpen: id !== '', editingAddressId: id, onSuccess: close });
  return (
    <>
      {addresses.map((address) => (
        <Button key={address.id} onPress={() => setId(address.id)}>{`${address.name}: ${address.street}`}</Button>
      ))}
      <Button onPress={() => setIsAdding(true)}>Add new address</Button>
      <BodyText>{`${addresses.length} addresses`}</BodyText>
      <AddressAddModal visible={isAdding} onRequestClose={() => setIsAdding(false)} />
      <Modal visible={id !== ''} size="small" fitHeight accessibilityLabel="Edit Address" onRequestClose={close}>
        <Modal.Header onClose={close}>Edit Address</Modal.Header>
        <AddressForm
          address={addresses.find((address) => address.id === id)}
          editingAddressId={id}
          customerAddresses={addresses}
          isLoading={handlers.isUpdatingAddress}
          isDeleting={handlers.isDeletingAddress}
          onSubmit={handlers.handleOnEdit}
          onDelete={handlers.handleOnDelete}
        />
      </Modal>
    </>
  );
}
