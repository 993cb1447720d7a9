/*
 * Reads the ids that the app sends into the changes that a dish is priced by. changesTo looks up
 * each id among the dish's choices, refusing an unknown one, and hands pair two flat lists of what
 * comes and what goes. There pair decides afresh what counts as a swap, whatever the app called
 * it.
 */
import type { MenuProduct, ModifierGroup } from '../kitchen/menuTypes.ts';
import { type Choice, choicesOf } from './choicesOf.ts';
import type { Changes } from './order.ts';
import { Refused } from './refused.ts';

export interface AskedChanges {
  additions: readonly { ingredientId: string }[];
  removals: readonly { ingredientId: string }[];
  substitutions: readonly { addedIngredientId: string; removedIngredientId: string }[];
}

/**
 * Turns portions that come and go into changes. The app may send a swap as such or as an addition and a removal:
 * paired here alike, the same dish has the same price whichever way it was described.
 */
function pair(added: readonly Choice[], removed: readonly Choice[]): Changes {
  const removals = [...removed];
  const additions: Changes['additions'][number][] = [];
  const substitutions: Changes['substitutions'][number][] = [];
  // Free portions left in each group. Swaps don't use them up.
  const freeLeft = new Map<ModifierGroup, number>();
  for (const { group, modification } of added) {
    // A swap stays within one group and one subKind. Anything else remains an addition and a
    // removal with their own costs.
    const place = removals.findIndex(
      (removal) => removal.group === group && removal.modification.subKind === modification.subKind,
    );
    // The guard matters, since splice at -1 would take the last removal. Splicing also keeps a
    // removal from being paired twice.
    const [swapped] = place < 0 ? [] : removals.splice(place, 1);
    if (swapped) {
      substitutions.push({ added: modification, removed: swapped.modification });
    } else {
      // With one free portion in the group, the first addition costs 0 and brings the count to 0,
      // and the second costs its additionCost.
      const free = freeLeft.get(group) ?? group.freeAggregateQuantity;
      freeLeft.set(group, free - 1);
      additions.push({ added: modification, cost: free > 0 ? 0 : modification.additionCost });
    }
  }
  return { additions, substitutions, removals: removals.map(({ modification }) => modification) };
}

export function changesTo(product: MenuProduct, { additions, removals, substitutions }: AskedChanges): Changes {
  const choices = choicesOf(product);
  const read = (id: string): Choice => {
    const choice = choices.get(id);
    if (choice) return choice;
    throw new Refused('LineItemModificationsInvalidException', `${product.record.name} can't be changed that way.`);
  };
  // The swaps of the app lead both lists, so they get the first pick when pairs are made.
  return pair(
    [...substitutions.map((swap) => swap.addedIngredientId), ...additions.map((one) => one.ingredientId)].map(read),
    [...substitutions.map((swap) => swap.removedIngredientId), ...removals.map((one) => one.ingredientId)].map(read),
  );
}
