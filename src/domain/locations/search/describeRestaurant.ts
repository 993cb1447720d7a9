import type { FoundRestaurantFragment } from '../documents/RestaurantSearch.generated';
import type { LocationResult } from '../LocationResult';

type DescribedField =
  | 'id'
  | 'name'
  | 'latitude'
  | 'longitude'
  | 'slug'
  | 'address'
  | 'city'
  | 'state'
  | 'zipCode'
  | 'isOutpost'
  | 'phone'
  | 'isAcceptingOrders'
  | 'flexMessage'
  | 'notAcceptingOrdersReason'
  | 'sanitaryGradeDisplayText'
  | 'sanitaryGradeUrl'
  | 'showOutpostPriceDifferenciationDisclosure';

interface RestaurantFields extends Pick<FoundRestaurantFragment, DescribedField> {
  hours: { formatted: string | null } | null;
  asset: { url: string } | null;
}

/** A restaurant or an outpost as a place to order from. */
export function describeRestaurant(restaurant: RestaurantFields): LocationResult {
  return {
    id: restaurant.id,
    name: restaurant.name,
    address: restaurant.address,
    city: restaurant.city,
    state: restaurant.state,
    zipCode: restaurant.zipCode,
    lat: restaurant.latitude ?? undefined,
    lng: restaurant.longitude ?? undefined,
    phone: restaurant.phone || undefined,
    flexMessage: restaurant.flexMessage || undefined,
    storeHours: restaurant.hours?.formatted || undefined,
    acceptingOrders: restaurant.isAcceptingOrders,
    notAcceptingOrdersReason: restaurant.notAcceptingOrdersReason || undefined,
    imageUrl: restaurant.asset?.url,
    restaurantId: restaurant.id,
    restaurantSlug: restaurant.slug,
    restaurantName: restaurant.name,
    isOutpost: restaurant.isOutpost,
    outpostPriceDifferentiationEnabled: restaurant.showOutpostPriceDifferenciationDisclosure ?? false,
    sanitaryGradeDisplayText: restaurant.sanitaryGradeDisplayText ?? undefined,
    sanitaryGradeUrl: restaurant.sanitaryGradeUrl ?? undefined,
  };
}
