import type { Client } from 'urql';

import { logger } from '@/common/logger/logger';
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

/** Loads a dish with all that can be chosen for it, at today's prices. There is all of it, or none. */
export async function fetchCustomizationData(
  client: Client,
  { productSlug, restaurantSlug, isDelivery, isUpsellPricingEnabled, ...input }: CustomizationMachineInput,
): Promise<CustomizationData> {
  const variables: CustomizationDataQueryVariables = {
    // The API takes slugs for ids.
    productId: productSlug,
    restaurantId: restaurantSlug,
    ingredientAssetVersion: input.ingredientAssetVersion,
    costChannel: isDelivery ? CostChannel.DeliveryCostChannel : CostChannel.DefaultCostChannel,
    caloriesVersion: CaloriesVersion.V2,
    modifierGroupVersion: isUpsellPricingEnabled ? ModifierGroupVersion.V2 : ModifierGroupVersion.V1,
  };
  const lineItemId = input.lineItemId || input.reorderLineItemId;

  if (lineItemId) {
    const { data, error } = await client.query<CustomizationEditDataQuery, CustomizationEditDataQueryVariables>(
      CustomizationEditDataDocument,
      { ...variables, lineItemInput: { id: lineItemId } },
      fresh,
    );
    const { product, restaurant, lineItem } = data ?? {};
    if (product && restaurant && lineItem?.__typename === 'LineItemSuccess') {
      return { product, restaurant, lineItem: lineItem.lineItem };
    }
    throw describeFailure(productSlug, error);
  }

  const { data, error } = await client.query<CustomizationDataQuery, CustomizationDataQueryVariables>(
    CustomizationDataDocument,
    variables,
    fresh,
  );
  const { product, restaurant } = data ?? {};
  if (product && restaurant) return { product, restaurant };
  throw describeFailure(productSlug, error);
}

function describeFailure(productSlug: string, networkError?: Error): Error {
  const text = `Failed to fetch customization data for product "${productSlug}".`;
  customizationLogger.error(text, ...(networkError ? [{ networkError }] : []));
  return new Error('Failed to fetch customization data');
}
