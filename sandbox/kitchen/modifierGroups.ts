/*
 * Turns a dish's rules into the groups of choices that a guest sees. `modifierGroups` goes through
 * the rules in order and makes one plain group for each, or in `v2` a pair of groups where the
 * rule has extras. The pair is derived from the same plain group, so both versions share their
 * choices and costs. Ids are put together from positions, so reordering the rules or the
 * ingredients changes them.
 */
import type { GroupName, GroupRule } from './groupRules.ts';
import { ingredients } from './ingredients.ts';
import { menuIngredient } from './menuIngredients.ts';
import type { MenuIngredient, Modification, ModifierGroup, ModifierGroupVersion } from './menuTypes.ts';
import { groupOf } from './recipe.ts';
import type { IngredientRecord } from './types.ts';

export interface Dish {
  productId: string;
  rules: readonly GroupRule[];
  recipe: readonly MenuIngredient[];
  signature?: string;
  isOutOfStock(ingredientSlug: string): boolean;
}

/**
 * The signature ingredient leaves its usual group, so it isn't offered twice. Without a rule named
 * `signature` it would be in no group at all.
 */
const groupIn = ({ signature }: Dish, ingredient: IngredientRecord): GroupName =>
  ingredient.slug === signature ? 'signature' : groupOf(ingredient);

function modificationsOf(dish: Dish, rule: GroupRule, groupId: string): readonly Modification[] {
  const choices = ingredients
    .filter((ingredient) => groupIn(dish, ingredient) === rule.name)
    .map(({ slug }) => menuIngredient(slug, rule.isSplit ? 'half' : 'whole'));
  // A flat cost of 0 counts too, since `??` passes over only null and undefined. In a split group
  // the ingredient is already halved, and so is its cost.
  const costOf = ({ ingredient }: MenuIngredient) => rule.flatCost ?? ingredient.additionCost;
  // With costs of 150, 200 and 275, swaps cost 0, 50 and 125: each is 150 below its addition. An
  // empty list gives Infinity here, but then there is no choice to use it.
  const cheapest = Math.min(...choices.map(costOf));
  return choices.map((choice, index) => ({
    ...choice,
    id: `${groupId}${String(index + 1).padStart(2, '0')}`,
    additionCost: costOf(choice),
    removalCost: 0,
    // Each swap saves the same amount, so the order of the changes never affects the price.
    substitutionCost: rule.hasExtras ? costOf(choice) - cheapest : 0,
    subKind: rule.name,
    outOfStock: dish.isOutOfStock(choice.ingredient.slug),
  }));
}

function plainGroup(dish: Dish, rule: GroupRule, id: string): ModifierGroup {
  return {
    id,
    name: rule.name,
    displayName: rule.title ?? rule.name,
    minAggregateQuantity: rule.min,
    maxAggregateQuantity: rule.max,
    freeAggregateQuantity: rule.free,
    allowMultipleQuantity: rule.allowMultiple,
    encourageAboveMinSelection: rule.encourage === 'above-min',
    encourageMaxSelection: rule.encourage === 'max',
    helperText: rule.helperText,
    variation: rule.isSplit ? 'SPLIT_PORTION' : 'STANDARD',
    groupRole: 'CORE',
    pairedGroupId: null,
    modifications: modificationsOf(dish, rule, id),
  };
}

/** Sells the same choices as two groups: the included ones, and paid extras beyond them. */
function includedAndExtras(dish: Dish, rule: GroupRule, id: string): readonly ModifierGroup[] {
  const plain = plainGroup(dish, rule, id);
  // Counts portions, not ingredients: one that occurs twice takes two places.
  const inRecipe = dish.recipe.filter(({ ingredient }) => groupIn(dish, ingredient) === rule.name).length;
  // With 3 portions in the recipe, 1 free and a maximum of 10, 4 are included and 6 remain for the
  // extras. The lower bound of 1 keeps a place open when the recipe has none and nothing is free.
  const included = Math.max(1, inRecipe + rule.free);
  // Free portions are shown here as choices that cost 0, not as a free quantity, because the
  // included group has places only for the recipe and the free ones. Substitution costs stay as
  // they are.
  const hasFree = rule.free > 0;
  // The later properties replace those of the spreads, so their order matters. An extra gets its
  // own `ingredientId` but keeps the base id and the costs of its included twin.
  return [
    {
      ...plain,
      maxAggregateQuantity: included,
      freeAggregateQuantity: 0,
      encourageMaxSelection: hasFree,
      variation: rule.name === 'premiums' ? 'PORTION_STEPPER' : 'STANDARD',
      groupRole: 'INCLUDED',
      modifications: hasFree
        ? plain.modifications.map((choice) => ({ ...choice, additionCost: 0 }))
        : plain.modifications,
    },
    {
      ...plain,
      id: `${id}9`,
      name: `${rule.name}-extras`,
      minAggregateQuantity: 0,
      maxAggregateQuantity: rule.max - included,
      freeAggregateQuantity: 0,
      encourageAboveMinSelection: false,
      encourageMaxSelection: false,
      groupRole: 'EXTRAS',
      pairedGroupId: id,
      modifications: plain.modifications.map((choice) => ({
        ...choice,
        ...menuIngredient(choice.ingredient.slug, 'extra'),
        id: `${choice.id}9`,
      })),
    },
  ];
}

/** The groups in which a guest can change a dish. Both versions of the groups lead to the same price. */
export function modifierGroups(dish: Dish, version: ModifierGroupVersion): readonly ModifierGroup[] {
  return dish.rules.flatMap((rule, index) => {
    // For product 17001 in `v2`, the rule at index 2 gives 1700122, and its third choice
    // 170012203. The version's digit keeps the ids of both versions apart.
    const id = `${dish.productId}${version === 'v1' ? 1 : 2}${index}`;
    return version === 'v2' && rule.hasExtras ? includedAndExtras(dish, rule, id) : plainGroup(dish, rule, id);
  });
}
