import { useState } from 'react';
import { useIntl } from 'react-intl';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useCart } from '@/domain/cart/useCart';
import { useCustomer } from '@/domain/customer/customer';
import { useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { AccountScreenContainer, AccountScreenSection, AccountScreenTitle } from '@/features/account/AccountPage';
import { Button } from '@/plinth/buttons';
import { IllusLocation } from '@/plinth/illustrations';
import { Modal, ModalDialogue } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

import { AddressAddModal } from './AddressAddModal';
import { AddressEditModal } from './AddressEditModal';
import { AddressList } from './AddressList';

/** Where the customer has their orders delivered. */
export function AddressesScreen() {
  const { formatMessage } = useIntl();
  const { addresses = [] } = useCustomer().customer;
  const [editedId, setEditedId] = useState('');
  const [isAdding, setIsAdding] = useState(false);
  const { activeBagWarning, closeActiveBagWarning, confirmEditAddress, onEdit } = useActiveBagWarning(setEditedId);

  return (
    <AccountScreenContainer screen="addresses" {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.ADDRESSES.CONTAINER).props}>
      <AccountScreenTitle title={formatMessage({ id: 'addressesTitle', defaultMessage: 'Addresses' })} />
      <AccountScreenSection>
        <AddressList items={addresses} onSelectItem={onEdit} onSelectAdd={() => setIsAdding(true)} />
      </AccountScreenSection>
      <ActiveBagWarning
        visible={activeBagWarning !== ''}
        onClose={closeActiveBagWarning}
        onConfirm={confirmEditAddress}
      />
      <AddressAddModal visible={isAdding} onRequestClose={() => setIsAdding(false)} />
      <AddressEditModal addressId={editedId} visible={editedId !== ''} onRequestClose={() => setEditedId('')} />
    </AccountScreenContainer>
  );
}

/** Lets an address be edited, after a warning if the bag is to go there. */
function useActiveBagWarning(edit: (addressId: string) => void) {
  const { cart, isCartEmpty } = useCart();
  const [activeBagWarning, setActiveBagWarning] = useState('');
  const bagAddressId = isCartEmpty ? undefined : cart?.deliveryOrderDetail?.address?.id;
  return {
    activeBagWarning,
    closeActiveBagWarning: () => setActiveBagWarning(''),
    confirmEditAddress() {
      edit(activeBagWarning);
      setActiveBagWarning('');
    },
    onEdit: (addressId: string) => (addressId === bagAddressId ? setActiveBagWarning : edit)(addressId),
  };
}

interface ActiveBagWarningProps {
  visible: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

function ActiveBagWarning({ visible, onClose, onConfirm }: ActiveBagWarningProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  useTrackEventEffect({ name: 'addresses.active_bag', skip: !visible });
  return (
    <ModalDialogue
      visible={visible}
      testID="addresses.active-bag-warning.container"
      imageSrc={isXS ? undefined : IllusLocation}
      headline={formatMessage({
        id: 'addressesActiveBagWarningTitle',
        defaultMessage: 'You have an active bag with this address.',
      })}
      body={formatMessage({
        id: 'addressesActiveBagWarningSubtitle',
        defaultMessage: 'If you proceed to edit or remove this address your bag will be cleared.',
      })}
      onRequestClose={onClose}
    >
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button
            size="large"
            palette="secondary"
            testID="addresses.active-bag-warning.close"
            onPress={() => onClose()}
          >
            {formatMessage({ id: 'activeBagWarningClose', defaultMessage: 'Close' })}
          </Button>
          <Button size="large" testID="addresses.active-bag-warning.confirm" onPress={onConfirm}>
            {formatMessage({ id: 'addressesActiveBagWarningCta', defaultMessage: 'Edit address' })}
          </Button>
        </HStack>
      </Modal.Footer>
    </ModalDialogue>
  );
}
