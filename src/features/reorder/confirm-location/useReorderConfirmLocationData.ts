/*
 * Loads the restaurant and the delivery address with two independent queries, and reports a
 * reorder that has no restaurant id.
 */
import { useTrackEventEffect } from '@/domain/telemetry/useTrackEventEffect';

import { useReorderDeliveryAddressQuery, useReorderRestaurantQuery } from './ReorderLocation.generated';

interface ReorderPlace {
  restaurantId: string;
  /** Of a delivery. */
  addressId?: string | null;
}

/** The restaurant of a reorder and the address that it delivers to. */
export function useReorderConfirmLocationData({ restaurantId, addressId }: ReorderPlace) {
  useTrackEventEffect({ name: 'reorder.missing_restaurant_id', skip: restaurantId !== '' });
  // A query without an id stays paused. `fetching` covers the restaurant alone, so the address may
  // arrive later.
  const [{ data, fetching }] = useReorderRestaurantQuery({ variables: { id: restaurantId }, pause: !restaurantId });
  const [{ data: saved }] = useReorderDeliveryAddressQuery({
    variables: { addressId: addressId ?? '' },
    pause: !addressId,
  });
  return { fetching, restaurant: data?.restaurant ?? undefined, address: saved?.address ?? undefined };
}
