import type { ReorderDetails } from './ReorderDetails';

/** `idle` means that there is no reorder. Each other step has its own screen. */
export type ReorderStep = 'idle' | 'activeBagWarning' | 'locationSearch' | 'locationConfirmation' | 'conflictReview';

export interface ReorderContext {
  /** Whether the order API is copying. */
  reordering: boolean;
  response: ReorderDetails['response'];
  isAnswerLost: boolean;
  orderId: string;
  lineItemId: string;
  lineItem: ReorderDetails['lineItem'];
  orderType: string;
  deliveryAddressName: string;
  deliveryOrderDetail: ReorderDetails['deliveryOrderDetail'];
  restaurantId: string;
  restaurantSlug: string;
  restaurantName: string;
  knownCart: ReorderDetails['knownCart'];
  onMoved: ReorderDetails['onMoved'];
  /** The step to which the back button leads. */
  previousStep: ReorderStep | undefined;
}

export const noReorder: ReorderContext = {
  reordering: false,
  response: undefined,
  isAnswerLost: false,
  orderId: '',
  lineItemId: '',
  lineItem: undefined,
  orderType: 'pickup',
  deliveryAddressName: '',
  deliveryOrderDetail: undefined,
  restaurantId: '',
  restaurantSlug: '',
  restaurantName: '',
  knownCart: undefined,
  onMoved: undefined,
  previousStep: undefined,
};

/** Takes the event's details of the reorder. An order's id replaces that of a line item, and the reverse. */
export function mergeDetails(context: ReorderContext, event: ReorderDetails & { type: string }): ReorderContext {
  return {
    ...context,
    orderId: event.lineItemId ? '' : (event.orderId ?? context.orderId),
    lineItemId: event.orderId ? '' : (event.lineItemId ?? context.lineItemId),
    lineItem: event.orderId ? undefined : (event.lineItem ?? context.lineItem),
    orderType: event.orderType ?? context.orderType,
    deliveryAddressName: event.deliveryAddressName ?? context.deliveryAddressName,
    deliveryOrderDetail: event.deliveryOrderDetail ?? context.deliveryOrderDetail,
    restaurantId: event.restaurantId ?? context.restaurantId,
    restaurantSlug: event.restaurantSlug ?? context.restaurantSlug,
    restaurantName: event.restaurantName ?? context.restaurantName,
    knownCart: event.knownCart ?? context.knownCart,
    onMoved: event.onMoved ?? context.onMoved,
  };
}
