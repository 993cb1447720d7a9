import type { OrderChannel } from '@/domain/store/channelMessages';
import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

/** An address for a delivery: a saved one, a suggested one, or that of a place. */
export interface DeliveryAddress {
  street: string;
  city: string;
  state: string;
  zipCode: string;
  country: string;
  latitude: number;
  longitude: number;
  formattedAddress?: string;
  /** Whether the house number or the street's name is missing. */
  isStreetIncomplete?: boolean;
  googlePlaceId?: string;
  /** The id of a saved address. */
  addressId?: string;
  name?: string;
}

/** A saved address, in the form that the search uses. */
export interface AddressDetails extends DeliveryAddress {
  addressId: string;
  /** Empty when the customer hasn't named the address. */
  name: string;
  formattedAddress: string;
}

/**
 * A place to order from: a restaurant, an outpost, or a delivery address with the restaurant that serves it. Without
 * such a restaurant, `restaurantSlug` is missing. Fields that don't apply are missing, too.
 */
export interface LocationResult {
  /** The id of the restaurant, of the past order, or of the place at the address. */
  id: string;
  /** The restaurant's name, or the customer's name for the address. */
  name: string;
  /** A restaurant's street address, or a whole delivery address in one line. */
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
  /** The fee in cents. */
  restaurantDeliveryFee?: number;

  // The fields of restaurants and outposts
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
  /** The distance from the search's position in miles, with two decimals. */
  distance?: string;
  /** The id of the past order from which the app knows the place. */
  attachedOrderId?: string;

  // The fields of delivery addresses
  isDelivery?: boolean;
  street?: string;
  /** Whether the house number or the street's name is missing. A courier couldn't find the door. */
  isStreetIncomplete?: boolean;
  country?: string;
  /** The id of the saved address; empty when it isn't saved. */
  addressId?: string;
  /** Minutes, like "25-35". */
  estimatedDeliveryTime?: string;
  isClosed?: boolean;
  deliveryVendorName?: string;
  deliveryVendorRestaurantId?: string;
  showDeliveryPriceDifferenciationDisclosure?: boolean;
  /** The flat, if a suggestion names it. The form for a new address begins with it. */
  secondaryStreet?: string;
  /** Only the form for a new address fills these. */
  notes?: string;
  deliveryPreference?: DeliveryPreferenceType;
}

/** The results of a search. */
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

/** Whether a courier can find the door. That takes a house number; saved addresses have been checked before. */
export function checkIfDoor({ addressId, isStreetIncomplete }: Partial<LocationResult>): boolean {
  return Boolean(addressId) || !isStreetIncomplete;
}

/** Gives the values with which the form for a new delivery address opens. */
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
