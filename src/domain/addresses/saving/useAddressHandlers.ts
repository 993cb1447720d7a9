import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import type { OperationResult } from 'urql';

import { useCart } from '@/domain/cart/useCart';
import { getApiError } from '@/order-api/getApiError';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import type { AddressFormValues } from '../rules/AddressFormValues';
import { useIsRadarUsed } from '../useIsRadarUsed';
import {
  useAddAddressMutation,
  useDeleteAddressMutation,
  useUpdateAddressMutation,
} from './AddressMutations.generated';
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

interface Request {
  send: () => Promise<OperationResult<object>>;
  track: () => void;
  failure: 'saveFailure' | 'deleteFailure';
}

/** What no courier could deliver to isn't even sent. */
function findFault({ zipCode, isStreetIncomplete }: AddressFormValues) {
  if (!zipCode) return 'zipCodeMissing';
  return isStreetIncomplete ? 'streetIncomplete' : undefined;
}

/** Saves or removes what the address form holds, and says what went wrong. */
export function useAddressHandlers({ isOpen, editingAddressId, onSuccess }: Options) {
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const { cart, isCartEmpty, fetchCart } = useCart();
  const isRadarUsed = useIsRadarUsed();
  const { trackSave, trackDelete, trackFail } = useAddressFormTelemetry();
  const { addAddress, updateAddress, deleteAddress, ...progress } = useAddressMutations();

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

  async function run({ send, track, failure }: Request): Promise<void> {
    const closingsBefore = closings.current;
    const { data, error } = await send();
    const [result] = Object.values<Result | null>({ ...data });
    if (!result?.__typename?.endsWith('Success') || result.success === false) {
      fail(failure, getApiError(error, data));
      return;
    }
    // With Google's search, the form reports the press itself.
    if (isRadarUsed) track();
    const isBagSentThere = !isCartEmpty && cart?.deliveryOrderDetail?.address?.id === editingAddressId;
    if (editingAddressId && isBagSentThere) fetchCart();
    if (closings.current === closingsBefore) onSuccess();
  }

  function save(values: AddressFormValues, send: Request['send']): void {
    const fault = findFault(values);
    if (fault) fail(fault);
    else run({ send, track: () => trackSave(values), failure: 'saveFailure' });
  }

  return {
    ...progress,
    handleOnSave: (values: AddressFormValues) => save(values, () => addAddress(values)),
    handleOnEdit(values: AddressFormValues): void {
      if (editingAddressId) save(values, () => updateAddress(editingAddressId, values));
    },
    handleOnDelete(): void {
      if (!editingAddressId) return;
      run({ send: () => deleteAddress(editingAddressId), track: trackDelete, failure: 'deleteFailure' });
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
  const [adding, add] = useAddAddressMutation();
  const [addingV2, addV2] = useAddAddressV2Mutation();
  const [updating, update] = useUpdateAddressMutation();
  const [updatingV2, updateV2] = useUpdateAddressV2Mutation();
  const [deleting, remove] = useDeleteAddressMutation();

  return {
    isAddingAddress: adding.fetching || addingV2.fetching,
    isUpdatingAddress: updating.fetching || updatingV2.fetching,
    isDeletingAddress: deleting.fetching,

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
