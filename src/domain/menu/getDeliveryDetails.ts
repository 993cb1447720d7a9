import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import { LocationStatus } from '@/order-api/schemaTypes.generated';

/** Where a delivery goes, and who brings it. */
export interface DeliveryDetailsData {
  addressId: string;
  /** The customer's name for the address. */
  addressName?: string | null;
  completeAddress: string;
  /** The street alone. */
  shortAddress: string;
  vendor: string;
  vendorRestaurantId: string;
  /** Cents. */
  deliveryFee: number;
  /** In minutes, such as "25-35". */
  deliveryEstimate: string | null;
  /** In cents. The customer chooses the tip in the bag. */
  tip: number;
}

interface Address {
  id: string;
  name?: string | null;
  street: string;
  city: string;
  state: string;
  zipCode: string;
}

interface Location {
  restaurant: { deliveryFee?: number | null };
  vendor: { name: string; restaurantId: string } | null;
  estimateRange?: { start: number; end: number } | null;
  status?: LocationStatus | null;
}

/** A closed kitchen may still have the estimate of its opening hours. */
function getDeliveryEstimate({ estimateRange, status }: Location): string | null {
  const { start, end } = estimateRange ?? { start: 0, end: 0 };
  if (!start || !end || status === LocationStatus.Closed) return null;
  return start === end ? String(start) : `${start}-${end}`;
}

export function getDeliveryDetails(address: Address, location: Location): DeliveryDetailsData {
  const { restaurant, vendor } = location;
  return {
    addressId: address.id,
    addressName: address.name,
    completeAddress: formatGoogleAddress(address),
    shortAddress: formatGoogleAddress(address, false, true),
    vendor: vendor?.name ?? '',
    vendorRestaurantId: vendor?.restaurantId ?? '',
    deliveryFee: restaurant.deliveryFee ?? 0,
    deliveryEstimate: getDeliveryEstimate(location),
    tip: 0,
  };
}
