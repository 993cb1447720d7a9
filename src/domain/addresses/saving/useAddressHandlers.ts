import { useEffect, useId, useRef } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { useCart } from '@/domain/cart/useCart';
import { useSaveUnderWay } from '@/domain/customer/useSaveUnderWay';
import { checkIfDidAuthError } from '@/order-api/errors/errorChecks';
import { getApiError } from '@/order-api/getApiError';
import { askNetworkInTime, type ChangeEnd } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { DeliveryLocationByAddressWithDisclosureFieldsDocument } from '../DeliveryLocation.generated';
import type { AddressFormValues } from '../rules/AddressFormValues';
import { useIsRadarUsed } from '../useIsRadarUsed';
import { AddAddressDocument, UpdateAddressDocument } from './AddressMutations.generated';
import { addAddress, deleteAddress, updateAddress } from './addressChanges';
import { useAddressFormTelemetry } from './useAddressFormTelemetry';
import {
  AddAddressDocument as AddAddressV2Document,
  UpdateAddressDocument as UpdateAddressV2Document,
} from './v2/AddressMutationsV2.generated';

export const messages = {
  zipCodeMissing: {
    id: 'addresses.zipCodeInvalid',
    defaultMessage: 'This address is not valid, please provide a zip code.',
  },
  streetIncomplete: {
    id: 'addresses.addressInvalid',
    defaultMessage: 'This address is not valid, please provide a street number.',
  },
  saveFailure: {
    id: 'addresses.saveFailure',
    defaultMessage: "Oops, we couldn't save your address, please try again.",
  },
  deleteFailure: {
    id: 'addresses.deleteFailure',
    defaultMessage: "Oops, we couldn't remove your address, please try again.",
  },
  outcomeUnknown: {
    id: 'addresses.outcomeUnknown',
    defaultMessage: 'We have not heard back about your address. Please try again in a moment.',
  },
  signedOut: {
    id: 'addresses.signedOut',
    defaultMessage: 'You have been signed out. Sign in to change your addresses.',
  },
} as const;

const FAILURE_ID = 'address-failure';

interface Options {
  /** Whether the dialog with the form is open. */
  isOpen: boolean;
  /** The id of the saved address that the form edits. */
  editingAddressId?: string;
  /** Closes the dialog. It isn't called when the customer has already closed it: another dialog may be open by then. */
  onSuccess: () => void;
}

/** A change of an address that the order API hasn't answered. */
interface Change {
  task: 'add' | 'update' | 'delete';
  /** What is saved. */
  values?: AddressFormValues;
}

/** Finds what would keep a courier from delivering. Such an address isn't sent to the order API. */
function findFault({ zipCode, isStreetIncomplete }: AddressFormValues) {
  if (!zipCode) return 'zipCodeMissing';
  return isStreetIncomplete ? 'streetIncomplete' : undefined;
}

/** Saves or removes what the address form holds, and says what went wrong. */
export function useAddressHandlers({ isOpen, editingAddressId, onSuccess }: Options) {
  const { formatMessage } = useIntl();
  const client = useClient();
  const { replace, remove } = useNoticeBannersStackContext();
  const { cart, isCartEmpty, fetchCart } = useCart();
  const isRadarUsed = useIsRadarUsed();
  const { trackSave, trackDelete, trackFail } = useAddressFormTelemetry();
  // New addresses have no id yet, and each form may add another one.
  const newId = useId();
  const [running, setRunning] = useSaveUnderWay<Change>(`address ${editingAddressId || newId}`);

  const openForm = useRef<{ addressId?: string }>(undefined);
  useEffect(() => {
    if (!isOpen) return;
    openForm.current = { addressId: editingAddressId };
    return () => {
      openForm.current = undefined;
    };
  }, [isOpen, editingAddressId]);

  function fail(reason: keyof typeof messages, systemError?: string): void {
    const text = formatMessage(messages[reason]);
    trackFail(text, systemError);
    replace({ id: FAILURE_ID, palette: 'caution', text });
  }

  async function run(change: Change, send: () => Promise<ChangeEnd<object>>): Promise<void> {
    const { task, values } = change;
    const form = openForm.current;
    remove(FAILURE_ID);
    setRunning(change);
    const { outcome, data, found, error } = await send();
    setRunning(undefined);
    if (outcome !== 'done') {
      const refusal = task === 'delete' ? 'deleteFailure' : 'saveFailure';
      const failure = error && checkIfDidAuthError(error) ? 'signedOut' : refusal;
      fail(outcome === 'unknown' ? 'outcomeUnknown' : failure, getApiError(error, data));
      return;
    }
    // Another restaurant may deliver there now, or none. Only the lost answer would have told the cache.
    if (found && editingAddressId) {
      const question = { variables: { input: { addressId: editingAddressId } } };
      void askNetworkInTime(client, DeliveryLocationByAddressWithDisclosureFieldsDocument, question);
    }
    // With Google's search, the form reports the press itself.
    if (isRadarUsed && values) trackSave(values);
    else if (isRadarUsed) trackDelete();
    const isCartSentThere = !isCartEmpty && cart?.deliveryOrderDetail?.address?.id === editingAddressId;
    if (editingAddressId && isCartSentThere) fetchCart();
    // A form that was opened again can't save an address that is gone.
    const isGone = task === 'delete' && openForm.current?.addressId === editingAddressId;
    if (openForm.current === form || isGone) onSuccess();
  }

  function save(values: AddressFormValues, id?: string): void {
    const fault = findFault(values);
    if (fault) {
      fail(fault);
      return;
    }
    const { addressType, isStreetIncomplete, googlePlaceId, ...place } = values;
    // Places from Radar have no Google id, and their own mutations.
    const input = isRadarUsed ? place : { ...place, googlePlaceId };
    const [add, update] = isRadarUsed
      ? [AddAddressV2Document, UpdateAddressV2Document]
      : [AddAddressDocument, UpdateAddressDocument];
    if (id) run({ task: 'update', values }, () => updateAddress(client, update, { ...input, id }));
    else run({ task: 'add', values }, () => addAddress(client, add, input));
  }

  return {
    isAddingAddress: running?.task === 'add',
    isUpdatingAddress: running?.task === 'update',
    isDeletingAddress: running?.task === 'delete',
    /** What is being saved at the moment. A form that is opened meanwhile starts with it. */
    sent: running?.values,
    handleOnSave: (values: AddressFormValues) => save(values),
    handleOnEdit(values: AddressFormValues): void {
      if (editingAddressId) save(values, editingAddressId);
    },
    handleOnDelete(): void {
      if (editingAddressId) run({ task: 'delete' }, () => deleteAddress(client, editingAddressId));
    },
  };
}
