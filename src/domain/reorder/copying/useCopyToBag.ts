import { type CombinedError, useClient } from 'urql';

import { getBagQueue } from '@/domain/cart/bagQueue';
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

/** Gives a function that has the order API copy an order or a dish into the bag, for a given restaurant. */
export function useCopyToBag() {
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
    const queue = getBagQueue(client);
    const document = lineItemId ? ReorderLineItemDocument : ReorderOrderDocument;
    const { outcome, happened, data, error, bag } = await countCopy(() =>
      queue.run<ReorderAnswer>({
        document,
        variables: { input },
        onHappenedLate: (lateBag) => lateBag && onLateAnswer?.(getAnswerFromBag(lateBag)),
      }),
    );
    return outcome === 'unknown' && happened && bag ? { data: getAnswerFromBag(bag) } : { data, error };
  };
}

/** The answer got lost, but the bag is there. Whether its dressings are mixed shows in the bag. */
function getAnswerFromBag(cart: CartDataFragment): ReorderResponse {
  return { reorderOrder: { __typename: 'ReorderSuccess', cart, isMixingSupported: true } };
}

export function getReorderResult(response: ReorderResponse | null | undefined): ReorderResult | undefined {
  return response?.reorderOrder ?? response?.reorderLineItem ?? undefined;
}
