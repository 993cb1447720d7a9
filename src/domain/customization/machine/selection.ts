import { calculateNetPrice, generateDerivedModifiers, getModifiersCount } from '../rules/derivedModifiers';
import { calculateActiveCalories, getDressingPortionSize } from '../rules/dressings';
import { optimizeIncludedSlots } from '../rules/includedSlots';
import {
  addModificationToActiveModificationsList,
  type CustomizationModification,
  checkIfInStock,
  findActiveModification,
  generateModificationsList,
  getActiveModificationsCount,
  getModificationGroups,
  type ModificationsList,
  readDishChoices,
  removeModificationToActiveModificationsList,
} from '../rules/modifications';
import { getModificationsAfterSplit, type SplitPortionAction } from '../rules/splitPortions';
import {
  mergeExtrasIntoActiveModifications,
  resolveIngredientIdForAdd,
  resolveIngredientIdForRemove,
} from '../rules/upsellPricing';
import type { CustomizationMachineContext } from './customizationContext';

type Context = CustomizationMachineContext;

/** Sets up the selection of a dish that has just loaded. */
export function generateModifications(context: Context): Partial<Context> {
  const { product, productLineItem: lineItem, isUpsellPricingEnabled } = context;
  if (!product) return {};
  const choices = readDishChoices(product);
  const { allModificationsMap } = choices;
  const seed = generateModificationsList((lineItem ?? product).ingredients, allModificationsMap);
  return {
    ...choices,
    modificationGroups: getModificationGroups(product.modifierGroups, isUpsellPricingEnabled),
    modifications: {
      initial: generateModificationsList(product.ingredients, allModificationsMap),
      active: seed.filter(checkIfInStock),
      additions: [],
      removals: [],
      substitutions: [],
    },
    quantity: lineItem?.quantity ?? 1,
    customName: lineItem?.customName ?? context.customName,
    mixedDressingDetails: lineItem?.mixedDressingDetails ?? context.mixedDressingDetails,
  };
}

/** Lists the guest's earlier choices that aren't available now. Missing parts of the recipe are reported separately. */
export function getDroppedIngredientNames({ product, productLineItem, allModificationsMap }: Context) {
  // A recipe can have ingredients that guests can't choose. For a side, that is all of them.
  const recipe = new Set(product?.ingredients.map(({ id }) => id));
  const dropped = (productLineItem?.ingredients ?? []).filter(({ id }) => {
    const modification = allModificationsMap.get(id);
    return !recipe.has(id) && !(modification && checkIfInStock(modification));
  });
  return [...new Set(dropped.map(({ name }) => name))];
}

/** Decides which portion the guest gets: an included one, or its paid twin. */
export function resolveAddition(context: Context, ingredientId: string): string {
  return context.isUpsellPricingEnabled
    ? resolveIngredientIdForAdd(ingredientId, context, context.modifications.active)
    : ingredientId;
}

/** Gives the selection after each of a guest's possible changes. Limits are checked separately. */
export const selectionAfter = {
  addition(context: Context, ingredientId: string): ModificationsList {
    return addModificationToActiveModificationsList(
      resolveAddition(context, ingredientId),
      context.modifications.active,
      context.allModificationsMap,
    );
  },

  removal(context: Context, ingredientId: string): ModificationsList {
    const { active: activeModifications } = context.modifications;
    return removeModificationToActiveModificationsList({
      ingredientId: resolveIngredientIdForRemove(ingredientId, context, activeModifications),
      activeModifications,
    });
  },

  completeRemoval({ modifications, allModificationsMap, extrasModificationsMap }: Context, ingredientId: string) {
    const baseId = allModificationsMap.get(ingredientId)?.ingredientId;
    const twinId = baseId ? extrasModificationsMap.get(baseId)?.ingredient.id : undefined;
    return modifications.active.filter(({ ingredient: { id } }) => id !== ingredientId && id !== twinId);
  },

  split(context: Context, ingredientId: string, action: SplitPortionAction): ModificationsList {
    const { active: activeModifications } = context.modifications;
    return getModificationsAfterSplit({ choices: context, activeModifications, ingredientId, action });
  },
};

function optimize(context: Context, active: ModificationsList): ModificationsList {
  if (!context.isUpsellPricingEnabled) return active;
  return optimizeIncludedSlots(context, active, context.modifications.initial);
}

/** Whether the selection has more changes than allowed. A guest who is above the limit can still undo them one by one. */
export function checkIfTooManyModifiers(context: Context, selection: ModificationsList): boolean {
  const limit = context.product?.maxModifications ?? -1;
  if (limit === -1) return false;
  const { initial, active } = context.modifications;
  const countChanges = (list: ModificationsList) =>
    getModifiersCount(generateDerivedModifiers(initial, optimize(context, list)));
  const count = countChanges(selection);
  return count > limit && count >= countChanges(active);
}

export function calculateCalories({ product, modifications, mixedDressingDetails, calories }: Context): number {
  if (!product) return calories;
  return calculateActiveCalories({ product, activeModifications: modifications.active, mixedDressingDetails });
}

/** The price of the guest's changes in cents, before included portions are shared out in the best way. */
export function calculateChosenPrice({ modifications: { initial, active }, modificationLimits }: Context): number {
  return calculateNetPrice(generateDerivedModifiers(initial, active), modificationLimits);
}

/** Computes all values that depend on the selection. */
export function settleSelection(context: Context): Pick<Context, 'modifications' | 'calories' | 'netPrice'> {
  const { initial, active: chosen } = context.modifications;
  const active = optimize(context, chosen);
  const modifications = { initial, active, ...generateDerivedModifiers(initial, active) };
  return {
    modifications,
    calories: calculateCalories({ ...context, modifications }),
    netPrice: calculateNetPrice(modifications, context.modificationLimits),
  };
}

/** Writes down what the dish consists of, regardless of the order in which the guest chose it. */
export function describeChoices({ modifications, mixedDressingDetails }: Context): string {
  const portions = modifications.active.map(({ ingredient, quantity }) => `${ingredient.id} ${quantity}`);
  const weights = mixedDressingDetails.map(({ ingredientId, weight }) => `${ingredientId} ${weight}`);
  return [...portions, ...weights].sort().join();
}

/** Whether the ingredient's group would exceed its limit. */
export function checkIfGroupOverflows(context: Context, ingredientId: string, active: ModificationsList): boolean {
  const groupName = context.allModificationsMap.get(ingredientId)?.modificationGroupName;
  if (!groupName) return false;
  const max = context.modificationLimits[groupName]?.maxAggregateQuantity ?? Number.POSITIVE_INFINITY;
  return (getActiveModificationsCount(active)[groupName] ?? 0) > max;
}

/** Whether the ingredient is already chosen, and only one portion of it is allowed. */
export function checkIfRepeated({ modifications, allModificationsMap, modificationLimits }: Context, id: string) {
  const modification = allModificationsMap.get(id);
  if (!modification) return false;
  const isSame = ({ ingredient, isExtra, ingredientId }: CustomizationModification) =>
    ingredient.id === id || (isExtra && ingredientId === modification.ingredientId);
  return (
    modificationLimits[modification.modificationGroupName]?.allowMultipleQuantity === false &&
    modifications.active.some(isSame)
  );
}

/** Whether the ingredient can't be removed, because its group needs one and has no other. */
export function checkIfRequired({ allModificationsMap, modificationGroups }: Context, ingredientId: string): boolean {
  const groupId = allModificationsMap.get(ingredientId)?.modificationGroupId;
  const group = modificationGroups.find(({ id }) => id === groupId);
  return group?.minAggregateQuantity === 1 && group.maxAggregateQuantity === 1 && group.modifications.length === 1;
}

/** The dressing's portions as a guest sees them: included and paid ones together; undefined when it isn't chosen. */
export function getDressingPortions(context: Context, ingredientId: string): number | undefined {
  const shown = mergeExtrasIntoActiveModifications(context.modifications.active, context);
  const dressing = findActiveModification(ingredientId, shown);
  return dressing && getDressingPortionSize(dressing, context.mixedDressingDetails);
}
