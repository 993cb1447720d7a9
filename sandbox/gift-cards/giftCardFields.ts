import { refusal } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import type { Customer } from '../people/customer.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import type { GiftCardOrder, GiftCardPurchase } from './giftCards.ts';

export const readCardNumber = (typed: string) => typed.replaceAll(/[\s-]/g, '');

function giftCardBalance({ id, credits }: Customer) {
  const balance = credits
    .filter(({ giftCard }) => giftCard)
    .reduce((sum, { remainingAmount }) => sum + remainingAmount, 0);
  return { __typename: 'GiftCardBalance', customerId: id, giftCardBalance: balance };
}

/** Turns the card's value into credit, which the customer can use for every order. */
export function redeemGiftCard(typed: string, regCode: string | null, context: ApiContext) {
  const { clock, giftCards, ids, people } = context.world;
  const customer = signedInCustomer(context);
  const number = readCardNumber(typed);
  const card = giftCards.find(number);
  const isTaken = people.customers.some(({ credits }) => credits.some(({ giftCard }) => giftCard === number));
  if (!card || card.regCode !== regCode?.trim()) return refusal('InvalidGiftCardError', 'This card is unknown.');
  if (card.isTaken || isTaken) {
    return refusal('GiftCardAssociatedWithAnotherAccountError', 'This card has been redeemed before.');
  }
  if (card.balance === 0) return refusal('NoBalanceGiftCardError', 'Nothing is left on this card.');
  customer.credits.push({
    id: ids.next(),
    title: 'Gift card',
    description: `Card ending in ${number.slice(-4)}`,
    amount: card.balance,
    remainingAmount: card.balance,
    creditType: 'ALL_NATIVE_STOREFRONTS',
    createdAt: clock.now().toISOString(),
    expiresAt: null,
    giftCard: number,
  });
  return giftCardBalance(customer);
}

function orderView({ id, purchasedAt, deliveryMethods, isAsap, deliveryDateTime, ...order }: GiftCardOrder) {
  return {
    __typename: 'GiftCardOrderDetail',
    id,
    purchasedAt: purchasedAt.toISOString(),
    deliveryDetail: { deliveryMethods, isAsap, deliveryDateTime: deliveryDateTime || null },
    userGiftCards: [
      {
        id: `card-${id}`,
        balance: order.balance,
        assetId: order.assetId,
        recipientName: order.recipientName,
        recipientEmail: order.recipientEmail || null,
        message: order.message,
        redemptionToken: order.token,
      },
    ],
  };
}

/** Tells why this gift card can't be bought; undefined when it can. */
function findProblem(purchase: GiftCardPurchase, context: ApiContext): string | undefined {
  const { balance, recipientName, recipientEmail, deliveryMethods, isAsap, deliveryDateTime } = purchase;
  const isMailed = deliveryMethods.includes('EMAIL');
  if (balance < 1000 || balance > 20_000) return 'A gift card holds between $10 and $200.';
  if (!recipientName?.trim()) return 'Nobody is named to get it.';
  if (isMailed && !/^\S+@\S+\.\S+$/.test(recipientEmail ?? '')) return 'An e-mail needs an address.';
  const isLate = !isAsap && !(Date.parse(deliveryDateTime ?? '') > context.world.clock.now().getTime());
  return isLate ? 'This hour has passed.' : undefined;
}

function startPayment(purchase: GiftCardPurchase & { shouldSetupFutureUsage?: boolean | null }, context: ApiContext) {
  const { giftCards, ids, payments } = context.world;
  const customer = signedInCustomer(context);
  if (findProblem(purchase, context)) return null;
  const orderId = ids.next();
  const { id, secret } = payments.start({
    orderId,
    orderType: 'giftcard:order',
    customer,
    amount: purchase.balance,
    keepsCard: purchase.shouldSetupFutureUsage ?? false,
    deliver() {
      giftCards.place(orderId, purchase, customer);
      return null;
    },
  });
  return { id, secret, orderId };
}

function buyAtOnce(purchase: GiftCardPurchase & { paymentMethodId: string }, context: ApiContext) {
  const { giftCards, ids, payments } = context.world;
  const customer = signedInCustomer(context);
  const problem = findProblem(purchase, context);
  if (problem) return refusal('SubmitGiftCardOrderError', problem);
  const method = payments.findMethod(purchase.paymentMethodId, customer);
  if (!method) return refusal('SubmitGiftCardOrderPaymentError', 'There is no such card.');
  const orderId = ids.next();
  const error = payments.charge({ orderId, customer, amount: purchase.balance }, method);
  if (error) return refusal('SubmitGiftCardOrderPaymentError', error.message);
  return orderView(giftCards.place(orderId, purchase, customer));
}

export const giftCardFields: RootFields = {
  giftCardBalance: (_, context) => giftCardBalance(signedInCustomer(context)),
  redeemGiftCard: ({ code, regCode = null }, context) => redeemGiftCard(code, regCode, context),

  createGiftCardPaymentIntent: ({ input }, context) => startPayment(input, context),
  submitGiftCardOrderUsingPaymentMethod: ({ input }, context) => buyAtOnce(input, context),

  giftCardPurchaseHistory(_, context) {
    const { giftCards, payments } = context.world;
    payments.settle();
    return { giftCardOrders: giftCards.ordersOf(signedInCustomer(context)).map(orderView) };
  },

  giftCardOrderDetail({ orderId }, context) {
    const { giftCards, payments } = context.world;
    payments.settle();
    const order = giftCards.ordersOf(signedInCustomer(context)).find(({ id }) => id === orderId);
    return order ? orderView(order) : refusal('GiftCardOrderNotFoundError', 'There is no such order.');
  },

  giftCardRedemptionDetail({ id }, { world }) {
    const order = world.giftCards.findByToken(id);
    if (!order) return refusal('GiftCardNotFoundError', 'There is no such gift card.');
    const { card, message, senderName, ...gift } = order;
    return {
      ...gift,
      __typename: 'GiftCardRedemptionDetailSuccess',
      senderName: senderName ?? '',
      recipientName: gift.recipientName ?? '',
      recipientMessage: message,
      cardNumber: card.number,
      cardRegCode: card.regCode,
      redeemId: Buffer.from(`${card.number}:${card.regCode}`).toString('base64url'),
    };
  },
};
