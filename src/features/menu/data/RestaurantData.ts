import type { MenuContentRestaurantQuery, MenuRestaurantFieldsFragment } from './MenuContent.generated';

/** A restaurant with its menu. The menu for a delivery doesn't ask for the sanitary grade. */
export type RestaurantData = MenuRestaurantFieldsFragment &
  Partial<NonNullable<MenuContentRestaurantQuery['restaurant']>>;
