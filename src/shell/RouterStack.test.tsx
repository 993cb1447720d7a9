/*
 * Drives the router stack through a small set of routes and checks what follows a change of
 * screen: page reports, notice banners, the state of a reorder and the way back after signing in.
 * `openApp` renders blank screens under `Layout`, which puts the session, the reorder machine and
 * a banner counter around `RouterStack`. Navigation after that goes through `go`, so that its
 * effects have run before the next check.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { createActor } from 'xstate';

import { GlobalAppStateProvider } from '@/domain/app-state/globalAppState';
import { reorderMachine } from '@/domain/reorder/reorderMachine';
import { useSendLoginToAuthMachine } from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useNoticeBannersStack, useNoticeBannersStackContext } from '@/plinth/notices';
import { readSentEvents } from '@/services/outside/sentEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { RouterStack } from './RouterStack';

/**
 * Started once, outside of React, so tests can send events and read the state directly. Its state
 * carries over from one test to the next.
 */
const reorderMachineRef = createActor(reorderMachine).start();

function Banners() {
  const stack = useNoticeBannersStack();
  const { push } = useNoticeBannersStackContext();
  // The text shows the number of banners, and a click adds one. Without a timeout the banner
  // cannot vanish by itself, so its removal has to come from the navigation.
  return (
    <button type="button" onClick={() => push({ text: 'Saved', autoHideTimeout: 'never' })}>
      {`Banners: ${stack.length}`}
    </button>
  );
}

/**
 * Set when `Layout` renders, so it is usable after `openApp`.
 */
let logIn: ReturnType<typeof useSendLoginToAuthMachine>;

function Layout() {
  useSession();
  logIn = useSendLoginToAuthMachine();
  return (
    <GlobalAppStateProvider machines={{ reorderMachineRef }}>
      <Banners />
      <RouterStack />
    </GlobalAppStateProvider>
  );
}

const Blank = () => null;

function openApp(url: string): Promise<void> {
  // The keys are route files. Names in parentheses are groups and do not appear in the address:
  // `(modals)/bag/index` opens as `/bag`. A name in brackets matches any value.
  return renderRoutes(
    {
      _layout: Layout,
      '(tabs)/_layout': Stack,
      '(tabs)/index': Blank,
      '(tabs)/gift/redeem/[giftCardId]/index': Blank,
      '(modals)/_layout': Stack,
      '(auth)/join-or-sign-in/index': Blank,
      '(auth)/_layout': Stack,
      '+not-found': Blank,
      '(modals)/bag/index': Blank,
      '(modals)/chat/index': Blank,
      '(modals)/reorder-change-location/index': Blank,
      '(modals)/reorder-confirm-location/index': Blank,
    },
    url,
  );
}

beforeEach(() => {
  fakeOrderApi({ getSession: sessionAnswer(false), customer: { data: { currentCustomer: ann } } });
  jest.spyOn(console, 'info').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const go = (step: () => void) => act(async () => step());

it('reports every screen, but never the number of a gift card', async () => {
  // The list of sent events may already hold earlier ones, so only those after this position
  // count.
  const start = readSentEvents().length;
  await openApp('/gift/redeem/SECRET?from=mail');
  await go(() => router.push('/bag'));
  const reports = readSentEvents().slice(start);
  // The route's pattern takes the place of the number, while the query stays:
  // `/gift/redeem/SECRET?from=mail` is reported as `/gift/redeem/[giftCardId]?from=mail`.
  const path = '/gift/redeem/[giftCardId]';
  expect(JSON.stringify(reports)).not.toContain('SECRET');
  expect(reports.map(({ service, details }) => [service, ...details])).toEqual(
    expect.arrayContaining([
      ['Mixpanel', 'app.page_view', { pageTitle: path, pageLocation: `http://localhost${path}?from=mail` }],
      ['Mixpanel', 'app.page_view', { pageTitle: '/bag', pageLocation: 'http://localhost/bag' }],
      ['Snap', { description: path }],
      ['Datadog', path, path],
    ]),
  );
});

it('clears the notice banners when the guest leaves the modals, and only then', async () => {
  await openApp('/bag');
  const banners = screen.getByText('Banners: 0');
  fireEvent.click(banners);
  // `/bag` and `/chat` both belong to `(modals)`, so the banner stays. Going to `/` leaves that
  // group and clears it.
  await go(() => router.push('/chat'));
  expect(banners.textContent).toBe('Banners: 1');
  await go(() => router.dismissTo('/'));
  expect(banners.textContent).toBe('Banners: 0');
});

function followWithSearch(): void {
  // The machine moves on before the screen is replaced. When the old screen goes, its step is no
  // longer the current one, so the reorder is not cancelled.
  reorderMachineRef.send({ type: 'CHANGE_LOCATION' });
  router.replace('/reorder-change-location');
}

// Closing or leaving the step's screen ends the reorder. A screen that is merely covered is still
// in the stack, so its step remains.
it.each([
  ['idle', 'is closed', () => router.back()],
  ['idle', 'is left for another page', () => router.dismissTo('/')],
  ['locationConfirmation', 'is covered by another', () => router.push('/chat')],
  ['locationSearch', 'gives way to the next', followWithSearch],
])('has the reorder in "%s" when the screen of its step %s', async (state, _, leave) => {
  await openApp('/');
  await go(() => router.push('/reorder-confirm-location'));
  // Cancelling first brings the shared machine back to `idle` from whatever the previous case
  // left; confirming then leads it to `locationConfirmation`.
  reorderMachineRef.send({ type: 'CANCEL_REORDER' });
  reorderMachineRef.send({ type: 'CONFIRM_LOCATION' });
  await go(leave);
  expect(reorderMachineRef.getSnapshot().value).toBe(state);
});

it('leads back to where a guest was going when they had to sign in', async () => {
  await openApp('/join-or-sign-in');
  await go(() => logIn({ postLoginRedirectHref: '/bag?referrer=menu' }));
  await waitFor(() => expect(window.location.pathname).toBe('/bag'));
  // After one step back, nothing may be left to go back to.
  await go(() => router.back());
  expect(router.canGoBack()).toBe(false);
});
