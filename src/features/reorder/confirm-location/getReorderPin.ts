import type { MapPin } from '@/services/maps/MapPin';

import type { ReorderDeliveryAddressQuery, ReorderRestaurantRequiredDataFragment } from './ReorderLocation.generated';

export type ReorderRestaurant = ReorderRestaurantRequiredDataFragment;
export type ReorderAddress = NonNullable<ReorderDeliveryAddressQuery['address']>;

/** The address that a delivery goes to, once its position is known; until then, and for all else, the restaurant. */
export function getReorderPin(restaurant: ReorderRestaurant, address?: ReorderAddress): MapPin {
  if (address?.latitude && address.longitude) {
    const { id, name, latitude, longitude } = address;
    return {
      id,
      name: name ?? undefined,
      lat: latitude,
      lng: longitude,
      isDeliveryAddress: true,
      deliveryAddressType: name === 'home' || name === 'work' ? name : 'custom',
    };
  }
  const { id, name, latitude, longitude, isAcceptingOrders, isOutpost } = restaurant;
  return {
    id,
    name,
    lat: latitude ?? undefined,
    lng: longitude ?? undefined,
    acceptingOrders: isAcceptingOrders,
    isOutpost,
  };
}
