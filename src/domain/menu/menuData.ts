import { useIsFocused } from 'expo-router';
import type { RequestPolicy } from 'urql';

import { CostChannel } from '@/order-api/schemaTypes.generated';

import { getDeliveryDetails } from './getDeliveryDetails';
import {
  type MenuContentRestaurantQuery,
  type MenuRestaurantFieldsFragment,
  useDeliveryMenuContentAddressQuery,
  useDeliveryMenuContentRestaurantQuery,
  useMenuContentRestaurantQuery,
} from './MenuContent.generated';

/** A restaurant with its menu. The menu for a delivery doesn't ask for the sanitary grade. */
export type RestaurantData = MenuRestaurantFieldsFragment &
  Partial<NonNullable<MenuContentRestaurantQuery['restaurant']>>;

/** Whether there is no menu, or an empty one. */
function checkIfHasNoProducts(restaurant: RestaurantData | undefined): boolean {
  return !restaurant?.menu.categories.some(({ products }) => products.length > 0);
}

interface RestaurantOptions {
  restaurantSlug?: string;
  requestPolicy?: RequestPolicy;
}

/** A restaurant's menu, for pickup and outposts. When a refresh fails, the earlier menu stays. */
export function useMenuContentData({ restaurantSlug = '', requestPolicy = 'cache-and-network' }: RestaurantOptions) {
  const isFocused = useIsFocused();
  const [{ data, operation, fetching, stale }] = useMenuContentRestaurantQuery({
    variables: { id: restaurantSlug },
    requestPolicy,
    pause: !isFocused || !restaurantSlug,
  });
  // Until the next restaurant's answer arrives, `data` belongs to the previous one.
  const isOwnAnswer = operation?.variables.id === restaurantSlug;
  const restaurantData: RestaurantData | undefined = (isOwnAnswer && data?.restaurant) || undefined;
  const hasNoProducts = checkIfHasNoProducts(restaurantData);
  return {
    restaurantData,
    hasNoProducts,
    /** True only while there is nothing to show. */
    isFetching: hasNoProducts && (fetching || stale),
  };
}

interface DeliveryOptions {
  addressId?: string;
  requestPolicy?: RequestPolicy;
}

/** The menu of the restaurant that delivers to an address. When a refresh fails, the earlier menu stays. */
export function useDeliveryMenuContentData({ addressId = '', requestPolicy = 'cache-and-network' }: DeliveryOptions) {
  const isFocused = useIsFocused();
  const options = { requestPolicy, pause: !isFocused || !addressId };
  const [locationAnswer] = useDeliveryMenuContentRestaurantQuery({
    ...options,
    variables: { input: { addressId }, costChannel: CostChannel.DeliveryCostChannel },
  });
  const [addressAnswer] = useDeliveryMenuContentAddressQuery({ ...options, variables: { addressId } });

  // Until the answers for the next address arrive, the data belongs to the previous one.
  const found = locationAnswer.data?.locationByAddress;
  const isOwnLocation = locationAnswer.operation?.variables.input.addressId === addressId;
  const location = isOwnLocation && found?.__typename === 'Location' ? found : undefined;
  const address = addressAnswer.data?.address;
  const deliveryDetailsData = location && address?.id === addressId ? getDeliveryDetails(address, location) : null;
  const restaurantData: RestaurantData | undefined = location?.restaurant;
  const hasNoProducts = checkIfHasNoProducts(restaurantData);
  const isAsking = [locationAnswer, addressAnswer].some(({ fetching, stale }) => fetching || stale);
  return {
    restaurantData,
    deliveryDetailsData,
    hasNoProducts,
    /** True only as long as something is missing that the menu needs. */
    isFetching: (hasNoProducts || !deliveryDetailsData) && isAsking,
    /** Whether data is missing because a request has failed. Otherwise there is none. */
    hasError: !deliveryDetailsData && Boolean(locationAnswer.error ?? addressAnswer.error),
  };
}
