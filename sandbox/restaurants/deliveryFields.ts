/*
 * Finds the restaurant that delivers to a saved or new address, for the order API. The destination
 * becomes a position, deliveryTo picks the nearest restaurant that reaches it, and the result is
 * either a Location or NoValidRestaurants.
 */
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { deliveryTo } from './deliveryTo.ts';
import type { Position } from './distanceInMiles.ts';
import { isOpen } from './openingHours.ts';
import { restaurantView } from './restaurantView.ts';

/** Where to deliver: a saved address is sent by its id, a new one by its position. */
interface Destination {
  addressId?: string | null;
  lat?: number | null;
  lon?: number | null;
}

function positionOf({ addressId, lat, lon }: Destination, { world, session }: ApiContext): Position | undefined {
  // An id takes precedence: if the session has no such address, the coordinates aren't tried.
  if (addressId) return world.people.addressesOf(session).find(({ id }) => id === addressId);
  // Compared with null, so that 0 counts as a coordinate.
  return lat != null && lon != null ? { latitude: lat, longitude: lon } : undefined;
}

function location({ input }: { input: Destination }, context: ApiContext) {
  const position = positionOf(input, context);
  const restaurant = position && deliveryTo(position, context.world.restaurants);
  if (!restaurant?.delivery) {
    return { __typename: 'NoValidRestaurants', message: 'None of our restaurants delivers to this address.' };
  }
  // A restaurant outside its hours is still returned, with the status CLOSED.
  return {
    __typename: 'Location',
    restaurant: restaurantView(restaurant, context),
    estimateRange: restaurant.delivery.minutes,
    vendor: { name: 'Bluebird Couriers', restaurantId: `bluebird-${restaurant.id}` },
    status: isOpen(restaurant, context.world.clock.now()) ? 'OPEN' : 'CLOSED',
  };
}

/**
 * The input alone decides how the address is found, so the three names can share one function.
 */
export const deliveryFields: RootFields = {
  locationByAddress: location,
  locationByAddressId: location,
  locationByAddressV2: location,
};
