import { apiError } from '../order-api/apiError.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import type { PaymentIntent } from '../payments/payments.ts';
import { availableCredit } from '../people/availableCredit.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { checkUnlocked } from './cartChecks.ts';
import { dishPortions } from './dishPortions.ts';
import { ledgerOf, totalOf } from './ledgerOf.ts';
import type { Order, PlacedOrder, Placement } from './order.ts';
import { orderView } from './orderView.ts';
import { type Checkout, placementFor } from './placementFor.ts';
import { answer, Refused, refuseIf } from './refused.ts';

interface SubmitInput extends Checkout {
  /** Empty for the caller's cart, whatever its id. */
  orderId: string;
  /** A saved card, a card that the guest has just typed in, or a confirmed payment. */
  paymentMethodId: string;
}

function cartToPay(orderId: string, { session, world }: ApiContext): Order {
  const cart = world.orders.cartOf(session);
  if (cart && (!orderId || cart.id === orderId)) return cart;
  throw new Refused('ValidationError', 'This bag has changed. Please look at it again.', 'orderId');
}

function amountDue(order: Order, placement: Pick<Placement, 'tip' | 'credit'>): number {
  return totalOf(ledgerOf(order, placement));
}

/** Tells what the kitchen will make. An ingredient that is taken out changes no price. */
function describeDishes({ lineItems }: Order): string {
  const dishes = lineItems.map(({ product, quantity, changes, mixedDressings }) => {
    const portions = dishPortions(product, changes).map(({ ingredientId }) => ingredientId);
    return JSON.stringify([product.id, quantity, portions.toSorted(), mixedDressings]);
  });
  return dishes.toSorted().join();
}

/** Places the caller's cart and takes the money. An order that is sent twice is placed and paid only once. */
function submitOrder(input: SubmitInput, context: ApiContext): PlacedOrder {
  const { orders, payments } = context.world;
  const customer = signedInCustomer(context);
  const placed = orders.placedBy(customer).find(({ id }) => id === input.orderId);
  if (placed) return placed;
  const cart = cartToPay(input.orderId, context);
  // A payment that has its money will place the order itself, so this call must not place it, too.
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

interface IntentInput extends SubmitInput {
  orderType: string;
  /** The total that the app shows in the bag. */
  amount: number;
  shouldSetupFutureUsage?: boolean | null;
}

/** Starts a payment. Once the guest has confirmed it, the order is placed without another request. */
function startPayment(input: IntentInput, context: ApiContext): PaymentIntent {
  const { orders, payments } = context.world;
  const customer = signedInCustomer(context);
  const cart = cartToPay(input.orderId, context);
  const { amount, orderType } = input;
  const purchase = { orderId: cart.id, orderType, customer, amount, keepsCard: input.shouldSetupFutureUsage ?? false };
  try {
    const placement = placementFor(cart, input, customer, context.world);
    const due = amountDue(cart, placement);
    refuseIf(amount !== due || due === 0, 'ValidationError', 'The total has changed. Please try again.');
    const dishes = describeDishes(cart);
    return payments.start({
      ...purchase,
      deliver: ({ card }) => {
        if (cart.placement) return 'This order has been paid before. You have your money back.';
        const isAsPaid =
          orders.isOpen(cart, customer) &&
          amountDue(cart, placement) === amount &&
          describeDishes(cart) === dishes &&
          availableCredit(customer.credits, context.world.clock.now()) >= placement.credit;
        if (!isAsPaid) return 'Your bag has changed since. You have your money back.';
        orders.place(cart, { ...placement, card });
        return null;
      },
    });
  } catch (error) {
    if (!(error instanceof Refused)) throw error;
    // This result has no field for a reason, but the payment has one.
    const failed = payments.start({ ...purchase, deliver: () => error.message });
    payments.refuse(failed, { message: error.message });
    return failed;
  }
}

export const paymentFields: RootFields = {
  submitOrderUsingPaymentMethod: ({ input }, context) =>
    answer('SubmitOrderUsingPaymentMethodResponseUnion', () => ({
      __typename: 'SubmitOrderUsingPaymentMethodSuccess',
      order: orderView(submitOrder(input, context), context),
    })),

  createOrderPaymentIntent: ({ input }, context) => {
    try {
      const { id, secret } = startPayment(input, context);
      return { id, secret };
    } catch (error) {
      throw error instanceof Refused ? apiError('BAD_USER_INPUT', error.message) : error;
    }
  },

  cancelOrderPaymentIntent: ({ input: { paymentIntentId } }, context) => {
    const success = context.world.payments.cancel(paymentIntentId, signedInCustomer(context));
    return { paymentIntentId, success };
  },

  orderPaymentState: ({ orderId, orderType }, context) => {
    const customer = signedInCustomer(context);
    const { payments } = context.world;
    const intent = payments.ofOrder(orderId, orderType);
    if (intent?.customer !== customer) return null;
    const { status, error, since } = payments.stateOf(intent);
    return {
      id: intent.id,
      paymentIntentId: intent.id,
      paymentIntentSecret: intent.secret,
      status,
      error,
      updatedAt: String(since.getTime()),
    };
  },
};
