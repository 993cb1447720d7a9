/*
 * Serves the loyalty programme to the signed-in customer: the profile with points and rewards, the
 * challenges, joining, and the point history. Points, rewards and challenges come from the rewards
 * modules, while the resolvers here change only the customer's own membership date, accepted
 * challenges and seen mark. A null memberSince means that the customer isn't a member and gets no
 * challenges.
 */
import type { Payment } from '../in-store/till.ts';
import { refusal } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { challengeViews } from '../rewards/challenges.ts';
import { countedOrders, expiringPoints, pointEntriesOf, pointsOf } from '../rewards/points.ts';
import { rewardViews } from '../rewards/rewardViews.ts';
import type { Customer } from './customer.ts';
import { signedInCustomer } from './signedInCustomer.ts';

interface TokenArguments {
  purpose: 'IDENTIFY' | 'PAYMENT';
  paymentMetadata?: Payment;
}

const noPayment: Payment = { paymentMethodId: '', useCredit: false };

/**
 * The id is derived from the name: REWARDS_BASE becomes rewards-base.
 */
const tier = (nameV2: string) => ({ id: nameV2.toLowerCase().replaceAll('_', '-'), nameV2, name: nameV2 });

function profileView(customer: Customer, context: ApiContext) {
  const { id, memberSince, premiumUntil } = customer;
  const { clock } = context.world;
  const rewards = rewardViews(customer, context);
  return {
    customerId: id,
    // A customer who leaves the programme keeps the number.
    loyaltyId: `loyalty-${id}`,
    joinDate: memberSince?.toISOString() ?? null,
    points: pointsOf(customer, context.world),
    tier: tier(memberSince ? 'REWARDS_BASE' : 'REWARDS_OPTED_OUT'),
    tierStatus: memberSince && { id: `tier-status-${id}`, name: 'ACTIVE' },
    rewardsPremiumStatus: {
      isActive: premiumUntil !== null && premiumUntil > clock.now(),
      expirationDate: premiumUntil?.toISOString() ?? null,
    },
    rewards: rewards.earned,
    pointsRewards: rewards.forPoints,
    // A function and not a value, so that a token is issued only when a query asks for this field,
    // with the field's own arguments. For IDENTIFY the till gets null, even if paymentMetadata was
    // sent.
    customerToken: ({ purpose, paymentMetadata = noPayment }: TokenArguments) =>
      context.world.till.issueToken(customer, purpose === 'PAYMENT' ? paymentMetadata : null),
  };
}

const challengesOf = (customer: Customer, context: ApiContext) =>
  customer.memberSince ? challengeViews(customer, countedOrders(customer, context.world), context) : [];

export const loyaltyFields: RootFields = {
  loyaltyProfile: (_, context) => profileView(signedInCustomer(context), context),

  hasUnseenChallenges: (_, context) => {
    const customer = signedInCustomer(context);
    // Asking this doesn't mark anything as seen. A customer who has left the programme gets false,
    // as the list is then empty.
    return { hasUnseenChallenges: !customer.hasSeenChallenges && challengesOf(customer, context).length > 0 };
  },

  challenges: (_, context) => {
    const customer = signedInCustomer(context);
    // Fetching the list is what marks the challenges as seen, even when it is empty.
    customer.hasSeenChallenges = true;
    return challengesOf(customer, context);
  },

  challengeOptInV2: ({ challengeId }, context) => {
    const customer = signedInCustomer(context);
    // Called twice: first to check the status, then after the change, so that the answer is built
    // from the updated takenChallenges.
    const find = () => challengesOf(customer, context).find(({ id }) => id === challengeId);
    const challenge = find();
    if (!challenge) return refusal('LoyaltyOptInFailed', 'There is no such offer for you.');
    // Keeps the first acceptance date, which a second opt-in would otherwise overwrite.
    if (challenge.status !== 'NOT_STARTED') return refusal('LoyaltyOptInFailed', 'You have started this offer before.');
    customer.takenChallenges.set(challenge.id, context.world.clock.now());
    return find();
  },

  optInFreeTierV2: (_, context) => {
    const customer = signedInCustomer(context);
    // An existing date is kept, so opting in again doesn't restart the membership.
    customer.memberSince ??= context.world.clock.now();
    return profileView(customer, context);
  },

  pointHistoryForUser: ({ page, take }, context) => {
    const customer = signedInCustomer(context);
    if (page < 1 || take < 1) return refusal('PointHistoryForUserError', 'There is no such page.');
    const entries = pointEntriesOf(customer, context.world);
    // Pages count from 1: page 2 with take 10 shows the entries at indexes 10 to 19. A page past
    // the end is empty, not refused.
    const shown = entries.slice((page - 1) * take, page * take);
    return {
      __typename: 'PointHistoryForUserSuccess',
      pointHistoryEntries: shown.map(({ at, ...entry }) => ({ ...entry, date: at.toISOString() })),
      pointExpirationEntries: expiringPoints(customer, context.world.clock.now()),
      pagination: { page, take, total: entries.length, last: Math.max(0, Math.ceil(entries.length / take) - 1) },
    };
  },
};
