import { useClient } from 'urql';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import type { Cart } from '@/domain/cart/cartChecks';
import { type CartChangeEnd, getCartQueue } from '@/domain/cart/cartQueue';
import { getDeliveryInput } from '@/domain/cart/cartRules';
import { checkIfElsewhere } from '@/domain/cart/describeCart';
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

type Copied = Pick<
  ReorderDetails,
  'orderId' | 'lineItemId' | 'restaurantId' | 'restaurantSlug' | 'deliveryOrderDetail' | 'knownCart'
>;

/** "held-back" when the guest has given up before, or when the copy would have replaced dishes that they don't know. */
type CopyEnd = Pick<CartChangeEnd<ReorderResponse>, 'outcome' | 'data' | 'error' | 'cart'>;

/** Whether a single dish joins the others at its restaurant. */
export function checkIfJoining(cart: Cart, { lineItemId, restaurantSlug, deliveryOrderDetail }: Copied): boolean {
  const isDelivery = getDeliveryInput(deliveryOrderDetail) !== undefined;
  return Boolean(lineItemId) && !checkIfElsewhere(cart, { restaurantSlug: restaurantSlug ?? '', isDelivery });
}

/** Another phone may have filled the cart since the reorder began, and the order API would drop those dishes. */
export function checkIfCartMayGo(cart: Cart, copied: Copied): boolean {
  const { orderId, knownCart } = copied;
  // A cart that moves takes all its dishes along.
  if (!cart || cart.id === orderId || checkIfJoining(cart, copied)) return true;
  const known = new Map(knownCart?.lineItems.map(({ id, quantity }) => [id, quantity]));
  return cart.lineItems.every(({ id, quantity }) => quantity <= (known.get(id) ?? 0));
}

/** Gives a function that has the order API copy an order or a dish into the cart, for a given restaurant. */
export function useCopyToCart() {
  const client = useClient();
  const { reorderMachineRef } = useGlobalAppState();

  return async (copied: Copied, { ignoreConflicts = false, onLateAnswer }: CopyOptions = {}): Promise<CopyEnd> => {
    const { orderId, lineItemId, restaurantId, deliveryOrderDetail } = copied;
    const deliveryOrderDetails = getDeliveryInput(deliveryOrderDetail);
    const input = {
      id: lineItemId || (orderId ?? ''),
      ignoreConflicts,
      destinationRestaurantId: restaurantId ?? '',
      // For pickup and outposts, the order API refuses this field even when it is empty.
      ...(deliveryOrderDetails && { deliveryOrderDetails }),
    };
    const queue = getCartQueue(client);
    // The cart may be read first. When the guest gives up or goes on meanwhile, the machine gets a new context.
    const context = reorderMachineRef?.getSnapshot().context;
    const checkIfWaitedFor = () => reorderMachineRef?.getSnapshot().context === context;
    const document = lineItemId ? ReorderLineItemDocument : ReorderOrderDocument;
    const { outcome, happened, data, error, cart } = await countCopy(() =>
      queue.run<ReorderAnswer>({
        document,
        variables: { input },
        checkIfWelcome: (currentCart) => checkIfWaitedFor() && checkIfCartMayGo(currentCart, copied),
        onHappenedLate: (lateCart) => lateCart && onLateAnswer?.(getAnswerFromCart(lateCart)),
      }),
    );
    if (outcome === 'unknown' && happened && cart) return { outcome, data: getAnswerFromCart(cart), cart };
    return { outcome, data, error, cart };
  };
}

/** The answer got lost, but the cart is there. Whether its dressings are mixed shows in the cart. */
function getAnswerFromCart(cart: CartDataFragment): ReorderResponse {
  return { reorderOrder: { __typename: 'ReorderSuccess', cart, isMixingSupported: true } };
}

export function getReorderResult(response: ReorderResponse | null | undefined): ReorderResult | undefined {
  return response?.reorderOrder ?? response?.reorderLineItem ?? undefined;
}
