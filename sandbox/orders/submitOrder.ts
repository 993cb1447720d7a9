import type { ApiContext } from '../order-api/types.ts';
import type { Customer, PaymentCard } from '../people/customer.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { ledgerOf, totalOf } from './ledgerOf.ts';
import type { Order, PlacedOrder, Placement } from './order.ts';
import { type Checkout, placementFor } from './placementFor.ts';
import { Refused, refuseIf } from './refused.ts';

export interface SubmitInput extends Checkout {
  orderId: string;
  /** A saved card, or a payment that the provider is carrying out. */
  paymentMethodId: string;
}

export function cartToPay(orderId: string, { session, world }: ApiContext): Order {
  const cart = world.orders.cartOf(session);
  if (cart?.id === orderId) return cart;
  throw new Refused('ValidationError', 'This bag has changed. Please look at it again.', 'orderId');
}

export function amountDue(order: Order, placement: Pick<Placement, 'tip' | 'credit'>): number {
  return totalOf(ledgerOf(order, placement));
}

function cardFor({ cards }: Customer, id: string, due: number): PaymentCard | null {
  if (due === 0) return null;
  const card = cards.find((saved) => saved.id === id);
  if (!card) throw new Refused('IncorrectPaymentMethod', 'We don’t know this card.');
  refuseIf(card.expirationState === 'EXPIRED', 'DeclinedPaymentMethod', 'This card has expired.');
  return card;
}

/** Places the caller's cart. Sent twice, an order is still one order. */
export function submitOrder(input: SubmitInput, context: ApiContext): PlacedOrder {
  const { orders } = context.world;
  const customer = signedInCustomer(context);
  const placed = orders.placedBy(customer).find(({ id }) => id === input.orderId);
  if (placed) return placed;
  const cart = cartToPay(input.orderId, context);
  const payment = orders.payments.underWay(cart.id);
  const isBeingPaid = payment !== undefined && payment.id !== input.paymentMethodId;
  refuseIf(isBeingPaid, 'ValidationError', 'This order is being paid. Please wait a moment.', 'orderId');
  // From here on the app places the order, so the payment must not place it by itself.
  if (payment) orders.payments.end(payment, 'Released');
  const placement = placementFor(cart, input, customer, context.world);
  const card = payment ? null : cardFor(customer, input.paymentMethodId, amountDue(cart, placement));
  if (payment) orders.payments.end(payment, 'Fulfilled');
  return orders.place(cart, { ...placement, card });
}
