import type { ReorderDeliveryDetail } from './ReorderDetails';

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
