import type { ApiContext } from '../order-api/types.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { checkUnlocked } from './cartChecks.ts';
import { ledgerOf, totalOf } from './ledgerOf.ts';
import type { Order, PlacedOrder, Placement } from './order.ts';
import { type Checkout, placementFor } from './placementFor.ts';
import { Refused, refuseIf } from './refused.ts';

export interface SubmitInput extends Checkout {
  /** Empty: the caller's cart, whichever it is. */
  orderId: string;
  /** A saved card, one that was just typed in, or a payment that has been confirmed. */
  paymentMethodId: string;
}

export function cartToPay(orderId: string, { session, world }: ApiContext): Order {
  const cart = world.orders.cartOf(session);
  if (cart && (!orderId || cart.id === orderId)) return cart;
  throw new Refused('ValidationError', 'This bag has changed. Please look at it again.', 'orderId');
}

export function amountDue(order: Order, placement: Pick<Placement, 'tip' | 'credit'>): number {
  return totalOf(ledgerOf(order, placement));
}

/** Places the caller's cart, and takes the money for it. Sent twice, an order is still one order, paid once. */
export function submitOrder(input: SubmitInput, context: ApiContext): PlacedOrder {
  const { orders, payments } = context.world;
  const customer = signedInCustomer(context);
  const placed = orders.placedBy(customer).find(({ id }) => id === input.orderId);
  if (placed) return placed;
  const cart = cartToPay(input.orderId, context);
  // A payment that has its money places the order by itself.
  checkUnlocked(cart, context);
  const placement = placementFor(cart, input, customer, context.world);
  const amount = amountDue(cart, placement);
  if (amount === 0) return orders.place(cart, { ...placement, card: null });

  const method = payments.findMethod(input.paymentMethodId, customer);
  if (!method) throw new Refused('IncorrectPaymentMethod', 'We don’t know this card.');
  const error = payments.charge({ orderId: cart.id, customer, amount }, method);
  refuseIf(error !== null, 'DeclinedPaymentMethod', error?.message ?? '');
  return orders.place(cart, { ...placement, card: method.card });
}
