/*
 * Fills the cache with a customer through one client, then starts a second client whose reads of
 * `entryStore` take 20 ms longer. While such a read may still be running, the second client asks
 * for a session in which nobody is logged in. The test then prints that answer and what the cache
 * tells about the customer.
 */
import { createClient } from '../createClient';
import { fakeOrderApi } from '../testing/fakeOrderApi';
import { entryStore } from './storage/entryStore';
import { clearOfflineStorage } from './storage/offlineStorage';

jest.mock('./storage/entryStore', () => jest.requireActual('./storage/entryStore.ts'));
const settle = (ms = 30) => new Promise((resolve) => setTimeout(resolve, ms));
const start = () => createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });

it('race', async () => {
  jest.replaceProperty(process.env, 'NODE_ENV', 'development');
  await clearOfflineStorage();
  const ann = { currentCustomer: { __typename: 'Customer', id: '1', firstName: 'Ann' } };
  const annQuery = 'query Ann { currentCustomer { __typename id firstName } }';
  const session = { data: { session: { __typename: 'Session', csrf: 'a', isLoggedIn: false } } };
  fakeOrderApi({ Ann: { data: ann }, Session: session });
  await start().query(annQuery, {}).toPromise();
  await settle();
  const read = entryStore.read;
  // `read` was taken before the spy, so this delays the real read instead of calling itself.
  jest.spyOn(entryStore, 'read').mockImplementation(async () => {
    const entries = await read();
    await settle(20);
    return entries;
  });
  const next = start();
  const { data } = await next.query('query Session { session { csrf isLoggedIn } }', {}, { requestPolicy: 'network-only' }).toPromise();
  console.log(data);
  await settle();
  console.log((await next.query(annQuery, {}, { requestPolicy: 'cache-only' }).toPromise()).data);
});
