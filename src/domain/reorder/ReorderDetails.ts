import type { ReorderResponse } from './copying/useCopyToBag';

export interface ReorderDeliveryDetail {
  addressId?: string | null;
  /** Cents, as is the tip. */
  deliveryFee?: number | null;
  tip?: number | null;
  vendor?: string | null;
  vendorRestaurantId?: string | null;
}

/** What is known of a reorder: what to copy and where to. */
export interface ReorderDetails {
  /** The order API's last answer, under the name of the mutation. */
  response?: ReorderResponse | null;
  /** The past order to copy, or the bag's own when the bag moves. */
  orderId?: string | null;
  /** The past line item to copy. */
  lineItemId?: string | null;
  orderType?: string | null;
  deliveryAddressName?: string | null;
  /** Only a delivery has one. */
  deliveryOrderDetail?: ReorderDeliveryDetail | null;
  restaurantId?: string | null;
  restaurantSlug?: string | null;
  restaurantName?: string | null;

  // The rest is for analytics: the machine doesn't keep it.
  /** Of the past order, as the order API gives it. */
  orderTotal?: number | null;
  /** Whether the guest started the reorder with a tap. */
  userInitiated?: boolean | null;
  /** The type of the last answer, and of its first conflict. */
  reorderResult?: string | null;
  conflictType?: string | null;
}

/** Reorders and the last interacted store know a delivery by its address's id, orders by the address itself. */
type DeliverySource = ReorderDeliveryDetail & { address?: { id: string } | null };

/** A delivery as the order API takes it; none without an address. */
export function getReorderDelivery(source: DeliverySource | null | undefined) {
  const addressId = source?.addressId || source?.address?.id;
  if (!addressId) return undefined;
  const { deliveryFee, tip, vendor, vendorRestaurantId } = source;
  return {
    addressId,
    deliveryFee: deliveryFee ?? 0,
    tip: tip ?? 0,
    vendor: vendor ?? '',
    vendorRestaurantId: vendorRestaurantId ?? '',
  };
}
