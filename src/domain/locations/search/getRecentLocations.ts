import type { Client } from 'urql';

import { extractDeliveryLocationDetails } from '../delivery/deliveryLocationForms';
import { getCustomerDeliveryAddresses } from '../delivery/getCustomerDeliveryAddresses';
import type { LocationResult } from '../LocationResult';
import { askForRecentOrders, type RecentOrder } from './askForRecentOrders';
import { describeRestaurant } from './describeRestaurant';

const MOST_LOCATIONS = 3;

function mapOrderLocation({ id, restaurant, deliveryOrderDetail }: RecentOrder): LocationResult {
  const { address, vendor, vendorRestaurantId } = deliveryOrderDetail ?? {};
  if (address?.id) {
    return extractDeliveryLocationDetails(
      { ...address, name: address.name ?? undefined },
      { restaurant, vendor: { name: vendor ?? '', restaurantId: vendorRestaurantId ?? '' } },
      address,
    );
  }
  const restaurantDeliveryFee = restaurant.deliveryFee ?? undefined;
  return { ...describeRestaurant(restaurant), id, attachedOrderId: id, restaurantDeliveryFee };
}

/** The restaurants and saved addresses of the customer's last orders. An address deleted since has no menu. */
export async function getRecentLocations(client: Client): Promise<LocationResult[]> {
  const [orders, addresses] = await Promise.all([askForRecentOrders(client), getCustomerDeliveryAddresses(client)]);
  const savedIds = new Set(addresses.map(({ id }) => id));
  const locations = new Map<string, LocationResult>();
  for (const location of orders.map(mapOrderLocation)) {
    const { addressId, restaurantId } = location;
    const key = addressId ? `address ${addressId}` : `restaurant ${restaurantId}`;
    if (!locations.has(key) && (!addressId || savedIds.has(addressId))) locations.set(key, location);
  }
  return [...locations.values()].slice(0, MOST_LOCATIONS);
}
