import {
  type CustomizationModification,
  checkIfInStock,
  findActiveModification,
  type ModificationLimits,
  type ModificationsList,
} from './modifications';

/** One portion that takes the place of another, as the bag takes it: with base ingredient ids. */
type CustomizationSubstitution = Pick<
  CustomizationModification,
  'subKind' | 'additionCost' | 'removalCost' | 'substitutionCost' | 'modificationGroupId' | 'modificationGroupRole'
> & { addedIngredientId: string; removedIngredientId: string };

/** How a dish differs from its recipe: one record for each portion. */
export interface DerivedModifiers {
  additions: ModificationsList;
  removals: ModificationsList;
  substitutions: readonly CustomizationSubstitution[];
}

export const noModifiers: DerivedModifiers = { additions: [], removals: [], substitutions: [] };

/** The portions of a list that the other one lacks. */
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
      addedIngredientId: addition.ingredientId ?? addition.ingredient.id,
      removedIngredientId: removal.ingredientId ?? removal.ingredient.id,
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
 * What counts against the most changes that a dish takes. Nobody chose to go without what has run out: counted, it
 * could keep a dish from ever being completed.
 */
export function getModifiersCount({ additions, removals, substitutions }: DerivedModifiers): number {
  return additions.length + removals.filter(checkIfInStock).length + substitutions.length;
}

/** The additions to pay for. A group's free ones are the first, since the kitchen counts them in the order sent. */
function filterFreeAdditions(additions: ModificationsList, limits: ModificationLimits): ModificationsList {
  const counts: Record<string, number> = {};
  return additions.filter(({ modificationGroupName: name }) => {
    const place = counts[name] ?? 0;
    counts[name] = place + 1;
    return place >= (limits[name]?.freeAggregateQuantity ?? 0);
  });
}

const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** By how many cents the changes make one dish dearer. */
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
