import type { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

/** The customer's choice in the form. It isn't saved: the app derives it from the address's name. */
export const AddressType = { HOME: 'home', WORK: 'work', CUSTOM: 'custom' } as const;

export type AddressType = (typeof AddressType)[keyof typeof AddressType];

/** What an open address form holds. A text that an address lacks is empty. */
export interface AddressFormValues {
  addressType: AddressType;
  /** "home", "work" or a name that the customer chose. */
  name: string;
  /** House number and street. */
  street: string;
  /** Whether the house number or the street's name is missing. A courier couldn't find the door. */
  isStreetIncomplete: boolean;
  secondaryStreet: string;
  city: string;
  state: string;
  zipCode: string;
  country: string;
  /** Empty, unless Google found the place. */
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
