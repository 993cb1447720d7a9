import { type CombinedError, useClient } from 'urql';

import { getCartQueue } from '@/domain/cart/cartQueue';
import { getDeliveryInput } from '@/domain/cart/cartRules';
import type { CartDataFragment } from '@/order-api/documents/Cart.generated';

import type { ReorderDetails } from '../ReorderDetails';
import { countCopy } from './copiesUnderWay';
import {
  ReorderLineItemDocument,
  type ReorderLineItemMutation,
  ReorderOrderDocument,
  type ReorderOrderMutation,
} from './ReorderMutations.generated';

/** The answer of either mutation. */
export type ReorderResponse = Partial<ReorderOrderMutation & ReorderLineItemMutation>;

type ReorderAnswer = ReorderLineItemMutation | ReorderOrderMutation;

export type ReorderResult = NonNullable<ReorderResponse[keyof ReorderResponse]>;

interface CopyOptions {
  ignoreConflicts?: boolean;
  /** Gets the answer when the copy comes about after it seemed lost. */
  onLateAnswer?: (answer: ReorderResponse) => void;
}

type Copied = Pick<ReorderDetails, 'orderId' | 'lineItemId' | 'restaurantId' | 'deliveryOrderDetail'>;

/** Gives a function that has the order API copy an order or a dish into the cart, for a given restaurant. */
export function useCopyToCart() {
  const client = useClient();

  return async (
    { orderId, lineItemId, restaurantId, deliveryOrderDetail }: Copied,
    { ignoreConflicts = false, onLateAnswer }: CopyOptions = {},
  ): Promise<{ data?: ReorderResponse; error?: CombinedError }> => {
    const deliveryOrderDetails = getDeliveryInput(deliveryOrderDetail);
    const input = {
      id: lineItemId || (orderId ?? ''),
      ignoreConflicts,
      destinationRestaurantId: restaurantId ?? '',
      // For pickup and outposts, the order API refuses this field even when it is empty.
      ...(deliveryOrderDetails && { deliveryOrderDetails }),
    };
    const queue = getCartQueue(client);
    const document = lineItemId ? ReorderLineItemDocument : ReorderOrderDocument;
    const { outcome, happened, data, error, cart } = await countCopy(() =>
      queue.run<ReorderAnswer>({
        document,
        variables: { input },
        onHappenedLate: (lateCart) => lateCart && onLateAnswer?.(getAnswerFromCart(lateCart)),
      }),
    );
    return outcome === 'unknown' && happened && cart ? { data: getAnswerFromCart(cart) } : { data, error };
  };
}

/** The answer got lost, but the cart is there. Whether its dressings are mixed shows in the cart. */
function getAnswerFromCart(cart: CartDataFragment): ReorderResponse {
  return { reorderOrder: { __typename: 'ReorderSuccess', cart, isMixingSupported: true } };
}

export function getReorderResult(response: ReorderResponse | null | undefined): ReorderResult | undefined {
  return response?.reorderOrder ?? response?.reorderLineItem ?? undefined;
}
