/*
 * Builds the restaurants from their records, adding what their city decides: state, time zone,
 * tax, prices and the dishes left off the menu.
 */
import { openMenu } from '../kitchen/menuProduct.ts';
import { products } from '../kitchen/products.ts';
import { dishKind } from '../kitchen/recipe.ts';
import type { Restaurant } from './restaurant.ts';
import { type RestaurantRecord, restaurantRecords } from './restaurantRecords.ts';

/** Outposts sell somewhat dearer, and nothing that has to be eaten from a plate. */
const outpostPercent = 105;
/**
 * Slugs, like a city's notSold, so that an outpost can join the two lists.
 */
const plates = products
  .filter((record) => ['plate', 'custom-plate'].includes(dishKind(record) ?? ''))
  .map(({ slug }) => slug);

/**
 * The order of the spread matters: values before the record are defaults that it can replace,
 * while those after it win over the record. Prices combine both percentages: an outpost in Chicago
 * has 94 * 105 / 100 = 98.7, rounded to 99.
 */
function open({ city, town, thisWeek, outOfStock = [], ...record }: RestaurantRecord): Restaurant {
  const { isOutpost = false } = record;
  return {
    closedReason: null,
    delivery: null,
    dropOffLocations: [],
    flexMessage: null,
    sanitaryGrade: null,
    warning: null,
    ...record,
    isOutpost,
    city: town,
    state: city.state,
    timeZone: city.timeZone,
    taxRate: city.taxRate,
    hours: thisWeek ?? record.permanentHours,
    maxQuantity: isOutpost ? 8 : 20,
    maxDeliveryQuantity: 12,
    menu: openMenu({
      restaurantId: record.id,
      pricePercent: Math.round((city.pricePercent * (isOutpost ? outpostPercent : 100)) / 100),
      notSold: isOutpost ? [...city.notSold, ...plates] : city.notSold,
      outOfStock,
    }),
  };
}

/** Every restaurant with its menu, the same ones after every start. */
export function openRestaurants(): readonly Restaurant[] {
  return restaurantRecords.map(open);
}
