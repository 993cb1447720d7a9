import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useNoticeBannersStackContext, usePushWhenGone } from '@/plinth/notices';

import type { BagLineItem, PreparedCart } from './preparedCart';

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
