/*
 * Saves how the courier hands an order over, by sending the cart's delivery address again with the
 * new type and notes. While the request runs, the hook exposes the preferences as `sent`;
 * afterwards it shows or removes one notice and tells the caller whether the save worked. When it
 * is unclear whether a request took effect, the customer's saved addresses are read to settle
 * that.
 */
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { fetchAddresses } from '@/domain/addresses/saving/fetchAddresses';
import { useSaveUnderWay } from '@/domain/customer/useSaveUnderWay';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { sendOnce } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import {
  UpdateBagDeliveryPreferencesDocument,
  type UpdateBagDeliveryPreferencesMutation,
} from './BagCustomer.generated';
import type { DeliveryPreferences, PreparedCart } from './preparedCart';

/**
 * The outcome of the request picks the text by key, so the keys must match every outcome other
 * than 'done'.
 */
const failures = {
  refused: {
    id: 'bag.deliveryPreferencesFailure',
    defaultMessage: "Oops, we couldn't save your delivery preferences, please try again.",
  },
  unknown: {
    id: 'bag.deliveryPreferencesOutcomeUnknown',
    defaultMessage: 'We have not heard back about your delivery preferences. Please save them again.',
  },
} as const;

/**
 * Showing and removing use the same id, so a later success takes away the notice of an earlier
 * failure.
 */
const FAILURE_BANNER = 'delivery-preferences-failure-banner';

/** Gives a function that saves how the courier hands the order over. The bag shows only saved preferences. */
export function useUpdateDeliveryPreferences({
  addressId,
  deliveryOrderDetail,
}: Pick<PreparedCart, 'addressId' | 'deliveryOrderDetail'>) {
  const { formatMessage } = useIntl();
  const { replace, remove } = useNoticeBannersStackContext();
  const client = useClient();
  const [sent, setSent] = useSaveUnderWay<DeliveryPreferences>(`delivery preferences ${addressId}`);

  /** Tells whether the preferences are saved. If not, the guest sees a notice. */
  async function updateDeliveryPreferences(preferences: DeliveryPreferences): Promise<boolean> {
    const { type, notes } = preferences;
    const address = deliveryOrderDetail?.address;
    // The input holds the full address, so all but the last two fields are copied from the cart. A
    // field that the cart lacks goes out as an empty string or 0.
    const input = {
      id: address?.id ?? '',
      name: address?.name ?? '',
      street: address?.street ?? '',
      secondaryStreet: address?.secondaryStreet ?? '',
      city: address?.city ?? '',
      state: address?.state ?? '',
      zipCode: address?.zipCode ?? '',
      country: address?.country ?? '',
      googlePlaceId: address?.googlePlaceId ?? '',
      latitude: address?.latitude ?? 0,
      longitude: address?.longitude ?? 0,
      deliveryPreference: type,
      notes,
    };
    setSent(preferences);
    const { outcome, data } = await sendOnce<UpdateBagDeliveryPreferencesMutation, readonly AddressFragment[]>(
      client,
      UpdateBagDeliveryPreferencesDocument,
      { input },
      {
        // An answer can arrive and still be a refusal, such as 'InvalidAddress', or be null. Only
        // the success type counts as saved.
        checkAnswer: ({ updateAddress }) => updateAddress?.__typename === 'UpdateAddressSuccess',
        doubt: {
          ask: () => fetchAddresses(client),
          // Id, type and notes must all match. Missing saved notes count as empty, so preferences
          // without notes can match too.
          hasHappened: (addresses) =>
            addresses.some(
              ({ id, deliveryPreference, notes: savedNotes }) =>
                id === input.id && deliveryPreference === type && (savedNotes ?? '') === notes,
            ),
        },
      },
    );
    setSent(undefined);
    if (outcome === 'done') {
      remove(FAILURE_BANNER);
      return true;
    }

    const result = data?.updateAddress;
    // The API's own message goes first, such as 'Nobody lives there.'; without one, the text for
    // the outcome is shown.
    const message = result && 'message' in result && result.message;
    replace({ id: FAILURE_BANNER, palette: 'caution', text: message || formatMessage(failures[outcome]) });
    return false;
  }

  return { sent, updateDeliveryPreferences };
}
