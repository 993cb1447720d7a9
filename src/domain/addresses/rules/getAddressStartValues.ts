import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

import { type AddressFormValues, AddressType, getAddressTypeFromAddress } from './AddressFormValues';

export const defaultAddressForm: AddressFormValues = {
  addressType: AddressType.HOME,
  name: '',
  street: '',
  isStreetIncomplete: false,
  secondaryStreet: '',
  city: '',
  state: '',
  zipCode: '',
  country: '',
  googlePlaceId: '',
  latitude: 0,
  longitude: 0,
  notes: '',
  deliveryPreference: DeliveryPreferenceType.LeaveAtDoor,
};

/** A saved address, or one that was found and still lacks its details. */
export type AddressToOpen = { [Field in keyof AddressFragment]?: AddressFragment[Field] | null };

/** Gives the values with which the form opens. */
export function getAddressStartValues(
  address: AddressToOpen | undefined,
  addresses: readonly { name?: string | null }[],
): AddressFormValues {
  const free = getAvailableAddress(addresses);
  const start = defaultAddressForm;
  const street = address?.street ?? start.street;
  return {
    addressType: address?.name ? getAddressTypeFromAddress(address) : free.type,
    name: address?.name || free.name,
    street,
    // Older versions of the app saved a missing part of the street as "undefined".
    isStreetIncomplete: street.includes('undefined'),
    secondaryStreet: address?.secondaryStreet ?? start.secondaryStreet,
    city: address?.city ?? start.city,
    state: address?.state ?? start.state,
    zipCode: address?.zipCode ?? start.zipCode,
    country: address?.country ?? start.country,
    googlePlaceId: address?.googlePlaceId ?? start.googlePlaceId,
    latitude: address?.latitude ?? start.latitude,
    longitude: address?.longitude ?? start.longitude,
    notes: address?.notes ?? start.notes,
    deliveryPreference: address?.deliveryPreference ?? start.deliveryPreference,
  };
}

/** Suggests a type and a name for a new address: first home, then work, then a name of the customer's own. */
export function getAvailableAddress(addresses: readonly { name?: string | null }[]): {
  type: AddressType;
  name: string;
} {
  const { HOME, WORK, CUSTOM } = AddressType;
  const type = [HOME, WORK].find((free) => !addresses.some(({ name }) => name === free));
  return type ? { type, name: type } : { type: CUSTOM, name: '' };
}
