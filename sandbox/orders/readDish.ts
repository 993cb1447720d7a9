/*
 * Turns the ids that a guest sends for a dish into checked changes with prices. readDish has
 * changesTo look up each id among the product's choices, pair sorts the portions into swaps,
 * additions and removals, and checkDish tests the finished dish against stock and limits. Each
 * problem is thrown as a Refused. The reorder code sends copied dishes down the same path, so both
 * follow the same rules.
 */
import type { MenuIngredient, MenuProduct, ModifierGroup } from '../kitchen/menuTypes.ts';
import { type Choice, choicesOf } from './choicesOf.ts';
import { dishPortions } from './dishPortions.ts';
import type { Changes, LineItem, MixedDressing } from './order.ts';
import { Refused, refuseIf } from './refused.ts';

/**
 * Each entry stands for one portion, so an ingredient that is added twice is listed twice.
 */
interface AskedChanges {
  additions: readonly { ingredientId: string }[];
  removals: readonly { ingredientId: string }[];
  substitutions: readonly { addedIngredientId: string; removedIngredientId: string }[];
}

/**
 * Turns added and removed portions into changes. The app may send a swap as one change, or as an addition and a
 * removal. Pairing them here gives both the same price.
 */
function pair(added: readonly Choice[], removed: readonly Choice[]): Changes {
  // Matched removals are taken out of this copy, so that one removal can't serve two additions.
  // What remains at the end are the plain removals.
  const removals = [...removed];
  const additions: Changes['additions'][number][] = [];
  const substitutions: Changes['substitutions'][number][] = [];
  const freeLeft = new Map<ModifierGroup, number>();
  for (const { group, modification } of added) {
    // A swap needs the same group and the same subKind on both sides. The first removal that fits
    // is taken.
    const place = removals.findIndex(
      (removal) => removal.group === group && removal.modification.subKind === modification.subKind,
    );
    // Without the test for a negative place, splice(-1, 1) would take the last removal although
    // nothing matched.
    const [swapped] = place < 0 ? [] : removals.splice(place, 1);
    if (swapped) {
      substitutions.push({ added: modification, removed: swapped.modification });
    } else {
      // Free portions are counted for each group, and swaps don't use them up. With 2 free
      // portions and an additionCost of 150, three additions cost 0, 0 and 150.
      const free = freeLeft.get(group) ?? group.freeAggregateQuantity;
      freeLeft.set(group, free - 1);
      additions.push({ added: modification, cost: free > 0 ? 0 : modification.additionCost });
    }
  }
  return { additions, substitutions, removals: removals.map(({ modification }) => modification) };
}

function changesTo(product: MenuProduct, { additions, removals, substitutions }: AskedChanges): Changes {
  const choices = choicesOf(product);
  // One unknown id refuses the whole dish instead of being skipped.
  const read = (id: string): Choice => {
    const choice = choices.get(id);
    if (choice) return choice;
    throw new Refused('LineItemModificationsInvalidException', `${product.record.name} can't be changed that way.`);
  };
  // The halves of the swaps come first in both lists, so that they are matched before loose
  // additions can claim a removal. A swap across groups falls apart into an addition and a
  // removal.
  return pair(
    [...substitutions.map((swap) => swap.addedIngredientId), ...additions.map((one) => one.ingredientId)].map(read),
    [...substitutions.map((swap) => swap.removedIngredientId), ...removals.map((one) => one.ingredientId)].map(read),
  );
}

/**
 * Counts the portions of the finished dish, not the changes. With a minimum of 1 and a maximum of
 * 3, both no portion and 4 portions are refused. A group without multiple quantities also refuses
 * the same id twice.
 */
function checkGroups(product: MenuProduct, portions: readonly MenuIngredient[]): void {
  for (const group of product.modifierGroups('v1')) {
    const { displayName, minAggregateQuantity: min, maxAggregateQuantity: max, allowMultipleQuantity } = group;
    const choices = new Set(group.modifications.map(({ ingredientId }) => ingredientId));
    const chosen = portions.map(({ ingredientId }) => ingredientId).filter((id) => choices.has(id));
    refuseIf(chosen.length > max, 'MaxModificationsExceeded', `This dish takes at most ${max} ${displayName}.`);
    refuseIf(
      chosen.length < min,
      'LineItemModificationsInvalidException',
      `This dish needs at least ${min} of the ${displayName}.`,
    );
    refuseIf(
      !allowMultipleQuantity && new Set(chosen).size < chosen.length,
      'LineItemModificationsInvalidException',
      `Each of the ${displayName} can be chosen once.`,
    );
  }
}

/** Refuses a dish that the kitchen can't make. */
function checkDish(product: MenuProduct, changes: Changes, mixedDressings: readonly MixedDressing[]): void {
  const { record, maxModifications } = product;
  const portions = dishPortions(product, changes);
  // The guest didn't choose to remove an ingredient that has run out, so it doesn't count as a change.
  const removals = changes.removals.filter(({ outOfStock }) => !outOfStock);
  // A swap counts once: an addition, a swap and the removal of an ingredient in stock make 3.
  const count = changes.additions.length + removals.length + changes.substitutions.length;
  refuseIf(product.outOfStock, 'ProductOutOfStock', `${record.name} has run out here.`);
  // A negative maxModifications means that there is no limit.
  refuseIf(
    maxModifications >= 0 && count > maxModifications,
    'MaxModificationsExceeded',
    `${record.name} takes at most ${maxModifications} changes.`,
  );
  checkGroups(product, portions);
  // An ingredient that has run out matters only while it is still in the dish, so removing it or
  // swapping it away makes the dish possible again.
  const missing = product
    .modifierGroups('v1')
    .flatMap(({ modifications }) => modifications)
    .find(({ outOfStock, ingredientId }) => outOfStock && portions.some((one) => one.ingredientId === ingredientId));
  refuseIf(missing !== undefined, 'ProductOutOfStock', `${missing?.ingredient.name} has run out here.`);
  // This is built from the final portions, so a dressing that the guest removed can't be mixed in.
  const mixable = new Set(portions.filter((one) => one.ingredient.isMixable).map((one) => one.ingredientId));
  refuseIf(
    mixedDressings.some(({ ingredientId }) => !mixable.has(ingredientId)),
    'LineItemModificationsInvalidException',
    'Only a dressing of the dish can be mixed in.',
  );
}

export interface AskedDish extends AskedChanges {
  quantity: number;
  customName?: string | null;
  mixedDressingDetails: readonly MixedDressing[];
}

/** Reads and checks the dish that the guest asks for. The caller adds the line item's ids. */
export function readDish(product: MenuProduct, asked: AskedDish): Omit<LineItem, 'id' | 'slug'> {
  const { quantity, customName = null, mixedDressingDetails } = asked;
  refuseIf(quantity < 1, 'ValidationError', 'Please choose at least one.', 'quantity');
  // A name of 50 characters passes, and so does a missing one.
  refuseIf((customName?.length ?? 0) > 50, 'ValidationError', 'Please choose a shorter name.', 'customName');
  const changes = changesTo(product, asked);
  const choices = choicesOf(product);
  // The id is replaced by the modification's own ingredientId, because checkDish compares it with
  // the portions' ingredientId. An id that isn't among the choices stays as it is and is left for
  // checkDish to judge.
  const mixedDressings = mixedDressingDetails.map(({ ingredientId, weight }) => ({
    ingredientId: choices.get(ingredientId)?.modification.ingredientId ?? ingredientId,
    weight,
  }));
  checkDish(product, changes, mixedDressings);
  return { product, quantity, customName, changes, mixedDressings };
}
