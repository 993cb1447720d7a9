import type { Listed } from '@/domain/menu/listedCategories';

import type { RestaurantData } from '../data/RestaurantData';

/** A category that has something to sell. */
export type ListedCategory = Listed<RestaurantData['menu']['categories'][number]>;
