import type { Listed } from '@/domain/menu/listedCategories';
import type { RestaurantData } from '@/domain/menu/menuData';

/** A category that has something to sell. */
export type ListedCategory = Listed<RestaurantData['menu']['categories'][number]>;
