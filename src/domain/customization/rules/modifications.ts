import { IngredientKind } from '@/order-api/schemaTypes.generated';

import type { CustomizationProductFragment, CustomizationProductIngredientFragment } from '../Customization.generated';

export type ModifierGroup = CustomizationProductFragment['modifierGroups'][number];

/** An ingredient that a guest can choose for the dish, with the details of its group. */
export type CustomizationModification = Omit<ModifierGroup['modifications'][number], 'ingredient'> & {
  /** Events, cards and recipes identify the choice by this ingredient's id; the cart uses `ingredientId`. */
  ingredient: CustomizationProductIngredientFragment;
  modificationGroupId: string;
  modificationGroupName: string;
  modificationGroupDisplayName: string;
  modificationGroupOrder: number;
  modificationGroupVariation: ModifierGroup['variation'];
  modificationGroupRole: ModifierGroup['groupRole'];
  /** The position within the group. */
  order: number;
  /** The number of portions: 1 in a map, the chosen number in a list. */
  quantity: number;
  /** Whether this is a paid extra, which a guest gets once its twin's included group is full. */
  isExtra: boolean;
};

/** The chosen ingredients, each once, in the order of choosing. */
export type ModificationsList = readonly CustomizationModification[];
type ModificationsMap = ReadonlyMap<string, CustomizationModification>;

/** The limits by group name. */
export type ModificationLimits = Readonly<
  Record<
    string,
    Pick<
      ModifierGroup,
      | 'displayName'
      | 'allowMultipleQuantity'
      | 'minAggregateQuantity'
      | 'maxAggregateQuantity'
      | 'freeAggregateQuantity'
    >
  >
>;

/** All that a guest can choose for a dish, with the limits. */
export interface DishChoices {
  /** By the id of the choice's ingredient. */
  allModificationsMap: ModificationsMap;
  /** By the base `ingredientId`, which an ingredient shares with its paid twin. */
  includedModificationsMap: ModificationsMap;
  extrasModificationsMap: ModificationsMap;
  modificationLimits: ModificationLimits;
  /** The recipe's portions, by ingredient id. */
  initialIngredientQuantities: ReadonlyMap<string, number>;
  /** The included group that each group of paid extras continues, by the name of the extras' group. */
  includedModifierGroupsByExtrasName: Readonly<Record<string, string>>;
}

const checkIfBaseIngredient = ({ ingredient }: CustomizationModification) => ingredient.kind === IngredientKind.Base;

export const checkIfGreenBaseIngredient = (modification: CustomizationModification) =>
  checkIfBaseIngredient(modification) && modification.ingredient.isGrain !== true;

/** The flag is missing when the order API doesn't know. To be safe, the ingredient then counts as out of stock. */
export const checkIfInStock = ({ outOfStock }: Pick<CustomizationModification, 'outOfStock'>) => outOfStock === false;

export const getOutOfStockModifications = (modifications: ModificationsList) =>
  modifications.filter((modification) => !checkIfInStock(modification));

function readGroup(group: ModifierGroup, modificationGroupOrder: number): ModificationsList {
  return group.modifications.flatMap(({ ingredient, ...modification }, order) => {
    if (!ingredient) return [];
    return {
      ...modification,
      ingredient,
      modificationGroupId: group.id,
      modificationGroupName: group.name,
      modificationGroupDisplayName: group.displayName,
      modificationGroupOrder,
      modificationGroupVariation: group.variation,
      modificationGroupRole: group.groupRole,
      order,
      quantity: 1,
      isExtra: group.groupRole === 'EXTRAS',
    };
  });
}

function generateModificationsMap(groups: readonly ModifierGroup[]) {
  const all = groups.flatMap(readGroup);
  const byBaseIngredient = (some: ModificationsList): ModificationsMap =>
    new Map(some.flatMap((one) => (one.ingredientId ? [[one.ingredientId, one] as const] : [])));
  return {
    allModificationsMap: new Map(all.map((one) => [one.ingredient.id, one])),
    includedModificationsMap: byBaseIngredient(all.filter(({ isExtra }) => !isExtra)),
    extrasModificationsMap: byBaseIngredient(all.filter(({ isExtra }) => isExtra)),
  };
}

/** Turns a recipe, which names an ingredient once for each portion, into what is chosen. */
export function generateModificationsList(
  ingredients: readonly { id: string }[],
  allModificationsMap: ModificationsMap,
): ModificationsList {
  return ingredients.reduce<ModificationsList>(
    (list, { id }) => addModificationToActiveModificationsList(id, list, allModificationsMap),
    [],
  );
}

function getPairedGroups(groups: readonly ModifierGroup[]): Record<string, string> {
  const names = new Map(groups.map(({ id, name }) => [id, name]));
  return Object.fromEntries(
    groups.flatMap(({ groupRole, pairedGroupId, name }) => {
      const includedName = groupRole === 'EXTRAS' && pairedGroupId ? names.get(pairedGroupId) : undefined;
      return includedName ? [[name, includedName]] : [];
    }),
  );
}

export function readDishChoices({
  modifierGroups,
  ingredients,
}: Pick<CustomizationProductFragment, 'modifierGroups' | 'ingredients'>): DishChoices {
  const maps = generateModificationsMap(modifierGroups);
  const recipe = generateModificationsList(ingredients, maps.allModificationsMap);
  return {
    ...maps,
    modificationLimits: Object.fromEntries(modifierGroups.map((group) => [group.name, group])),
    initialIngredientQuantities: new Map(recipe.map(({ ingredient, quantity }) => [ingredient.id, quantity])),
    includedModifierGroupsByExtrasName: getPairedGroups(modifierGroups),
  };
}

/** A group as the screen shows it. It has a kind when all its ingredients share one. */
export type ModificationGroup = ModifierGroup & { modificationIngredientKind?: IngredientKind };

function extendModifierGroup(group: ModifierGroup): ModificationGroup {
  const kind = group.modifications.find(({ ingredient }) => ingredient)?.ingredient?.kind;
  const isShared = kind && group.modifications.every(({ ingredient }) => ingredient?.kind === kind);
  return isShared ? { ...group, modificationIngredientKind: kind } : group;
}

/** Merges each group of paid extras into the group that it continues, because guests see one group. */
export function mergePairedModifierGroups(groups: readonly ModifierGroup[]): readonly ModifierGroup[] {
  const extrasGroups = groups.filter(({ groupRole }) => groupRole === 'EXTRAS');
  return groups.flatMap((group) => {
    if (group.groupRole === 'EXTRAS') return [];
    const extras = extrasGroups.findLast(({ pairedGroupId }) => pairedGroupId === group.id);
    if (!extras || group.groupRole !== 'INCLUDED') return group;
    const included = new Set(group.modifications.map(({ ingredientId }) => ingredientId));
    return {
      ...group,
      maxAggregateQuantity: (group.maxAggregateQuantity ?? 0) + (extras.maxAggregateQuantity ?? 0),
      modifications: [
        ...group.modifications,
        ...extras.modifications.filter(({ ingredientId }) => !ingredientId || !included.has(ingredientId)),
      ],
    };
  });
}

export function getModificationGroups(groups: readonly ModifierGroup[], isUpsellPricingEnabled: boolean) {
  const shown = isUpsellPricingEnabled ? mergePairedModifierGroups(groups) : groups;
  return shown.filter(({ modifications }) => modifications.length > 0).map(extendModifierGroup);
}

export const findActiveModification = (ingredientId: string, modifications: ModificationsList) =>
  modifications.find(({ ingredient }) => ingredient.id === ingredientId);

/** Adds a portion. When the dish doesn't have the ingredient, the result is the same list. */
export function addModificationToActiveModificationsList(
  ingredientId: string,
  activeModifications: ModificationsList,
  allModificationsMap: ModificationsMap,
): ModificationsList {
  const modification = allModificationsMap.get(ingredientId);
  if (!modification) return activeModifications;
  if (!findActiveModification(ingredientId, activeModifications)) return [...activeModifications, modification];
  return activeModifications.map((one) =>
    one.ingredient.id === ingredientId ? { ...one, quantity: one.quantity + 1 } : one,
  );
}

interface Removal {
  ingredientId: string;
  activeModifications: ModificationsList;
  shouldRemoveAllPortions?: boolean;
}

export function removeModificationToActiveModificationsList({
  ingredientId,
  activeModifications,
  shouldRemoveAllPortions = false,
}: Removal): ModificationsList {
  const active = findActiveModification(ingredientId, activeModifications);
  if (!active) return activeModifications;
  if (shouldRemoveAllPortions || active.quantity === 1) return activeModifications.filter((one) => one !== active);
  return activeModifications.map((one) => (one === active ? { ...one, quantity: one.quantity - 1 } : one));
}

/** Portions by group name; a group without any has no entry. */
export function getActiveModificationsCount(modifications: ModificationsList): Readonly<Record<string, number>> {
  const counts: Record<string, number> = {};
  for (const { modificationGroupName: name, quantity } of modifications) counts[name] = (counts[name] ?? 0) + quantity;
  return counts;
}

/** Maps the selection by the modification's own id. */
export const getModificationsMap = (modifications: ModificationsList): ModificationsMap =>
  new Map(modifications.map((modification) => [modification.id, modification]));

/** Sorts the selection in the menu's order. */
export const sortModifications = (modifications: ModificationsList): ModificationsList =>
  [...modifications].sort((a, b) => a.order - b.order || a.modificationGroupOrder - b.modificationGroupOrder);

/** Finds the first group in which the guest has chosen too little. */
export function findFirstUnmetGroupLimits(activeModifications: ModificationsList, limits: ModificationLimits) {
  const counts = getActiveModificationsCount(activeModifications);
  const unmet = Object.entries(limits).find(([name, group]) => (counts[name] ?? 0) < group.minAggregateQuantity);
  return unmet?.[1];
}
