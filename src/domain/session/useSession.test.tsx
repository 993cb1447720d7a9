import { act, render, waitFor } from '@testing-library/react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { openSandboxApi } from '@/domain/cart/testing/openSandboxApi';
import { useCart } from '@/domain/cart/useCart';
import { useFetchUserCart } from '@/domain/cart/useFetchUserCart';
import { useCustomerData } from '@/domain/customer/customer';
import {
  OrderLaunchDarklyProvider,
  useLaunchDarkly,
  useLaunchDarklyIntegration,
} from '@/domain/flags/OrderLaunchDarklyProvider';
import { clearOfflineStorage } from '@/order-api/cache/storage/offlineStorage';
import { AuthStorage } from '@/order-api/credentials/AuthStorage';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { flagService } from '@/services/flags/flagService';
import { AZURE_API_ACCESS_TOKEN_HEADER } from '@/services/identity/refreshTokens';
import { storeHybridFlowTokens } from '@/services/identity/storedTokens';

import { useIsFirstAuthAttempt, useIsLoggedIn, useIsLoggingIn } from './authState';
import { ann } from './testing/ann';
import { sessionAnswer } from './testing/sessionAnswer';
import { useSession } from './useSession';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));

function App() {
  useFetchUserCart();
  const isLoggedIn = useIsLoggedIn();
  const { customer } = useCustomerData();
  const { lineItemsCount } = useCart();
  return `${isLoggedIn ? customer.firstName : 'Guest'}, ${lineItemsCount} dishes`;
}

/** Shows the app's screen once everything that the start waits for is there. */
function Start() {
  const { sessionReady, sessionError } = useSession();
  const isFirstAttempt = useIsFirstAuthAttempt();
  const isLoggingIn = useIsLoggingIn();
  const { isLaunchDarklyReady, isLaunchDarklyTargetingContextSet } = useLaunchDarkly();
  useLaunchDarklyIntegration({ customer: {}, isLoggingIn, hasLoggedOut: false });

  if (sessionError) return sessionError;
  const areFlagsReady = isLaunchDarklyReady && isLaunchDarklyTargetingContextSet;
  return sessionReady && !(isFirstAttempt && isLoggingIn) && areFlagsReady ? <App /> : 'Loading';
}

const late = () => new Promise<never>(() => {});
const lost = new Error('Network request failed');
const refused = { data: null, errors: [{ message: 'No', extensions: { code: 'UNAUTHENTICATED' } }] };
const broken = { data: null, errors: [{ message: 'Broken' }] };
const noCart = { data: { cart: null } };

const { answers: cartAnswers, sandbox } = openSandboxApi();
beforeAll(() => sandbox.addDish('north-pier-101', { quantity: 3 }));

interface Outside {
  getSession: object;
  customer: object;
  Cart: object;
  identify: () => Promise<void>;
}

const healthy: Outside = {
  getSession: sessionAnswer(true),
  customer: { data: { currentCustomer: ann } },
  Cart: cartAnswers.Cart ?? {},
  identify: async () => {},
};

/** Starts the app, and checks what it finally shows. */
async function start({ identify, ...answers }: Outside, shown: string): Promise<void> {
  fakeOrderApi({ ...answers });
  jest.spyOn(flagService, 'identify').mockImplementation(identify);
  const { container, unmount } = render(
    <OrderLaunchDarklyProvider>
      <CartProviders>
        <Start />
      </CartProviders>
    </OrderLaunchDarklyProvider>,
  );
  await waitFor(() => expect(container.textContent).toBe(shown), { timeout: 10_000 });
  // Late answers may still change the screen, and the cache needs time to store them.
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  expect(container.textContent).toBe(shown);
  unmount();
}

beforeEach(async () => {
  jest.useFakeTimers();
  // The cache stores nothing in tests, unless it is told that this is no test.
  jest.replaceProperty(process.env, 'NODE_ENV', 'development');
  await clearOfflineStorage();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const failure = (...lines: string[]) =>
  ['- Network Error for Session Request - http://localhost:4001/graphql', ...lines].join('\n');
const noSession = failure('The answer holds no session', '-', '-');
const noNetwork = failure(`[Network] ${lost.message}`, lost.message, '-');

function failTwice(answer: object) {
  const failures: object[] = [broken, lost];
  return () => failures.shift() ?? answer;
}

const refuseKnown =
  (answer: object) =>
  ({ headers }: { headers: Headers }) =>
    headers.has('x-csrf-token') ? refused : answer;

it.each<[string, Partial<Outside>, onNewPhone: string, afterSignIn?: string]>([
  ['a customer', {}, 'Ann, 3 dishes'],
  ['a guest', { getSession: sessionAnswer(false), Cart: noCart }, 'Guest, 0 dishes'],
  ['a late session', { getSession: late }, 'Loading', 'Ann, 3 dishes'],
  ['a lost session', { getSession: lost }, noNetwork, 'Ann, 3 dishes'],
  ['a broken session', { getSession: broken }, failure('[GraphQL] Broken', '-', 'Broken'), 'Ann, 3 dishes'],
  ['a session without a token', { getSession: sessionAnswer(false, null) }, noSession, 'Ann, 3 dishes'],
  ['a session of nobody knows whom', { getSession: sessionAnswer(null) }, noSession, 'Ann, 3 dishes'],
  ['a session at the third try', { getSession: failTwice(healthy.getSession) }, 'Ann, 3 dishes'],
  ['a refused session', { getSession: refuseKnown(sessionAnswer(false)) }, 'Guest, 3 dishes'],
  ['a late customer', { customer: late }, 'Loading', 'Ann, 3 dishes'],
  ['a lost customer', { customer: lost }, 'Guest, 3 dishes', 'Ann, 3 dishes'],
  ['an expired customer', { customer: refused, Cart: noCart }, 'Guest, 0 dishes'],
  ['late flags', { identify: late }, 'Loading'],
  ['lost flags', { identify: () => Promise.reject(lost) }, 'Ann, 3 dishes'],
  ['a late cart', { Cart: late }, 'Ann, 0 dishes', 'Ann, 3 dishes'],
  ['a lost cart', { Cart: lost }, 'Ann, 0 dishes', 'Ann, 3 dishes'],
  ['an expired cart', { Cart: noCart }, 'Ann, 0 dishes'],
])('starts with %s, also after a sign-in', async (_, answers, onNewPhone, afterSignIn = onNewPhone) => {
  await start({ ...healthy, ...answers }, onNewPhone);
  await start(healthy, 'Ann, 3 dishes');
  await start({ ...healthy, ...answers }, afterSignIn);
});

it('goes on as a guest when the API refuses the tokens of an earlier sign-in', async () => {
  const claims = btoa(JSON.stringify({ exp: Date.now() / 1000 + 3_600 }));
  await storeHybridFlowTokens({ accessToken: `a.${claims}.b`, refreshToken: 'c' });
  const getSession = ({ headers }: { headers: Headers }) =>
    headers.has(AZURE_API_ACCESS_TOKEN_HEADER) ? refused : sessionAnswer(false);
  await start({ ...healthy, getSession }, 'Guest, 3 dishes');
});

it('starts while the phone cannot read its last session', async () => {
  await start(healthy, 'Ann, 3 dishes');
  jest.spyOn(AuthStorage, 'getToken').mockRejectedValue(new Error('Could not decrypt'));
  await start(healthy, 'Ann, 3 dishes');
  await start({ ...healthy, getSession: lost }, noNetwork);
});

it('goes on without a network as the last customer, unless the API refused them', async () => {
  const offline = { ...healthy, getSession: lost, customer: lost, Cart: lost };
  await start(healthy, 'Ann, 3 dishes');
  await start(offline, 'Ann, 3 dishes');
  await start({ ...healthy, getSession: sessionAnswer(false) }, 'Guest, 3 dishes');
  await start(offline, 'Guest, 3 dishes');
  await start(healthy, 'Ann, 3 dishes');
  await start({ ...healthy, customer: refused }, 'Guest, 3 dishes');
  await start(offline, noNetwork);
});
