import { useState } from 'react';
import { useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { fetchAddresses } from '@/domain/addresses/saving/fetchAddresses';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { sendOnce } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import {
  UpdateBagDeliveryPreferencesDocument,
  type UpdateBagDeliveryPreferencesMutation,
} from './BagCustomer.generated';
import type { AddressPreferences, DeliveryPreferences, PreparedCart } from './preparedCart';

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

const FAILURE_BANNER = 'delivery-preferences-failure-banner';

/** The last save that is under way. The next one waits for it, or it could arrive first. */
const saves = new WeakMap<Client, AddressPreferences & { end: Promise<unknown> }>();

/** Gives a function that saves how the courier hands the order over. The bag shows only saved preferences. */
export function useUpdateDeliveryPreferences() {
  const { formatMessage } = useIntl();
  const { replace, remove } = useNoticeBannersStackContext();
  const client = useClient();
  const [isUpdatingDeliveryPreferences, setIsUpdating] = useState(false);

  /** Gives what a form starts from: the preferences that are being saved, or else the bag's. */
  function getDeliveryPreferences({ addressId, deliveryPreferences }: AddressPreferences): DeliveryPreferences {
    const save = saves.get(client);
    return save && save.addressId === addressId ? save.deliveryPreferences : deliveryPreferences;
  }

  /** Tells whether the preferences are saved. If not, the guest sees a notice. */
  async function updateDeliveryPreferences(
    { addressId, deliveryOrderDetail }: Pick<PreparedCart, 'addressId' | 'deliveryOrderDetail'>,
    deliveryPreferences: DeliveryPreferences,
  ): Promise<boolean> {
    const { type, notes } = deliveryPreferences;
    const address = deliveryOrderDetail?.address;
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
    const send = () =>
      sendOnce<UpdateBagDeliveryPreferencesMutation, readonly AddressFragment[]>(
        client,
        UpdateBagDeliveryPreferencesDocument,
        { input },
        {
          checkAnswer: ({ updateAddress }) => updateAddress?.__typename === 'UpdateAddressSuccess',
          doubt: {
            ask: () => fetchAddresses(client),
            hasHappened: (addresses) =>
              addresses.some(
                ({ id, deliveryPreference, notes: savedNotes }) =>
                  id === input.id && deliveryPreference === type && (savedNotes ?? '') === notes,
              ),
          },
        },
      );
    const end = Promise.resolve(saves.get(client)?.end).then(send);
    saves.set(client, { addressId, deliveryPreferences, end });
    setIsUpdating(true);
    const { outcome, data } = await end;
    if (saves.get(client)?.end === end) saves.delete(client);
    setIsUpdating(false);
    if (outcome === 'done') {
      remove(FAILURE_BANNER);
      return true;
    }

    const result = data?.updateAddress;
    const message = result && 'message' in result && result.message;
    replace({ id: FAILURE_BANNER, palette: 'caution', text: message || formatMessage(failures[outcome]) });
    return false;
  }

  return { isUpdatingDeliveryPreferences, getDeliveryPreferences, updateDeliveryPreferences };
}
