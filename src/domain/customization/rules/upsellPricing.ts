import {
  type CustomizationModification,
  type DishChoices,
  findActiveModification,
  getActiveModificationsCount,
  type ModificationsList,
  type ModifierGroup,
} from './modifications';

type PricedChoices = Omit<DishChoices, 'includedModificationsMap' | 'includedModifierGroupsByExtrasName'>;

/** The same ingredient in the group of paid extras. */
function findExtrasTwin({ ingredientId }: CustomizationModification, { extrasModificationsMap }: PricedChoices) {
  return ingredientId ? extrasModificationsMap.get(ingredientId) : undefined;
}

/** Gives the id of the portion to add. Once the included group is full, it is the paid one. */
export function resolveIngredientIdForAdd(
  ingredientId: string,
  choices: PricedChoices,
  activeModifications: ModificationsList,
): string {
  const modification = choices.allModificationsMap.get(ingredientId);
  const twin = modification && findExtrasTwin(modification, choices);
  if (!twin) return ingredientId;
  const { modificationGroupName: name } = modification;
  const max = choices.modificationLimits[name]?.maxAggregateQuantity ?? Number.POSITIVE_INFINITY;
  return (getActiveModificationsCount(activeModifications)[name] ?? 0) >= max ? twin.ingredient.id : ingredientId;
}

/** Gives the id of the portion to remove. A paid one goes first. */
export function resolveIngredientIdForRemove(
  ingredientId: string,
  choices: PricedChoices,
  activeModifications: ModificationsList,
): string {
  const modification = choices.allModificationsMap.get(ingredientId);
  const twinId = modification && findExtrasTwin(modification, choices)?.ingredient.id;
  return twinId && findActiveModification(twinId, activeModifications) ? twinId : ingredientId;
}

/** Adds the limits of both groups of a pair, because guests see them as one group. */
export function combineMaxLimitsForPairedGroups(
  maxLimits: Readonly<Record<string, number | null>>,
  groups: readonly ModifierGroup[],
): Readonly<Record<string, number | null>> {
  const combined = { ...maxLimits };
  for (const { groupRole, pairedGroupId, maxAggregateQuantity } of groups) {
    if (groupRole !== 'EXTRAS') continue;
    const included = groups.find(({ id }) => id === pairedGroupId);
    if (included?.groupRole !== 'INCLUDED') continue;
    combined[included.name] = (included.maxAggregateQuantity ?? 0) + (maxAggregateQuantity ?? 0);
  }
  return combined;
}

/** Counts the included portions by group name. */
export const getIncludedGroupCounts = (modifications: ModificationsList) =>
  getActiveModificationsCount(modifications.filter(({ isExtra }) => !isExtra));

/** The price of one more portion, in cents; undefined when there is no price to show. */
export function getUpsellPrice(
  ingredientId: string,
  choices: PricedChoices,
  includedGroupCounts: Readonly<Record<string, number>>,
): number | undefined {
  const modification = choices.allModificationsMap.get(ingredientId);
  if (!modification?.ingredientId) return undefined;
  if (modification.isExtra) return modification.additionCost;

  const twin = findExtrasTwin(modification, choices);
  const limits = choices.modificationLimits[modification.modificationGroupName];
  if (!twin || !limits) return undefined;

  const includedCount = includedGroupCounts[modification.modificationGroupName] ?? 0;
  if (includedCount >= (limits.maxAggregateQuantity ?? Number.POSITIVE_INFINITY)) return twin.additionCost;
  return choices.initialIngredientQuantities.has(ingredientId) ? undefined : modification.additionCost || undefined;
}

export interface PortionOption {
  portions: number;
  /** The price of this number of portions, in cents. */
  extrasCost: number;
}

const MAX_PORTION_OPTIONS = 3;

interface PortionedGroup {
  ingredientId: string;
  /** The selection as guests see it: paid portions are counted with their included twins. */
  activeModifications: ModificationsList;
  /** The limit of both groups of the pair together. */
  maxPortions: number;
}

/** Gives the price for each possible number of portions of an ingredient. */
export function getPortionOptions(
  { ingredientId, activeModifications, maxPortions }: PortionedGroup,
  choices: PricedChoices,
): readonly PortionOption[] | undefined {
  const modification = choices.allModificationsMap.get(ingredientId);
  if (!modification || maxPortions <= 1) return undefined;

  const { modificationGroupName: groupName, additionCost: includedCost } = modification;
  const extraCost = findExtrasTwin(modification, choices)?.additionCost ?? 0;
  const defaultPortions = choices.initialIngredientQuantities.get(ingredientId) ?? 0;
  const freePortions = choices.modificationLimits[groupName]?.maxAggregateQuantity ?? 0;

  const others = activeModifications.filter(
    (one) => one.modificationGroupName === groupName && one.ingredient.id !== ingredientId,
  );
  const otherPortions = others.reduce((total, { quantity }) => total + quantity, 0);
  // An ingredient of the recipe can take its free place back from another one, which the guest then pays for.
  const reclaimable = activeModifications
    .filter((one) => one.modificationGroupName === groupName && !one.isExtra)
    .filter((one) => findExtrasTwin(one, choices) && !choices.initialIngredientQuantities.has(one.ingredient.id))
    .reduce((total, { quantity }) => total + quantity, 0);
  const capacity = Math.max(0, freePortions - otherPortions) + Math.min(reclaimable, defaultPortions);

  const optionsCount = Math.max(0, Math.min(maxPortions - otherPortions, MAX_PORTION_OPTIONS));
  return Array.from({ length: optionsCount }, (_, index) => {
    const portions = index + 1;
    const included = Math.min(portions, capacity);
    const covered = Math.min(included, defaultPortions);
    return { portions, extrasCost: (included - covered) * includedCost + (portions - included) * extraCost };
  });
}

/** Counts paid portions under their included twins: guests see one ingredient. */
export function mergeExtrasIntoActiveModifications(
  activeModifications: ModificationsList,
  { includedModificationsMap }: Pick<DishChoices, 'includedModificationsMap'>,
): ModificationsList {
  const merged = new Map<string, CustomizationModification>();
  const included = activeModifications.filter(({ isExtra }) => !isExtra);
  const extras = activeModifications.filter(({ isExtra }) => isExtra);
  for (const one of included) merged.set(one.ingredient.id, one);
  for (const extra of extras) {
    const twin = (extra.ingredientId && includedModificationsMap.get(extra.ingredientId)) || extra;
    const known = merged.get(twin.ingredient.id);
    merged.set(twin.ingredient.id, { ...twin, quantity: (known?.quantity ?? 0) + extra.quantity });
  }
  return [...merged.values()];
}
