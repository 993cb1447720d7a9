/*
 * Tests the browser-based sign-in with its hook replaced by a fixed state and commands that merely
 * write down their names. The state given to a test decides which view appears, and the list of
 * commands shows when the flow was started, reset or restarted. Session and customer still go
 * through the fake order API, so the log-in that follows a redirect state runs for real.
 */
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { Slot } from 'expo-router';

import { useAzureAuth } from '@/domain/identity/useAzureAuth';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { getHybridFlowApiAccessToken } from '@/services/identity/refreshTokens';
import { storeHybridFlowTokens } from '@/services/identity/storedTokens';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { JoinOrSignInScreenContentHybridFlow } from './JoinOrSignInScreen';

jest.mock('@/domain/identity/useAzureAuth', () => ({ useAzureAuth: jest.fn() }));

/**
 * The screen is mounted only once the session is known, so its effects don't run before that.
 */
const Layout = () => useSession().sessionReady && <Slot />;

type AzureAuth = ReturnType<typeof useAzureAuth>;

/** The commands that the browser's sign-in has got, in order. */
let commands: string[];

/**
 * The list is emptied on each opening, so commands of an earlier test don't count. The mocked
 * state stays the same throughout: a command is recorded but changes nothing.
 */
async function openScreen(state: Partial<AzureAuth['state']>, customer: object) {
  commands = [];
  const command = (name: string) => () => void commands.push(name);
  jest.mocked(useAzureAuth).mockReturnValue({
    context: { email: 'ann@example.com' },
    state: {
      isFillAccountDataStep: false,
      isCreatingNewAccount: false,
      isAuthenticationFailed: false,
      shouldRedirect: false,
      ...state,
    },
    initializeAuthenticationFlow: command('start'),
    resetAuthenticationFlow: command('reset'),
    restartAuthenticationFlow: command('restart'),
    submitAccountData: command('submit'),
  });
  const api = fakeOrderApi({ getSession: sessionAnswer(false), customer });
  await renderRoutes({ _layout: Layout, index: JoinOrSignInScreenContentHybridFlow }, '/');
  return api;
}

it.each([
  ['that the browser is open', {}, 'Loading'],
  ['a new customer the form', { isFillAccountDataStep: true }, 'First name'],
])('begins by itself, shows %s, and ends when the guest leaves', async (_, state, label) => {
  await openScreen(state, {});
  expect(screen.getByLabelText(label)).toBeTruthy();
  expect(commands).toEqual(['start']);
  // Unmounting runs the cleanup of the effect that started the flow, which is where the reset
  // comes from.
  cleanup();
  expect(commands).toEqual(['start', 'reset']);
});

it('asks who the customer is once the browser has signed them in', async () => {
  const api = await openScreen({ shouldRedirect: true }, { data: { currentCustomer: ann } });
  await waitFor(() => expect(api.names()).toEqual(['getSession', 'customer']));
  expect(screen.queryByText('Something went wrong')).toBeNull();
});

// In the second case the browser's part succeeded, and it is the failed customer request that
// brings up the same error view.
it.each([
  ['the sign-in', { isAuthenticationFailed: true }],
  ['the question for the customer', { shouldRedirect: true }],
])('begins anew after %s has failed', async (_, state) => {
  await openScreen(state, new Error('Network request failed'));
  const button = await screen.findByRole('button', { name: 'Try again' });
  await act(async () => fireEvent.click(button));
  // Only the last command is compared, since the start, and a reset if the log-in interrupts the
  // flow, come earlier.
  expect(commands.at(-1)).toBe('restart');
});

it('keeps no tokens that lead to no customer', async () => {
  // Tokens have to be in storage first; otherwise the check at the end would pass without any
  // removal.
  await storeHybridFlowTokens({ accessToken: 'access' });
  await openScreen({ shouldRedirect: true }, new Error('Network request failed'));
  await screen.findByText('Something went wrong');
  expect(await getHybridFlowApiAccessToken()).toBeUndefined();
});
