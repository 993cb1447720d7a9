import type { RestaurantData } from '@/domain/menu/menuData';

/** A dish as the menu's queries select it. */
export type MenuProduct = RestaurantData['menu']['categories'][number]['products'][number];
