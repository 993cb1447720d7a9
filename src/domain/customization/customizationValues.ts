/*
 * Turns a snapshot of the customization machine into the flat set of values that screens read, and
 * answers questions about single groups and ingredients from that set. Each actor has one reader,
 * which first merges and sorts the active choices and then derives counts, maps, limits and
 * dressing details from the result. Caching happens at two levels: the whole set is kept for the
 * last snapshot, and costly parts are kept for their last inputs. Parts whose inputs are unchanged
 * thus keep their identity when a new snapshot arrives. The helpers at the end take the computed
 * values, not the actor.
 */
import type { SnapshotFrom } from 'xstate';

import type { CustomizationActor, customizationMachine } from './machine/customizationMachine';
import { describeChoices } from './machine/selection';
import { getModifiersCount } from './rules/derivedModifiers';
import {
  checkIfCanMixDressings,
  checkIfDressingIngredient,
  generateCombinedDressingDetails,
  getActiveDressingsPortionsNumbers,
} from './rules/dressings';
import {
  type DishChoices,
  getActiveModificationsCount,
  getModificationsMap,
  getOutOfStockModifications,
  type ModificationLimits,
  type ModificationsList,
  type ModifierGroup,
  sortModifications,
} from './rules/modifications';
import {
  combineMaxLimitsForPairedGroups,
  getIncludedGroupCounts,
  getPortionOptions,
  getUpsellPrice,
  mergeExtrasIntoActiveModifications,
} from './rules/upsellPricing';

type Snapshot = SnapshotFrom<typeof customizationMachine>;

/** Computes the result again only when an input has changed, so that readers can compare results by identity. */
function remember<Inputs extends readonly unknown[], Result>(compute: (...inputs: Inputs) => Result) {
  // Only the latest call is kept. A function that serves two alternating sets of inputs would
  // compute each time, so each use needs its own `remember`.
  let last: { inputs: Inputs; result: Result } | undefined;
  return (...inputs: Inputs): Result => {
    // Inputs are compared by identity, not by content. A list changed in place would give the old
    // result, and an equal but newly built list causes a new computation.
    const isSame = last?.inputs.every((input, index) => Object.is(input, inputs[index]));
    if (!last || !isSame) last = { inputs, result: compute(...inputs) };
    return last.result;
  };
}

/**
 * Keeps just the number of each limit: `{ Toppings: { maxAggregateQuantity: 4 } }` becomes `{
 * Toppings: 4 }`.
 */
const getMaxModificationLimits = (limits: ModificationLimits) =>
  Object.fromEntries(Object.entries(limits).map(([name, { maxAggregateQuantity }]) => [name, maxAggregateQuantity]));

/** Creates the function that derives all values that screens show of a dish. */
function createValuesReader() {
  // The active and the initial map use the same function but separate caches, since one shared
  // slot would be overwritten twice per snapshot. An absent `paired` is replaced by an empty list
  // only inside the cached function: a new `[]` passed as an input would differ each time and
  // defeat the cache.
  const derive = {
    activeModifications: remember(
      (
        active: ModificationsList,
        isMerged: boolean,
        includedModificationsMap: DishChoices['includedModificationsMap'],
      ) => {
        const sorted = sortModifications(active);
        // Merging needs both upsell pricing and at least one extra; otherwise the sorted list is
        // already the result.
        const hasExtras = isMerged && sorted.some(({ isExtra }) => isExtra);
        return hasExtras ? mergeExtrasIntoActiveModifications(sorted, { includedModificationsMap }) : sorted;
      },
    ),
    activeModificationsMap: remember(getModificationsMap),
    initialModificationsMap: remember(getModificationsMap),
    activeModificationsCountByGroups: remember(getActiveModificationsCount),
    includedGroupCounts: remember(getIncludedGroupCounts),
    outOfStockIngredients: remember(getOutOfStockModifications),
    maxModificationsByGroups: remember((limits: ModificationLimits, paired: readonly ModifierGroup[] | undefined) =>
      combineMaxLimitsForPairedGroups(getMaxModificationLimits(limits), paired ?? []),
    ),
    dressingsDetails: remember(generateCombinedDressingDetails),
  };

  // A repeated call with the same snapshot returns the same object. A new snapshot gives a new
  // outer object, so readers that want to skip needless updates should compare single fields, not
  // the whole.
  return remember((snapshot: Snapshot) => {
    const { context } = snapshot;
    const {
      product,
      productRestaurant: restaurant,
      modifications,
      modificationLimits,
      isUpsellPricingEnabled,
    } = context;
    // This list is an input of several cached values below, so its stable identity is what keeps
    // them from being computed again.
    const activeModifications = derive.activeModifications(
      modifications.active,
      isUpsellPricingEnabled,
      context.includedModificationsMap,
    );
    // A product without a maximum gets infinity, which no count reaches. The value -1 also means
    // no limit and is tested separately below, because every count is at least -1.
    const maxModificationsCount = product?.maxModifications ?? Number.POSITIVE_INFINITY;
    // Only the first dressing group sets the maximum of dressing portions; without such a group or
    // limit, the maximum is 1.
    const dressingGroup = context.modificationGroups.find((group) => group.modificationIngredientKind === 'DRESSING');

    // `matches` also accepts a parent state, so `isCustomizationActive` stays true while either of
    // the two modals is shown. Group counts use the merged list, but `includedGroupCounts` uses
    // the unmerged one, where extras are still separate entries. With a net price of 150 and a
    // product cost of 1200, `totalCost` is 1350; without a product it is just the net price.
    return {
      isFetching: snapshot.matches('fetching'),
      hasFailedToFetch: snapshot.matches('failed-to-fetch'),
      isCustomizationActive: snapshot.matches({ ready: { mode: 'customization' } }),
      isDetailsActive: snapshot.matches({ ready: { mode: 'details' } }),
      isDressingMixedIn: snapshot.matches({ ready: { 'dressing-mode': 'mixed-in' } }),
      shouldShowEncourageChangesModal: snapshot.matches({
        ready: { mode: { customization: 'encourage-more-changes' } },
      }),
      shouldShowRequiredModificationModal: snapshot.matches({
        ready: { mode: { customization: 'required-modification' } },
      }),

      product,
      restaurant,
      restaurantSlug: context.restaurantSlug,
      /** Defined only when a dish of the cart is being changed. */
      lineItemId: context.lineItemId,
      isDelivery: context.isDelivery,
      isUpsellPricingEnabled,
      isDressingDetailsEnabled: product?.enableDressingDetails ?? true,
      quantity: context.quantity,
      calories: context.calories,
      netPrice: context.netPrice,
      /** The price of one dish, in cents. */
      totalCost: context.netPrice + (product?.cost ?? 0),

      modifications,
      /** In the menu's order. Paid portions are counted with their included twins. */
      activeModifications,
      /** By the modification's own id, and so is the next map. */
      activeModificationsMap: derive.activeModificationsMap(activeModifications),
      initialModificationsMap: derive.initialModificationsMap(modifications.initial),
      allModificationsMap: context.allModificationsMap,
      extrasModificationsMap: context.extrasModificationsMap,
      initialIngredientQuantities: context.initialIngredientQuantities,
      outOfStockIngredients: derive.outOfStockIngredients(modifications.initial),

      modificationGroups: context.modificationGroups,
      modificationLimits,
      activeModificationsCountByGroups: derive.activeModificationsCountByGroups(activeModifications),
      includedGroupCounts: derive.includedGroupCounts(modifications.active),
      maxModificationsByGroups: derive.maxModificationsByGroups(
        modificationLimits,
        isUpsellPricingEnabled ? product?.modifierGroups : undefined,
      ),

      /** Whether the dish is no longer as the guest has opened it. */
      hasActiveModifications: context.openedChoices !== undefined && context.openedChoices !== describeChoices(context),
      maxModificationsCount,
      hasReachedMaxModifiersCounts:
        maxModificationsCount !== -1 && getModifiersCount(modifications) >= maxModificationsCount,

      canMixDressings: checkIfCanMixDressings({ restaurant, isDelivery: context.isDelivery, activeModifications }),
      mixedDressingDetails: context.mixedDressingDetails,
      dressingsDetails: derive.dressingsDetails(activeModifications, context.mixedDressingDetails),
      hasNoSelectedDressing: !activeModifications.some(checkIfDressingIngredient),
      activeDressingsPortionsNumber: getActiveDressingsPortionsNumbers(activeModifications),
      maxDressingsPortionsNumber: modificationLimits[dressingGroup?.name ?? '']?.maxAggregateQuantity ?? 1,

      requiredIngredientName: context.requiredIngredientName,
      encouragedChangesList: context.encouragedChangesList,
    };
  });
}

export type CustomizationValues = ReturnType<ReturnType<typeof createValuesReader>>;

/**
 * Keyed by actor, because a reader remembers one dish's latest state and two dishes would keep
 * displacing each other. The weak keys let a reader go once its actor is no longer used.
 */
const readers = new WeakMap<CustomizationActor, (snapshot: Snapshot) => CustomizationValues>();

/** All views of a dish share one reader, so that each value is computed once. */
export function getValuesReader(actor: CustomizationActor): (snapshot: Snapshot) => CustomizationValues {
  const reader = readers.get(actor) ?? createValuesReader();
  readers.set(actor, reader);
  return reader;
}

type GroupCounts = Pick<CustomizationValues, 'activeModificationsCountByGroups' | 'maxModificationsByGroups'>;

/**
 * Here a group without a limit counts as unlimited, unlike in the two functions that use 0 for a
 * missing limit.
 */
export const getMaxPortionsForGroup = ({ maxModificationsByGroups }: GroupCounts, groupName: string): number =>
  maxModificationsByGroups[groupName] ?? Number.POSITIVE_INFINITY;

/** Formats a group's count, such as 2/4; undefined for a group without a limit. */
export function getFormattedQuantity(values: GroupCounts, groupName: string): string | undefined {
  const max = values.maxModificationsByGroups[groupName];
  // The loose comparison covers null and undefined but not 0, so a limit of 0 is shown as 0/0. A
  // group with a limit of 4 and no choices gives 0/4.
  return max == null ? undefined : `${values.activeModificationsCountByGroups[groupName] ?? 0}/${max}`;
}

/**
 * The comparison is strict: 3 of 4 allows one more, 4 of 4 doesn't. A group without a known limit
 * gives false, as its maximum is taken as 0.
 */
export const checkIfCanAddMoreModifications = (values: GroupCounts, groupName: string): boolean =>
  (values.activeModificationsCountByGroups[groupName] ?? 0) < (values.maxModificationsByGroups[groupName] ?? 0);

/** The price of one more portion, in cents; undefined when there is no price to show. */
export const getUpsellPriceForIngredient = (values: CustomizationValues, ingredientId: string): number | undefined =>
  getUpsellPrice(ingredientId, values, values.includedGroupCounts);

/** The portions that a guest can choose of an ingredient; undefined when it isn't sold by portions. */
export function getPortionOptionsForIngredient(values: CustomizationValues, ingredientId: string) {
  const modification = values.allModificationsMap.get(ingredientId);
  // An unknown ingredient id ends here too, since its variation is undefined.
  if (!values.isUpsellPricingEnabled || modification?.modificationGroupVariation !== 'PORTION_STEPPER')
    return undefined;
  const maxPortions = values.maxModificationsByGroups[modification.modificationGroupName] ?? 0;
  return getPortionOptions({ ingredientId, activeModifications: values.activeModifications, maxPortions }, values);
}

/** Puts the recipe's ingredients first. */
export function sortGroupModifications<Group extends ModifierGroup>(
  { initialModificationsMap }: Pick<CustomizationValues, 'initialModificationsMap'>,
  { modifications }: Group,
): Group['modifications'] {
  // Membership is tested against the initial choices, not the active ones, so removing an
  // ingredient of the recipe doesn't move it down the list. Both parts keep the order they had in
  // the group.
  const isOfRecipe = ({ id }: Group['modifications'][number]) => initialModificationsMap.has(id);
  return [...modifications.filter(isOfRecipe), ...modifications.filter((one) => !isOfRecipe(one))];
}
