import {
  type CustomizationModification,
  checkIfInStock,
  findActiveModification,
  type ModificationLimits,
  type ModificationsList,
} from './modifications';

/** One portion that replaces another, in the order API's form: with base ingredient ids. */
type CustomizationSubstitution = Pick<
  CustomizationModification,
  'subKind' | 'additionCost' | 'removalCost' | 'substitutionCost' | 'modificationGroupId' | 'modificationGroupRole'
> & { addedIngredientId: string; removedIngredientId: string };

/** The differences between a dish and its recipe, with one record for each portion. */
export interface DerivedModifiers {
  additions: ModificationsList;
  removals: ModificationsList;
  substitutions: readonly CustomizationSubstitution[];
}

export const noModifiers: DerivedModifiers = { additions: [], removals: [], substitutions: [] };

/** Lists the portions that are in the first list but not in the second. */
function getSurplus(modifications: ModificationsList, baseline: ModificationsList): ModificationsList {
  return modifications.flatMap((modification) => {
    const known = findActiveModification(modification.ingredient.id, baseline)?.quantity ?? 0;
    const surplus = Math.max(0, modification.quantity - known);
    return Array.from({ length: surplus }, () => ({ ...modification, quantity: 1 }));
  });
}

function checkIfPair(addition: CustomizationModification, removal: CustomizationModification): boolean {
  if (addition.modificationGroupId !== removal.modificationGroupId) return false;
  if (addition.modificationGroupRole === 'INCLUDED') return true;
  return Boolean(addition.subKind) && addition.subKind === removal.subKind;
}

export function generateDerivedModifiers(initial: ModificationsList, active: ModificationsList): DerivedModifiers {
  const removals = [...getSurplus(initial, active)];
  const additions: CustomizationModification[] = [];
  const substitutions: CustomizationSubstitution[] = [];

  for (const addition of getSurplus(active, initial)) {
    const place = removals.findIndex((removal) => checkIfPair(addition, removal));
    const [removal] = place < 0 ? [] : removals.splice(place, 1);
    if (!removal) {
      additions.push(addition);
      continue;
    }
    substitutions.push({
      subKind: addition.subKind,
      addedIngredientId: addition.ingredientId ?? addition.id,
      removedIngredientId: removal.ingredientId ?? removal.id,
      additionCost: addition.additionCost,
      removalCost: removal.removalCost,
      substitutionCost: addition.substitutionCost,
      modificationGroupId: addition.modificationGroupId,
      modificationGroupRole: addition.modificationGroupRole,
    });
  }
  return { additions, removals, substitutions };
}

/**
 * The number that counts against a dish's limit of changes. Ingredients that are out of stock aren't counted: they
 * could keep a guest from ever completing the dish.
 */
export function getModifiersCount({ additions, removals, substitutions }: DerivedModifiers): number {
  return additions.length + removals.filter(checkIfInStock).length + substitutions.length;
}

/** Lists the additions that the guest pays for. The first ones of a group are free, in the order of sending. */
function filterFreeAdditions(additions: ModificationsList, limits: ModificationLimits): ModificationsList {
  const counts: Record<string, number> = {};
  return additions.filter(({ modificationGroupName: name }) => {
    const place = counts[name] ?? 0;
    counts[name] = place + 1;
    return place >= (limits[name]?.freeAggregateQuantity ?? 0);
  });
}

const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** The price of the changes for one dish, in cents. */
export function calculateNetPrice(
  { additions, removals, substitutions }: DerivedModifiers,
  limits: ModificationLimits,
): number {
  return sum([
    ...filterFreeAdditions(additions, limits).map(({ additionCost }) => additionCost),
    ...removals.map(({ removalCost }) => removalCost),
    ...substitutions.map(({ removalCost, substitutionCost }) => removalCost + substitutionCost),
  ]);
}
