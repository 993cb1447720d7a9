/*
 * Builds a customer's order history from recipes, counting back from a given moment. For each
 * recipe, pastOrders finds the restaurant, settles when the food was ready, and derives the other
 * times from that. lineItem and delivery then turn slugs and address names into real products and
 * addresses. A name that found can't resolve throws and stops the whole build, so a typo in a
 * recipe can't yield a partial history.
 */
import { addMinutes, subDays, subMinutes } from 'date-fns';

import { menuIngredient } from '../kitchen/menuIngredients.ts';
import type { Customer } from '../people/customer.ts';
import { findRestaurant } from '../restaurants/findRestaurant.ts';
import { isOpen, localTime } from '../restaurants/openingHours.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import { earnedRules } from '../rewards/rewardRules.ts';
import { courierMinutes } from './courierMinutes.ts';
import { readLocalTime } from './localTimes.ts';
import type { Delivery, LineItem, PlacedOrder } from './order.ts';
import { type DishRecipe, type PastOrderRecipe, pastOrderRecipes } from './pastOrderRecipes.ts';
import { readDish } from './readDish.ts';

/**
 * Narrows the result of a lookup to a value that exists. The name serves just for the error
 * message.
 */
function found<Item>(item: Item | undefined, name: string): Item {
  if (item === undefined) throw new Error(`A past order speaks of "${name}", which there isn't.`);
  return item;
}

/** When the order was ready. On a day when the restaurant was closed, it moves to the day before. */
function readyAt({ daysAgo, at }: PastOrderRecipe, restaurant: Restaurant, now: Date): Date {
  // Skips the opening hours, so this order exists at whatever hour the sandbox runs. At 12:00 it
  // was ready at 10:58 and placed at 10:33.
  if (daysAgo === 0) return subMinutes(now, 62);
  // Seven days in a row cover each weekday once, which is enough to find an opening that recurs
  // weekly.
  for (let days = daysAgo; days < daysAgo + 7; days++) {
    // The date comes from the restaurant's calendar, not the machine's. If it is 2026-03-04 there,
    // two days ago at 19:10 reads as 2026-03-02T19:10:00.
    const ready = readLocalTime(restaurant, `${localTime(restaurant, subDays(now, days)).slice(0, 10)}T${at}:00`);
    if (isOpen(restaurant, ready)) return ready;
  }
  throw new Error(`${restaurant.name} is never open at ${at}.`);
}

function lineItem(restaurant: Restaurant, recipe: string | DishRecipe, id: string): LineItem {
  // After this, `changes` holds no more than `with` and `without`. A missing name becomes null,
  // not undefined.
  const { dish, quantity = 1, name = null, ...changes } = typeof recipe === 'string' ? { dish: recipe } : recipe;
  const dishes = restaurant.menu.flatMap(({ products }) => products);
  const product = found(
    dishes.find(({ record }) => record.slug === dish),
    dish,
  );
  // The default covers a recipe without changes, which gives empty lists.
  const ids = (slugs: readonly string[] = []) =>
    slugs.map((slug) => ({ ingredientId: menuIngredient(slug, 'whole').baseIngredientId }));
  const asked = { additions: ids(changes.with), removals: ids(changes.without), substitutions: [] };
  const read = readDish(product, { ...asked, quantity, customName: name, mixedDressingDetails: [] });
  // The new id and slug come after the spread so that they win over any that readDish returns. The
  // first dish of order 60025 gets the id 600251 and the slug north-pier-600251.
  return { ...read, id, slug: `${dish}-${id}` };
}

function delivery({ deliveredTo }: PastOrderRecipe, { addresses }: Customer, { id }: Restaurant): Delivery | null {
  if (!deliveredTo) return null;
  // The name has to match exactly, capitals included. The order then holds the customer's own
  // address object, not a copy.
  const address = found(
    addresses.find(({ name }) => name === deliveredTo),
    deliveredTo,
  );
  return { address, vendor: 'Bluebird Couriers', vendorRestaurantId: `bluebird-${id}` };
}

/** The customer's orders from before the sandbox started: always the same dishes, dated back from now. */
export function pastOrders(
  customer: Customer,
  restaurants: readonly Restaurant[],
  now: Date,
  { recipes = pastOrderRecipes, firstId = 60_001 } = {},
): PlacedOrder[] {
  const card = customer.cards[0] ?? null;
  return recipes.map((recipe, index) => {
    const restaurant = found(findRestaurant(restaurants, recipe.restaurant), recipe.restaurant);
    // Ids fall as the orders get older: with 25 recipes from 60001, the latest is 60025 and the
    // oldest 60001. A recipe added at the front leaves the other ids alone, while one added at the
    // end shifts them all by one.
    const id = firstId + recipes.length - 1 - index;
    const ready = readyAt(recipe, restaurant, now);
    const placedAt = subMinutes(ready, 25);
    const [dropOffLocation] = restaurant.dropOffLocations;
    // An order that was ended still gets its ready time and, for a delivery, its delivery time.
    // The rating depends on daysAgo alone: an order from 2 days ago is unrated, one from 4 days
    // ago is rated.
    return {
      id: String(id),
      restaurant,
      delivery: delivery(recipe, customer, restaurant),
      lineItems: recipe.dishes.map((dish, place) => lineItem(restaurant, dish, `${id}${place + 1}`)),
      reward: recipe.reward ? { id: `${id}-reward`, rule: earnedRules[recipe.reward], points: null } : null,
      placement: {
        customer,
        placedAt,
        readyAt: ready,
        deliveredAt: recipe.deliveredTo ? addMinutes(ready, courierMinutes(restaurant)) : null,
        tip: recipe.tip ?? 0,
        credit: recipe.credit ?? 0,
        card,
        dropOffLocation: dropOffLocation?.name ?? null,
        source: recipe.source ?? 'NATIVE',
        isOutpost: restaurant.isOutpost,
        minutesBehind: 0,
        ending: recipe.endedBy ? { at: addMinutes(placedAt, 3), by: recipe.endedBy, isPaidBack: true } : null,
        refusedCancellationAt: null,
        isRated: recipe.daysAgo > 3,
      },
    };
  });
}
