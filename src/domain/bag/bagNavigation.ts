import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { sendOnce } from '@/domain/payments/paymentRequests';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import {
  UpdateBagDeliveryPreferencesDocument,
  type UpdateBagDeliveryPreferencesMutation,
} from './BagCustomer.generated';
import type { BagLineItem, DeliveryPreferences, PreparedCart } from './preparedCart';

type Place = Partial<
  Pick<PreparedCart, 'orderId' | 'orderChannel' | 'restaurantId' | 'locationName' | 'restaurantSlug' | 'addressId'>
>;

/** Gives what opens the search for another place above the bag; the bag's dishes move there. */
export function useNavigateToReorderWithinModalStack(): (place: Place) => void {
  const router = useRouter();
  const { reorderMachineRef } = useGlobalAppState();
  return ({ orderId, orderChannel, restaurantId, locationName, restaurantSlug, addressId }) => {
    reorderMachineRef?.send({
      type: 'CHANGE_LOCATION',
      orderId,
      orderType: orderChannel,
      deliveryOrderDetail: { addressId },
      restaurantId,
      restaurantName: locationName,
      deliveryAddressName: locationName,
      restaurantSlug,
      userInitiated: true,
    });
    router.navigate('/reorder-change-location');
  };
}

/** Gives what leads a customer to another place for the bag, and a guest to the sign-in first. */
export function useChangeChannelOrLocation() {
  const router = useRouter();
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const isLoggedIn = useIsLoggedIn();
  const navigateToReorderWithinModalStack = useNavigateToReorderWithinModalStack();

  function changeChannelOrLocation({ cart }: { cart: PreparedCart }): void {
    if (!isLoggedIn) {
      const text = { id: 'hcSFCv', defaultMessage: 'Please sign in to update your order location.' };
      push({ palette: 'neutral', text: formatMessage(text) });
      router.dismissTo({ pathname: '/(auth)/join-or-sign-in', params: { redirect: '/locations' } });
    } else if (cart.orderId) {
      navigateToReorderWithinModalStack(cart);
    } else {
      const text = { id: 'gy+gNi', defaultMessage: 'Something went wrong. Please try again.' };
      push({ palette: 'caution', text: formatMessage(text) });
    }
  }

  return { changeChannelOrLocation };
}

/** Gives what asks a guest to sign in, and brings them back to the bag. */
export function useRequestLogin() {
  const router = useRouter();
  return {
    requestLogin: () => router.dismissTo({ pathname: '/(auth)/join-or-sign-in', params: { redirect: '/bag' } }),
  };
}

interface EditedBag {
  addressId?: string;
  restaurantSlug?: string;
  isDelivery?: boolean;
}

/** Gives what opens a dish of the bag to change it. */
export function useNavigateToCustomizationEditScreen({
  addressId = '',
  restaurantSlug = '',
  isDelivery = false,
}: EditedBag) {
  const router = useRouter();
  return ({ lineItemId, product }: { lineItemId: string; product?: Pick<BagLineItem['product'], 'slug'> }): void => {
    const params = { productSlug: product?.slug ?? '', lineItemId };
    if (isDelivery) {
      const pathname = '/delivery/[addressId]/[productSlug]/edit/[lineItemId]';
      router.navigate({ pathname, params: { ...params, addressId } });
    } else {
      const pathname = '/[restaurantSlug]/[productSlug]/edit/[lineItemId]';
      router.navigate({ pathname, params: { ...params, restaurantSlug } });
    }
  };
}

interface Disclosures
  extends Pick<
    PreparedCart,
    | 'orderChannel'
    | 'showDeliveryFeeDisclosure'
    | 'showDeliveryPriceDifferenciationDisclosure'
    | 'showOutpostPriceDifferenciationDisclosure'
    | 'deliveryMinSubtotal'
    | 'deliveryFee'
  > {
  /** May name the "{minimum}" and the "{fee}". */
  deliveryDisclosure: string;
  outpostDisclosure: string;
}

/** What the guest is told of prices that differ from those in the restaurant. */
export function useBagDisclosure(bag: Disclosures): string | undefined {
  const { formatNumber } = useIntl();
  const formatPrice = (cents: number) =>
    formatNumber(convertPriceToFloat(cents), {
      style: 'currency',
      currency: 'USD',
      minimumFractionDigits: 0,
      maximumFractionDigits: 2,
    });

  const hasDeliveryPrices = bag.showDeliveryPriceDifferenciationDisclosure && bag.showDeliveryFeeDisclosure;
  if (bag.orderChannel === 'delivery' && hasDeliveryPrices) {
    return bag.deliveryDisclosure
      .replaceAll('{minimum}', () => formatPrice(bag.deliveryMinSubtotal))
      .replaceAll('{fee}', () => formatPrice(bag.deliveryFee));
  }
  const hasOutpostPrices = bag.orderChannel === 'outpost' && bag.showOutpostPriceDifferenciationDisclosure;
  return hasOutpostPrices ? bag.outpostDisclosure : undefined;
}

const FAILURE_BANNER = 'delivery-preferences-failure-banner';

/** Gives what saves how the courier hands the order over. Only what the API has taken may show in the bag. */
export function useUpdateDeliveryPreferences() {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  const client = useClient();
  const [isUpdatingDeliveryPreferences, setIsUpdating] = useState(false);

  /** Whether they are saved; if not, the guest knows. */
  async function updateDeliveryPreferences(
    { deliveryOrderDetail }: Pick<PreparedCart, 'deliveryOrderDetail'>,
    { type, notes }: DeliveryPreferences,
  ): Promise<boolean> {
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
    setIsUpdating(true);
    const { data } = await sendOnce<UpdateBagDeliveryPreferencesMutation, object>(
      client,
      UpdateBagDeliveryPreferencesDocument,
      { input },
    );
    setIsUpdating(false);
    const result = data?.updateAddress;
    if (result?.__typename === 'UpdateAddressSuccess') {
      remove(FAILURE_BANNER);
      return true;
    }

    const text = {
      id: 'bag.deliveryPreferencesFailure',
      defaultMessage: "Oops, we couldn't save your delivery preferences, please try again.",
    };
    const message = result && 'message' in result && result.message;
    remove(FAILURE_BANNER);
    push({ id: FAILURE_BANNER, palette: 'caution', text: message || formatMessage(text) });
    return false;
  }

  return { isUpdatingDeliveryPreferences, updateDeliveryPreferences };
}
