/*
 * Holds the values of an address form without any details: empty texts and a position of 0, which
 * stands for unknown. Importers share this one object, so copy it before changing a field.
 */
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

import type { AddressFormValues } from './AddressFormValues';
import { AddressType } from './AddressType';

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
