/*
 * Checks when the launch gate opens, and that it stays open afterwards. The gate runs with its own
 * providers against a fake order API and fake timers, while fonts and the first screen's script
 * are mocked. Each test prepares its answers before `start`, because the first requests follow the
 * first render. The small `App` inside the gate counts its mounts and hands the senders for
 * signing in and out to the tests.
 */
import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';

import { useSendLoginToAuthMachine, useSendLogoutToAuthMachine } from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { flagService } from '@/services/flags/flagService';
import { datadog } from '@/services/monitoring/datadog';

import { useAppFonts } from './effects/useAppFonts';
import { LaunchGate } from './LaunchGate';

// Jest lifts these calls above the imports, so the gate gets the mocks. This one is a `jest.fn`
// because one test changes its answer.
jest.mock('./effects/useAppFonts', () => ({ useAppFonts: jest.fn() }));
jest.mock('./effects/useFirstScreenScript', () => ({ useFirstScreenScript: () => true }));

/**
 * Stays pending forever, like a service that does not answer.
 */
const never = () => new Promise<never>(() => {});
const customer = { data: { currentCustomer: ann } };

/** How often the app's content was mounted. Each time, everything that the guest was doing is lost. */
let openings: number;
/**
 * Set while `App` renders, so both senders can be used once the gate has opened, not before.
 */
let logIn: () => void;
let logOut: () => void;

function App() {
  logIn = useSendLoginToAuthMachine();
  logOut = useSendLogoutToAuthMachine();
  // `void` drops the number, since an effect may return nothing but a cleanup function. The empty
  // list makes this count mounts, not renders.
  useEffect(() => void openings++, []);
  return 'The app';
}

const start = () =>
  render(
    <ApiClientProvider>
      <LaunchGate>
        <App />
      </LaunchGate>
    </ApiClientProvider>,
  );

/**
 * The async variant lets promises settle between timers, and `act` applies the React updates that
 * follow.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const isOpen = () => screen.queryByText('The app') !== null;

beforeEach(() => {
  jest.useFakeTimers();
  openings = 0;
  jest.mocked(useAppFonts).mockReturnValue(true);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('opens once for a guest, who then signs in and out without losing a screen', async () => {
  const api = fakeOrderApi({ getSession: sessionAnswer(false), customer });
  start();
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await wait(100);
  // For a guest the session alone is enough; no request for `customer` goes out.
  expect([isOpen(), api.names()]).toEqual([true, ['getSession']]);

  for (const change of [logIn, logOut]) {
    // Checked right after the change and again later: even a short return to the loading view
    // would mount `App` a second time and raise `openings` to 2.
    await act(async () => change());
    expect(isOpen()).toBe(true);
    await wait(100);
  }
  expect([isOpen(), openings]).toEqual([true, 1]);
});

it('knows a returning customer before it opens', async () => {
  // Receives the `resolve` of the customer request, so the test decides when that answer arrives.
  let answer = (_: object) => {};
  fakeOrderApi({ getSession: sessionAnswer(true), customer: () => new Promise((resolve) => (answer = resolve)) });
  start();
  await wait(100);
  expect(isOpen()).toBe(false);
  answer(customer);
  await wait(100);
  expect(isOpen()).toBe(true);
});

it('waits ten seconds for the flag service, and no longer', async () => {
  fakeOrderApi({ getSession: sessionAnswer(false) });
  jest.spyOn(flagService, 'identify').mockImplementation(never);
  start();
  await wait(9_900);
  expect(isOpen()).toBe(false);
  await wait(100);
  expect(isOpen()).toBe(true);
});

it('offers a restart when there is no session at the third try, whatever else is missing', async () => {
  // With the fonts missing as well, the gate could not open anyway. The error has to show in spite
  // of that.
  jest.mocked(useAppFonts).mockReturnValue(false);
  const api = fakeOrderApi({ getSession: new Error('Network request failed') });
  const logError = jest.spyOn(datadog, 'logError');
  start();
  // At 1,900 ms the gate is still trying; at 2,100 ms the third request has failed.
  await wait(1_900);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await wait(200);
  expect(api.names()).toEqual(['getSession', 'getSession', 'getSession']);
  expect(screen.getByRole('button', { name: 'Restart application' })).toBeTruthy();
  const report = { message: expect.stringContaining('Network request failed') };
  // Three requests fail, but one report is expected.
  expect(logError.mock.calls).toEqual([['The app could not start', report]]);
});
