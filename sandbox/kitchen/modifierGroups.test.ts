/*
 * Opens the restaurants once and checks their modifier groups in two ways. First, the unchanged
 * recipe of each dish has to fit the limits of its groups in both versions. Then the same changes
 * to a dish have to cost the same in `v1` and `v2`, which `priceOf` works out from the groups by
 * itself, without asking the code that made them.
 */
import { openRestaurants } from '../restaurants/openRestaurants.ts';
import type { MenuProduct, ModifierGroup, ModifierGroupVersion } from './menuTypes.ts';

const restaurants = openRestaurants();
const dishesOf = (slug: string) =>
  restaurants.filter((one) => one.slug === slug).flatMap(({ menu }) => menu.flatMap(({ products }) => products));
const versions: readonly ModifierGroupVersion[] = ['v1', 'v2'];

/**
 * Matches by `ingredientId`, so a recipe's halves are found only in a group that offers halves.
 * Repeats stay in the list: a lone split base gives its id twice. A group of extras has ids of its
 * own and finds nothing here.
 */
function portionsIn(group: ModifierGroup, { recipe }: MenuProduct): string[] {
  const choices = new Set(group.modifications.map(({ ingredientId }) => ingredientId));
  return recipe.map(({ ingredientId }) => ingredientId).filter((id) => choices.has(id));
}

test.each(restaurants.map(({ slug }) => slug))('every recipe of %s keeps the limits of its groups', (slug) => {
  const broken = dishesOf(slug).flatMap((dish) =>
    versions.flatMap((version) => {
      const groups = dish.modifierGroups(version);
      const chosen = groups.map((group) => portionsIn(group, dish));
      // A dish that can't be changed has no groups, so its portions needn't appear in one. For the
      // others, a lower count means a portion without a group, a higher one a portion in two
      // groups.
      const isComplete = !dish.record.isModifiable || chosen.flat().length === dish.recipe.length;
      const keepsLimits = groups.every((group, index) => {
        const portions = chosen[index] ?? [];
        const isRepeated = new Set(portions).size < portions.length;
        return (
          group.minAggregateQuantity <= portions.length &&
          portions.length <= group.maxAggregateQuantity &&
          (group.allowMultipleQuantity || !isRepeated)
        );
      });
      return isComplete && keepsLimits ? [] : `${dish.slug} ${version}`;
    }),
  );
  expect(broken).toEqual([]);
});

/**
 * Calculates what changes to one group cost by the app's rules: additions first replace removed portions, then fill the
 * group's own places, then count as paid extras. `added` holds indexes of choices, in the order of the taps.
 */
function priceOf(
  dish: MenuProduct,
  version: ModifierGroupVersion,
  name: string,
  removed: number,
  added: readonly number[],
) {
  const groups = dish.modifierGroups(version);
  const group = groups.find((one) => one.name === name);
  if (!group) throw new Error(`${dish.slug} has no ${name}.`);
  const extras = groups.find(({ pairedGroupId }) => pairedGroupId === group.id);
  // In `v2`, removed portions free their places in the included group. With 4 places, 3 portions
  // in the recipe and 1 removed, 4 - 3 + 1 = 2 additions fit before the extras begin. Without a
  // paired group, as in `v1`, all additions stay in the group.
  const places = extras ? group.maxAggregateQuantity - portionsIn(group, dish).length + removed : added.length;
  return added.reduce((total, index, place) => {
    // Both groups of a pair list the same choices in the same order, so one index names the same
    // ingredient in either.
    const choice = (place < places ? group : extras)?.modifications[index];
    if (!choice) throw new Error(`${name} has no choice ${index}.`);
    if (place < removed) return total + choice.substitutionCost;
    const isFree = place < places && place < removed + group.freeAggregateQuantity;
    return total + (isFree ? 0 : choice.additionCost);
  }, 0);
}

const changeableDishes = dishesOf('hudson-square').filter(({ record }) => record.isModifiable);

test.each(changeableDishes.map((dish) => [dish.record.name, dish] as const))(
  '%s costs the same in both versions, in whichever order it is changed',
  (_, dish) => {
    for (const name of ['premiums', 'toppings']) {
      const group = dish.modifierGroups('v1').find((one) => one.name === name);
      const inRecipe = group ? portionsIn(group, dish).length : 0;
      const room = (group?.maxAggregateQuantity ?? 0) - inRecipe;
      for (let removed = 0; removed <= inRecipe; removed++) {
        // Fills the group exactly to its maximum, as far as the ten indexes reach.
        const added = [3, 12, 0, 7, 9, 1, 14, 5, 2, 11].slice(0, room + removed);
        const price = priceOf(dish, 'v1', name, removed, added);
        // Keeps the two versions from agreeing merely because both cost nothing.
        expect(price).toBeGreaterThan(0);
        expect(priceOf(dish, 'v2', name, removed, added)).toBe(price);
        expect(priceOf(dish, 'v2', name, removed, added.toReversed())).toBe(price);
      }
    }
  },
);
