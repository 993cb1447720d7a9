import type { Client } from '@urql/core';
import { useClient } from 'urql';

import { type Cart, checkIfRemoved } from '@/domain/cart/cartChecks';
import { type CartChangeEnd, getCartQueue } from '@/domain/cart/cartQueue';
import { getModificationsInput } from '@/domain/cart/cartRules';
import { useChangeCart } from '@/domain/cart/useChangeCart';
import { getLineItemModifications } from '@/domain/customization/lineItemModifiers';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { CartDocument, type CartQuery } from '@/order-api/documents/Cart.generated';
import { checkIfNone } from '@/order-api/errors/errorChecks';
import { readCache } from '@/order-api/requests';

import { askApiToShow } from './askApi';
import {
  type BagCartDataFragment,
  BagCartDocument,
  BagCartPollingDocument,
  type BagCartPollingQuery,
  type BagCartQuery,
  BagTimesPollingDocument,
  type BagTimesPollingQuery,
  RemoveLineItemDocument,
  type RemoveLineItemMutation,
  UpdateLineItemDocument,
  type UpdateLineItemMutation,
} from './BagCart.generated';
import type { LineItemChange } from './ordering/OrderingMachineContext';
import { type BagLineItem, type PreparedCart, prepareCart } from './preparedCart';
import { mapWantedTimes, type WantedTime } from './wantedTimes';

/** Reads the cart from the order API, after all changes under way are done. */
export async function fetchCart(client: Client): Promise<PreparedCart> {
  await getCartQueue(client).whenIdle();
  const { cart } = await askApiToShow<BagCartQuery>(client, BagCartDocument).catch(async (error) => {
    // Only a cart that the app knows speaks against "no cart".
    if (!checkIfNone(error, 'cart') || (await readCache<CartQuery>(client, CartDocument))?.cart) throw error;
    return { cart: null };
  });
  return prepareCart(cart ?? {});
}

export async function fetchBagCartPolling(client: Client): Promise<{ cart: PreparedCart }> {
  const { cart } = await askApiToShow<BagCartPollingQuery>(client, BagCartPollingDocument);
  return { cart: prepareCart(cart ?? {}) };
}

export async function fetchWantedTimes(client: Client): Promise<{ orderId?: string; wantedTimes: WantedTime[] }> {
  const { cart } = await askApiToShow<BagTimesPollingQuery>(client, BagTimesPollingDocument);
  return { orderId: cart?.id, wantedTimes: mapWantedTimes(cart?.availableWantedTimes) };
}

/** Gives the cart after a change: from the change's answer, or from the order API when the answer got lost. */
export async function readChangedCart(
  client: Client,
  { happened }: Pick<CartChangeEnd<unknown>, 'happened'>,
  answer?: BagCartDataFragment | false,
): Promise<PreparedCart | undefined> {
  if (answer) return prepareCart(answer);
  return happened ? fetchCart(client).catch(() => undefined) : undefined;
}

/** Gives the cart after a change of its dishes. After a refusal it is read again, as it may have changed elsewhere. */
export function readCartWithDishes(
  client: Client,
  { outcome, happened }: Pick<CartChangeEnd<unknown>, 'outcome' | 'happened'>,
  answer?: BagCartDataFragment | false,
): Promise<PreparedCart | undefined> {
  const isOutOfReach = outcome === 'unknown' || outcome === 'not-sent';
  return readChangedCart(client, { happened: happened || !isOutOfReach }, answer);
}

/** Gives all of the dish's changes: the order API replaces the old ones with each edit. */
function getModifications(lineItem: BagLineItem, shouldUseSelectedModifiers: boolean) {
  const { addedIngredients, removedIngredients, selectedModifiers, mixedDressingDetails, product } = lineItem;
  const changes = shouldUseSelectedModifiers
    ? getLineItemModifications({ selectedModifiers, isCustomProduct: product.isCustom })
    : { additions: addedIngredients, removals: removedIngredients };
  return getModificationsInput({ ...changes, mixedDressingDetails });
}

/** Gives a function that sets a dish's quantity, or removes the dish. A refusal is shown as a notice. */
export function useUpdateLineItem() {
  const client = useClient();
  const { changeCart } = useChangeCart({ shouldTellAll: true });
  const shouldUseSelectedModifiers = useFeatureFlag('DEZO-5151-use-selected-modifiers-to-edit-line-item-enabled');

  async function updateLineItem({
    lineItemId,
    productId,
    quantity,
    lineItems,
  }: Omit<LineItemChange, 'onSettled'> & Pick<PreparedCart, 'lineItems'>): Promise<PreparedCart | undefined> {
    const lineItem = lineItems.find(({ id }) => id === lineItemId);
    if (!lineItem) return undefined;

    if (quantity === 0) {
      const input = { lineItemId };
      const end = await changeCart<RemoveLineItemMutation>('remove-line-item', {
        document: RemoveLineItemDocument,
        variables: { input },
        checkIfHappened: checkIfRemoved(input),
        doubtsRefusal: true,
      });
      const result = end.data?.removeFromCart;
      return readCartWithDishes(client, end, result?.__typename === 'RemoveFromCartSuccess' && result.cart);
    }

    // The newest dish counts: the guest may have just removed an ingredient on the dish's own screen.
    const getInput = (cart: Cart) => {
      const newest = cart?.lineItems.find(({ id }) => id === lineItemId) ?? lineItem;
      const modifications = getModifications(newest, shouldUseSelectedModifiers);
      return { lineItemId, productId, quantity, customName: newest.customName, ...modifications };
    };
    const end = await changeCart<UpdateLineItemMutation>('edit-line-item', {
      document: UpdateLineItemDocument,
      variables: (cart: Cart) => ({ input: getInput(cart) }),
    });
    const result = end.data?.editLineItemInCart;
    return readCartWithDishes(client, end, result?.__typename === 'EditLineItemInCartSuccess' && result.cart);
  }

  return { updateLineItem };
}
