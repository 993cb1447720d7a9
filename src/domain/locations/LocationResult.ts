import type { OrderChannel } from '@/domain/store/channelMessages';
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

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

/**
 * A place to order from: a restaurant, an outpost, or a delivery address with the restaurant that serves it. An
 * address that nobody delivers to has no `restaurantSlug`. What a place doesn't have is missing.
 */
export interface LocationResult {
  /** Of the restaurant, of the past order, or of the place that the address is at. */
  id: string;
  /** Of the restaurant, or what the customer calls the address. */
  name: string;
  /** A restaurant's street address; a delivery address in one line. */
  address: string;
  city?: string;
  state?: string;
  zipCode?: string;
  lat?: number;
  lng?: number;
  phone?: string;
  flexMessage?: string;
  restaurantId: string;
  restaurantSlug?: string;
  restaurantName: string;
  /** Cents. */
  restaurantDeliveryFee?: number;

  // Restaurants and outposts
  storeHours?: string;
  acceptingOrders?: boolean;
  notAcceptingOrdersReason?: string;
  imageUrl?: string;
  isOutpost?: boolean;
  outpostPriceDifferentiationEnabled?: boolean;
  /** The customer must confirm the warning before the menu opens. */
  showWarningDialog?: boolean;
  warningDialogTitle?: string;
  warningDialogDescription?: string;
  warningDialogTimeout?: number;
  sanitaryGradeDisplayText?: string;
  sanitaryGradeUrl?: string;
  /** Miles from where the search was made, with two decimals. */
  distance?: string;
  /** The past order that the place is known from. */
  attachedOrderId?: string;

  // Delivery addresses
  isDelivery?: boolean;
  street?: string;
  /** No courier would find the door. */
  isStreetIncomplete?: boolean;
  country?: string;
  /** Of the saved address; empty while it isn't saved. */
  addressId?: string;
  /** Minutes, like "25-35". */
  estimatedDeliveryTime?: string;
  isClosed?: boolean;
  deliveryVendorName?: string;
  deliveryVendorRestaurantId?: string;
  showDeliveryPriceDifferenciationDisclosure?: boolean;
  /** Only the form for a new address fills these. */
  secondaryStreet?: string;
  notes?: string;
  deliveryPreference?: DeliveryPreferenceType;
}

/** What a search finds. */
export interface LocationLists {
  pickup: LocationResult[];
  outpost: LocationResult[];
}

export function getLocationOrderChannel({
  isDelivery,
  isOutpost,
}: Pick<LocationResult, 'isDelivery' | 'isOutpost'>): OrderChannel {
  if (isDelivery) return 'delivery';
  return isOutpost ? 'outpost' : 'pickup';
}

/** No courier would find a street alone. What the customer has saved before is known to be a door. */
export function checkIfDoor({ addressId, isStreetIncomplete }: Partial<LocationResult>): boolean {
  return Boolean(addressId) || !isStreetIncomplete;
}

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
