import { useEffect, useId, useRef } from 'react';
import { useIntl } from 'react-intl';
import { type DocumentInput, useClient } from 'urql';

import { useCart } from '@/domain/cart/useCart';
import { useSaveUnderWay } from '@/domain/customer/useSaveUnderWay';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { checkIfDidAuthError } from '@/order-api/errors/errorChecks';
import { getApiError } from '@/order-api/getApiError';
import { askNetworkInTime, sendOnce } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { DeliveryLocationByAddressWithDisclosureFieldsDocument } from '../DeliveryLocation.generated';

import type { AddressFormValues } from '../rules/AddressFormValues';
import { useIsRadarUsed } from '../useIsRadarUsed';
import { AddAddressDocument, DeleteAddressDocument, UpdateAddressDocument } from './AddressMutations.generated';
import { addAddress, type NewAddress } from './addAddress';
import { checkIfAsWritten, fetchAddresses } from './fetchAddresses';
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

interface Result {
  __typename?: string;
  success?: boolean;
}

type Task = 'add' | 'update' | 'delete';

interface Request {
  task: Task;
  /** What is saved. */
  values?: AddressFormValues;
  document: DocumentInput<object>;
  variables: { input: NewAddress } | { id: string };
  /** Tells by the customer's current addresses whether a change of a saved one has happened. */
  checkIfDone: (addresses: readonly AddressFragment[]) => boolean;
  track: () => void;
}

/** Builds the mutation for the form. Places from Radar have no Google id, and their own mutations. */
function getSaving(values: AddressFormValues, isRadarUsed: boolean, id?: string) {
  const { addressType, isStreetIncomplete, googlePlaceId, ...place } = values;
  const input = { ...place, ...(id && { id }), ...(!isRadarUsed && { googlePlaceId }) };
  const [add, update] = isRadarUsed
    ? [AddAddressV2Document, UpdateAddressV2Document]
    : [AddAddressDocument, UpdateAddressDocument];
  return { document: id ? update : add, variables: { input } };
}

const checkIfConfirmed = (data: object): boolean => {
  const [result] = Object.values<Result | null>({ ...data });
  return Boolean(result?.__typename?.endsWith('Success')) && result?.success !== false;
};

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
  const [running, setRunning] = useSaveUnderWay<Request>(`address ${editingAddressId || newId}`);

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

  async function run(request: Request): Promise<void> {
    const { task, document, variables, checkIfDone, track } = request;
    const form = openForm.current;
    remove(FAILURE_ID);
    setRunning(request);
    const isNew = task === 'add' && 'input' in variables;
    const { outcome, data, found, error } = isNew
      ? await addAddress(client, document, variables.input)
      : await sendOnce(client, document, variables, {
          checkAnswer: checkIfConfirmed,
          doubt: {
            ask: () => fetchAddresses(client),
            hasHappened: checkIfDone,
            // Removed twice, it is refused the second time.
            doubtsRefusal: task === 'delete',
          },
        });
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
    if (isRadarUsed) track();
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
    run({
      task: id ? 'update' : 'add',
      values,
      ...getSaving(values, isRadarUsed, id),
      checkIfDone: (addresses) => addresses.some((address) => address.id === id && checkIfAsWritten(address, values)),
      track: () => trackSave(values),
    });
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
      if (!editingAddressId) return;
      run({
        task: 'delete',
        document: DeleteAddressDocument,
        variables: { id: editingAddressId },
        checkIfDone: (addresses) => !addresses.some(({ id }) => id === editingAddressId),
        track: trackDelete,
      });
    },
  };
}
