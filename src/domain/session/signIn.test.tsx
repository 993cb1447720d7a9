import { act, renderHook, waitFor } from '@testing-library/react';
import { useEffect } from 'react';

import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { readSentEvents } from '@/services/outside/sentEvents';

import {
  useHasFailedToFetchCustomerData,
  useIsLoggingIn,
  usePostLoginRedirectHref,
  useSendClearPostLoginRedirectHref,
  useSendLoginToAuthMachine,
} from './authState';
import { ann } from './testing/ann';
import { SessionProviders } from './testing/SessionProviders';
import { sessionAnswer } from './testing/sessionAnswer';
import { useSession } from './useSession';
import { useTrackSignInSuccess } from './useTrackSignInSuccess';

afterEach(() => jest.restoreAllMocks());

/** The addresses that the app opened after the sign-in. */
let visited: string[];

function useApp() {
  const { sessionReady } = useSession();
  const clear = useSendClearPostLoginRedirectHref();
  const href = usePostLoginRedirectHref();
  useTrackSignInSuccess();
  useEffect(() => {
    if (!href) return;
    visited.push(href);
    clear();
  }, [href, clear]);
  return {
    sessionReady,
    logIn: useSendLoginToAuthMachine(),
    isLoggingIn: useIsLoggingIn(),
    hasFailed: useHasFailedToFetchCustomerData(),
  };
}

it.each([
  ['goes on, and reports the sign-in,', { data: { currentCustomer: ann } }, false, ['/bag'], [{ userId: '7' }]],
  ['stays, and tells of the failure,', new Error('Network request failed'), true, [], []],
])('%s once the customer is known', async (_, answer, hasFailed, expected, reports) => {
  visited = [];
  jest.spyOn(console, 'info').mockImplementation();
  const start = readSentEvents().length;
  let reply = (_: object) => {};
  fakeOrderApi({ getSession: sessionAnswer(false), customer: () => new Promise((resolve) => (reply = resolve)) });
  const { result: app } = renderHook(useApp, {
    wrapper: ({ children }) => (
      <SessionProviders>
        <TelemetryProvider>{children}</TelemetryProvider>
      </SessionProviders>
    ),
  });
  await waitFor(() => expect(app.current.sessionReady).toBe(true));

  await act(async () => app.current.logIn({ postLoginRedirectHref: '/bag' }));
  expect([app.current.isLoggingIn, visited]).toEqual([true, []]);
  await act(async () => reply(answer));
  await waitFor(() => expect(app.current.isLoggingIn).toBe(false));

  expect([app.current.hasFailed, visited]).toEqual([hasFailed, expected]);
  const news = readSentEvents().slice(start);
  expect(news.filter(({ details }) => details[0] === 'sign-in.success').map(({ details }) => details[1])).toEqual(
    reports,
  );
});
