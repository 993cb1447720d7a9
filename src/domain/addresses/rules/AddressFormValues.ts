import type { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

/** The customer's choice in the form. It isn't saved: the address's name says it. */
export const AddressType = { HOME: 'home', WORK: 'work', CUSTOM: 'custom' } as const;

export type AddressType = (typeof AddressType)[keyof typeof AddressType];

/** What an open address form holds. A text that an address lacks is empty. */
export interface AddressFormValues {
  addressType: AddressType;
  /** "home", "work" or one of the customer's own. */
  name: string;
  /** House number and street. */
  street: string;
  /** Without its number or its name, a courier looks for the door in vain. */
  isStreetIncomplete: boolean;
  secondaryStreet: string;
  city: string;
  state: string;
  zipCode: string;
  country: string;
  /** Only places that Google found have one. */
  googlePlaceId: string;
  /** Degrees; 0 when the position is unknown. */
  latitude: number;
  longitude: number;
  notes: string;
  deliveryPreference: DeliveryPreferenceType;
}

export function getAddressTypeFromAddress(address?: { name?: string | null }): AddressType {
  const { HOME, WORK, CUSTOM } = AddressType;
  return [HOME, WORK].find((type) => type === address?.name) ?? CUSTOM;
}
