import { act, renderHook, waitFor } from '@testing-library/react';
import { useNavigationContainerRef, useRouter } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';
import { useQuery } from 'urql';

import { useEndSession } from '@/domain/identity/useEndSession';
import { useHasLoggedOut } from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { SessionProviders } from '@/domain/session/testing/SessionProviders';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { useRegisterApiLogOutHandler } from '@/order-api/errors/useRegisterApiLogOutHandler';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersStackProvider, useNoticeBannersStack } from '@/plinth/notices';
import { removeTokens } from '@/services/identity/storedTokens';

import { CustomerProvider, useCustomer } from './customer';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
jest.mock('@/services/identity/storedTokens', () => ({
  ...jest.requireActual('@/services/identity/storedTokens'),
  removeTokens: jest.fn(),
}));
jest.mock('expo-router', () => ({ useRouter: jest.fn(), useNavigationContainerRef: jest.fn() }));

const tastes = { data: { getPreferences: null } };
const loggedOut = { data: { logout: { __typename: 'LogoutSuccess', csrf: 'new' } } };
const refusal = { data: null, errors: [{ message: 'No', extensions: { code: 'UNAUTHENTICATED' } }] };
const invalid = {
  data: { logout: { __typename: 'ValidationError', message: 'No', status: 400, fieldErrors: [] } },
};

const navigate = jest.fn();
const dispatch = jest.fn();

function AppProviders({ children }: PropsWithChildren) {
  return (
    <SessionProviders>
      <IntlProvider locale="en-US" defaultLocale="en-US">
        <NoticeBannersStackProvider>
          <TelemetryProvider>
            <CustomerProvider>{children}</CustomerProvider>
          </TelemetryProvider>
        </NoticeBannersStackProvider>
      </IntlProvider>
    </SessionProviders>
  );
}

function useApp() {
  const { sessionReady } = useSession();
  const endSession = useEndSession();
  const { customer, signOut } = useCustomer();
  const stack = useNoticeBannersStack();
  const hasLoggedOut = useHasLoggedOut();
  const [, ask] = useQuery({ query: 'query Tastes { getPreferences { id } }', pause: !sessionReady });
  useRegisterApiLogOutHandler({
    customerId: customer.id,
    onLoggedOut: (csrfToken) => endSession({ csrfToken, keepScreens: true }),
  });
  return { customer, signOut, endSession, hasLoggedOut, ask, notices: stack.map(({ text }) => text) };
}

async function start(isLoggedIn = true) {
  const api = fakeOrderApi({
    getSession: sessionAnswer(isLoggedIn, 'old'),
    customer: { data: { currentCustomer: ann } },
    Tastes: tastes,
  });
  const { result } = renderHook(useApp, { wrapper: AppProviders });
  await waitFor(() => expect(api.names()).toContain('Tastes'));
  await waitFor(() => expect(result.current.customer.id).toBe(isLoggedIn ? '7' : undefined));
  return { api, app: result };
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.mocked(removeTokens).mockResolvedValue();
  const layout = { key: 'layout', stale: false, routes: [] };
  jest.mocked(useRouter).mockReturnValue({ navigate } as never);
  jest.mocked(useNavigationContainerRef).mockReturnValue({
    getRootState: () => ({ routes: [{ state: layout }] }),
    dispatch,
  } as never);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

it.each(['by choice', 'because the session expired'])('keeps no data of a customer who signs out %s', async (way) => {
  const { api, app } = await start();
  Object.assign(api.answers, { Logout: loggedOut, LogoutCustomer: loggedOut });

  await act(async () => {
    if (way === 'by choice') {
      expect(await app.current.signOut()).toBe(true);
      await app.current.endSession();
    } else {
      api.answers.Tastes = ({ headers }) => (headers.get('x-csrf-token') === 'new' ? tastes : refusal);
      app.current.ask({ requestPolicy: 'network-only' });
    }
  });
  await waitFor(() => expect(app.current.hasLoggedOut).toBe(true));
  await act(() => new Promise((resolve) => setTimeout(resolve, 30)));

  expect(app.current.customer).toEqual({});
  expect(removeTokens).toHaveBeenCalled();
  const end = api.names().findIndex((name) => name.startsWith('Logout'));
  const later = api.requests.slice(end + 1).map(({ name, headers }) => [name, headers.get('x-csrf-token')]);
  expect(later.length).toBeGreaterThan(0);
  expect(later).toEqual(later.map(() => ['Tastes', 'new']));
  expect(way === 'by choice' ? dispatch : navigate).toHaveBeenCalledTimes(1);
});

const trouble = 'Something went wrong, try again in a few moments...';
const silence = 'We have not heard back about your sign-out. Please try again in a moment.';

it.each([
  ['is refused', invalid, trouble],
  ['does not get through', new Error('Network request failed'), silence],
  ['has no result', { data: { logout: null } }, trouble],
])('keeps the customer signed in, with one notice, when the sign-out %s', async (_, answer, notice) => {
  const { api, app } = await start();
  api.answers.Logout = answer;
  await act(async () => expect(await app.current.signOut()).toBe(false));
  expect(app.current.notices).toEqual([notice]);
  expect(app.current.hasLoggedOut).toBe(false);
});

it('checks the session when the answer to the sign-out got lost', async () => {
  const { api, app } = await start();
  api.answers.Logout = () => {
    api.answers.getSession = sessionAnswer(false, 'old');
    return new Error('Network request failed');
  };
  await act(async () => expect(await app.current.signOut()).toBe(true));
  expect(app.current.notices).toEqual([]);
});

it('sends no sign-out for a guest', async () => {
  const { api, app } = await start(false);
  await act(async () => expect(await app.current.signOut()).toBe(false));
  expect(api.names()).not.toContain('Logout');
  expect(app.current.notices).toEqual([]);
});
