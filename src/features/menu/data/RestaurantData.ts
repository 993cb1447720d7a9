import type { MenuContentRestaurantQuery } from './MenuContent.generated';

type Restaurant = NonNullable<MenuContentRestaurantQuery['restaurant']>;
type SanitaryGrade = 'sanitaryGradeDisplayText' | 'sanitaryGradeUrl';

/** A restaurant with its menu. The menu for a delivery doesn't ask for the sanitary grade. */
export type RestaurantData = Omit<Restaurant, SanitaryGrade> & Partial<Pick<Restaurant, SanitaryGrade>>;
