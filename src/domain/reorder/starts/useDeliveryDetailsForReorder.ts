/*
 * Joins two queries, both paused without an address id: the saved address is required for an
 * answer, while the courier may still be missing from it.
 */
import {
  useReorderDeliveryAddressDataQuery,
  useReorderDeliveryRestaurantDataQuery,
} from './ReorderLocations.generated';

/** Where the deliveries of an open menu go, and who brings them. */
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
  // `locationByAddress` can be something other than a `Location`, and then the courier's name and
  // restaurant id are undefined while the address is still given.
  const vendor = location?.__typename === 'Location' ? location.vendor : undefined;
  return {
    addressId: address.id,
    addressName: address.name ?? '',
    vendor: vendor?.name,
    vendorRestaurantId: vendor?.restaurantId,
  };
}

export type DeliveryForReorder = NonNullable<ReturnType<typeof useDeliveryDetailsForReorder>>;
