import type { Client } from 'urql';

import { logger } from '@/common/logger/logger';
import { getCartQueue } from '@/domain/cart/cartQueue';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { CaloriesVersion, CostChannel, ModifierGroupVersion } from '@/order-api/schemaTypes.generated';

import {
  CustomizationDataDocument,
  type CustomizationDataQuery,
  type CustomizationDataQueryVariables,
  CustomizationEditDataDocument,
  type CustomizationEditDataQuery,
  type CustomizationEditDataQueryVariables,
} from './Customization.generated';
import type { CustomizationData, CustomizationMachineInput } from './machine/customizationContext';

export const customizationLogger = logger.extend('CUSTOMIZATION');

const fresh = { requestPolicy: 'network-only' } as const;

/**
 * Loads a dish with all its choices, at current prices. It doesn't use partial data: the cache may still have an
 * ingredient that the guest has removed.
 */
export async function fetchCustomizationData(
  client: Client,
  { productSlug, restaurantSlug, isDelivery, isUpsellPricingEnabled, ...input }: CustomizationMachineInput,
): Promise<CustomizationData> {
  const variables: CustomizationDataQueryVariables = {
    // The order API accepts slugs as ids.
    productId: productSlug,
    restaurantId: restaurantSlug,
    ingredientAssetVersion: input.ingredientAssetVersion,
    costChannel: isDelivery ? CostChannel.DeliveryCostChannel : CostChannel.DefaultCostChannel,
    caloriesVersion: CaloriesVersion.V2,
    modifierGroupVersion: isUpsellPricingEnabled ? ModifierGroupVersion.V2 : ModifierGroupVersion.V1,
  };
  const lineItemId = input.lineItemId || input.reorderLineItemId;

  if (lineItemId) {
    // The cart may still be sending a change of the same dish.
    if (input.lineItemId) await getCartQueue(client).whenIdle();
    const answer = await client.query<CustomizationEditDataQuery, CustomizationEditDataQueryVariables>(
      CustomizationEditDataDocument,
      { ...variables, lineItemInput: { id: lineItemId } },
      fresh,
    );
    const { product, restaurant, lineItem } = answer.data ?? {};
    // Only a fresh answer counts: the cache may still have an ingredient that the guest has removed.
    const isFresh = !checkIfUnanswered(answer.error);
    if (isFresh && product && restaurant && lineItem?.__typename === 'LineItemSuccess') {
      const dish = { product, restaurant, lineItem: lineItem.lineItem };
      if (!answer.error || checkIfChangesAreKnown(dish)) return dish;
    }
    throw describeFailure(productSlug, answer.error);
  }

  const answer = await client.query<CustomizationDataQuery, CustomizationDataQueryVariables>(
    CustomizationDataDocument,
    variables,
    fresh,
  );
  const { product, restaurant } = answer.data ?? {};
  if (!checkIfUnanswered(answer.error) && product && restaurant) {
    const dish = { product, restaurant };
    if (!answer.error || checkIfChangesAreKnown(dish)) return dish;
  }
  throw describeFailure(productSlug, answer.error);
}

/**
 * A choice whose ingredient could not be read isn't offered. Where the recipe or the dish has that ingredient, the
 * guest would order it unseen, or lose a change of it.
 */
function checkIfChangesAreKnown({ product, lineItem }: CustomizationData): boolean {
  const choices = product.modifierGroups.flatMap(({ modifications }) => modifications);
  const offered = choices.map(({ ingredient }) => ingredient?.id);
  const isOffered = ({ id }: { id: string }) => offered.includes(id);
  return !offered.includes(undefined) || [...product.ingredients, ...(lineItem?.ingredients ?? [])].every(isOffered);
}

function describeFailure(productSlug: string, networkError?: Error): Error {
  const text = `Failed to fetch customization data for product "${productSlug}".`;
  customizationLogger.error(text, ...(networkError ? [{ networkError }] : []));
  return new Error('Failed to fetch customization data');
}
