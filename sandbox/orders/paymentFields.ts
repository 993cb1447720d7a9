import { apiError } from '../order-api/apiError.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { orderView } from './orderView.ts';
import type { PaymentIntent } from './payments.ts';
import { placementFor } from './placementFor.ts';
import { answer, Refused, refuseIf } from './refused.ts';
import { amountDue, cartToPay, type SubmitInput, submitOrder } from './submitOrder.ts';

interface IntentInput extends SubmitInput {
  /** What the app shows as the bag's total. */
  amount: number;
}

const secretOf = ({ id }: PaymentIntent) => `${id}-secret`;

/** The payment provider charges the card, then the order is placed without a further request. */
function startPayment(input: IntentInput, context: ApiContext): PaymentIntent {
  const { orders } = context.world;
  const customer = signedInCustomer(context);
  const cart = cartToPay(input.orderId, context);
  const start = (placeOrder: () => void) => orders.payments.create({ orderId: cart.id, customer, placeOrder });
  try {
    const placement = placementFor(cart, input, customer, context.world);
    refuseIf(
      input.amount !== amountDue(cart, placement),
      'ValidationError',
      'The total has changed. Please try again.',
    );
    const card = customer.cards.find(({ id }) => id === input.paymentMethodId) ?? null;
    return start(() => orders.place(cart, { ...placement, card }));
  } catch (error) {
    if (!(error instanceof Refused)) throw error;
    // The result can't tell a reason, but the state of the payment can.
    const failed = start(() => undefined);
    orders.payments.end(failed, 'Failed', error.message);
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
      const intent = startPayment(input, context);
      return { id: intent.id, secret: secretOf(intent) };
    } catch (error) {
      throw error instanceof Refused ? apiError('BAD_USER_INPUT', error.message) : error;
    }
  },

  cancelOrderPaymentIntent: ({ input }, context) => {
    const customer = signedInCustomer(context);
    const { paymentIntentId } = input;
    return { paymentIntentId, success: context.world.orders.payments.cancelPayment(paymentIntentId, customer) };
  },

  orderPaymentState: ({ orderId, orderType }, context) => {
    const customer = signedInCustomer(context);
    const { payments } = context.world.orders;
    const intent = orderType === 'tureen:order' ? payments.ofOrder(orderId) : undefined;
    if (intent?.customer !== customer) return null;
    const { status, error, since } = payments.stateOf(intent);
    return {
      id: intent.id,
      paymentIntentId: intent.id,
      paymentIntentSecret: secretOf(intent),
      status,
      error,
      updatedAt: String(since.getTime()),
    };
  },
};
