import type { CombinedError } from 'urql';

import { getReorderDelivery } from '../getReorderDelivery';
import type { ReorderDetails } from '../ReorderDetails';
import {
  type ReorderLineItemMutation,
  type ReorderOrderMutation,
  useReorderLineItemMutation,
  useReorderOrderMutation,
} from './ReorderMutations.generated';

/** The answer of either mutation. */
export type ReorderResponse = Partial<ReorderOrderMutation & ReorderLineItemMutation>;

export type ReorderResult = NonNullable<ReorderResponse[keyof ReorderResponse]>;

type Copied = Pick<ReorderDetails, 'orderId' | 'lineItemId' | 'restaurantId' | 'deliveryOrderDetail'>;

/** Gives a function that has the order API copy an order or a dish into the bag, for the menu of a restaurant. */
export function useCopyToBag() {
  const [, reorderOrder] = useReorderOrderMutation();
  const [, reorderLineItem] = useReorderLineItemMutation();

  return (
    { orderId, lineItemId, restaurantId, deliveryOrderDetail }: Copied,
    { ignoreConflicts = false } = {},
  ): Promise<{ data?: ReorderResponse; error?: CombinedError }> => {
    const deliveryOrderDetails = getReorderDelivery(deliveryOrderDetail);
    const input = {
      id: lineItemId || (orderId ?? ''),
      ignoreConflicts,
      destinationRestaurantId: restaurantId ?? '',
      // For pickup and outposts the order API wants none at all.
      ...(deliveryOrderDetails && { deliveryOrderDetails }),
    };
    return lineItemId ? reorderLineItem({ input }) : reorderOrder({ input });
  };
}

export function getReorderResult(response: ReorderResponse | null | undefined): ReorderResult | undefined {
  return response?.reorderOrder ?? response?.reorderLineItem ?? undefined;
}
