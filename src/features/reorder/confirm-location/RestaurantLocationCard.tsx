/*
 * Maps a restaurant from the reorder query to the shared LocationCard. Missing texts become empty
 * strings, while a missing picture leaves `imageUrl` undefined.
 */
import { LocationCard } from '@/plinth/places';

import type { ReorderRestaurant } from './getReorderPin';

export function RestaurantLocationCard({ restaurant }: { restaurant: ReorderRestaurant }) {
  const { id, slug, name, address, city, state, zipCode, isOutpost } = restaurant;
  return (
    <LocationCard
      {...{ id, name, address, city, state, zipCode, isOutpost }}
      restaurantSlug={slug}
      acceptingOrders={restaurant.isAcceptingOrders}
      notAcceptingOrdersReason={restaurant.notAcceptingOrdersReason ?? ''}
      flexMessage={restaurant.flexMessage ?? ''}
      storeHours={restaurant.hours?.formatted ?? ''}
      imageUrl={restaurant.asset?.url}
    />
  );
}
