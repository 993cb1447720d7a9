import { CombinedError } from '@urql/core';
import { useEffect, useState } from 'react';
import { useClient } from 'urql';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import { getCartQueue } from '@/domain/cart/cartQueue';
import { checkIfDelivered, describeCart } from '@/domain/cart/describeCart';
import { useNetworkErrorNotice } from '@/domain/cart/useChangeCart';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import {
  GroupOrderJoinCodeDocument,
  type GroupOrderJoinCodeQuery,
} from '@/domain/group-order/GroupOrderJoinCode.generated';
import {
  type CartDataFragment,
  CartDocument,
  type CartQuery,
  useCartQuery,
} from '@/order-api/documents/Cart.generated';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, readCache } from '@/order-api/requests';

import {
  useReorderDeliveryAddressDataQuery,
  useReorderDeliveryRestaurantDataQuery,
  useReorderRestaurantDataQuery,
} from './ReorderLocations.generated';

/** The cart's data that a move needs. Old data from the cache isn't used, as the cart may be elsewhere by now. */
export function useCartForReorder() {
  const [{ data, stale }] = useCartQuery({ requestPolicy: 'cache-first' });
  const { whenKnown } = getCartQueue(useClient());
  const [isKnown, setIsKnown] = useState(false);
  useEffect(() => {
    whenKnown().then(() => setIsKnown(true));
  }, [whenKnown]);

  const cart = data?.cart;
  return cart && !stale && isKnown ? summarizeCart(cart) : undefined;
}

export function summarizeCart(cart: CartDataFragment) {
  const { cartOrderType, isCartDelivery, isCartEmpty: isEmpty } = describeCart(cart);
  const orderType = isCartDelivery && !checkIfDelivered(cart) ? 'pickup' : cartOrderType;
  return { id: cart.id, restaurantId: cart.restaurant.id, orderType, isEmpty };
}

export type CartForReorder = ReturnType<typeof summarizeCart>;

interface KnownCart {
  cart: CartQuery['cart'] | undefined;
  /** Whether others were invited to the order. They may be choosing while it is still empty. */
  isGroupOrder: boolean;
}

/**
 * Gives a function that reads the cart anew for a reorder, which may replace it: another phone may have filled it. When
 * it can't be read, the guest is told. Then the answer is undefined, as it is for a guest who has left the screen
 * meanwhile.
 */
export function useReadCart() {
  const client = useClient();
  const checkIfStillHere = useCheckIfStillHere();
  const showNetworkErrorNotice = useNetworkErrorNotice();
  const [isReadingCart, setIsReadingCart] = useState(false);
  const hasGroupOrders = useFeatureFlag('DEZO-5355-order-group-ordering-enabled');

  const read = async (): Promise<KnownCart | undefined> => {
    if (!(await getCartQueue(client).refresh())) return undefined;
    const cart = (await readCache<CartQuery>(client, CartDocument))?.cart;
    if (!cart || !hasGroupOrders) return { cart, isGroupOrder: false };
    const { data, error } = await askAnew<GroupOrderJoinCodeQuery>(client, GroupOrderJoinCodeDocument);
    return checkIfUnanswered(error)
      ? undefined
      : { cart, isGroupOrder: Boolean(data?.cart?.multipartyDetails?.joinCode) };
  };

  const readCart = async (): Promise<KnownCart | undefined> => {
    setIsReadingCart(true);
    const known = await read();
    setIsReadingCart(false);
    if (!checkIfStillHere()) return undefined;
    if (known) return known;
    showNetworkErrorNotice({ error: new CombinedError({ networkError: new Error('The cart is unknown.') }) });
    return undefined;
  };
  return { readCart, isReadingCart };
}

/** The restaurant of an open menu: the one asked for, or the one that delivers to the address. */
export function useRestaurantForReorder(restaurant: string | undefined, addressId: string | undefined) {
  const isDelivery = Boolean(addressId);
  const [{ data }] = useReorderRestaurantDataQuery({
    variables: { id: restaurant ?? '' },
    requestPolicy: 'cache-first',
    pause: isDelivery || !restaurant,
  });
  const [{ data: delivery }] = useReorderDeliveryRestaurantDataQuery({
    variables: { input: { addressId } },
    requestPolicy: 'cache-first',
    pause: !isDelivery,
  });

  const location = delivery?.locationByAddress;
  const serving = location?.__typename === 'Location' ? location.restaurant : undefined;
  const found = isDelivery ? serving : data?.restaurant;
  if (!found) return undefined;
  const { id, slug, name, isOutpost, deliveryFee } = found;
  return { id, slug, name, isOutpost, deliveryFee, isDelivery };
}

export type RestaurantForReorder = NonNullable<ReturnType<typeof useRestaurantForReorder>>;

/** The address and the courier for deliveries from an open menu. */
export function useDeliveryDetailsForReorder(addressId: string | undefined) {
  const [{ data }] = useReorderDeliveryRestaurantDataQuery({
    variables: { input: { addressId } },
    requestPolicy: 'cache-first',
    pause: !addressId,
  });
  const [{ data: saved }] = useReorderDeliveryAddressDataQuery({
    variables: { addressId: addressId ?? '' },
    requestPolicy: 'cache-first',
    pause: !addressId,
  });

  const address = addressId ? saved?.address : undefined;
  if (!address) return undefined;
  const location = data?.locationByAddress;
  const vendor = location?.__typename === 'Location' ? location.vendor : undefined;
  return {
    addressId: address.id,
    addressName: address.name ?? '',
    vendor: vendor?.name,
    vendorRestaurantId: vendor?.restaurantId,
  };
}

export type DeliveryForReorder = NonNullable<ReturnType<typeof useDeliveryDetailsForReorder>>;
