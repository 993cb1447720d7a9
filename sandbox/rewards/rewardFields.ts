/*
 * Puts rewards into a bag, takes them out and redeems typed codes. Each resolver runs inside
 * answer with the name of its response union. Most refusals are returned as values, while a bag
 * that doesn't match or an empty code throws Refused. Both changes to a bag pass through openCart
 * first, and both success answers carry the order as it then stands.
 */
import { readCardNumber, redeemGiftCard } from '../gift-cards/giftCardFields.ts';
import { refusal } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { checkUnlocked } from '../orders/cartChecks.ts';
import { isGuestAt } from '../orders/groupOrders.ts';
import { rewardedCart } from '../orders/ledgerOf.ts';
import { orderView } from '../orders/orderView.ts';
import { answer, Refused } from '../orders/refused.ts';
import { soonestTime } from '../orders/wantedTimes.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { pointsOf } from './points.ts';
import { promoCodes } from './rewardRules.ts';
import { checkIfExpired, earnReward, failuresOf, findReward } from './rewards.ts';

interface RewardInput {
  orderId: string;
  rewardId: string;
}

const notApplied = (reasons: { failureCode?: string; failureReasons?: readonly string[]; failureMetadata?: object }) =>
  Object.assign(refusal('RewardNotApplied', 'This reward can’t be used for this order.'), reasons);

/**
 * Works on the session's own cart and never looks one up by the id. The id only confirms that the
 * caller means the same bag, and an empty id skips that check. Because a mismatch throws, callers
 * can use the result without testing for null.
 */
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
  if (!customer.memberSince) return notApplied({ failureCode: 'LOYALTY_NOT_PROCESSED' });
  // A guest of a group order can't use a reward, because the host pays.
  if (isGuestAt(cart, customer)) return notApplied({ failureCode: 'REWARD_NOT_APPLICABLE' });
  const reward = findReward(customer, rewardId);
  if (!reward) return notApplied({ failureCode: 'REWARD_NOT_FOUND' });
  if (checkIfExpired(customer, rewardId, world.clock.now())) return notApplied({ failureCode: 'REWARD_EXPIRED' });
  // Pending points don't help here, and a reward without a price needs 0 points.
  if ((reward.points ?? 0) > pointsOf(customer, world).available)
    return notApplied({ failureCode: 'REWARD_NOT_APPLICABLE' });
  const { channel: requiredChannel = null, days: requiredDays = null } = reward.rule;
  const failureReasons = failuresOf(reward.rule, rewardedCart(cart), soonestTime(cart, world));
  if (failureReasons.length > 0) {
    return notApplied({ failureReasons, failureMetadata: { requiredChannel, requiredDays } });
  }
  // Replaces a reward that is already in the bag, so a bag holds one at most. No point entry is
  // written here.
  cart.reward = reward;
  return { __typename: 'ApplyRewardSuccess', order: orderView(cart, context) };
}

function redeemPromoCode(typed: string, context: ApiContext) {
  const { clock, ids } = context.world;
  const customer = signedInCustomer(context);
  const code = typed.trim().toUpperCase();
  // The keys of promoCodes have to be in upper case, because the typed text is converted: " spring
  // " looks up SPRING. Only the object's own keys count, not inherited names.
  const rule = Object.hasOwn(promoCodes, code) ? promoCodes[code] : undefined;
  if (!code) throw new Refused('ValidationError', 'Please enter a code.', 'code');
  if (!rule) return refusal('InvalidPromoCode', 'This code is unknown, or it has ended.');
  if (customer.usedCodes.includes(code)) return refusal('PromoCodeAlreadyApplied', 'You have used this code before.');
  // Comes after the checks, so a refused code isn't used up. This mark is what blocks a second try
  // by the same customer.
  customer.usedCodes.push(code);
  earnReward(customer, ids.next(), rule, clock.now());
  return { __typename: 'SubmitPromoCodeSuccessV2', success: true };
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
      const card = context.world.giftCards.find(readCardNumber(input.code));
      // Without a matching card the text is taken as a promo code, and the answers of
      // redeemPromoCode apply.
      if (!card) return redeemPromoCode(input.code, context);
      // This input has no field for the registration code.
      const { __typename, message } = { message: '', ...redeemGiftCard(input.code, card.regCode, context) };
      // Translates the gift card's result into this union: a balance means success, and any other
      // result becomes InvalidPromoCode with the message it brought.
      return __typename === 'GiftCardBalance'
        ? { __typename: 'SubmitGiftCardCodeSuccess', success: true }
        : refusal('InvalidPromoCode', message);
    }),
};
