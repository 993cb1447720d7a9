import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';

/** The location that the customer comes from while a reorder is under way. */
export interface InteractedLocation {
  interactedLocationRestaurantSlug?: string;
  interactedLocationDeliveryAddressId?: string;
}

export interface LocationSearchViewProps extends InteractedLocation {
  locationSearchActorRef: LocationSearchActorRef;
}
