import { act, renderHook } from '@testing-library/react';

import { useCustomerData } from '@/domain/customer/useCustomerData';
import { clearOfflineStorage } from '@/order-api/cache/storage/offlineStorage';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { ann } from './testing/ann';
import { SessionProviders } from './testing/SessionProviders';
import { sessionAnswer } from './testing/sessionAnswer';
import { useIsFirstAuthAttempt } from './useIsFirstAuthAttempt';
import { useIsLoggedIn } from './useIsLoggedIn';
import { useIsLoggingIn } from './useIsLoggingIn';
import { useSession } from './useSession';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));

const late = () => new Promise<object>(() => {});
const lost = new Error('Network request failed');
const refusal = { data: null, errors: [{ message: 'No', extensions: { code: 'UNAUTHENTICATED' } }] };
const annAnswer = { data: { currentCustomer: ann } };

type Shown = string | (string | null | undefined)[];

/** What the start shows: the loading view, its error, or the app of a guest or a customer. */
function useStart(): Shown {
  const { sessionReady, sessionError } = useSession();
  const isFirstAttempt = useIsFirstAuthAttempt();
  const isLoggingIn = useIsLoggingIn();
  const isLoggedIn = useIsLoggedIn();
  const { customer } = useCustomerData();
  if (sessionError) return sessionError;
  if (!sessionReady || (isFirstAttempt && isLoggingIn)) return 'loading';
  return [isLoggedIn ? 'signed in' : 'guest', customer.firstName];
}

/** Starts the app, and gives what it shows in the end. */
async function start() {
  const { result, unmount } = renderHook(useStart, { wrapper: SessionProviders });
  await act(() => new Promise((resolve) => setTimeout(resolve, 30)));
  unmount();
  return result.current;
}

beforeEach(async () => {
  // In tests the cache stores nothing, unless it doesn't know that it is in one.
  jest.replaceProperty(process.env, 'NODE_ENV', 'development');
  await clearOfflineStorage();
});
afterEach(() => jest.restoreAllMocks());

const guest = ['guest', undefined];
const signedIn = ['signed in', 'Ann'];
const failure = (...lines: string[]) =>
  ['- Network Error for Session Request - http://localhost:4001/graphql', ...lines].join('\n');
const noSession = failure('The answer holds no session', '-', '-');

it.each<[string, object, object, Shown, Shown?]>([
  ['a guest', sessionAnswer(false), late, guest],
  ['a customer', sessionAnswer(true), annAnswer, signedIn],
  ['a late session', late, annAnswer, 'loading'],
  ['a late customer', sessionAnswer(true), late, 'loading'],
  ['a lost session', lost, annAnswer, failure('[Network] Network request failed', 'Network request failed', '-')],
  [
    'a broken session',
    { data: null, errors: [{ message: 'Broken' }] },
    late,
    failure('[GraphQL] Broken', '-', 'Broken'),
  ],
  ['a session without a token', sessionAnswer(false, null), late, noSession],
  ['a session of nobody knows whom', sessionAnswer(null), late, noSession],
  ['a lost customer', sessionAnswer(true), lost, guest, signedIn],
  ['a refused customer', sessionAnswer(true), refusal, guest],
])('starts with %s, also after a sign-in', async (_, getSession, customer, onNewPhone, afterSignIn = onNewPhone) => {
  const api = fakeOrderApi({ getSession, customer });
  expect(await start()).toEqual(onNewPhone);

  Object.assign(api.answers, { getSession: sessionAnswer(true), customer: annAnswer });
  expect(await start()).toEqual(signedIn);

  Object.assign(api.answers, { getSession, customer });
  expect(await start()).toEqual(afterSignIn);
});
