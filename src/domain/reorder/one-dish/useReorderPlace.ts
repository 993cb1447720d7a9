import { useState } from 'react';
import { useClient } from 'urql';

import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useLastValidOrder } from '@/domain/orders/validOrders';
import { getOrderStore, useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useCartQuery } from '@/order-api/documents/Cart.generated';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askNetworkInTime } from '@/order-api/requests';

import { useReorderRestaurantDataQuery } from '../starts/ReorderLocations.generated';
import {
  ReorderModalDeliveryContextDocument,
  type ReorderModalDeliveryContextQuery,
  useReorderModalDeliveryContextQuery,
} from './ReorderPlace.generated';
import { getStoreTarget, type ReorderTargetLocation } from './useReorderOrderLineItem';

/** The place where past dishes are looked up and ordered. */
export interface ReorderPlace {
  /** While the place isn't known, no dishes can be looked up. */
  isPending: boolean;
  /** The id of the restaurant that tells which dishes it has now; missing when no place is known. */
  restaurantId?: number;
  /** Without this, a dish is ordered where the latest order came from. */
  targetRestaurant?: ReorderTargetLocation;
}

interface AskedPlace {
  restaurantId?: string;
  addressId?: string;
}

/** The place of a filled cart, or else that of the link, or else the last one that the customer used. */
export function useReorderPlace(asked: AskedPlace = {}): ReorderPlace {
  // The dishes read from the cache whether a delivery is on its way. This fetches the answer.
  useDeliveryOrderInFlight();
  const [{ data, fetching }] = useCartQuery({ requestPolicy: 'cache-first' });
  const askedPlace = useAskedPlace(asked);
  const lastPlace = useLastPlace();
  const cart = data?.cart;
  if (fetching && !data) return { isPending: true };
  if (cart?.lineItems.length) return getPlace(getStoreTarget(getOrderStore(cart)));
  return askedPlace ?? lastPlace;
}

/**
 * The last place that the customer used. Its address may have been moved or removed since, so it is looked up. When no
 * restaurant delivers there now, the place of the last order counts.
 */
function useLastPlace(): ReorderPlace {
  const { lastValidOrder, isFetchingOrders } = useLastValidOrder();
  const orderStore = getOrderStore(lastValidOrder);
  // `useLastInteractedStore` gets the latest order a moment later than this hook, so the order is used directly.
  const store = useLastInteractedStore() ?? orderStore;
  const addressId = store?.addressId ?? undefined;
  const delivery = useAskedPlace({ addressId });
  const isNotServed = delivery && !delivery.isPending && !delivery.restaurantId && !delivery.targetRestaurant?.lookUp;
  if ((!store || isNotServed) && isFetchingOrders) return { isPending: true };
  if (isNotServed && orderStore && orderStore.addressId !== addressId) return getPlace(getStoreTarget(orderStore));
  return delivery ?? getPlace(store && getStoreTarget(store));
}

function getPlace(targetRestaurant: ReorderTargetLocation | undefined): ReorderPlace {
  return { isPending: false, restaurantId: readId(targetRestaurant?.restaurantId), targetRestaurant };
}

/** Here the order API takes a restaurant's id as a number; elsewhere it is a text. */
function readId(id: string | null | undefined): number | undefined {
  return Number.parseInt(id ?? '', 10) || undefined;
}

/** A guest who has pressed a dish waits for the place no longer than this. */
const LONGEST_LOOKUP_MS = 8_000;

/** The place that a link names: the customer's address, else a restaurant. */
function useAskedPlace({ restaurantId, addressId }: AskedPlace): ReorderPlace | undefined {
  const client = useClient();
  const askedId = readId(restaurantId);
  const variables = { input: { addressId } };
  const [delivery] = useReorderModalDeliveryContextQuery({
    variables,
    requestPolicy: 'cache-first',
    pause: !addressId,
  });
  const [pickup] = useReorderRestaurantDataQuery({
    variables: { id: `${askedId}` },
    requestPolicy: 'cache-first',
    pause: Boolean(addressId) || !askedId,
  });
  // The id stays while the screen is open. If a later request found the place, the list would start again, and the
  // question about the pressed dish would disappear.
  const [unansweredId, setUnansweredId] = useState<string>();
  if (addressId && unansweredId !== addressId && checkIfUnanswered(delivery.error)) setUnansweredId(addressId);

  if (addressId) {
    if (unansweredId === addressId) {
      const question = { variables, limitMs: LONGEST_LOOKUP_MS };
      const lookUp = async () => {
        const document = ReorderModalDeliveryContextDocument;
        const { data } = await askNetworkInTime<ReorderModalDeliveryContextQuery>(client, document, question);
        return getDeliveryTarget(data, addressId);
      };
      return getPlace({ lookUp });
    }
    return delivery.fetching ? { isPending: true } : getPlace(getDeliveryTarget(delivery.data, addressId));
  }
  if (!askedId) return undefined;
  const { name, slug } = pickup.data?.restaurant ?? {};
  return getPlace({ restaurantId: `${askedId}`, restaurantName: name, restaurantSlug: slug });
}

/** The result is empty when no restaurant delivers there, so that the dish isn't sent elsewhere. */
function getDeliveryTarget(
  data: ReorderModalDeliveryContextQuery | undefined,
  addressId: string,
): ReorderTargetLocation {
  const location = data?.locationByAddress;
  if (location?.__typename !== 'Location') return {};
  const { restaurant, vendor } = location;
  return getStoreTarget({
    restaurantId: restaurant.id,
    restaurantName: restaurant.name,
    restaurantSlug: restaurant.slug,
    addressId,
    deliveryFee: restaurant.deliveryFee,
    vendor: vendor?.name,
    vendorRestaurantId: vendor?.restaurantId,
  });
}
