import type { Client } from 'urql';

import { extractDeliveryLocationDetails } from '../delivery/deliveryLocationForms';
import { getCustomerDeliveryAddresses } from '../delivery/existingDeliveryAddress';
import type { LocationLists, LocationResult } from '../LocationResult';
import type { Position } from '../Position';
import { askForRecentOrders, type RecentOrder } from './askForRecentOrders';
import { describeRestaurant } from './describeRestaurant';
import { readCurrentPosition } from './readCurrentPosition';
import { searchLocationsByCurrentPosition } from './searchRestaurants';

interface Opening {
  client: Client;
  shouldRequestLocationPermission?: boolean;
}

export interface NearbyLocations {
  /** Missing when the device doesn't give its position. */
  currentPosition?: Position;
  nearbyLocations: LocationLists;
}

export interface RecentAndNearbyLocations extends NearbyLocations {
  recentLocations: LocationResult[];
}

export async function getNearbyLocations({
  client,
  shouldRequestLocationPermission: mayAsk = false,
}: Opening): Promise<NearbyLocations> {
  const currentPosition = await readCurrentPosition({ mayAsk }).catch(() => undefined);
  return { currentPosition, nearbyLocations: await searchLocationsByCurrentPosition(client, currentPosition) };
}

/** Reads both lists for a customer. A guest has no recent orders. */
export async function getRecentAndNearbyLocations(opening: Opening): Promise<RecentAndNearbyLocations> {
  const [recentLocations, nearby] = await Promise.all([
    getRecentLocations(opening.client),
    getNearbyLocations(opening),
  ]);
  return { ...nearby, recentLocations };
}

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
