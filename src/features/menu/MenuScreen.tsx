import { useIsFocused, useLocalSearchParams } from 'expo-router';
import type { RequestPolicy } from 'urql';

import { MenuContentMissing } from './content/MenuContentMissing';
import { MenuContentReady } from './content/MenuContentReady';
import { useMenuContentRestaurantQuery } from './data/MenuContent.generated';
import { checkIfHasNoProducts, type RestaurantData } from './data/RestaurantData';

/** The menu of a restaurant, for pickup there or for an outpost. */
export function MenuScreen() {
  const { restaurantSlug } = useLocalSearchParams<{ restaurantSlug: string }>();
  const { restaurantData, hasNoProducts, isFetching } = useMenuContentData({ restaurantSlug });
  if (!restaurantData || hasNoProducts) return <MenuContentMissing isFetching={isFetching} />;
  return (
    <MenuContentReady
      key={restaurantData.id}
      restaurantData={restaurantData}
      orderChannel={restaurantData.isOutpost ? 'outpost' : 'pickup'}
      locationName={restaurantData.name}
    />
  );
}

interface Options {
  restaurantSlug?: string;
  requestPolicy?: RequestPolicy;
}

/** The menu of a restaurant, for pickup and for outposts. What is known stays when a refresh fails. */
export function useMenuContentData({ restaurantSlug = '', requestPolicy = 'cache-and-network' }: Options) {
  const isFocused = useIsFocused();
  const [{ data, operation, fetching, stale }] = useMenuContentRestaurantQuery({
    variables: { id: restaurantSlug },
    requestPolicy,
    pause: !isFocused || !restaurantSlug,
  });
  // Until the next restaurant's answer is there, the last one's is.
  const isOwnAnswer = operation?.variables.id === restaurantSlug;
  const restaurantData: RestaurantData | undefined = (isOwnAnswer && data?.restaurant) || undefined;
  const hasNoProducts = checkIfHasNoProducts(restaurantData);
  return {
    restaurantData,
    hasNoProducts,
    /** True only as long as there is nothing to show. */
    isFetching: hasNoProducts && (fetching || stale),
  };
}
