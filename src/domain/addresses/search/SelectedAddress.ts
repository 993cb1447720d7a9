/** An address that the customer picked among those found. A text that it lacks is empty. */
export interface SelectedAddress {
  /** House number and street. */
  street: string;
  isStreetIncomplete: boolean;
  city: string;
  /** Its two letters. */
  state: string;
  zipCode: string;
  country: string;
  latitude: number;
  longitude: number;
  /** Only Google's have one. */
  googlePlaceId?: string;
  /** In one line. */
  formattedAddress: string;
}
