import { createActor, fromPromise } from 'xstate';

import { otherWindows } from '@/device/windows/otherWindows';
import { AuthStorage } from '@/order-api/credentials/AuthStorage';

import { authMachine } from './authMachine';
import { ann } from './testing/ann';

type AuthEvent = Parameters<ReturnType<typeof start>['send']>[0];

const settle = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(async () => {
  jest.spyOn(console, 'debug').mockImplementation();
  await AuthStorage.deleteToken();
});
afterEach(() => jest.restoreAllMocks());

function start(fetchCustomer = async () => ann) {
  return createActor(authMachine.provide({ actors: { fetchCustomer: fromPromise(fetchCustomer) } })).start();
}

const init: AuthEvent = { type: 'INIT_LOGGED_IN_SESSION' };
const initGuest: AuthEvent = { type: 'INIT_GUEST_SESSION' };
const login: AuthEvent = { type: 'LOGIN', postLoginRedirectHref: '/bag' };
const logout: AuthEvent = { type: 'LOGOUT' };
const clear: AuthEvent = { type: 'CLEAR_POST_LOGIN_REDIRECT_HREF' };

it.each([
  [[], 'idle', undefined, undefined],
  [[initGuest], { session: 'loggedOut' }, undefined, undefined],
  [[init], { session: 'loggedIn' }, 'logged-in', undefined],
  [[init, init], { session: 'loggedIn' }, undefined, undefined],
  [[init, clear], { session: 'loggedIn' }, undefined, undefined],
  [[init, login], { session: 'loggedIn' }, undefined, undefined],
  [[init, logout], { session: 'loggedOut' }, 'logged-out', undefined],
  [[init, logout, logout], { session: 'loggedOut' }, undefined, undefined],
  [[initGuest, login], { session: 'loggedIn' }, 'logged-in', '/bag'],
  [[initGuest, login, clear], { session: 'loggedIn' }, undefined, undefined],
])('after %j it is in %j, and the news is %s', async (events, state, news, href) => {
  const auth = start();
  for (const event of events) {
    auth.send(event);
    await settle();
  }
  const { value, context } = auth.getSnapshot();
  const isLoggedIn = auth.getSnapshot().matches({ session: 'loggedIn' });
  expect([value, context.news, context.postLoginRedirectHref]).toEqual([state, news, href]);
  expect([context.currentCustomer, context.isFirstAuthAttempt]).toEqual([
    isLoggedIn ? ann : undefined,
    state === 'idle',
  ]);
});

it('forgets the way back when the customer cannot be fetched', async () => {
  const auth = start(() => Promise.reject(new Error('Lost')));
  auth.send(initGuest);
  auth.send(login);
  expect(auth.getSnapshot().value).toBe('fetchingCustomer');
  await settle();
  const { value, context } = auth.getSnapshot();
  expect([value, context.news, context.postLoginRedirectHref]).toEqual([
    { session: 'loggedOut' },
    'customer-unavailable',
    undefined,
  ]);
});

it('stores every new token, whatever the moment, before the customer is asked for', async () => {
  const tokens: (string | null)[] = [];
  const auth = start(async () => {
    tokens.push(await AuthStorage.getToken());
    return ann;
  });
  const types = ['UPDATE_CSRF_TOKEN', 'INIT_GUEST_SESSION', 'LOGOUT', 'LOGIN', 'LOGOUT'] as const;
  for (const [index, type] of types.entries()) {
    auth.send({ type, csrfToken: `token ${index}` });
    auth.send({ type: 'UPDATE_CSRF_TOKEN', csrfToken: '' });
    expect(await AuthStorage.getToken()).toBe(`token ${index}`);
  }
  expect(tokens).toEqual(['token 3']);
});

it('notes whose session this is, for pages that a browser keeps in its memory', async () => {
  const note = jest.spyOn(otherWindows, 'noteSession');
  const auth = start();
  auth.send(init);
  await settle();
  auth.send(logout);
  expect(note.mock.calls).toEqual([[ann.id], [undefined]]);
});
