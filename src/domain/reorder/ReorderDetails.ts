import type { Cart } from '@/domain/cart/cartChecks';
import type { DeliveryDetails } from '@/domain/cart/cartRules';
import type { DietaryProperties } from '@/domain/dietary-preferences/useDietaryRestrictions';
import type { CartDataFragment } from '@/order-api/documents/Cart.generated';

import type { ReorderResponse } from './copying/useCopyToCart';

export type ReorderDeliveryDetail = DeliveryDetails;

export interface LineItemContents {
  /** Of one dish with its changes. */
  calories?: number | null;
  ingredients?: readonly DietaryProperties[];
}

/** The details of a reorder: what to copy, and where to. */
export interface ReorderDetails {
  /** The order API's last answer, under the name of the mutation. */
  response?: ReorderResponse | null;
  /** Whether the answer got lost. The cart may have changed, or may still change. */
  isAnswerLost?: boolean;
  /** The past order to copy, or the cart's own when the cart moves. */
  orderId?: string | null;
  /** The past line item to copy. */
  lineItemId?: string | null;
  /** What that line item holds. The order API's conflicts tell only of the recipe. */
  lineItem?: LineItemContents;
  orderType?: string | null;
  deliveryAddressName?: string | null;
  /** Defined only for a delivery. */
  deliveryOrderDetail?: ReorderDeliveryDetail | null;
  restaurantId?: string | null;
  restaurantSlug?: string | null;
  restaurantName?: string | null;
  /** The cart that a past order may replace: as it was when the reorder began, or when the guest was last asked. */
  knownCart?: Cart;
  /** Defined only when an open dish has asked. The reorder then ends at this dish, and gives it the moved cart. */
  onMoved?: (cart: CartDataFragment) => void;

  // The remaining fields are only for analytics. The machine doesn't keep them.
  /** The total of the past order, as the order API gives it. */
  orderTotal?: number | null;
  /** Whether the guest started the reorder with a tap. */
  userInitiated?: boolean | null;
  /** The type of the last answer, and of its first conflict. */
  reorderResult?: string | null;
  conflictType?: string | null;
}
