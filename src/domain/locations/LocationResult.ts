import type { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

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
