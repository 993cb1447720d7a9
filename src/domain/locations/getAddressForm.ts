/*
 * Turns a location into the starting values of an address form. Missing texts become empty strings
 * and a missing preference becomes leaving at the door, while both ids and the name are passed on
 * unchanged.
 */
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

import type { LocationResult } from './LocationResult';

/** What the form for a new delivery address opens with. */
export function getAddressForm(location: LocationResult) {
  return {
    id: location.addressId,
    googlePlaceId: location.id,
    name: location.name,
    notes: location.notes ?? '',
    deliveryPreference: location.deliveryPreference ?? DeliveryPreferenceType.LeaveAtDoor,
    street: location.street ?? '',
    secondaryStreet: location.secondaryStreet ?? '',
    city: location.city ?? '',
    state: location.state ?? '',
    country: location.country ?? '',
    zipCode: location.zipCode ?? '',
  };
}
