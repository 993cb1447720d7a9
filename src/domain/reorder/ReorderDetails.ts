import type { DeliveryDetails } from '@/domain/cart/cartRules';

import type { ReorderResponse } from './copying/useCopyToBag';

export type ReorderDeliveryDetail = DeliveryDetails;

/** What is known of a reorder: what to copy and where to. */
export interface ReorderDetails {
  /** The order API's last answer, under the name of the mutation. */
  response?: ReorderResponse | null;
  /** There was no answer: the bag may have changed all the same, or may do so yet. */
  isAnswerLost?: boolean;
  /** The past order to copy, or the bag's own when the bag moves. */
  orderId?: string | null;
  /** The past line item to copy. */
  lineItemId?: string | null;
  orderType?: string | null;
  deliveryAddressName?: string | null;
  /** Only a delivery has one. */
  deliveryOrderDetail?: ReorderDeliveryDetail | null;
  restaurantId?: string | null;
  restaurantSlug?: string | null;
  restaurantName?: string | null;

  // The rest is for analytics: the machine doesn't keep it.
  /** Of the past order, as the order API gives it. */
  orderTotal?: number | null;
  /** Whether the guest started the reorder with a tap. */
  userInitiated?: boolean | null;
  /** The type of the last answer, and of its first conflict. */
  reorderResult?: string | null;
  conflictType?: string | null;
}
