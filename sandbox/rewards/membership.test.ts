/*
 * Plays customer journeys through the GraphQL API. Each signIn creates its own TestApi, and the
 * helpers it returns are bound to that one. A call to points, pay or optIn sends a new request and
 * sees what earlier calls have changed, so the order of the steps in a test matters.
 */
import { TestApi } from '../orders/testApi.ts';

function signIn(customer: string) {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, customer);
  const points = async () =>
    (await api.ask<{ points: object }>('{ loyaltyProfile { points { available pending } } }')).points;
  const pay = async () => {
    const input = {
      orderId: (await api.cart())?.id,
      paymentMethodId: '3001',
      wantedTime: '2026-03-04T12:30:00',
      pickupTip: 0,
      useCredit: false,
      includeUtensils: false,
      shouldTrackPurchase: true,
    };
    const submit = `mutation ($input: SubmitOrderUsingPaymentMethodInput!) {
      submitOrderUsingPaymentMethod(input: $input) { __typename }
    }`;
    return api.ask(submit, { input });
  };
  const optIn = (challengeId: string) =>
    api.ask(
      `mutation ($id: String!) { challengeOptInV2(challengeId: $id) { __typename ... on Challenge { status } } }`,
      { id: challengeId },
    );
  return { api, points, pay, optIn };
}

test('an order pays its points and counts for a challenge once the guest has it; a reward costs them', async () => {
  const { api, points, pay, optIn } = signIn('regular');
  expect(await points()).toEqual({ available: 1240, pending: 0 });
  expect(await optIn('three-orders')).toEqual({ __typename: 'Challenge', status: 'STARTED' });
  expect(await optIn('three-orders')).toEqual({ __typename: 'LoyaltyOptInFailed' });

  await api.addDish('north-pier-101');
  await api.addDish('cloudy-lemonade-101');
  await api.ask('mutation { applyReward(input: { orderId: "", rewardId: "5101" }) { __typename } }');
  // Only the first line is expected to earn: one point for each 10 of its cost, rounded down, so
  // 1295 would give 129.
  const earned = Math.floor(((await api.cart())?.lineItems[0]?.perItemCost ?? 0) / 10);
  await pay();
  // The reward has already cost 400 points, from 1240 to 840, while the order's own points wait
  // until the guest has it.
  expect(await points()).toEqual({ available: 840, pending: earned });

  // Progress follows the world's clock, so moving it past the pickup time is enough to complete
  // the order.
  api.world.clock.set(new Date('2026-03-04T18:00:00Z'));
  expect(await points()).toEqual({ available: 840 + earned, pending: 0 });
  // Takes the first of the list, which works because three-orders stands first in challengeRules.
  const [challenge] = await api.ask<object[]>('{ challenges { id status progress } }');
  expect(challenge).toEqual({ id: 'three-orders', status: 'IN_PROGRESS', progress: 1 });
});

test('a customer who has left the programme has nothing of it until they join again', async () => {
  const { api, points, optIn } = signIn('left');
  // The argument brings the start of the query with its opening brace; the closing braces are
  // here.
  const readTier = (field: string) => api.ask(`${field} { loyaltyId tier { nameV2 } } }`);
  expect(await readTier('{ loyaltyProfile')).toEqual({
    loyaltyId: 'loyalty-1004',
    tier: { nameV2: 'REWARDS_OPTED_OUT' },
  });
  expect(await optIn('three-orders')).toEqual({ __typename: 'LoyaltyOptInFailed' });
  expect(await readTier('mutation { optInFreeTierV2')).toMatchObject({ tier: { nameV2: 'REWARDS_BASE' } });
  expect(await optIn('three-orders')).toMatchObject({ status: 'STARTED' });
  expect(await points()).toEqual({ available: 0, pending: 0 });
});

test('the history comes in pages that together are all of it', async () => {
  const { api } = signIn('regular');
  const readPage = (page: number) =>
    api.ask<{ pointHistoryEntries: { id: string }[]; pagination: { total: number; last: number } }>(
      `query ($page: Int!) { pointHistoryForUser(page: $page, take: 10) {
        ... on PointHistoryForUserSuccess { pointHistoryEntries { id } pagination { total last } }
      } }`,
      { page },
    );
  const { pagination } = await readPage(1);
  // Asks for one page more than the last: if that is 3, it reads pages 1 to 4. An extra page that
  // repeated entries would fail the check on the length, and a missing entry would fail the check
  // on the set.
  const pages = await Promise.all(Array.from({ length: pagination.last + 1 }, (_, index) => readPage(index + 1)));
  const ids = pages.flatMap(({ pointHistoryEntries }) => pointHistoryEntries.map(({ id }) => id));
  expect(new Set(ids).size).toBe(pagination.total);
  expect(ids).toHaveLength(pagination.total);
});
