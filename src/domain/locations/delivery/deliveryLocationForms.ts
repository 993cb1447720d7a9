import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import { slugify } from '@/common/text/text';
import type { DeliveryLocationFragment } from '@/domain/addresses/DeliveryLocation.generated';
import { getFlat } from '@/domain/addresses/rules/flats';
import { LocationStatus } from '@/order-api/schemaTypes.generated';

import type { DeliveryAddress, LocationResult } from '../LocationResult';

/** The order API's data about a delivery. For a past one, some fields are missing. */
type Delivery = Pick<DeliveryLocationFragment, 'restaurant' | 'vendor'> & Partial<DeliveryLocationFragment>;

interface SavedAddress {
  id: string;
  name?: string | null;
}

const describeAddress = (address: DeliveryAddress) => ({
  id: address.googlePlaceId || slugify(formatGoogleAddress(address)),
  address: formatGoogleAddress(address),
  lat: address.latitude,
  lng: address.longitude,
  street: address.street,
  secondaryStreet: getFlat(address),
  isStreetIncomplete: address.isStreetIncomplete,
  city: address.city,
  state: address.state,
  zipCode: address.zipCode,
  country: address.country,
});

/** The order API uses 0 when it has no estimate. For a closed kitchen, it gives the one of its opening hours. */
function formatEstimate({ estimateRange, status }: Partial<Delivery>): string | undefined {
  const { start, end } = estimateRange ?? { start: 0, end: 0 };
  if (!start || !end || status === LocationStatus.Closed) return undefined;
  return start === end ? String(start) : `${start}-${end}`;
}

/** An address with the restaurant that serves it. */
export function extractDeliveryLocationDetails(
  address: DeliveryAddress,
  delivery: Delivery,
  savedAddress?: SavedAddress,
): LocationResult {
  const { restaurant, vendor, status } = delivery;
  return {
    ...describeAddress(address),
    isDelivery: true,
    addressId: savedAddress?.id ?? '',
    name: savedAddress?.name ?? '',
    estimatedDeliveryTime: formatEstimate(delivery),
    isClosed: status === LocationStatus.Closed,
    phone: restaurant.phone ?? undefined,
    flexMessage: restaurant.flexMessage ?? undefined,
    restaurantId: restaurant.id,
    restaurantSlug: restaurant.slug,
    restaurantName: restaurant.name,
    restaurantDeliveryFee: restaurant.deliveryFee ?? undefined,
    deliveryVendorName: vendor?.name,
    deliveryVendorRestaurantId: vendor?.restaurantId,
    showDeliveryPriceDifferenciationDisclosure: restaurant.showDeliveryPriceDifferenciationDisclosure ?? false,
  };
}

/** An address that no restaurant serves. */
export function getWithoutNearbyStoreDeliveryLocationDetails(address: DeliveryAddress): LocationResult {
  return { ...describeAddress(address), name: '', restaurantId: '', restaurantName: '' };
}
