import { useIsFocused, useLocalSearchParams } from 'expo-router';
import type { RequestPolicy } from 'urql';

import { getDeliveryDetails } from '@/domain/menu/getDeliveryDetails';
import { CostChannel } from '@/order-api/schemaTypes.generated';

import { MenuContentMissing } from './content/MenuContentMissing';
import { MenuContentReady } from './content/MenuContentReady';
import {
  useDeliveryMenuContentAddressQuery,
  useDeliveryMenuContentRestaurantQuery,
} from './data/MenuContent.generated';
import { checkIfHasNoProducts, type RestaurantData } from './data/RestaurantData';

/** The menu for a delivery to one of the customer's addresses. The order API chooses the restaurant. */
export function DeliveryMenuScreen() {
  const { addressId } = useLocalSearchParams<{ addressId: string }>();
  const { restaurantData, deliveryDetailsData, hasNoProducts, isFetching } = useDeliveryMenuContentData({ addressId });
  if (!restaurantData || !deliveryDetailsData || hasNoProducts) return <MenuContentMissing isFetching={isFetching} />;
  return (
    <MenuContentReady
      key={deliveryDetailsData.addressId}
      restaurantData={restaurantData}
      deliveryDetailsData={deliveryDetailsData}
      orderChannel="delivery"
      locationName={deliveryDetailsData.addressName || deliveryDetailsData.shortAddress}
    />
  );
}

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
