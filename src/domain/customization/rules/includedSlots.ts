import type { CustomizationModification, DishChoices, ModificationsList } from './modifications';

/** An ingredient that can be had as an included portion and as a paid one. */
interface FlexibleIngredient {
  ingredientId: string;
  /** Chosen portions that belong to the recipe. They keep their places. */
  pinned: number;
  /** Portions that compete for the remaining places. */
  flexible: number;
  isInitial: boolean;
  included: CustomizationModification;
  extra: CustomizationModification;
}

const getSaving = ({ included, extra }: FlexibleIngredient) => extra.additionCost - included.additionCost;

/** Sorts the ingredients for the included places: first the recipe's own, then the most expensive extras. */
function compareFlexibleCandidates(a: FlexibleIngredient, b: FlexibleIngredient): number {
  return (
    Number(b.isInitial) - Number(a.isInitial) ||
    getSaving(b) - getSaving(a) ||
    a.included.order - b.included.order ||
    a.ingredientId.localeCompare(b.ingredientId)
  );
}

function countPortions(modifications: ModificationsList, ingredientId: string, isExtra?: boolean): number {
  return modifications
    .filter((one) => one.ingredientId === ingredientId && (isExtra === undefined || one.isExtra === isExtra))
    .reduce((total, { quantity }) => total + quantity, 0);
}

/** Shares out the places of one included group. Gives the new portions of each ingredient, by its base id. */
function planPair(max: number, choices: DishChoices, active: ModificationsList, initial: ModificationsList) {
  const candidates: FlexibleIngredient[] = [];
  let places = max;
  for (const ingredientId of new Set(active.flatMap((one) => one.ingredientId || []))) {
    const included = choices.includedModificationsMap.get(ingredientId);
    const extra = choices.extrasModificationsMap.get(ingredientId);
    const activeIncluded = countPortions(active, ingredientId, false);
    if (!included || !extra) {
      places -= activeIncluded;
      continue;
    }
    const initialIncluded = countPortions(initial, ingredientId, false);
    const pinned = Math.min(initialIncluded, activeIncluded);
    const flexible = countPortions(active, ingredientId) - pinned;
    places -= pinned;
    candidates.push({ ingredientId, pinned, flexible, isInitial: initialIncluded > 0, included, extra });
  }

  const plan = new Map<string, ModificationsList>();
  for (const { ingredientId, pinned, flexible, included, extra } of candidates.sort(compareFlexibleCandidates)) {
    const taken = Math.min(flexible, Math.max(0, places));
    places -= taken;
    const split = [
      { ...included, quantity: pinned + taken },
      { ...extra, quantity: flexible - taken },
    ];
    plan.set(
      ingredientId,
      split.filter(({ quantity }) => quantity > 0),
    );
  }
  return plan;
}

/**
 * Gives the included places to the ingredients for which guests save most. The number of portions stays the same. When
 * nothing moves, the result is the same list.
 */
export function optimizeIncludedSlots(
  choices: DishChoices,
  activeModifications: ModificationsList,
  initialModifications: ModificationsList,
): ModificationsList {
  const { includedModifierGroupsByExtrasName: pairs, modificationLimits } = choices;
  const getPair = ({ modificationGroupName: name }: CustomizationModification) => pairs[name] ?? name;
  const plans = new Map(
    [...new Set(Object.values(pairs))].map((includedName) => {
      const isOfPair = (one: CustomizationModification) => getPair(one) === includedName;
      const max = modificationLimits[includedName]?.maxAggregateQuantity ?? 0;
      const plan = planPair(max, choices, activeModifications.filter(isOfPair), initialModifications.filter(isOfPair));
      return [includedName, plan];
    }),
  );

  const placed = new Set<ModificationsList>();
  const optimized = activeModifications.flatMap((one) => {
    const split = plans.get(getPair(one))?.get(one.ingredientId ?? '');
    if (!split) return one;
    // Both twins go to the position of the first one.
    if (placed.has(split)) return [];
    placed.add(split);
    return split;
  });
  const isUnchanged =
    optimized.length === activeModifications.length &&
    optimized.every(({ id, quantity }, index) => {
      const before = activeModifications[index];
      return before?.id === id && before.quantity === quantity;
    });
  return isUnchanged ? activeModifications : optimized;
}

/** An ingredient that has more included portions than before. */
export interface IngredientPromotion {
  ingredientId: string;
  ingredientName: string;
  includedQuantity: number;
  totalQuantity: number;
}

export function diffPromotedIngredients(
  before: ModificationsList,
  after: ModificationsList,
): readonly IngredientPromotion[] {
  return [...new Set(after.flatMap(({ ingredientId }) => ingredientId || []))].flatMap((ingredientId) => {
    const includedQuantity = countPortions(after, ingredientId, false);
    if (includedQuantity <= countPortions(before, ingredientId, false)) return [];
    const ingredientName = after.find((one) => one.ingredientId === ingredientId)?.ingredient.name ?? '';
    return { ingredientId, ingredientName, includedQuantity, totalQuantity: countPortions(after, ingredientId) };
  });
}
