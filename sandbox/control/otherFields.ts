import { apiError } from '../order-api/apiError.ts';
import { rootFields } from '../order-api/rootFields.ts';
import type { RootField, RootFields } from '../order-api/types.ts';
import { orderView } from '../orders/orderView.ts';

/** Answers "none" with an error. */
const refuseNone =
  (name: string): RootField =>
  (args, context) => {
    const answer = rootFields[name]?.(args, context);
    const isNone = answer === null || (Array.isArray(answer) && answer.length === 0);
    if (isNone) throw apiError('NOT_FOUND', `${name} not found`);
    return answer;
  };

/** Makes a change without confirming it. */
const changeSilently =
  (name: string): RootField =>
  (args, context) => {
    rootFields[name]?.(args, context);
    return null;
  };

/** Answers as another order API might that keeps to the same schema. The app has to get along with both. */
export const otherFields: RootFields = {
  ...rootFields,
  cart: refuseNone('cart'),
  orderPaymentState: refuseNone('orderPaymentState'),
  paymentMethodCards: refuseNone('paymentMethodCards'),

  favoriteLineItem: changeSilently('favoriteLineItem'),
  setDefaultPaymentMethod: changeSilently('setDefaultPaymentMethod'),
  submitFeedback: changeSilently('submitFeedback'),

  favoritedLineItems(args, context) {
    const favorites = rootFields.favoritedLineItems?.(args, context) as readonly unknown[];
    return favorites.length > 0 ? favorites : null;
  },

  /** The open cart has a status, too. */
  orderStatus(args, context) {
    const cart = context.world.orders.cartOf(context.session);
    const isOpen = cart !== undefined && cart.id === args.orderId;
    return isOpen
      ? { __typename: 'OrderStatus', order: orderView(cart, context) }
      : rootFields.orderStatus?.(args, context);
  },

  giftCardPurchaseHistory(args, context) {
    const history = rootFields.giftCardPurchaseHistory?.(args, context) as { giftCardOrders: readonly unknown[] };
    return history.giftCardOrders.length > 0 ? history : null;
  },
};
