import { type IntlShape, useIntl } from 'react-intl';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import { type NoticeBannerEntry, useNoticeBannersStackContext } from '@/plinth/notices';

import type { CustomizationMachineContext, SelectedModifications } from './machine/customizationContext';
import { getEventIngredientId } from './machine/customizationSetup';
import type { MixedDressingDetails } from './rules/dressings';
import type { IngredientPromotion } from './rules/includedSlots';
import { findFirstUnmetGroupLimits, getOutOfStockModifications } from './rules/modifications';
import type { CustomizationActions } from './useInitCustomizationMachine';

const messages = {
  maxModifications: { id: 'QFlkK8', defaultMessage: "You've reached the maximum amount of modifications." },
  onlyOne: {
    id: 'w85/f5',
    defaultMessage:
      '{kind, select, base {You may only have one of each base.} topping {You may only have one of each topping.} premium {You may only have one of each premium.} dressing {You may only have one of each dressing.} other {The selected kind does not allow multiple quantities.}}',
  },
  maxOfGroup: { id: '6rGNNO', defaultMessage: "You've selected the maximum amount of {kind} ({max_limit})" },
  maxOfKind: { id: 'FaYCWK', defaultMessage: "You've selected the maximum amount of the selected kind" },
  minOfGroup: { id: 'J6csFc', defaultMessage: 'Hey, you need at least {kind_min_limit} selection from {kind}!' },
  min: { id: 'gP5hGS', defaultMessage: 'Hey, you need to add more ingredients!' },

  manyIncluded: {
    id: 'KNa6K6',
    defaultMessage: "We've made {count} ingredients included. Your order is priced at its best.",
  },
  twoIncluded: {
    id: 'cLhzhm',
    defaultMessage: "We've made {first} and {second} included. Your order is priced at its best.",
  },
  oneIncluded: { id: 'x2d0Xj', defaultMessage: "We've made {fragment} included. Your order is priced at its best." },
  onePortion: { id: '3Sg/Qr', defaultMessage: '1 portion of {name}' },
  portions: { id: 'W5SFDv', defaultMessage: '{count} portions of {name}' },

  unfortunately: { id: 'IQjlXc', defaultMessage: 'Unfortunately,' },
  is: { id: 'yWD/FA', defaultMessage: 'is' },
  are: { id: 'GUU+fl', defaultMessage: 'are' },
  and: { id: 'VvvHw7', defaultMessage: 'and' },
  currentlyUnavailable: { id: 'pCNB4P', defaultMessage: 'currently unavailable' },
  atThe: { id: 'Hju49E', defaultMessage: 'at the' },
  store: { id: 'oO/JDh', defaultMessage: 'store.' },
  forDeliveryAddress: { id: '0EzUSr', defaultMessage: 'for your delivery address.' },
};

/** Tells the guest which ingredients have become cheaper; undefined when none has. */
export function describeIncludedIngredients(
  { formatMessage }: IntlShape,
  promotions: readonly IngredientPromotion[],
): string | undefined {
  const [first, second, ...others] = promotions.map(
    ({ ingredientName: name, includedQuantity: count, totalQuantity }) => {
      if (count >= totalQuantity) return name;
      return formatMessage(count === 1 ? messages.onePortion : messages.portions, { count, name });
    },
  );
  if (!first) return undefined;
  if (!second) return formatMessage(messages.oneIncluded, { fragment: first });
  if (others.length > 0) return formatMessage(messages.manyIncluded, { count: promotions.length });
  return formatMessage(messages.twoIncluded, { first, second });
}

/** Names the earlier choices that aren't available now, at this restaurant or else for the delivery address. */
export function describeDroppedIngredients(
  { formatMessage }: IntlShape,
  ingredientNames: readonly string[],
  locationName?: string,
): string {
  const names = ingredientNames.map((name) => name.toLowerCase());
  const last = names.pop() ?? '';
  return [
    formatMessage(messages.unfortunately),
    ...(names.length > 0 ? [names.join(', '), formatMessage(messages.and)] : []),
    last,
    formatMessage(names.length > 0 ? messages.are : messages.is),
    formatMessage(messages.currentlyUnavailable),
    ...(locationName === undefined
      ? [formatMessage(messages.forDeliveryAddress)]
      : [formatMessage(messages.atThe), locationName, formatMessage(messages.store)]),
  ].join(' ');
}

/** A dish that is ready for the cart. */
export interface CustomizationCompletion {
  product: CustomizationMachineContext['product'];
  restaurant: CustomizationMachineContext['productRestaurant'];
  quantity: number;
  modifications: SelectedModifications;
  mixedDressingDetails: readonly MixedDressingDetails[];
  /** The price of one dish, in cents. */
  totalCost: number;
  customName?: string;
  /** The id of the cart's dish that this one replaces. A new dish has none. */
  lineItemId?: string;
}

function getCompletion({ product, productRestaurant, netPrice, ...context }: CustomizationMachineContext) {
  const { quantity, modifications, mixedDressingDetails, customName, lineItemId } = context;
  const totalCost = netPrice + (product?.cost ?? 0);
  const dish = { quantity, modifications, mixedDressingDetails, customName, lineItemId };
  return { ...dish, product, restaurant: productRestaurant, totalCost };
}

/** The limit of an ingredient's group. With paid extras, it is the sum of both groups. */
function getGroupMax(context: CustomizationMachineContext, ingredientId: string): number | undefined {
  const { allModificationsMap, extrasModificationsMap, modificationLimits, isUpsellPricingEnabled } = context;
  const modification = allModificationsMap.get(ingredientId);
  const own = modification && modificationLimits[modification.modificationGroupName];
  if (!own) return undefined;
  const twin = isUpsellPricingEnabled ? extrasModificationsMap.get(modification.ingredientId ?? '') : undefined;
  const paired = twin && modificationLimits[twin.modificationGroupName];
  return (own.maxAggregateQuantity ?? 0) + (paired?.maxAggregateQuantity ?? 0);
}

interface Handlers {
  handleCustomizationComplete: (completion: CustomizationCompletion) => void;
  /** Is called when ingredients of the recipe are out of stock. */
  handleOutOfStockIngredients?: () => void;
}

/** Gives the machine's external actions: they tell guests why something isn't possible, and report to telemetry. */
export function useCustomizationExternalActions({
  handleCustomizationComplete,
  handleOutOfStockIngredients,
}: Handlers): CustomizationActions {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { clear, push } = useNoticeBannersStackContext();
  const { track } = useTelemetry();

  /** A new notice replaces all others. */
  function showNotice(notice: NoticeBannerEntry): void {
    clear();
    push({ palette: 'neutral', autoHideTimeout: 3000, ...notice }, true);
  }

  return {
    onOutOfStockIngredientsFound({ context: { restaurantSlug, product, modifications } }) {
      const ingredient = getOutOfStockModifications(modifications.initial).map((one) => one.ingredient.name);
      track('86ingredient_error', { restaurant: restaurantSlug, product: product?.slug, ingredient });
      handleOutOfStockIngredients?.();
    },
    onChosenIngredientsDropped({ context: { isDelivery, productRestaurant } }, { names }) {
      const text = describeDroppedIngredients(intl, names, isDelivery ? undefined : productRestaurant?.name);
      showNotice({ id: 'ingredients-dropped', text, autoHideTimeout: 'auto' });
    },

    onMaxModificationsExceeded() {
      showNotice({ id: 'max-exceeded', text: formatMessage(messages.maxModifications) });
      track('modify.max_modifications');
    },
    onMaxKindQtyExceeded({ context, event }) {
      const kind = context.allModificationsMap.get(getEventIngredientId(event))?.ingredient.kind?.toLowerCase();
      showNotice({ id: 'max-kind-qty-exceeded', text: formatMessage(messages.onlyOne, { kind }) });
    },
    onMaxKindExceeded({ context, event }) {
      const ingredientId = getEventIngredientId(event);
      const kind = context.allModificationsMap.get(ingredientId)?.modificationGroupDisplayName.toLowerCase();
      const max = getGroupMax(context, ingredientId);
      const text =
        max === undefined
          ? formatMessage(messages.maxOfKind)
          : formatMessage(messages.maxOfGroup, { kind, max_limit: max });
      showNotice({ id: 'max-kind-limit-exceeded', text });
      track('modify.max_kind_limit_exceeded', { kind });
    },
    onMinUnmet({ context: { modifications, modificationLimits } }) {
      const limits = findFirstUnmetGroupLimits(modifications.active, modificationLimits);
      if (!limits) return showNotice({ id: 'min-unmet', text: formatMessage(messages.min) });
      const kind = limits.displayName.toLowerCase();
      const min = String(limits.minAggregateQuantity);
      const text = formatMessage(messages.minOfGroup, { kind, kind_min_limit: min });
      showNotice({ id: 'min-unmet', text, highlights: [kind, min] });
    },

    onModificationAdded({ context, event }) {
      const ingredient = context.allModificationsMap.get(getEventIngredientId(event))?.ingredient.name;
      track('modify.ingredient_added', { ingredient });
    },
    onModificationRemoved({ context, event }) {
      const ingredient = context.allModificationsMap.get(getEventIngredientId(event))?.ingredient.name;
      track('modify.ingredient_removed', { ingredient });
    },
    onIngredientsSwapped(_, { promotions }) {
      const text = describeIncludedIngredients(intl, promotions);
      showNotice({ id: 'ingredients-swapped', palette: 'success', text });
      const ingredients = promotions.map((one) => `${one.ingredientName} (${one.includedQuantity}x portions)`);
      track('modify.ingredients_swapped', { ingredients: ingredients.join(', '), count: promotions.length });
    },

    onCustomizationEnd: () => track('modify.done'),
    onCustomizationCancel: () => track('modify.cancel'),
    onCustomizationComplete: ({ context }) => handleCustomizationComplete(getCompletion(context)),
  };
}
