/*
 * Supplies the customization machine with its actions, guards and a placeholder for the loading
 * actor; states and transitions are not defined here. A guard tries a change out: it builds the
 * list that the event would lead to with `selectionAfter` and tests it, and the matching action
 * later builds that list from the context and stores it as `modifications.active`.
 * `updateModificationAfterChange` then has to run, because the derived lists and the net price
 * still describe the earlier selection. On loading, `storeCustomizationData` has to come before
 * `generateModifications`, which changes nothing without a product.
 */
import { assign, fromPromise, setup } from 'xstate';

import { noop } from '@/common/functions/functions';

import {
  checkIfCanMixDressings,
  DRESSINGS,
  decreaseDressingWeight,
  generateMixedDressingDetails,
  increaseDressingWeight,
  resetDressingPortions,
} from '../rules/dressings';
import { generateEncouragedChangesList } from '../rules/encouragedChanges';
import { diffPromotedIngredients, type IngredientPromotion } from '../rules/includedSlots';
import {
  checkIfInStock,
  findFirstUnmetGroupLimits,
  getOutOfStockModifications,
  type ModificationsList,
} from '../rules/modifications';
import type { SplitPortionAction } from '../rules/splitPortions';
import type {
  CustomizationData,
  CustomizationMachineContext,
  CustomizationMachineEvent,
  CustomizationMachineInput,
} from './customizationContext';
import {
  calculateCalories,
  calculateChosenPrice,
  checkIfGroupOverflows,
  checkIfRepeated,
  checkIfRequired,
  checkIfTooManyModifiers,
  describeChoices,
  generateModifications,
  getDressingPortions,
  getDroppedIngredientNames,
  resolveAddition,
  selectionAfter,
  settleSelection,
} from './selection';

/**
 * The action comes from the machine's configuration, not from the event. A split guard and
 * `toggleSplitPortion` need the same value, or the guard tests another change than the one that is
 * made.
 */
interface SplitParams {
  action: SplitPortionAction;
}

/** Gives the event's ingredient. Only events that name an ingredient lead to the callers. */
export function getEventIngredientId(event: CustomizationMachineEvent): string {
  // The check also narrows the union for TypeScript. Throwing keeps an undefined id out of the
  // selection functions, where a lookup would just find nothing and hide the wrong wiring.
  if ('ingredientId' in event) return event.ingredientId;
  throw new Error(`The event ${event.type} names no ingredient.`);
}

/**
 * Replaces only the active list. `additions`, `removals` and `substitutions` keep their old values
 * until `settleSelection` derives them again.
 */
const selectActive = ({ modifications }: CustomizationMachineContext, active: ModificationsList) => ({
  modifications: { ...modifications, active },
});

const baseSetup = setup({
  types: {
    context: {} as CustomizationMachineContext,
    events: {} as CustomizationMachineEvent,
    input: {} as CustomizationMachineInput,
  },
  actors: {
    fetchCustomizationData: fromPromise<CustomizationData, CustomizationMachineInput>(() =>
      Promise.reject(new Error('Please provide the `fetchCustomizationData` actor.')),
    ),
  },
  actions: {
    // The component that starts the machine provides these actions: notices, telemetry and the cart.
    onOutOfStockIngredientsFound: noop,
    // Written out instead of using `noop`, so that the type of the params is known and
    // `tellOfMissingIngredients` has to pass `names`.
    onChosenIngredientsDropped: (_, _params: { names: readonly string[] }) => {},
    onMaxModificationsExceeded: noop,
    onMaxKindQtyExceeded: noop,
    onMaxKindExceeded: noop,
    onMinUnmet: noop,
    onFailedToAddModification: noop,
    onModificationAdded: noop,
    onModificationRemoved: noop,
    onIngredientsSwapped: (_, _params: { promotions: readonly IngredientPromotion[] }) => {},
    onCustomizationEnd: noop,
    onCustomizationCancel: noop,
    onCustomizationComplete: noop,

    storeCustomizationData: assign((_, { product, restaurant, lineItem }: CustomizationData) => ({
      product,
      productRestaurant: restaurant,
      productLineItem: lineItem,
    })),
    generateModifications: assign(({ context }) => generateModifications(context)),
    rememberOpenedChoices: assign(({ context }) => ({ openedChoices: describeChoices(context) })),

    addModification: assign(({ context, event }) =>
      selectActive(context, selectionAfter.addition(context, getEventIngredientId(event))),
    ),
    removeModification: assign(({ context, event }) =>
      selectActive(context, selectionAfter.removal(context, getEventIngredientId(event))),
    ),
    removeModificationCompletely: assign(({ context, event }) =>
      selectActive(context, selectionAfter.completeRemoval(context, getEventIngredientId(event))),
    ),
    toggleSplitPortion: assign(({ context, event }, { action }: SplitParams) =>
      selectActive(context, selectionAfter.split(context, getEventIngredientId(event), action)),
    ),
    calculateCalories: assign(({ context }) => ({ calories: calculateCalories(context) })),

    storeLastKnownModifications: assign(({ context }) => ({
      lastKnownModifications: context.modifications,
      lastKnownMixedDressingDetails: context.mixedDressingDetails,
    })),
    resetModifications: assign(({ context }) => ({
      modifications: context.lastKnownModifications ?? context.modifications,
      mixedDressingDetails: context.lastKnownMixedDressingDetails,
    })),
    resetLastKnowModifications: assign({ lastKnownModifications: undefined, lastKnownMixedDressingDetails: [] }),

    setCustomName: assign(({ event }) => ('customName' in event ? { customName: event.customName.trim() } : {})),
    storeRequiredIngredientName: assign(({ context, event }) => ({
      requiredIngredientName: context.allModificationsMap.get(getEventIngredientId(event))?.ingredient.name,
    })),
    clearRequiredIngredientName: assign({ requiredIngredientName: undefined }),

    generateEncouragedChangesList: assign(({ context }) => ({
      encouragedChangesList: generateEncouragedChangesList({
        modificationGroups: context.modificationGroups,
        productGroups: context.product?.modifierGroups ?? [],
        activeModifications: context.modifications.active,
      }),
    })),
    removeFirstEncouragedChange: assign(({ context }) => ({
      encouragedChangesList: context.encouragedChangesList.slice(1),
    })),

    increaseMixedDressingWeight: assign(({ context: { mixedDressingDetails }, event }) => ({
      mixedDressingDetails: increaseDressingWeight({ ingredientId: getEventIngredientId(event), mixedDressingDetails }),
    })),
    decreaseMixedDressingWeight: assign(({ context: { mixedDressingDetails }, event }) => ({
      mixedDressingDetails: decreaseDressingWeight({ ingredientId: getEventIngredientId(event), mixedDressingDetails }),
    })),
    generateMixedDressingDetails: assign(({ context }) => ({
      mixedDressingDetails: generateMixedDressingDetails(
        context.modifications.active,
        context.mixedDressingDetails,
        context.defaultDressingWeight,
      ),
    })),
    resetDressingPortions: assign(({ context }) =>
      selectActive(context, resetDressingPortions(context.modifications.active)),
    ),
    resetMixedDressingDetails: assign({ mixedDressingDetails: [] }),
  },
  guards: {
    // This guard and the next are constant defaults, which can be replaced through XState's
    // `provide`.
    checkIfShouldStartCustomization: () => true,
    checkIfShouldDefaultToMixedDressing: () => false,
    // Gives false as long as no product is stored.
    checkIfCustomProduct: ({ context }) => context.product?.isCustom ?? false,

    // The selection is compared with itself here, so the exception for guests who undo changes
    // can't apply: with a limit of 3, a selection with 4 changes gives true.
    checkIfExceedsMaxModifications: ({ context }) => checkIfTooManyModifiers(context, context.modifications.active),
    checkIfExceedsMaxModificationsAfterAddition: ({ context, event }) =>
      checkIfTooManyModifiers(context, selectionAfter.addition(context, getEventIngredientId(event))),
    // A removal can add a change or undo one. With a limit of 3 and 5 changes now, a removal that
    // leaves 4 passes, because 4 is less than 5. With 3 changes now, taking out a recipe
    // ingredient that pairs with no addition makes 4, and the guard gives true.
    checkIfExceedsMaxModificationsAfterRemoval: ({ context, event }) =>
      checkIfTooManyModifiers(context, selectionAfter.removal(context, getEventIngredientId(event))),
    checkIfSplitWouldExceedMaxModifications: ({ context, event }, { action }: SplitParams) => {
      const ingredientId = getEventIngredientId(event);
      // An id that isn't in the map counts as exceeding the limit, so it never reaches
      // `selectionAfter.split` from here.
      if (!context.allModificationsMap.has(ingredientId)) return true;
      return checkIfTooManyModifiers(context, selectionAfter.split(context, ingredientId, action));
    },

    // The paid twin of a chosen ingredient counts as a repeat too. Only an explicit `false` for
    // `allowMultipleQuantity` forbids repeats; a group without limits allows them.
    checkIfExceedsAllowedMultipleQuantities: ({ context, event }) =>
      checkIfRepeated(context, getEventIngredientId(event)),
    /** When the included group is full, a portion goes to the paid extras, if there are any. */
    checkIfExceedsMaxAggregateQuantity: ({ context, event }) => {
      const ingredientId = getEventIngredientId(event);
      // The limit to test is that of the group which really gets the portion, so the id is
      // resolved first. `selectionAfter.addition` resolves the id itself and therefore takes the
      // original one.
      const added = resolveAddition(context, ingredientId);
      return checkIfGroupOverflows(context, added, selectionAfter.addition(context, ingredientId));
    },
    checkIfSplitWouldExceedMaxAggregateQuantity: ({ context, event }, { action }: SplitParams) => {
      const ingredientId = getEventIngredientId(event);
      return checkIfGroupOverflows(context, ingredientId, selectionAfter.split(context, ingredientId, action));
    },
    checkIfInStockIngredient: ({ context, event }) => {
      // Stock is looked up for the portion that would be added, which may be the paid twin and not
      // the ingredient that the event names. An unknown id counts as not in stock.
      const added = context.allModificationsMap.get(resolveAddition(context, getEventIngredientId(event)));
      return added !== undefined && checkIfInStock(added);
    },
    checkIfRequiredModification: ({ context, event }) => checkIfRequired(context, getEventIngredientId(event)),
    checkIfHasUnmetMinLimitGroup: ({ context }) =>
      findFirstUnmetGroupLimits(context.modifications.active, context.modificationLimits) !== undefined,

    checkIfShouldEncourageMoreChanges: ({ context }) => context.encouragedChangesList.length > 0,
    checkIfDressingDetailsEnabled: ({ context }) => context.product?.enableDressingDetails ?? true,
    // A dressing with an entry is measured by weight, the others by portions. An empty list
    // therefore means that no dressing is measured by weight.
    checkIfHasMixedDressingDetails: ({ context }) => context.mixedDressingDetails.length > 0,
    checkIfDressingsCanBeMixed: ({ context: { productRestaurant: restaurant, isDelivery, modifications } }) =>
      checkIfCanMixDressings({ restaurant, isDelivery, activeModifications: modifications.active }),
  },
});

/**
 * Taken from `baseSetup` so that the names and params of enqueued actions are checked against the
 * actions defined above.
 */
const { enqueueActions } = baseSetup;

/** The actions, guards and actors that the customization machine uses. */
export const customizationSetup = baseSetup.extend({
  // These actions call others by name, so they are defined after them.
  actions: {
    tellOfMissingIngredients: enqueueActions(({ context, enqueue }) => {
      // Reads `initial`, because `active` has already lost its out-of-stock ingredients.
      // `generateModifications` has to run before this action, as it fills both the lists and the
      // map that the next call reads.
      if (getOutOfStockModifications(context.modifications.initial).length > 0) enqueue('onOutOfStockIngredientsFound');
      const names = getDroppedIngredientNames(context);
      if (names.length > 0) enqueue({ type: 'onChosenIngredientsDropped', params: { names } });
    }),

    /** Runs after every change of the selection. The raised events are handled after the current step. */
    updateModificationAfterChange: enqueueActions(({ context, enqueue }) => {
      // `context` stays as it was when this action started, even after `enqueue.assign`. The
      // comparisons below rely on that: `context` holds the guest's own choice, `settled` the
      // optimized one.
      const settled = settleSelection(context);
      const promotions = diffPromotedIngredients(context.modifications.active, settled.modifications.active);
      // Queued before the notice and the raised events, so that whatever handles them finds the
      // settled selection and price.
      enqueue.assign(settled);
      // When two ingredients of the same price have changed places, the guest saves nothing, and gets no notice.
      const isCheaper = settled.netPrice < calculateChosenPrice(context);
      // If the chosen portions cost 300 cents and the settled ones 200, the guest gets the notice;
      // at 300 and 300 nothing is sent.
      if (isCheaper && promotions.length > 0) enqueue({ type: 'onIngredientsSwapped', params: { promotions } });
      // Raised events are handled in this order, so a change to dressing on the side comes before
      // the mixing details are generated.
      enqueue.raise({ type: 'customization.dressing-mode.change-to-on-the-side-if-needed' });
      enqueue.raise({ type: 'customization.dressing-mode.generate-mixed-dressings-details' });
    }),

    /** Changes the portions one by one, so that each is checked separately. */
    changeDressingPortions: enqueueActions(({ context, event, enqueue }) => {
      if (event.type !== 'customization.dressing.change-portions') return;
      const { ingredientId, portions } = event;
      // A dressing that isn't chosen falls back to the target itself, which gives 0 and raises
      // nothing. Going from 1 portion to 3 gives 2, so two increases; from 3 to 2 gives -1, so one
      // decrease.
      const missing = portions - (getDressingPortions(context, ingredientId) ?? portions);
      const type =
        missing > 0 ? 'customization.dressing.increase-portions' : 'customization.dressing.decrease-portions';
      // The number of steps is fixed here, before the first one is handled. A difference of 0
      // selects the decrease type above, but the loop then doesn't run.
      for (let step = 0; step < Math.abs(missing); step++) enqueue.raise({ type, ingredientId });
    }),
    changeDressingWeight: enqueueActions(({ context, event, enqueue }) => {
      if (event.type !== 'customization.dressing.change-weight') return;
      const { ingredientId, weight } = event;
      // The map numbers the weights 1, 2 and 3 without gaps, so a difference between two numbers
      // is also the number of weight steps. From light to heavy is 3 - 1 = 2, which raises two
      // increases. A new weight has to keep this numbering in line with `DRESSINGS.WEIGHTS`.
      const portions = DRESSINGS.WEIGHT_PORTIONS_MAP[weight];
      // For a mixed-in dressing, `getDressingPortions` gives the number of its weight, not its
      // quantity, so both sides use the same scale.
      const missing = portions - (getDressingPortions(context, ingredientId) ?? portions);
      const type = missing > 0 ? 'customization.dressing.increase-weight' : 'customization.dressing.decrease-weight';
      for (let step = 0; step < Math.abs(missing); step++) enqueue.raise({ type, ingredientId });
    }),
  },
});
