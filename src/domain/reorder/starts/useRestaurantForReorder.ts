/*
 * Finds a restaurant through one of two queries and gives both answers the same shape. An address
 * pauses the lookup by id, so at most one query runs, and the result stays undefined until that
 * one has found something.
 */
import { useReorderDeliveryRestaurantDataQuery, useReorderRestaurantDataQuery } from './ReorderLocations.generated';

/** The restaurant of an open menu: the one asked for, or the one that delivers to the address. */
export function useRestaurantForReorder(restaurant: string | undefined, addressId: string | undefined) {
  const isDelivery = Boolean(addressId);
  // The fallback id is never sent, since the query is paused without a restaurant.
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
  // An answer of another type than Location counts as no restaurant.
  const serving = location?.__typename === 'Location' ? location.restaurant : undefined;
  const found = isDelivery ? serving : data?.restaurant;
  if (!found) return undefined;
  const { id, slug, name, isOutpost, deliveryFee } = found;
  return { id, slug, name, isOutpost, deliveryFee, isDelivery };
}

export type RestaurantForReorder = NonNullable<ReturnType<typeof useRestaurantForReorder>>;
