import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import { GlobalAppStateProvider } from '@/domain/app-state/globalAppState';
import { CustomerProvider } from '@/domain/customer/customer';
import { useIsLoggedIn, useSendLoginToAuthMachine } from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { SessionProviders } from '@/domain/session/testing/SessionProviders';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersStackProvider, useNoticeBannersStack } from '@/plinth/notices';
import { authenticate } from '@/services/identity/authenticate';
import { endProviderSession } from '@/services/identity/endProviderSession';
import { refreshAccessTokens } from '@/services/identity/refreshTokens';
import { removeTokens, storeHybridFlowTokens } from '@/services/identity/storedTokens';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useAzureAuth } from './useAzureAuth';
import { useAzureAuthService } from './useAzureAuthService';
import { useAzureAuthSignOut } from './useAzureAuthSignOut';
import { useShouldPreferEphemeralSession } from './useShouldPreferEphemeralSession';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
jest.mock('./useShouldPreferEphemeralSession', () => ({ useShouldPreferEphemeralSession: jest.fn(() => true) }));
jest.mock('@/services/identity/endProviderSession', () => ({ endProviderSession: jest.fn() }));
jest.mock('@/services/identity/authenticate', () => ({ authenticate: jest.fn() }));
jest.mock('@/services/identity/refreshTokens', () => ({
  ...jest.requireActual('@/services/identity/refreshTokens'),
  refreshAccessTokens: jest.fn(),
}));
jest.mock('expo-router', () => ({
  useRouter: () => ({}),
  useNavigationContainerRef: () => ({
    getRootState: () => ({ routes: [{ state: { routes: [] } }] }),
    dispatch: () => {},
  }),
}));

const now = Math.floor(Date.now() / 1000);

function tokenOf(person: string, minutes = 60): string {
  const claims = { person, exp: now + minutes * 60 };
  return `header.${btoa(JSON.stringify(claims))}.signature`;
}

const signedIn = { data: { signIn: { __typename: 'SignInSuccess', customer: { __typename: 'Customer', id: '7' } } } };
const loggedOut = { data: { logout: { __typename: 'LogoutSuccess', csrf: 'next' } } };
const unknown = { data: { signIn: { __typename: 'CustomerNotFound', errorMessage: 'Nobody' } } };
const created = {
  createAccount: { __typename: 'CreateAccountSuccess', customer: { __typename: 'Customer', id: '7' } },
};
const refuse = (...messages: string[]) => ({
  createAccount: {
    __typename: 'ValidationError',
    message: 'Invalid',
    status: 400,
    fieldErrors: messages.map((message) => ({ __typename: 'FieldValidationError', field: 'phoneNumber', message })),
  },
});
const account = { firstName: 'Ann', lastName: 'Berg', phoneNumber: '2125550191', zipCode: '10014' };

function Machines({ children }: PropsWithChildren) {
  const azureAuthMachineRef = useAzureAuthService();
  return <GlobalAppStateProvider machines={{ azureAuthMachineRef }}>{children}</GlobalAppStateProvider>;
}

function Providers({ children }: PropsWithChildren) {
  return (
    <SessionProviders>
      <IntlProvider locale="en-US" defaultLocale="en-US">
        <NoticeBannersStackProvider>
          <TelemetryProvider>
            <Machines>
              <CustomerProvider>{children}</CustomerProvider>
            </Machines>
          </TelemetryProvider>
        </NoticeBannersStackProvider>
      </IntlProvider>
    </SessionProviders>
  );
}

function useApp() {
  return {
    ...useAzureAuth(),
    ...useSession(),
    isLoggedIn: useIsLoggedIn(),
    logIn: useSendLoginToAuthMachine(),
    signOut: useAzureAuthSignOut(),
    notices: useNoticeBannersStack().map(({ text }) => text),
  };
}

/** Starts the app as a guest who returns from the identity provider's pages with this access token. */
async function start(answers: Record<string, object>, apiAccessToken = tokenOf('Ann')) {
  jest.mocked(authenticate).mockResolvedValue({ apiAccessToken, apiRefreshToken: 'of Ann', email: 'ann@example.com' });
  const api = fakeOrderApi({
    getSession: sessionAnswer(false),
    customer: { data: { currentCustomer: ann } },
    ...answers,
  });
  const { result: app } = renderHook(useApp, { wrapper: Providers });
  await waitFor(() => expect(app.current.sessionReady).toBe(true));
  await act(async () => app.current.initializeAuthenticationFlow());
  const tokenFor = (operation: string) =>
    api.requests.findLast(({ name }) => name === operation)?.headers.get('ApiAuthorizationToken');
  return { app, tokenFor };
}

let eventsBefore: number;

function readEvents() {
  const events = readSentEvents().slice(eventsBefore);
  return events.filter(({ service }) => service === 'Mixpanel').map(({ details }) => details);
}

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation();
  await removeTokens();
  eventsBefore = readSentEvents().length;
});
afterEach(() => jest.restoreAllMocks());

it("signs in by the new tokens, not an earlier customer's, and ends when the customer is signed in", async () => {
  await storeHybridFlowTokens({ accessToken: tokenOf('Bea'), refreshToken: 'of Bea' });
  const { app, tokenFor } = await start({ SignInCustomer: signedIn, Logout: loggedOut });
  await waitFor(() => expect(app.current.state.shouldRedirect).toBe(true));
  expect(tokenFor('SignInCustomer')).toBe(tokenOf('Ann'));

  await act(async () => app.current.logIn());
  await waitFor(() => expect(app.current.isLoggedIn).toBe(true));
  expect(tokenFor('customer')).toBe(tokenOf('Ann'));
  expect(app.current.state.shouldRedirect).toBe(false);

  await act(() => app.current.signOut());
  expect(app.current.isLoggedIn).toBe(false);
  expect(authenticate).toHaveBeenCalledTimes(1);
  expect(endProviderSession).not.toHaveBeenCalled();
});

it.each([
  ['forgets the person', async () => ({ type: 'success' }), [['azure-ad.logout.success', undefined]]],
  ['is closed', async () => ({ type: 'dismiss' }), []],
  [
    'does not open',
    () => Promise.reject(new Error('Blocked')),
    [['azure-ad.logout.failure', { systemError: 'Error: Blocked' }]],
  ],
])('signs out although the browser, which remembers people, %s', async (_, end, events) => {
  jest.mocked(useShouldPreferEphemeralSession).mockReturnValue(false);
  jest.mocked(endProviderSession).mockImplementation(end);
  const { app } = await start({ SignInCustomer: signedIn, Logout: loggedOut });
  await act(async () => app.current.logIn());
  await waitFor(() => expect(app.current.isLoggedIn).toBe(true));
  await act(() => app.current.signOut());
  expect(app.current.isLoggedIn).toBe(false);
  expect(readEvents().filter(([name]) => String(name).startsWith('azure-ad'))).toEqual(events);
});

it('tells of a refused sign-in, and begins anew without the old tokens', async () => {
  const refusal = { data: { signIn: { __typename: 'SignInFailed', message: 'Who are you?', status: 401 } } };
  const { app, tokenFor } = await start({ SignInCustomer: refusal });
  await waitFor(() => expect(app.current.state.isAuthenticationFailed).toBe(true));
  expect(readEvents()).toContainEqual(['join-or-sign-in.failure', { systemError: 'Error: Who are you?' }]);

  await storeHybridFlowTokens({ accessToken: tokenOf('Bea'), refreshToken: 'of Bea' });
  jest.mocked(authenticate).mockRejectedValue(new Error('Closed'));
  await act(async () => app.current.restartAuthenticationFlow());
  expect(authenticate).toHaveBeenCalledTimes(2);
  await act(async () => app.current.logIn());
  await waitFor(() => expect(app.current.isLoggedIn).toBe(true));
  expect(tokenFor('customer')).toBeNull();
});

const trouble = 'Something went wrong, try again in a few moments...';

it.each([
  ['an account', { data: created }, true, []],
  ['an account, although something else failed,', { data: created, errors: [{ message: 'No points' }] }, true, []],
  ['the first reason', { data: refuse('Too short', 'No number') }, false, ['Too short']],
  ['a notice without a reason', { data: refuse() }, false, [trouble]],
  [
    'a notice without a connection',
    new Error('Network request failed'),
    false,
    ['We have not heard back about your account. Please try again in a moment.'],
  ],
])('gives a new customer %s', async (_, answer, isCreated, notices) => {
  const { app } = await start({ SignInCustomer: unknown, CreateAccount: answer });
  await waitFor(() => expect(app.current.state.isFillAccountDataStep).toBe(true));
  expect(app.current.context.email).toBe('ann@example.com');

  await act(async () => app.current.submitAccountData(account));
  await waitFor(() => expect(app.current.state.isCreatingNewAccount).toBe(false));
  expect(app.current.state).toMatchObject({ shouldRedirect: isCreated, isFillAccountDataStep: !isCreated });
  expect(app.current.notices).toEqual(notices);
  expect(readEvents().map(([name]) => name)).toContain(isCreated ? 'join.success' : 'join.failure');
});

it.each([
  ['got lost', new Error('Network request failed')],
  ['got lost the first time', { data: refuse('There is an account already') }],
])('finds the new account when the answer %s', async (_, answer) => {
  const answers = [unknown, signedIn];
  const { app } = await start({ SignInCustomer: () => answers.shift() ?? {}, CreateAccount: answer });
  await waitFor(() => expect(app.current.state.isFillAccountDataStep).toBe(true));
  await act(async () => app.current.submitAccountData(account));
  await waitFor(() => expect(app.current.state.shouldRedirect).toBe(true));
  expect(app.current.notices).toEqual([]);
});

it.each([
  ['renewed', async () => ({ apiAccessToken: 'new' }), 'new'],
  ['old', () => Promise.reject(new Error('Lost')), tokenOf('Ann', 4)],
])('makes an account by the %s token when the form took long', async (_, refresh, expected) => {
  jest.mocked(refreshAccessTokens).mockImplementation(refresh);
  const answers = { SignInCustomer: unknown, CreateAccount: { data: created } };
  const { app, tokenFor } = await start(answers, tokenOf('Ann', 4));
  await waitFor(() => expect(app.current.state.isFillAccountDataStep).toBe(true));
  await act(async () => app.current.submitAccountData(account));
  await waitFor(() => expect(app.current.state.shouldRedirect).toBe(true));
  expect(refreshAccessTokens).toHaveBeenCalledWith('of Ann');
  expect(tokenFor('CreateAccount')).toBe(expected);
});
