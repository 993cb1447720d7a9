import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useNoticeBannersStackContext, usePushWhenGone } from '@/plinth/notices';

import type { BagLineItem, PreparedCart } from './preparedCart';

type Place = Partial<
  Pick<PreparedCart, 'orderId' | 'orderChannel' | 'restaurantId' | 'locationName' | 'restaurantSlug' | 'addressId'>
>;

/** Gives a function that opens the search for another restaurant above the bag. The bag's dishes move there. */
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

const FAILURE_ID = 'bag.location-change-failure';

/** Gives a function that opens the choice of another place, or the sign-in for a guest. */
export function useChangeChannelOrLocation() {
  const router = useRouter();
  const { formatMessage } = useIntl();
  const { replace } = useNoticeBannersStackContext();
  const pushWhenGone = usePushWhenGone();
  const isLoggedIn = useIsLoggedIn();
  const navigateToReorderWithinModalStack = useNavigateToReorderWithinModalStack();

  function changeChannelOrLocation({ cart }: { cart: PreparedCart }): void {
    if (!isLoggedIn) {
      const text = { id: 'hcSFCv', defaultMessage: 'Please sign in to update your order location.' };
      pushWhenGone({ palette: 'neutral', text: formatMessage(text) });
      router.dismissTo({ pathname: '/(auth)/join-or-sign-in', params: { redirect: '/locations' } });
    } else if (cart.orderId) {
      navigateToReorderWithinModalStack(cart);
    } else {
      const text = { id: 'gy+gNi', defaultMessage: 'Something went wrong. Please try again.' };
      replace({ id: FAILURE_ID, palette: 'caution', text: formatMessage(text) });
    }
  }

  return { changeChannelOrLocation };
}

/** Gives a function that asks a guest to sign in, and brings them back to the bag. */
export function useRequestLogin() {
  const router = useRouter();
  return {
    requestLogin: () => router.dismissTo({ pathname: '/(auth)/join-or-sign-in', params: { redirect: '/bag' } }),
  };
}

interface EditedCart {
  addressId?: string;
  restaurantSlug?: string;
  isDelivery?: boolean;
}

/** Gives a function that opens a dish of the bag for a change. */
export function useNavigateToCustomizationEditScreen({
  addressId = '',
  restaurantSlug = '',
  isDelivery = false,
}: EditedCart) {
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
