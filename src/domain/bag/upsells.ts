import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { triggerHapticNotificationFeedback } from '@/device/haptics/triggerHapticNotificationFeedback';
import { checkIfAdded } from '@/domain/cart/cartChecks';
import { checkIfElsewhere } from '@/domain/cart/describeCart';
import { useCartMachine } from '@/domain/cart/useCartMachine';
import { useAddedNotice, useChangeCart, useHeldBackNotice } from '@/domain/cart/useChangeCart';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { telemetryProductFromInput } from '@/domain/telemetry/telemetryFromInput';
import { getApiError } from '@/order-api/getApiError';
import { CostChannel } from '@/order-api/schemaTypes.generated';
import { useResponsive } from '@/plinth/theme/useResponsive';

import { SIDE_PATIENCE_MS } from './askApi';
import {
  AddUpsellToBagDocument,
  type AddUpsellToBagMutation,
  BagUpsellItemsDocument,
  type BagUpsellItemsQuery,
  useCategoryUpsellsQuery,
} from './BagUpsells.generated';
import { readCartWithDishes } from './bagCart';
import type { UpsellRequest } from './ordering/OrderingMachineContext';
import { type BagLineItem, getDeliveryParams, type PreparedCart } from './preparedCart';
import { mapUpsellItems, selectOfferable, type UpsellItem } from './upsellItems';

const getCostChannel = (orderChannel: string) =>
  orderChannel === 'delivery' ? CostChannel.DeliveryCostChannel : CostChannel.DefaultCostChannel;

const getProductIds = (lineItems: readonly Pick<BagLineItem, 'product'>[]) =>
  lineItems.map(({ product }) => product.id);

/** Reads the extras for this bag. Without an answer there are none, as guests can order without them. */
export async function fetchUpsellItems(
  client: Client,
  { restaurantId, orderChannel, lineItems }: PreparedCart,
  placementVariation: string,
): Promise<UpsellItem[]> {
  if (placementVariation === 'control' || !restaurantId) return [];
  const variables = { restaurantId, costChannel: getCostChannel(orderChannel) };
  const { data } = await client.query<BagUpsellItemsQuery>(BagUpsellItemsDocument, variables, {
    requestPolicy: 'cache-and-network',
  });
  return mapUpsellItems(data?.categoryUpsells, getProductIds(lineItems));
}

const HIDE_AFTER_MS = 1800;

/** Gives a function that adds an extra to the cart without changes. A refusal is shown as a notice. */
export function useAddUpsellToBag() {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const showAddedNotice = useAddedNotice();
  const showHeldBackNotice = useHeldBackNotice();
  const { currentBreakpoint } = useResponsive();
  const { changeCart } = useChangeCart({ shouldTellAll: true, autoHideTimeout: HIDE_AFTER_MS });

  async function addUpsellToBag({
    cart,
    productId,
    productName,
    quantity = 1,
    placementVariation,
  }: UpsellRequest & { cart: PreparedCart }): Promise<{ cart?: PreparedCart }> {
    const detail = cart.deliveryOrderDetail;
    const input = {
      productId,
      quantity,
      customName: null,
      additions: [],
      removals: [],
      substitutions: [],
      mixedDressingDetails: [],
      deliveryOrderDetails: getDeliveryParams(cart.orderChannel, detail?.tip ?? 0, detail),
    };
    const menu = { restaurantSlug: cart.restaurantSlug, isDelivery: input.deliveryOrderDetails !== undefined };
    const end = await changeCart<AddUpsellToBagMutation>('add-line-item', {
      document: AddUpsellToBagDocument,
      variables: { input },
      checkIfHappened: checkIfAdded(input),
      // Another window may have filled a cart at another restaurant. The order API would empty that cart.
      checkIfWelcome: (cart) => !checkIfElsewhere(cart, menu),
    });

    if (!end.happened) {
      if (end.outcome === 'held-back') showHeldBackNotice(end.cart);
      const refusal = end.data?.addLineItemToCart;
      const [fieldError] = refusal && 'fieldErrors' in refusal ? refusal.fieldErrors : [];
      const message = refusal && 'message' in refusal ? refusal.message || fieldError?.message : getApiError(end.error);
      track('category_upsells.one_click_add_to_bag_fail', { message });
      return { cart: await readCartWithDishes(client, end) };
    }
    triggerHapticNotificationFeedback();
    const product = {
      id: productId,
      name: productName,
      restaurantId: cart.restaurantId,
      location: cart.restaurantSlug,
      quantity,
    };
    track('category_upsells.one_click_add_to_bag_submit', { selectedProduct: product });
    if (placementVariation) {
      const addedProduct = telemetryProductFromInput(product);
      track('bag_upsell.product_added_to_bag', { quantity, product: addedProduct, placementVariation });
    }
    // On a phone the guest sees the extra in the bag, so no notice is needed.
    if (!currentBreakpoint.isXS) {
      const text = { id: 'qp7KjQ', defaultMessage: '{quantity}x {product_name} added to your bag!' };
      const values = { quantity, product_name: productName };
      showAddedNotice(formatMessage(text, values), HIDE_AFTER_MS);
    }
    const result = end.data?.addLineItemToCart;
    const answer = result?.__typename === 'AddLineItemToCartSuccess' && result.cart;
    return { cart: await readCartWithDishes(client, end, answer) };
  }

  return { addUpsellToBag };
}

/** Reads the extras on a restaurant's menu. While only those of the last restaurant are known, there are none. */
export function useExtrasOfMenu(restaurantId: string, orderChannel: string) {
  const [{ data, fetching, operation }] = useCategoryUpsellsQuery({
    variables: { restaurantId, costChannel: getCostChannel(orderChannel) },
    requestPolicy: 'cache-and-network',
    pause: !restaurantId,
  });
  const isOfMenu = operation?.variables.restaurantId === restaurantId;
  return { categories: isOfMenu ? data?.categoryUpsells : undefined, fetching };
}

interface FullCart {
  orderId: string;
  restaurantId: string;
  orderChannel: string;
  lineItems: readonly Pick<BagLineItem, 'product'>[];
}

/** Whether the extras take too long to load. Late ones aren't shown, because the screen would jump. */
export function useIsTooLate(isLoading: boolean): boolean {
  const [isTooLate, setIsTooLate] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsTooLate(true), SIDE_PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isLoading]);
  return isTooLate;
}

/** All categories of extras, which are offered when the guest first looks at a filled bag. */
export function useUpsells({ orderId, restaurantId, orderChannel, lineItems }: FullCart) {
  const isFocused = useIsFocused();
  const isFull = orderId !== '' && lineItems.length > 0;
  const { cartViewCounts, registerCartView } = useCartMachine();
  const [isShown, setIsShown] = useState(true);
  const { categories, fetching } = useExtrasOfMenu(restaurantId, orderChannel);

  const register = useEffectEvent(registerCartView);
  useEffect(() => {
    if (isFocused && isFull) register(orderId);
  }, [isFocused, isFull, orderId]);

  const isWelcome = isFull && isShown && (cartViewCounts[orderId] ?? 0) <= 1;
  const isOffering = !useIsTooLate(isWelcome && fetching) && isWelcome;

  const categoryUpsells = (categories ?? [])
    .map((category) => ({ ...category, products: selectOfferable(category.products, getProductIds(lineItems)) }))
    .filter(({ products }) => products.length > 0);

  return {
    categoryUpsells,
    isLoadingUpsells: isOffering && fetching,
    shouldRenderCategoryUpsells: isOffering && categoryUpsells.length > 0,
    hideCategoryUpsells: () => setIsShown(false),
  };
}
