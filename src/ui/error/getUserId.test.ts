import { ann } from '@/domain/session/testing/ann';
import { entryStore } from '@/order-api/cache/storage/entryStore';
import { clearOfflineStorage } from '@/order-api/cache/storage/offlineStorage';
import { createClient } from '@/order-api/createClient';
import { CurrentCustomerDocument } from '@/order-api/documents/CurrentCustomer.generated';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { getUserId } from './getUserId';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));

const settle = () => new Promise((resolve) => setTimeout(resolve, 30));

beforeEach(async () => {
  // The cache isn't stored in tests, so this pretends not to be in one.
  jest.replaceProperty(process.env, 'NODE_ENV', 'development');
  await clearOfflineStorage();
});
afterEach(() => jest.restoreAllMocks());

it.each([
  ['a customer', ann, ann.id],
  ['a guest', null, undefined],
])('reads %s without asking the order API, and leaves the storage to the app', async (_, currentCustomer, id) => {
  const api = fakeOrderApi({ currentCustomer: { data: { currentCustomer } }, cart: { data: { cart: null } } });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  await client.query(CurrentCustomerDocument, {});
  await settle();

  expect(await getUserId()).toBe(id);
  expect(api.names()).toHaveLength(1);

  await client.query('query cart { cart { id } }', {});
  await settle();
  expect(await entryStore.read()).toHaveProperty(['Query.cart']);
});
