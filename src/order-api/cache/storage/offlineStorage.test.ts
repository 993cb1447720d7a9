import { createClient } from '../../createClient';
import { fakeOrderApi } from '../../testing/fakeOrderApi';
import { fieldsByType } from '../schema';
import { entryStore } from './entryStore';
import { clearOfflineStorage, openOfflineStorage, secretFields } from './offlineStorage';

jest.mock('./entryStore', () => jest.requireActual('./entryStore.ts'));

const settle = () => new Promise((resolve) => setTimeout(resolve, 20));
const readCopy = () => openOfflineStorage(() => {}).readData();

beforeEach(async () => {
  jest.replaceProperty(process.env, 'NODE_ENV', 'development');
  await clearOfflineStorage();
});
afterEach(() => jest.restoreAllMocks());

it.each([
  ['query', 'session { csrf isLoggedIn }', { session: { __typename: 'Session', csrf: 'HUSH', isLoggedIn: true } }],
  ['query', 'chatToken { token }', { chatToken: { __typename: 'ChatToken', token: 'HUSH' } }],
  [
    'query',
    'customerPaymentInfo { id paymentEphemeralKey paymentSessionId }',
    {
      customerPaymentInfo: {
        __typename: 'CustomerPaymentInfo',
        id: '1',
        paymentEphemeralKey: 'HUSH',
        paymentSessionId: 'HUSH',
      },
    },
  ],
  [
    'query',
    'orderPaymentState(orderId: "1", orderType: "x.y") { id paymentIntentSecret }',
    { orderPaymentState: { __typename: 'OrderPaymentState', id: '1', paymentIntentSecret: 'HUSH' } },
  ],
  [
    'query',
    'loyaltyProfile { customerId customerToken(purpose: PAYMENT) { ... on LoyaltyAccessToken { token expiresAt } } }',
    {
      loyaltyProfile: {
        __typename: 'LoyaltyProfile',
        customerId: '1',
        customerToken: { __typename: 'LoyaltyAccessToken', token: 'HUSH', expiresAt: null },
      },
    },
  ],
  [
    'query',
    'giftCardRedemptionDetail(id: "HUSH") { ... on GiftCardRedemptionDetailSuccess { balance cardNumber cardRegCode } }',
    {
      giftCardRedemptionDetail: {
        __typename: 'GiftCardRedemptionDetailSuccess',
        balance: 500,
        cardNumber: 'HUSH',
        cardRegCode: 'HUSH',
      },
    },
  ],
  [
    'mutation',
    'createOrderPaymentIntent { id secret }',
    { createOrderPaymentIntent: { __typename: 'OrderPaymentIntent', id: '1', secret: 'HUSH' } },
  ],
  [
    'mutation',
    'createSetupIntent { customerId customerSessionClientSecret setupIntentSecret }',
    {
      createSetupIntent: {
        __typename: 'CreateSetupIntent',
        customerId: '1',
        customerSessionClientSecret: 'HUSH',
        setupIntentSecret: 'HUSH',
      },
    },
  ],
] as const)('gives a %s its secrets in %s, and stores none of them', async (kind, selection, answer) => {
  const known = { currentCustomer: { __typename: 'Customer', id: '7' } };
  fakeOrderApi({ Secret: { data: answer }, Known: { data: known } });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const { data } = await client[kind](`${kind} Secret { ${selection} }`, {}).toPromise();
  await client.query('query Known { currentCustomer { id } }', {}).toPromise();
  await settle();
  expect(JSON.stringify(data)).toContain('HUSH');
  const stored = JSON.stringify(await entryStore.read());
  expect(stored).toContain('Customer:7');
  expect(stored).not.toContain('HUSH');
});

it('knows every secret of the order API by name', () => {
  const smell = /secret|token|csrf|password|ephemeral|regcode|cardnumber/i;
  const found = [...fieldsByType].flatMap(([type, fields]) =>
    fields.filter((field) => smell.test(field)).map((field) => [type, field]),
  );
  // These two fields hold no secret themselves. They lead to records with secrets.
  const leads = ['chatToken', 'customerToken'];
  const secrets: Record<string, string[]> = secretFields;
  expect(found.filter(([type = '', field = '']) => !leads.includes(field) && !secrets[type]?.includes(field))).toEqual(
    [],
  );
});

it('drops what no query leads to any more', async () => {
  await entryStore.write({
    'Query.currentCustomer': ':"Customer:1"',
    'Customer:1.addresses': ':["Address:2.1",null,["Address:3"]]',
    'Address:2%2e1.id': '"2.1"',
    'Customer:9.firstName': '"Zoe"',
  });
  const known = await readCopy();
  expect(Object.keys(known)).toEqual(['Query.currentCustomer', 'Customer:1.addresses', 'Address:2%2e1.id']);
  expect(Object.keys(await entryStore.read())).not.toContain('Customer:9.firstName');
});

it.each([
  ['what is too much', 1, ['Query.cart', 'Query.menu(new)', 'Query.menu(old)']],
  ['what nobody has asked for in a month', 40, ['Query.cart', 'Query.menu(new)']],
])('drops the oldest answers first: %s', async (_, daysBetween, kept) => {
  const dishes = (name: string, count: number) => {
    const keys = Array.from({ length: count }, (__, index) => `Dish:${name}-${index}`);
    return {
      [`Query.menu(${name})`]: `:${JSON.stringify(keys)}`,
      ...Object.fromEntries(keys.map((key) => [`${key}.id`, '1'])),
    };
  };
  // The tests' storage needs seconds for this many entries, so memory replaces it.
  const stored = await entryStore.read();
  jest.spyOn(entryStore, 'read').mockImplementation(async () => ({ ...stored }));
  jest.spyOn(entryStore, 'write').mockImplementation(async (changes) => void Object.assign(stored, changes));
  const storage = openOfflineStorage(() => {});
  await storage.writeData({ 'Query.cart': 'null' });
  for (const [index, name] of ['oldest', 'old', 'new'].entries()) {
    jest.spyOn(Date, 'now').mockReturnValue(index * daysBetween * 24 * 60 * 60_000);
    await storage.writeData(dishes(name, 12_000));
  }
  const known = Object.keys(await readCopy());
  expect(known.filter((name) => name.startsWith('Query.'))).toEqual(kept);
  expect(known).toHaveLength((kept.length - 1) * 12_001 + 1);
  expect(stored['Dish:oldest-0.id']).toBeUndefined();
});

it('keeps what comes after a visit with a clock that was far ahead', async () => {
  const storage = openOfflineStorage(() => {});
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60 * 24 * 60 * 60_000);
  await storage.writeData({ 'Query.menu(then)': 'null' });
  clock.mockRestore();
  await storage.writeData({ 'Query.menu(now)': 'null' });
  expect(Object.keys(await readCopy()).sort()).toEqual(['Query.menu(now)', 'Query.menu(then)']);
});

it.each([
  ['another version of the app', { version: '0.1' }],
  ['a damaged value', { 'Query.isOpen': 'tru' }],
  ['a damaged link', { 'Query.isOpen': ':"Restaurant:' }],
])('begins anew with %s', async (_, entry) => {
  await entryStore.write({ 'Query.cart': 'null', ...entry });
  expect(await readCopy()).toEqual({});
  expect(Object.keys(await entryStore.read())).toEqual(['version']);
});

it('takes nothing more from a client that was replaced', async () => {
  const old = openOfflineStorage(() => {});
  await clearOfflineStorage();
  await old.writeData({ 'Query.cart': 'null' });
  expect(await readCopy()).toEqual({});
});

it.each([
  ['deleted', 'clear', () => clearOfflineStorage()],
  ['changed', 'write', () => openOfflineStorage(() => {}).writeData({ 'Query.currentCustomer': undefined })],
] as const)('keeps no signed-out customer when the copy can’t be %s for a moment', async (_, refused, signOut) => {
  jest.spyOn(console, 'warn').mockImplementation();
  await openOfflineStorage(() => {}).writeData({
    'Query.currentCustomer': ':"Customer:1"',
    'Customer:1.firstName': '"Zoe"',
  });
  jest.spyOn(entryStore, refused).mockRejectedValueOnce(new Error('Refused'));
  await signOut();
  expect(await readCopy()).toEqual({});
  expect(Object.keys(await entryStore.read())).toEqual(['version']);
  await openOfflineStorage(() => {}).writeData({ 'Query.cart': 'null' });
  expect(await readCopy()).toEqual({ 'Query.cart': 'null' });
});

it('lets a customer sign out while the storage doesn’t answer', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(entryStore, 'clear').mockReturnValue(new Promise(() => {}));
  await clearOfflineStorage();
});

it('works without a storage', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'debug').mockImplementation();
  jest.spyOn(entryStore, 'read').mockRejectedValue(new Error('Private mode'));
  jest.spyOn(entryStore, 'write').mockRejectedValue(new Error('Full'));
  const storage = openOfflineStorage(() => {});
  expect(await storage.readData()).toEqual({});
  await storage.writeData({ 'Query.cart': 'null' });
  expect(warn).toHaveBeenCalledTimes(1);
});
