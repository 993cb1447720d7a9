import { refusal } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { checkUnlocked } from '../orders/cartChecks.ts';
import { rewardedBag } from '../orders/ledgerOf.ts';
import { orderView } from '../orders/orderView.ts';
import { answer, Refused } from '../orders/refused.ts';
import { soonestTime } from '../orders/wantedTimes.ts';
import type { Customer } from '../people/customer.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { giftCards, promoCodes } from './rewardRules.ts';
import { checkIfExpired, earnReward, failuresOf, findReward } from './rewards.ts';

interface RewardInput {
  orderId: string;
  rewardId: string;
}

const notApplied = (reasons: { failureCode?: string; failureReasons?: readonly string[]; failureMetadata?: object }) =>
  Object.assign(refusal('RewardNotApplied', 'This reward can’t be used for this order.'), reasons);

function openCart(orderId: string, context: ApiContext) {
  const cart = context.world.orders.cartOf(context.session);
  if (!cart || (orderId && cart.id !== orderId)) {
    throw new Refused('ValidationError', 'This bag has changed. Please look at it again.', 'orderId');
  }
  checkUnlocked(cart, context);
  return cart;
}

function applyReward({ orderId, rewardId }: RewardInput, context: ApiContext) {
  const { world } = context;
  const customer = signedInCustomer(context);
  const cart = openCart(orderId, context);
  const reward = findReward(customer, rewardId);
  if (!reward) return notApplied({ failureCode: 'REWARD_NOT_FOUND' });
  if (checkIfExpired(customer, rewardId, world.clock.now())) return notApplied({ failureCode: 'REWARD_EXPIRED' });
  if ((reward.points ?? 0) > customer.points) return notApplied({ failureCode: 'REWARD_NOT_APPLICABLE' });
  const { channel: requiredChannel = null, days: requiredDays = null } = reward.rule;
  const failureReasons = failuresOf(reward.rule, rewardedBag(cart), soonestTime(cart, world));
  if (failureReasons.length > 0) {
    return notApplied({ failureReasons, failureMetadata: { requiredChannel, requiredDays } });
  }
  cart.reward = reward;
  return { __typename: 'ApplyRewardSuccess', order: orderView(cart, context) };
}

function redeemPromoCode(typed: string, context: ApiContext) {
  const { clock, ids } = context.world;
  const customer = signedInCustomer(context);
  const code = typed.trim().toUpperCase();
  const rule = Object.hasOwn(promoCodes, code) ? promoCodes[code] : undefined;
  if (!code) throw new Refused('ValidationError', 'Please enter a code.', 'code');
  if (!rule) return refusal('InvalidPromoCode', 'This code is unknown, or it has ended.');
  if (customer.usedCodes.includes(code)) return refusal('PromoCodeAlreadyApplied', 'You have used this code before.');
  customer.usedCodes.push(code);
  earnReward(customer, ids.next(), rule, clock.now());
  return { __typename: 'SubmitPromoCodeSuccessV2', success: true };
}

const readCardNumber = (typed: string) => typed.replaceAll(/[\s-]/g, '');

function giftCardBalance({ id, credits }: Customer) {
  const balance = credits
    .filter(({ giftCard }) => giftCard)
    .reduce((sum, { remainingAmount }) => sum + remainingAmount, 0);
  return { __typename: 'GiftCardBalance', customerId: id, giftCardBalance: balance };
}

/** The card's value becomes credit, which every order can use. */
function redeemGiftCard(typed: string, regCode: string | null, context: ApiContext) {
  const { clock, ids, people } = context.world;
  const customer = signedInCustomer(context);
  const giftCard = readCardNumber(typed);
  const record = Object.hasOwn(giftCards, giftCard) ? giftCards[giftCard] : undefined;
  const isTaken = people.customers.some(({ credits }) => credits.some((credit) => credit.giftCard === giftCard));
  if (!record || record.regCode !== regCode?.trim()) return refusal('InvalidGiftCardError', 'This card is unknown.');
  if (record.isTaken || isTaken) {
    return refusal('GiftCardAssociatedWithAnotherAccountError', 'This card has been redeemed before.');
  }
  if (record.balance === 0) return refusal('NoBalanceGiftCardError', 'Nothing is left on this card.');
  customer.credits.push({
    id: ids.next(),
    title: 'Gift card',
    description: `Card ending in ${giftCard.slice(-4)}`,
    amount: record.balance,
    remainingAmount: record.balance,
    creditType: 'ALL_NATIVE_STOREFRONTS',
    createdAt: clock.now().toISOString(),
    expiresAt: null,
    giftCard,
  });
  return giftCardBalance(customer);
}

export const rewardFields: RootFields = {
  applyReward: ({ input }, context) => answer('ApplyRewardResponseUnion', () => applyReward(input, context)),

  removeReward: ({ input }, context) =>
    answer('RemoveRewardResponseUnion', () => {
      const cart = openCart(input.orderId, context);
      if (!cart.reward) return refusal('RewardNotRemoved', 'There is no reward in this bag.');
      cart.reward = null;
      return { __typename: 'RemoveRewardSuccess', order: orderView(cart, context) };
    }),

  submitPromoCode: ({ input }, context) =>
    answer('SubmitPromoCodeResponseUnion', () => redeemPromoCode(input.code, context)),

  submitPromoOrGiftCardCode: ({ input }, context) =>
    answer('SubmitPromoOrGiftCardCodeResponseUnion', () => {
      const card = giftCards[readCardNumber(input.code)];
      if (!card) return redeemPromoCode(input.code, context);
      // The field has no room for the registration code.
      const { __typename, message } = { message: '', ...redeemGiftCard(input.code, card.regCode, context) };
      return __typename === 'GiftCardBalance'
        ? { __typename: 'SubmitGiftCardCodeSuccess', success: true }
        : refusal('InvalidPromoCode', message);
    }),

  giftCardBalance: (_, context) => giftCardBalance(signedInCustomer(context)),
  redeemGiftCard: ({ code, regCode = null }, context) => redeemGiftCard(code, regCode, context),
};
