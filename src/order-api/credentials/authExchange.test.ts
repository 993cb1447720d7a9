/*
 * Checks which credentials the requests carry and when they are read, by sending operations
 * through a real client to a fake API that records the headers. The access token comes from a
 * mocked function and the CSRF token from `AuthStorage`, which is emptied before each case. The
 * last two cases test `AuthStorage` without a client.
 */
import { addNetworkStateListener } from 'expo-network';

import { getStoredText, setStoredText } from '@/device/storage/storage';
import { refreshHybridFlowApiAccessToken } from '@/services/identity/refreshTokens';

import { createClient } from '../createClient';
import { getFetchOptions } from '../getFetchOptions';
import { fakeOrderApi } from '../testing/fakeOrderApi';
import { AuthStorage } from './AuthStorage';

// The mock keeps the listeners it is given, so that a test can report a network change by hand.
jest.mock('expo-network', () => ({ addNetworkStateListener: jest.fn(() => ({ remove: () => {} })) }));
jest.mock('@/services/identity/refreshTokens', () => ({
  ...jest.requireActual('@/services/identity/refreshTokens'),
  refreshHybridFlowApiAccessToken: jest.fn(),
}));

const readAccessToken = jest.mocked(refreshHybridFlowApiAccessToken);
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const answer = { data: { getPreferences: null, signIn: null } };

function start() {
  const api = fakeOrderApi({ One: answer, Two: answer, Three: answer });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  // An answer from the cache would send no request, and there would be no headers to look at.
  const ask = (name: string) =>
    client.query(`query ${name} { getPreferences { id } }`, {}, { requestPolicy: 'network-only' }).subscribe(() => {});
  const sentTokens = () => api.requests.map(({ name, headers }) => [name, headers.get('x-csrf-token')]);
  return { api, client, ask, sentTokens };
}

beforeEach(async () => {
  jest.spyOn(console, 'debug').mockImplementation();
  readAccessToken.mockReset().mockResolvedValue(undefined);
  await AuthStorage.deleteToken();
});

it('sends each request in its turn, with credentials read after it came', async () => {
  let reads = 0;
  // Each read of the access token waits here until the test ends it, which makes the order of
  // events certain.
  const endRead: (() => void)[] = [];
  readAccessToken.mockImplementation(() => {
    reads += 1;
    return new Promise((resolve) => endRead.push(() => resolve(undefined)));
  });
  const { ask, sentTokens } = start();
  AuthStorage.setToken('old');
  ask('One');
  await settle();
  AuthStorage.setToken('new');
  ask('Two');
  const { unsubscribe } = ask('Three');
  await settle();
  // Requests Two and Three wait for the first one, so their credentials haven't been read yet.
  expect(reads).toBe(1);

  endRead[0]?.();
  await settle();
  // The end of the first read sends One and starts the read for Two. One keeps `old`, which was
  // the token when its turn began.
  expect([reads, sentTokens()]).toEqual([2, [['One', 'old']]]);

  // Three is given up while it waits for its turn, so it must never be sent.
  unsubscribe();
  endRead[1]?.();
  await settle();
  expect(sentTokens()).toEqual([
    ['One', 'old'],
    ['Two', 'new'],
  ]);
});

// A header can hold neither a line break nor a character such as U+2026, so a damaged token is
// left out rather than making the request fail.
it.each([
  ['both', 'csrf', 'stored', undefined, ['csrf', 'stored']],
  ['no empty ones', '', '', undefined, [null, null]],
  ['no damaged ones', 'cs\u2026rf', 'sto\nred', undefined, [null, null]],
  ['the access token of a person who signs in, not the stored one', 'csrf', 'stored', 'of Bea', ['csrf', 'of Bea']],
])('carries %s', async (_, csrfToken, accessToken, ownToken, expected) => {
  const { api, client } = start();
  AuthStorage.setToken(csrfToken);
  readAccessToken.mockResolvedValue(accessToken);
  const fetchOptions = ownToken && getFetchOptions({ extraHeaders: { ApiAuthorizationToken: ownToken } });
  await client.mutation('mutation One { signIn { __typename } }', {}, fetchOptions ? { fetchOptions } : {}).toPromise();
  const headers = api.requests[0]?.headers;
  expect([headers?.get('x-csrf-token'), headers?.get('ApiAuthorizationToken')]).toEqual(expected);
});

it('repeats a failed request with the credentials of the moment', async () => {
  const { api, ask } = start();
  api.answers.One = new Error('Network request failed');
  readAccessToken.mockResolvedValueOnce('old').mockResolvedValueOnce('new');
  ask('One');
  await settle();
  // The listener added last is told that the internet is back, which repeats the request. The
  // second read returns `new`.
  jest.mocked(addNetworkStateListener).mock.lastCall?.[0]({ isInternetReachable: true });
  await settle();
  expect(api.requests.map(({ headers }) => headers.get('ApiAuthorizationToken'))).toEqual(['old', 'new']);
});

it('sends a request without credentials when they cannot be read', async () => {
  const { client, sentTokens } = start();
  AuthStorage.setToken('csrf');
  readAccessToken.mockRejectedValue(new Error('Locked'));
  await client.query('query One { getPreferences { id } }', {}).toPromise();
  // The CSRF token could be read, but it is left out too when the access token fails.
  expect(sentTokens()).toEqual([['One', null]]);
});

it('never logs the token', async () => {
  const debug = jest.spyOn(console, 'debug').mockImplementation();
  await AuthStorage.setToken('hush');
  expect(await AuthStorage.getToken()).toBe('hush');
  expect(getStoredText('csrf-token')).toBe('hush');
  expect(JSON.stringify(debug.mock.calls)).not.toContain('hush');
});

it('remembers a token that the browser has no room for, until another window stores a newer one', async () => {
  await AuthStorage.setToken('old');
  jest.spyOn(console, 'warn').mockImplementation();
  const setItem = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('Quota exceeded');
  });
  await AuthStorage.setToken('new');
  expect(await AuthStorage.getToken()).toBe('new');
  setItem.mockRestore();
  // With `setItem` restored, this write succeeds. The stored text has changed since, so it counts
  // more than the remembered `new`.
  setStoredText('csrf-token', "another window's");
  expect(await AuthStorage.getToken()).toBe("another window's");
});
