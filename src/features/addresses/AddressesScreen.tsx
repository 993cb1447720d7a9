/*
 * Shows the customer's saved addresses and holds the state that opens the dialogs to add, edit or
 * remove one. A chosen row passes through `useActiveBagWarning`, which either opens the edit
 * dialog at once or asks for a confirmation first. Ids double as open flags here: an empty
 * `editedId` or `activeBagWarning` means that its dialog is closed. The address dialogs read the
 * customer's list themselves and share one frame, `AddressDialog`, which hides them while another
 * screen has the focus.
 */
import { useIsFocused } from 'expo-router';
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import type { HostInstance } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { capitalizeFirstLetter } from '@/common/text/text';
import { getAddressTypeFromAddress } from '@/domain/addresses/rules/AddressFormValues';
import { useAddressHandlers } from '@/domain/addresses/saving/useAddressHandlers';
import { useCart } from '@/domain/cart/useCart';
import { useCustomer } from '@/domain/customer/customer';
import { useTrackEventEffect } from '@/domain/telemetry/telemetry';
import {
  AccountScreenBorderedSection,
  AccountScreenContainer,
  AccountScreenSection,
  AccountScreenTitle,
} from '@/features/account/AccountPage';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { Button } from '@/plinth/buttons';
import { focusOnElement } from '@/plinth/focus/focusOnElement';
import { IllusLocation } from '@/plinth/illustrations';
import { ListAction, ListActionPressable } from '@/plinth/lists';
import { ModalDialogue } from '@/plinth/modals';
import { HStack, VStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { AddressForm } from './form/AddressForm';
import { addressIcons } from './location-rows/Location';

/** The customer's saved addresses. */
export function AddressesScreen() {
  const { formatMessage } = useIntl();
  const { addresses = [] } = useCustomer().customer;
  const [editedId, setEditedId] = useState('');
  const [isAdding, setIsAdding] = useState(false);
  // The hook gets `setEditedId` itself, so to allow an edit is to open the edit dialog.
  const { activeBagWarning, closeActiveBagWarning, confirmEditAddress, onEdit } = useActiveBagWarning(setEditedId);

  // This row is there even when the list is empty, so it can take the focus after the last address
  // is deleted.
  const addRow = useRef<HostInstance>(null);
  // Closing sets `editedId` to '' at once, but the focus is settled only when the closing
  // animation has ended. This ref still knows the address by then.
  const lastEditedId = useRef('');
  useEffect(() => {
    // The empty id of a closed dialog is skipped, or it would overwrite the id that `returnFocus`
    // needs.
    if (editedId) lastEditedId.current = editedId;
  }, [editedId]);
  /** The focus returns to the row that opened the dialog. If its address was deleted, the last row gets the focus. */
  const returnFocus = () => {
    // While the address is still in the list, nothing is done here. After a deletion its id is no
    // longer found, and the focus is moved to the row for adding.
    if (!addresses.some(({ id }) => id === lastEditedId.current)) focusOnElement(addRow);
  };

  return (
    <AccountScreenContainer screen="addresses" {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.ADDRESSES.CONTAINER).props}>
      <AccountScreenTitle title={formatMessage({ id: 'addressesTitle', defaultMessage: 'Addresses' })} />
      <AccountScreenSection>
        <AddressList items={addresses} addRow={addRow} onSelectItem={onEdit} onSelectAdd={() => setIsAdding(true)} />
      </AccountScreenSection>
      <ActiveBagWarning
        visible={activeBagWarning !== ''}
        onClose={closeActiveBagWarning}
        onConfirm={confirmEditAddress}
      />
      <AddressAddModal visible={isAdding} onRequestClose={() => setIsAdding(false)} />
      <AddressEditModal
        addressId={editedId}
        visible={editedId !== ''}
        onRequestClose={() => setEditedId('')}
        onDismissed={returnFocus}
      />
    </AccountScreenContainer>
  );
}

interface AddressListProps {
  items: readonly AddressFragment[];
  /**
   * Belongs to the caller, which moves the focus to this row after a deletion.
   */
  addRow: RefObject<HostInstance | null>;
  onSelectItem: (addressId: string) => void;
  onSelectAdd: () => void;
}

/** The list of saved addresses, with a row to add one. */
export function AddressList({ items, addRow, onSelectItem, onSelectAdd }: AddressListProps) {
  const { formatMessage } = useIntl();
  const addLabel = formatMessage({ id: 'addressesAddNew', defaultMessage: 'Add new address' });
  return (
    <AccountScreenBorderedSection>
      <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
        {items.map((address) => {
          // Without a name, the street serves as the title and in the accessibility label, and the
          // icon is the pickup one.
          const name = address.name ?? '';
          return (
            <ListActionPressable
              key={address.id}
              testID={`addresses.${name}-card-pressable`}
              accessibilityRole="link"
              iconName={name ? addressIcons[getAddressTypeFromAddress(address)] : 'IconPickupStrokeSm'}
              title={name ? capitalizeFirstLetter(name) : address.street}
              withCaret
              accessibilityLabel={formatMessage(
                { id: 'addressesAddressLabel', defaultMessage: 'Select {address} address' },
                { address: name || address.street },
              )}
              onPress={() => onSelectItem(address.id)}
            >
              <ListAction.Text>{describePlace(address)}</ListAction.Text>
            </ListActionPressable>
          );
        })}
        <ListActionPressable
          ref={addRow}
          testID="account.edit-address.add"
          accessibilityRole="link"
          iconName="IconAdd"
          title={addLabel}
          withCaret
          accessibilityHint={formatMessage({ id: 'addressesTitle', defaultMessage: 'Addresses' })}
          onPress={onSelectAdd}
        />
      </VStack>
    </AccountScreenBorderedSection>
  );
}

/** Describes an address in up to three lines. Empty lines are left out. */
export function describePlace({ street, secondaryStreet, city, state, zipCode }: AddressFragment): string {
  // Each join leaves out missing parts first, so no separator is left over: 'NY' and '10014' give
  // 'NY 10014', and a missing state gives just '10014'.
  const region = [state, zipCode].filter(Boolean).join(' ');
  // 'New York' and 'NY 10014' give 'New York, NY 10014'. If both parts are empty, so is the town,
  // and the next step drops its line.
  const town = [city, region].filter(Boolean).join(', ');
  // For '48 Perry St' with an empty second line, the result is '48 Perry St', a line break, and
  // the town.
  return [street, secondaryStreet, town].filter(Boolean).join('\n');
}

/** Lets the customer edit an address. If the bag is to be delivered there, a warning comes first. */
function useActiveBagWarning(edit: (addressId: string) => void) {
  const { cart, isCartEmpty } = useCart();
  // Holds the id of the address that awaits confirmation, not just a flag, because
  // `confirmEditAddress` must know which one to open.
  const [activeBagWarning, setActiveBagWarning] = useState('');
  // Undefined for an empty bag, even if the cart still carries an address. Undefined equals no
  // row's id, so there is no warning then.
  const bagAddressId = isCartEmpty ? undefined : cart?.deliveryOrderDetail?.address?.id;
  return {
    activeBagWarning,
    closeActiveBagWarning: () => setActiveBagWarning(''),
    // Opens the edit dialog and closes the warning in one go. `activeBagWarning` is the value from
    // this render, so the edit gets the right id although the state is cleared in the same
    // handler.
    confirmEditAddress() {
      edit(activeBagWarning);
      setActiveBagWarning('');
    },
    // Picks one of two setters and calls it with the id. If the bag goes to '2001', choosing
    // '2001' raises the warning, while '2002' goes straight to editing.
    onEdit: (addressId: string) => (addressId === bagAddressId ? setActiveBagWarning : edit)(addressId),
  };
}

interface ActiveBagWarningProps {
  visible: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

/**
 * Asks for confirmation before an address that the bag uses is edited. It decides nothing itself:
 * closing and confirming are both left to the caller.
 */
function ActiveBagWarning({ visible, onClose, onConfirm }: ActiveBagWarningProps) {
  const { formatMessage } = useIntl();
  // On the smallest screens the picture is left out.
  const { isXS } = useResponsive().currentBreakpoint;
  // The warning is hidden while another screen has the focus. The caller's state stays as it is,
  // so the warning shows again on return.
  const isFocused = useIsFocused();
  // Depends on `visible` alone, so a closed warning tracks nothing. The focus plays no part here.
  useTrackEventEffect({ name: 'addresses.active_bag', skip: !visible });
  return (
    <ModalDialogue
      visible={visible && isFocused}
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

interface AddressModalProps {
  visible: boolean;
  onRequestClose: () => void;
  /** Is called when the dialog's closing animation has ended. */
  onDismissed?: () => void;
}

/**
 * Wires an empty form to saving. The handlers are told whether the dialog is open, and a success
 * closes it through `onRequestClose`. The existing addresses go along so that the form can compare
 * the new one with them.
 */
export function AddressAddModal({ visible, onRequestClose }: AddressModalProps) {
  const { formatMessage } = useIntl();
  const { addresses = [] } = useCustomer().customer;
  const { handleOnSave, isAddingAddress } = useAddressHandlers({ isOpen: visible, onSuccess: onRequestClose });
  const title = formatMessage({ id: 'addresses.addTitle', defaultMessage: 'Add Address' });
  return (
    <AddressDialog title={title} visible={visible} onRequestClose={onRequestClose}>
      <AddressForm customerAddresses={addresses} isLoading={isAddingAddress} onSubmit={handleOnSave} />
    </AddressDialog>
  );
}

/** The dialog in which a customer edits or deletes a saved address. */
export function AddressEditModal({
  addressId,
  visible,
  onRequestClose,
  onDismissed,
}: AddressModalProps & { addressId: string }) {
  const { formatMessage } = useIntl();
  // The edited address is found in this list by its id. Once it has been deleted, or when
  // `addressId` is '', the form gets undefined as its address.
  const { addresses = [] } = useCustomer().customer;
  // Both a successful update and a successful deletion call `onSuccess`, and so close the dialog.
  // `sent` is passed on to the form beside the stored address.
  const { handleOnEdit, handleOnDelete, isUpdatingAddress, isDeletingAddress, sent } = useAddressHandlers({
    isOpen: visible,
    editingAddressId: addressId,
    onSuccess: onRequestClose,
  });
  const title = formatMessage({ id: 'addresses.editTitle', defaultMessage: 'Edit Address' });
  return (
    <AddressDialog title={title} visible={visible} onRequestClose={onRequestClose} onDismissed={onDismissed}>
      <AddressForm
        address={addresses.find(({ id }) => id === addressId)}
        sent={sent}
        customerAddresses={addresses}
        editingAddressId={addressId}
        isLoading={isUpdatingAddress}
        isDeleting={isDeletingAddress}
        onSubmit={handleOnEdit}
        onDelete={handleOnDelete}
      />
    </AddressDialog>
  );
}

/**
 * The common frame of the two address dialogs. The title also serves as the dialog's accessibility
 * label, and the close button in the header does the same as any other request to close.
 */
function AddressDialog({
  title,
  visible,
  onRequestClose,
  onDismissed,
  children,
}: AddressModalProps & { title: string; children: ReactNode }) {
  const { match } = useResponsive();
  // Without this, the form would stay above the next screen.
  const isFocused = useIsFocused();
  return (
    <Modal
      visible={visible && isFocused}
      size={match(['full', 'small'])}
      fitHeight
      presentationStyle="pageSheet"
      accessibilityLabel={title}
      onRequestClose={onRequestClose}
      onDismissed={onDismissed}
    >
      <Modal.Header onClose={onRequestClose}>{title}</Modal.Header>
      {children}
    </Modal>
  );
}
