/*
 * Tests receipts through the API's own queries, from reading one to having its points. Each test
 * builds its own TestApi, so claims don't carry over. Signing in changes the customer behind the
 * same api.csrf session, which lets one test look at a receipt through several customers' eyes.
 */
import { TestApi } from '../orders/testApi.ts';

const read = `query ($id: String!) { receipt(id: $id) {
  __typename ... on Receipt { isClaimed order { id total wantedTime orderType restaurant { zipCode } } }
} }`;
const claim = `mutation ($input: IdentifyAndClaimInStoreOrderInput!) {
  identifyAndClaimInStoreOrder(input: $input) { __typename }
}`;

interface ReceiptAnswer {
  __typename: string;
  isClaimed: boolean;
  order: { id: string; total: number; wantedTime: string; orderType: string; restaurant: { zipCode: string } };
}

/** Reads a receipt's facts, in the form in which the app sends them. */
async function factsOf(api: TestApi, id: string) {
  // Works without signing in, but only while nobody owns the receipt: afterwards others get a
  // refusal that has no order.
  const { order } = await api.ask<ReceiptAnswer>(read, { id });
  return { orderId: order.id, restaurantZip: order.restaurant.zipCode, date: order.wantedTime, total: order.total };
}

const points = (api: TestApi) =>
  api.ask<{ points: { available: number } }>('{ loyaltyProfile { points { available } } }');

test('a receipt brings its points once, to one customer, and one receipt a day', async () => {
  const api = new TestApi();
  // Both are read before the claims, while the receipts are still open to anyone.
  const [first, second] = [await factsOf(api, 'r1'), await factsOf(api, 'r2')];
  expect(first).toMatchObject({ date: '2026-03-03T12:40:00-06:00', total: 1999 });
  api.world.people.signInAs(api.csrf, 'new');
  expect(await points(api)).toMatchObject({ points: { available: 0 } });

  expect(await api.ask(claim, { input: first })).toEqual({ __typename: 'IdentifyAndClaimInStoreOrderSuccess' });
  expect(await points(api)).toMatchObject({ points: { available: 180 } });
  expect(await api.ask(read, { id: 'r1' })).toMatchObject({ isClaimed: true, order: { orderType: 'IN_STORE' } });
  // The day limit would apply as well, but the owner is checked first.
  expect(await api.ask(claim, { input: first })).toEqual({ __typename: 'ReceiptAlreadyClaimedError' });
  expect(await api.ask(claim, { input: second })).toEqual({ __typename: 'TimeRestrictionError' });

  // Exactly one day is enough: a claim blocks the next only if it is later than the same time
  // yesterday.
  api.world.clock.advance(24 * 60);
  expect(await api.ask(claim, { input: second })).toEqual({ __typename: 'IdentifyAndClaimInStoreOrderSuccess' });
  api.world.people.signInAs(api.csrf, 'premium');
  expect(await api.ask(read, { id: 'r1' })).toEqual({ __typename: 'ReceiptAlreadyClaimed' });
});

test('a customer who types a receipt in has to have it', async () => {
  const api = new TestApi();
  const facts = await factsOf(api, 'r1');
  api.world.people.signInAs(api.csrf, 'regular');
  // Changes one fact at a time, so each has to be checked for its row to fail. The total is a
  // single cent off; 0 would pass as unknown.
  for (const wrong of [{ orderId: '1' }, { restaurantZip: '10013' }, { date: '2026-03-04' }, { total: 1998 }]) {
    expect(await api.ask(claim, { input: { ...facts, ...wrong } })).toEqual({ __typename: 'TransactionNotFoundError' });
  }
  // Midnight at another offset is a different moment from 12:40-06:00, yet the first ten
  // characters name the same day.
  const typed = { ...facts, date: '2026-03-03T00:00:00-05:00' };
  expect(await api.ask(claim, { input: typed })).toEqual({ __typename: 'IdentifyAndClaimInStoreOrderSuccess' });
});

// r1 to r3 are the found receipts, and r3 is 32 days old, past the limit of 30. r4 is an in-store
// visit of the regular customer, who therefore owns it, and the numbering ends there.
test.each([
  ['r3', null, { __typename: 'ExpiredReceipt' }],
  ['r4', null, { __typename: 'ReceiptAlreadyClaimed' }],
  ['r4', 'regular', { __typename: 'Receipt', isClaimed: true }],
  ['r5', null, { __typename: 'ReceiptNotFound' }],
])('%s reads for %s as %j', async (id, customer, answer) => {
  const api = new TestApi();
  if (customer) api.world.people.signInAs(api.csrf, customer);
  expect(await api.ask(read, { id })).toMatchObject(answer);
});

test('a customer who shows the code at the till has the points at once', async () => {
  const api = new TestApi();
  const { world } = api;
  api.world.people.signInAs(api.csrf, 'new');
  const { customer } = world.people.sessionFor(api.csrf);
  // Borrows the restaurant and dishes of r1, the first receipt as long as none has been issued,
  // hence the same total of 1999 and the same 180 points.
  const [sample] = world.receipts.all;
  const { restaurant, lineItems } = sample?.order ?? {};
  if (!restaurant || !lineItems) throw new Error('There is no receipt.');
  // Passing the customer makes them the owner at once, with no claim. The receipt's id comes from
  // the order's number: "7" gives "r7".
  const { id } = world.receipts.issueReceipt({ orderId: '7', restaurant, lineItems, customer });
  expect(await api.ask(read, { id })).toMatchObject({ isClaimed: true, order: { total: 1999 } });
  expect(await points(api)).toMatchObject({ points: { available: 180 } });
});
