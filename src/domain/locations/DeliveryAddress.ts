/** An address to deliver to: a saved one, one of a suggestion, or one that a place stands for. */
export interface DeliveryAddress {
  street: string;
  city: string;
  state: string;
  zipCode: string;
  country: string;
  latitude: number;
  longitude: number;
  formattedAddress?: string;
  /** The house number is missing, or the street's name. */
  isStreetIncomplete?: boolean;
  googlePlaceId?: string;
  /** Only a saved address has one. */
  addressId?: string;
  name?: string;
}

/** A saved address, as the search takes it. */
export interface AddressDetails extends DeliveryAddress {
  addressId: string;
  /** Empty when the customer has given none. */
  name: string;
  formattedAddress: string;
}
