import type { LocationResult } from '../LocationResult';
import type { LocationSearchContext } from '../machine/LocationSearchContext';
import type { LocationSearchEvent } from '../machine/LocationSearchEvent';

type Choice = { restaurantSlug: string };

/** The restaurant or outpost that was chosen among the results, or among those that match the text. */
export function getActiveLocation(
  { locations, predictionLocations }: Pick<LocationSearchContext, 'locations' | 'predictionLocations'>,
  { restaurantSlug }: Choice,
): LocationResult | undefined {
  return [
    ...(locations?.pickup ?? []),
    ...(predictionLocations?.pickup ?? []),
    ...(predictionLocations?.outpost ?? []),
    ...(locations?.outpost ?? []),
  ].find((location) => !location.addressId && location.restaurantSlug === restaurantSlug);
}

/**
 * The restaurant or outpost that was chosen among those of recent orders and those nearby. It may be in both lists, and
 * only those nearby have their warnings.
 */
export function getActiveRecentLocation(
  { recentLocations, nearbyLocations }: Pick<LocationSearchContext, 'recentLocations' | 'nearbyLocations'>,
  { restaurantSlug }: Choice,
): LocationResult | undefined {
  return [...(nearbyLocations?.pickup ?? []), ...(nearbyLocations?.outpost ?? []), ...recentLocations].find(
    (location) => !location.isDelivery && location.restaurantSlug === restaurantSlug,
  );
}

/** The delivery address that was chosen among those of recent orders. */
export function getActiveRecentDeliveryLocation(
  { recentLocations }: Pick<LocationSearchContext, 'recentLocations'>,
  { addressId }: { addressId: string },
): LocationResult | undefined {
  return recentLocations.find((location) => location.addressId === addressId);
}

/** The location that a view asks to open. */
export function findChosenLocation(
  context: LocationSearchContext,
  event: LocationSearchEvent,
): LocationResult | undefined {
  switch (event.type) {
    case 'NAVIGATE_TO_LOCATION':
      return getActiveLocation(context, event);
    case 'NAVIGATE_TO_RECENT_PICKUP_LOCATION':
    case 'NAVIGATE_TO_RECENT_OUTPOST_LOCATION':
      return getActiveRecentLocation(context, event);
    case 'NAVIGATE_TO_RECENT_DELIVERY_LOCATION':
      return getActiveRecentDeliveryLocation(context, event);
    default:
      return undefined;
  }
}
