import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type OperationResult, useClient } from 'urql';

import { useCart } from '@/domain/cart/useCart';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { getApiError } from '@/order-api/getApiError';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import type { AddressFormValues } from '../rules/AddressFormValues';
import { useIsRadarUsed } from '../useIsRadarUsed';
import {
  useAddAddressMutation,
  useDeleteAddressMutation,
  useUpdateAddressMutation,
} from './AddressMutations.generated';
import { fetchAddresses } from './fetchAddresses';
import { useAddressFormTelemetry } from './useAddressFormTelemetry';
import {
  useAddAddressMutation as useAddAddressV2Mutation,
  useUpdateAddressMutation as useUpdateAddressV2Mutation,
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
} as const;

interface Options {
  /** Whether the dialog with the form is open. */
  isOpen: boolean;
  /** The saved address that the form is for. */
  editingAddressId?: string;
  /** Closes the dialog. It isn't called once the customer has closed it: another one may be open by then. */
  onSuccess: () => void;
}

interface Result {
  __typename?: string;
  success?: boolean;
}

type Task = 'add' | 'update' | 'delete';

interface Request {
  task: Task;
  send: () => Promise<OperationResult<object>>;
  /** By the customer's addresses after it. */
  checkIfDone: (addresses: readonly AddressFragment[]) => boolean;
  track: () => void;
}

/** What no courier could deliver to isn't even sent. */
function findFault({ zipCode, isStreetIncomplete }: AddressFormValues) {
  if (!zipCode) return 'zipCodeMissing';
  return isStreetIncomplete ? 'streetIncomplete' : undefined;
}

const writtenFields = ['name', 'street', 'secondaryStreet', 'zipCode', 'notes', 'deliveryPreference'] as const;

const checkIfAsWritten = (address: AddressFragment, values: AddressFormValues) =>
  writtenFields.every((field) => (address[field] ?? '') === values[field]);

/** Saves or removes what the address form holds, and says what went wrong. */
export function useAddressHandlers({ isOpen, editingAddressId, onSuccess }: Options) {
  const { formatMessage } = useIntl();
  const client = useClient();
  const { push } = useNoticeBannersStackContext();
  const { cart, isCartEmpty, fetchCart } = useCart();
  const isRadarUsed = useIsRadarUsed();
  const { trackSave, trackDelete, trackFail } = useAddressFormTelemetry();
  const { addAddress, updateAddress, deleteAddress } = useAddressMutations();
  const [running, setRunning] = useState<Request>();

  const closings = useRef(0);
  useEffect(() => {
    if (!isOpen) return;
    return () => {
      closings.current += 1;
    };
  }, [isOpen]);

  function fail(reason: keyof typeof messages, systemError?: string): void {
    const text = formatMessage(messages[reason]);
    trackFail(text, systemError);
    push({ palette: 'caution', text });
  }

  /** Nobody could tell what became of the last attempt. */
  const isUnsettled = useRef(false);
  async function checkAddresses(checkIfDone: Request['checkIfDone']): Promise<boolean> {
    const addresses = await fetchAddresses(client);
    isUnsettled.current = addresses === undefined;
    return addresses !== undefined && checkIfDone(addresses);
  }

  async function run(request: Request): Promise<void> {
    const { task, send, checkIfDone, track } = request;
    const closingsBefore = closings.current;
    setRunning(request);
    // One more attempt would save the address twice.
    let isDone = isUnsettled.current && (await checkAddresses(checkIfDone));
    let systemError: string | undefined;
    if (!isDone) {
      const { data, error } = await send();
      const [result] = Object.values<Result | null>({ ...data });
      const isConfirmed = result?.__typename?.endsWith('Success') && result.success !== false;
      // The answer may have got lost, and an address that the browser removes twice is refused the second time.
      const mayBeDone = !isConfirmed && Boolean(error?.networkError || task === 'delete');
      isDone = isConfirmed || (mayBeDone && (await checkAddresses(checkIfDone)));
      systemError = getApiError(error, data);
    }
    // Another may have begun since the dialog was closed.
    setRunning((current) => (current === request ? undefined : current));
    if (!isDone) {
      fail(task === 'delete' ? 'deleteFailure' : 'saveFailure', systemError);
      return;
    }
    // With Google's search, the form reports the press itself.
    if (isRadarUsed) track();
    const isBagSentThere = !isCartEmpty && cart?.deliveryOrderDetail?.address?.id === editingAddressId;
    if (editingAddressId && isBagSentThere) fetchCart();
    if (closings.current === closingsBefore) onSuccess();
  }

  function save(values: AddressFormValues, request: Pick<Request, 'task' | 'send'>): void {
    const fault = findFault(values);
    if (fault) {
      fail(fault);
      return;
    }
    const checkIfSaved = (address: AddressFragment) =>
      (!editingAddressId || address.id === editingAddressId) && checkIfAsWritten(address, values);
    run({ ...request, checkIfDone: (addresses) => addresses.some(checkIfSaved), track: () => trackSave(values) });
  }

  return {
    isAddingAddress: running?.task === 'add',
    isUpdatingAddress: running?.task === 'update',
    isDeletingAddress: running?.task === 'delete',
    handleOnSave: (values: AddressFormValues) => save(values, { task: 'add', send: () => addAddress(values) }),
    handleOnEdit(values: AddressFormValues): void {
      if (!editingAddressId) return;
      save(values, { task: 'update', send: () => updateAddress(editingAddressId, values) });
    },
    handleOnDelete(): void {
      if (!editingAddressId) return;
      run({
        task: 'delete',
        send: () => deleteAddress(editingAddressId),
        checkIfDone: (addresses) => !addresses.some(({ id }) => id === editingAddressId),
        track: trackDelete,
      });
    },
  };
}

/** What the API takes of the form. */
function getAddressInput({ addressType, isStreetIncomplete, googlePlaceId, ...input }: AddressFormValues) {
  return { input, inputWithPlace: { ...input, googlePlaceId } };
}

/** Saves and removes addresses. Those that Radar finds have no place id: the API takes them by fields of their own. */
function useAddressMutations() {
  const isRadarUsed = useIsRadarUsed();
  const [, add] = useAddAddressMutation();
  const [, addV2] = useAddAddressV2Mutation();
  const [, update] = useUpdateAddressMutation();
  const [, updateV2] = useUpdateAddressV2Mutation();
  const [, remove] = useDeleteAddressMutation();

  return {
    addAddress(values: AddressFormValues) {
      const { input, inputWithPlace } = getAddressInput(values);
      return isRadarUsed ? addV2({ input }) : add({ input: inputWithPlace });
    },
    updateAddress(id: string, values: AddressFormValues) {
      const { input, inputWithPlace } = getAddressInput(values);
      return isRadarUsed ? updateV2({ input: { ...input, id } }) : update({ input: { ...inputWithPlace, id } });
    },
    deleteAddress: (id: string) => remove({ id }),
  };
}
