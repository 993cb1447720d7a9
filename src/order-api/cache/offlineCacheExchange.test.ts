import type { OperationContext } from '@urql/core';
import { addNetworkStateListener } from 'expo-network';

import { createClient } from '../createClient';
import { checkIfUnanswered } from '../errors/errorChecks';
import { fakeOrderApi } from '../testing/fakeOrderApi';
import { entryStore } from './storage/entryStore';
import { clearOfflineStorage } from './storage/offlineStorage';

jest.mock('./storage/entryStore', () => jest.requireActual('./storage/entryStore.ts'));
jest.mock('expo-network', () => ({ addNetworkStateListener: jest.fn(() => ({ remove: () => {} })) }));

const lost = new Error('Network request failed');
const ann = { currentCustomer: { __typename: 'Customer', id: '1', firstName: 'Ann' } };
const annQuery = 'query Ann { currentCustomer { __typename id firstName } }';

const start = () => createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
/** Waits for the fake answers, and until the cache has stored them. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

function reconnect(): void {
  const [listener] = jest.mocked(addNetworkStateListener).mock.lastCall ?? [];
  listener?.({ isInternetReachable: false });
  listener?.({ isInternetReachable: true });
}

/** Subscribes to a query like a screen, and records its results. */
function open(client: ReturnType<typeof start>, query: string, context?: Partial<OperationContext>) {
  const shown: [data: unknown, error?: string][] = [];
  client.query(query, {}, context).subscribe(({ data, error }) => shown.push(error ? [data, error.message] : [data]));
  return shown;
}

beforeEach(async () => {
  // The cache stores nothing in tests, unless it is told that this is no test.
  jest.replaceProperty(process.env, 'NODE_ENV', 'development');
  await clearOfflineStorage();
});
afterEach(() => jest.restoreAllMocks());

it('shows what it knew before the API answers, after a restart too', async () => {
  fakeOrderApi({ Ann: { data: ann } });
  await start().query(annQuery, {}).toPromise();
  await settle();

  let answer = (_: object) => {};
  const api = fakeOrderApi({ Ann: () => new Promise((resolve) => (answer = resolve)) });
  const shown = open(start(), annQuery, { requestPolicy: 'cache-and-network' });
  await settle();
  expect(shown).toEqual([[ann]]);
  expect(api.names()).toEqual(['Ann']);

  const bea = { currentCustomer: { ...ann.currentCustomer, firstName: 'Bea' } };
  answer({ data: bea });
  await settle();
  expect(shown).toEqual([[ann], [bea]]);
});

it.each([
  ['the network is lost', lost, '[Network] Network request failed', true],
  ['nothing can be read', { data: null, errors: [{ message: 'Broken' }] }, '[GraphQL] Broken', true],
  [
    'one field cannot be read, nor what holds it',
    { data: { currentCustomer: null }, errors: [{ message: 'Broken', path: ['currentCustomer', 'firstName'] }] },
    '[GraphQL] Broken',
    true,
  ],
  [
    'one field alone cannot be read',
    {
      data: { currentCustomer: { ...ann.currentCustomer, firstName: null } },
      errors: [{ message: 'Broken', path: ['currentCustomer', 'firstName'] }],
    },
    '[GraphQL] Broken',
    false,
  ],
])('keeps showing what it knows, with the error, when %s', async (_, answer, error, isUnanswered) => {
  const api = fakeOrderApi({ Ann: { data: ann } });
  const client = start();
  await client.query(annQuery, {}).toPromise();
  api.answers.Ann = answer;
  const { data, error: shownError } = await client.query(annQuery, {}, { requestPolicy: 'network-only' }).toPromise();
  expect([data, shownError?.message, checkIfUnanswered(shownError)]).toEqual([ann, error, isUnanswered]);
  await settle();
  expect(await start().query(annQuery, {}, { requestPolicy: 'cache-only' }).toPromise()).toMatchObject({ data: ann });
});

it('says that a read failed as long as it leaves a gap, and asks again once it is online', async () => {
  const api = fakeOrderApi({ Ann: { data: ann }, Tastes: lost });
  const client = start();
  open(client, annQuery);
  await settle();
  const shown = open(client, 'query Tastes { currentCustomer { firstName } getPreferences { id } }');
  await settle();
  const gap = { currentCustomer: { firstName: 'Ann' }, getPreferences: null };
  expect(shown).toEqual([[gap], [gap, '[Network] Network request failed']]);

  api.answers.Ann = { data: { currentCustomer: { ...ann.currentCustomer, firstName: 'Bea' } } };
  await client.query(annQuery, {}, { requestPolicy: 'network-only' }).toPromise();
  await settle();
  const stillGap = { currentCustomer: { firstName: 'Bea' }, getPreferences: null };
  expect(shown.at(-1)).toEqual([stillGap, '[Network] Network request failed']);

  const tastes = { getPreferences: { __typename: 'CustomerPreference', id: '5' } };
  api.answers.Tastes = { data: { ...ann, ...tastes } };
  reconnect();
  await settle();
  expect(shown.at(-1)).toEqual([{ currentCustomer: { firstName: 'Ann' }, getPreferences: { id: '5' } }]);
});

it('answers all queries when several reads of the same record have failed', async () => {
  fakeOrderApi({ Ann: lost, Mail: lost });
  const client = start();
  const waiting: Record<string, boolean> = {};
  const show = (screen: string, query: string) =>
    client.query(query, {}).subscribe(({ stale, error }) => {
      waiting[screen] = stale || !error;
    });
  show('name', annQuery);
  show('mail', 'query Mail { currentCustomer { id email } }');
  await settle();
  show('name again', annQuery);
  await settle();
  expect(waiting).toEqual({ name: false, mail: false, 'name again': false });
});

it('gives a second try its own answer, whatever else fails meanwhile', async () => {
  const api = fakeOrderApi({ Ann: lost, Mail: lost, Phone: lost });
  const client = start();
  const shown = open(client, annQuery);
  await settle();
  let answer = (_: object) => {};
  api.answers.Ann = () => new Promise((resolve) => (answer = resolve));
  const secondTry = client.query(annQuery, {}, { requestPolicy: 'network-only' }).toPromise();
  for (const query of [
    'query Mail { currentCustomer { id email } }',
    'query Phone { currentCustomer { id phoneNumber } }',
  ]) {
    open(client, query);
    await settle();
  }
  answer({ data: ann });
  expect((await secondTry).data).toEqual(ann);
  expect(shown.at(-1)).toEqual([ann]);
});

it('asks again for all that is on screen once it is online, and for nothing that has been left', async () => {
  const api = fakeOrderApi({ Ann: { data: ann }, Left: { data: ann } });
  const client = start();
  await client.query('query Left { currentCustomer { firstName } }', {}).toPromise();
  open(client, annQuery);
  await settle();
  reconnect();
  await settle();
  expect(api.names()).toEqual(['Left', 'Ann', 'Ann']);
});

it.each([
  [14, ['Tastes']],
  [15, ['Ann', 'Tastes']],
])('asks again when the guest comes back to the app after %i minutes: for %j', async (minutes, repeated) => {
  const api = fakeOrderApi({ Ann: { data: ann }, Tastes: lost });
  const client = start();
  open(client, annQuery);
  open(client, 'query Tastes { getPreferences { id } }');
  await settle();
  const now = Date.now();
  for (const [state, passed] of [
    ['hidden', 0],
    ['visible', minutes],
  ] as const) {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    jest.spyOn(Date, 'now').mockReturnValue(now + passed * 60_000);
    document.dispatchEvent(new Event('visibilitychange'));
  }
  await settle();
  expect(api.names()).toEqual(['Ann', 'Tastes', ...repeated]);
});

it('fails a mutation at once without a network, and never sends it again', async () => {
  const api = fakeOrderApi({ Pay: lost });
  const pay = 'mutation Pay { submitOrderUsingPaymentMethod { __typename } }';
  const { error } = await start().mutation(pay, {}).toPromise();
  expect(error?.networkError).toBe(lost);

  reconnect();
  await settle();
  start();
  reconnect();
  await settle();
  expect(api.names()).toEqual(['Pay']);
});

it.each([
  ['', {}],
  [', while an even older question is open', { Ann: () => new Promise<object>(() => {}) }],
])('never lets an answer that was asked for earlier replace a newer one%s', async (_, older) => {
  const cart = (id: string) => ({ cart: { __typename: 'Order', id } });
  let answerLate = (_: object) => {};
  const change = { addLineItemToCart: { __typename: 'AddLineItemToCartSuccess', ...cart('new') } };
  const api = fakeOrderApi({ Cart: { data: cart('old') }, Add: { data: change }, ...older });
  const client = start();
  const query = 'query Cart { cart { id } }';
  const shown = open(client, query);
  await settle();
  if ('Ann' in older) open(client, annQuery);
  api.answers.Cart = () => new Promise((resolve) => (answerLate = resolve));
  open(client, query, { requestPolicy: 'cache-and-network' });
  await settle();
  const add = 'mutation Add { addLineItemToCart { ... on AddLineItemToCartSuccess { cart { id } } } }';
  await client.mutation(add, {}).toPromise();
  answerLate({ data: cart('old') });
  await settle();
  expect(shown.at(-1)).toEqual([{ cart: { id: 'new' } }]);
});

it('ends the first read of a screen whose answer comes after a newer one, while an even older question is open', async () => {
  let answerLate = (_: object) => {};
  const session = { session: { __typename: 'Session', csrf: 'a', isLoggedIn: true } };
  const cart = { cart: { __typename: 'Order', id: 'a' } };
  fakeOrderApi({
    Ann: () => new Promise<object>(() => {}),
    Cart: () => new Promise((resolve) => (answerLate = resolve)),
    Session: { data: session },
  });
  const client = start();
  open(client, annQuery);
  const read = client.query('query Cart { cart { id } }', {}).toPromise();
  await settle();
  await client.query('query Session { session { csrf isLoggedIn } }', {}).toPromise();
  answerLate({ data: cart });
  expect(await Promise.race([read, settle()])).toMatchObject({ data: { cart: { id: 'a' } }, stale: false });
});

it('sends no query that is limited to the cache, even after a log-out', async () => {
  const api = fakeOrderApi({ Ann: { data: ann }, LogOut: { data: { logout: { __typename: 'LogoutSuccess' } } } });
  const client = start();
  await client.query(annQuery, {}).toPromise();
  const shown = open(client, 'query Known { currentCustomer { firstName } }', { requestPolicy: 'cache-only' });
  await client.mutation('mutation LogOut { logout { __typename } }', {}).toPromise();
  await settle();
  expect(shown).toEqual([[{ currentCustomer: { firstName: 'Ann' } }], [null]]);
  expect(api.names()).toEqual(['Ann', 'LogOut']);
});

it('forgets the customer of a session that ended while the app was closed', async () => {
  const session = (isLoggedIn: boolean) => ({ data: { session: { __typename: 'Session', csrf: 'a', isLoggedIn } } });
  const api = fakeOrderApi({ Ann: { data: ann }, Session: session(true) });
  const sessionQuery = 'query Session { session { csrf isLoggedIn } }';
  const readAnn = async (client: ReturnType<typeof start>) =>
    (await client.query(annQuery, {}, { requestPolicy: 'cache-only' }).toPromise()).data;
  const client = start();
  await client.query(annQuery, {}).toPromise();
  await client.query(sessionQuery, {}).toPromise();
  expect(await readAnn(client)).toEqual(ann);
  await settle();

  expect(await readAnn(start())).toEqual(ann);
  api.answers.Session = session(false);
  const copy = await entryStore.read();
  // The API may answer before the device's storage.
  jest.spyOn(entryStore, 'read').mockImplementation(() => settle().then(() => copy));
  const next = start();
  const { data } = await next.query(sessionQuery, {}, { requestPolicy: 'network-only' }).toPromise();
  expect(data).toEqual({ session: { csrf: 'a', isLoggedIn: false } });
  expect(await readAnn(next)).toBeNull();
});

it('believes what the API tells of an order, but judges by its time what has grown old in the storage', async () => {
  const order = { __typename: 'Order', id: '1', wantedTime: '2020-03-05T12:30:00' };
  const status = { __typename: 'OrderStatus', flattenedOrderStatus: 'delivering' };
  const api = fakeOrderApi({ Status: { data: { orderStatus: { ...status, order } } } });
  const whole =
    'query Status { orderStatus(orderId: 1) { ... on OrderStatus { flattenedOrderStatus order { id wantedTime } } } }';
  const poll = 'query Poll { orderStatus(orderId: 1) { ... on OrderStatus { flattenedOrderStatus } } }';
  const read = async (client: ReturnType<typeof start>, query: string, context?: Partial<OperationContext>) =>
    (await client.query(query, {}, context).toPromise()).data?.orderStatus.flattenedOrderStatus;
  expect(await read(start(), whole)).toBe('delivering');
  await settle();

  const next = start();
  expect([await read(next, whole), await read(next, poll)]).toEqual(['completed', 'completed']);
  api.answers.Poll = { data: { orderStatus: status } };
  expect(await read(next, poll, { requestPolicy: 'network-only' })).toBe('delivering');
  expect(await read(next, whole)).toBe('delivering');
});
