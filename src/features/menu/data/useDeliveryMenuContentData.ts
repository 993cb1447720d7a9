import { useIsFocused } from 'expo-router';
import type { RequestPolicy } from 'urql';

import { getDeliveryDetails } from '@/domain/menu/getDeliveryDetails';
import { CostChannel } from '@/order-api/schemaTypes.generated';

import { checkIfHasNoProducts } from './checkIfHasNoProducts';
import { useDeliveryMenuContentAddressQuery, useDeliveryMenuContentRestaurantQuery } from './MenuContent.generated';
import type { RestaurantData } from './RestaurantData';

interface Options {
  addressId?: string;
  requestPolicy?: RequestPolicy;
}

/** The menu of the restaurant that delivers to an address. What is known stays when a refresh fails. */
export function useDeliveryMenuContentData({ addressId = '', requestPolicy = 'cache-and-network' }: Options) {
  const isFocused = useIsFocused();
  const options = { requestPolicy, pause: !isFocused || !addressId };
  const [locationAnswer] = useDeliveryMenuContentRestaurantQuery({
    ...options,
    variables: { input: { addressId }, costChannel: CostChannel.DeliveryCostChannel },
  });
  const [addressAnswer] = useDeliveryMenuContentAddressQuery({ ...options, variables: { addressId } });

  // Until the answers for the next address are there, the last ones are.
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
  };
}
