import type { ReorderDetails } from './ReorderDetails';

/** `idle` is no reorder; each other step has a screen. */
export type ReorderStep = 'idle' | 'activeBagWarning' | 'locationSearch' | 'locationConfirmation' | 'conflictReview';

export interface ReorderContext {
  /** Whether the order API is copying. */
  reordering: boolean;
  response: ReorderDetails['response'];
  orderId: string;
  lineItemId: string;
  orderType: string;
  deliveryAddressName: string;
  deliveryOrderDetail: ReorderDetails['deliveryOrderDetail'];
  restaurantId: string;
  restaurantSlug: string;
  restaurantName: string;
  /** Where the way back leads. */
  previousStep: ReorderStep | undefined;
}

export const noReorder: ReorderContext = {
  reordering: false,
  response: undefined,
  orderId: '',
  lineItemId: '',
  orderType: 'pickup',
  deliveryAddressName: '',
  deliveryOrderDetail: undefined,
  restaurantId: '',
  restaurantSlug: '',
  restaurantName: '',
  previousStep: undefined,
};

/** Takes over what the details say. They name an order or a line item to copy: the id of one empties that of the other. */
export function mergeDetails(context: ReorderContext, details: ReorderDetails): ReorderContext {
  return {
    ...context,
    orderId: details.lineItemId ? '' : (details.orderId ?? context.orderId),
    lineItemId: details.orderId ? '' : (details.lineItemId ?? context.lineItemId),
    orderType: details.orderType ?? context.orderType,
    deliveryAddressName: details.deliveryAddressName ?? context.deliveryAddressName,
    deliveryOrderDetail: details.deliveryOrderDetail ?? context.deliveryOrderDetail,
    restaurantId: details.restaurantId ?? context.restaurantId,
    restaurantSlug: details.restaurantSlug ?? context.restaurantSlug,
    restaurantName: details.restaurantName ?? context.restaurantName,
  };
}
