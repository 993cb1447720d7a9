/*
 * Runs the sign-in screen inside a small set of routes, with a fake order API behind it and the
 * identity provider's page played by messages posted to the window. Each test opens the screen,
 * sends the messages of one or more steps, and checks what follows: requests, tracked events,
 * banners, header buttons or the address. The layout keeps the screens back until the session is
 * ready and also shows the address planned for after the log-in. Messages can be sent only while
 * the embedded page is on screen, because they carry its window as their source.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { Text } from 'react-native';

import { usePostLoginRedirectHref } from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { useTrackSignInSuccess } from '@/domain/session/useTrackSignInSuccess';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { JoinOrSignInScreen } from './JoinOrSignInScreen';

function Layout() {
  const { sessionReady } = useSession();
  useTrackSignInSuccess();
  return (
    <>
      <Text>Then to {usePostLoginRedirectHref()}</Text>
      {sessionReady && <Stack />}
      <NoticeBannersOverlay />
    </>
  );
}

const routes = {
  _layout: Layout,
  '(tabs)/index': () => <Text>Home</Text>,
  '(tabs)/orders': () => <Text>Your orders</Text>,
  '(modals)/bag': () => <Text>Your bag</Text>,
  '(auth)/join-or-sign-in/index': JoinOrSignInScreen,
};

/**
 * The query throws when the frame isn't on screen, so a message sent after the screen has left the
 * frame fails the test instead of being lost.
 */
const getPage = () => screen.getByTitle<HTMLIFrameElement>('Sign in or create an account').contentWindow;

/** Sends messages as the identity provider's page does. */
async function say(...messages: (object | string)[]) {
  // Each message is handled and drawn before the next one goes out, as a step may depend on the
  // state that the previous one led to.
  for (const message of messages) {
    // A string goes out as it is, which lets a test send data that isn't JSON. Objects are
    // serialised first.
    const data = typeof message === 'string' ? message : JSON.stringify(message);
    const origin = 'http://localhost:4001';
    await act(async () => fireEvent(window, new MessageEvent('message', { data, origin, source: getPage() })));
  }
}

const emailStep = { type: 'EMAIL_ADDRESS_LOADED' };
const codeStep = { type: 'VERIFICATION_CODE_LOADED', email: 'ann@example.com' };
const verify = { type: 'VERIFY_CODE' };
const token = { type: 'TOKEN_RECEIVED', apiAccessToken: 'a.b.c', apiRefreshToken: 'r', email: 'ann@example.com' };

const signedIn = { data: { signIn: { __typename: 'SignInSuccess', customer: { __typename: 'Customer', id: '7' } } } };
const customer = { data: { currentCustomer: ann } };

/**
 * The given answers are spread last, so a test replaces one answer, such as that for the customer,
 * and keeps the others. By default the guest is signed out and both requests succeed.
 */
async function openScreen(answers: Parameters<typeof fakeOrderApi>[0] = {}, url = '/join-or-sign-in?redirect=/orders') {
  const api = fakeOrderApi({ getSession: sessionAnswer(false), SignIn: signedIn, customer, ...answers });
  await renderRoutes(routes, url);
  return api;
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  readTrackedEvents();
});
afterEach(() => jest.restoreAllMocks());

it('signs in by the token of the page, and leads to where the guest was going', async () => {
  const api = await openScreen();
  await say(emailStep, codeStep, verify, token);
  await screen.findByText('Your orders');
  // The first request, skipped here, asks for the session. After the sign-in just the customer may
  // be asked for, so a repeated sign-in would show up in the rest.
  const [, signIn, ...rest] = api.requests;
  expect([signIn?.name, signIn?.variables, signIn?.headers.get('ApiAuthorizationToken')]).toEqual([
    'SignIn',
    {},
    'a.b.c',
  ]);
  expect(rest.map(({ name }) => name)).toEqual(['customer']);
  expect(screen.queryByText('Sign in or create an account')).toBeNull();
  expect(readTrackedEvents()).toEqual([
    ['join-or-sign-in.view', { referrer: '/orders' }],
    ['sign-in.success', { userId: ann.id }],
  ]);
});

it('keeps the code in the link that led to the sign-in', async () => {
  // The redirect is encoded twice around the percent sign: decoding it once gives
  // /orders?promoCode=5%25BACK, which is still a valid address. Decoding it again would give
  // 5%BACK and break the code.
  await openScreen({}, '/join-or-sign-in?redirect=%2Forders%3FpromoCode%3D5%2525BACK');
  await say(token);
  expect(await screen.findByText('Then to /orders?promoCode=5%25BACK')).toBeTruthy();
});

it('stays with an error when the customer cannot be fetched, and starts again from there', async () => {
  // The sign-in itself succeeds here; the request that comes after it fails.
  await openScreen({ customer: new Error('Network request failed') });
  await say(emailStep, codeStep, verify, token);
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }));
  expect(screen.getByText('Sign in or create an account')).toBeTruthy();
  expect(window.location.pathname).toBe('/join-or-sign-in');
});

// With the bag opened over the home screen and the sign-in over the bag, going back removes one
// screen and leads to the bag, while closing dismisses both and leads home.
it.each([
  ['Navigate to the previous screen.', '/bag'],
  ['Close the current screen.', '/'],
])('has a way out on a phone: %s', async (name, path) => {
  // The header buttons exist only at the smallest breakpoint, so the width has to be set before
  // the screen is drawn.
  setWindowSize(390);
  await openScreen({}, '/');
  await act(async () => router.push('/bag'));
  await act(async () => router.push('/join-or-sign-in'));
  fireEvent.click(screen.getByRole('button', { name }));
  await waitFor(() => expect(window.location.pathname).toBe(path));
});

it('has no way out on a phone while the sign-in is being completed', async () => {
  setWindowSize(390);
  // A promise that never settles holds the screen in the middle of the sign-in, where the buttons
  // must be gone. The two counted before the token are back and close.
  await openScreen({ SignIn: () => new Promise(() => {}) });
  expect(screen.getAllByRole('button')).toHaveLength(2);
  await say(token);
  expect(screen.queryAllByRole('button')).toEqual([]);
});

// An undefined banner means that none may appear. The text 'null' is valid JSON but no object, so
// the screen has to turn it into an empty message before it reads a type. An empty token counts as
// no token, and an inline error loses its text because the page shows it.
it.each([
  ['an error', { type: 'ERROR', text: 'Wrong code.' }, 'Wrong code.'],
  ['good news', { type: 'SUCCESS', text: 'A new code is on its way.' }, 'A new code is on its way.'],
  ['an error that the page shows itself', { type: 'ERROR_INLINE', text: 'Wrong code.' }, undefined],
  ['an empty error', { type: 'ERROR' }, undefined],
  ['a message of no known kind', { type: 'HELLO', text: 'Hello' }, undefined],
  ['no token', { type: 'TOKEN_RECEIVED', apiAccessToken: '' }, undefined],
  ['no JSON', 'hello', undefined],
  ['no object', 'null', undefined],
])('keeps the code step after %s', async (_, message, banner) => {
  await openScreen();
  await say(emailStep, codeStep, message);
  expect(screen.getByText('Please verify your email address')).toBeTruthy();
  expect(screen.queryByTestId('ot-notice-banner')?.textContent).toBe(banner);
  // A new attempt at verifying removes the banner of the previous one.
  await say(verify);
  expect(screen.queryByTestId('ot-notice-banner')).toBeNull();
});

it('asks the page for a new code, except while one is being verified', async () => {
  await openScreen();
  await say(emailStep, codeStep);
  // The spy needs the window of the frame, so it comes after the frame has been drawn. Its empty
  // implementation keeps the request from being delivered.
  const postMessage = jest.spyOn(getPage() as Window, 'postMessage').mockImplementation();
  fireEvent.click(screen.getByText('Resend'));
  // From here on the link is disabled, so the second click adds no call and exactly one request
  // remains.
  await say(verify);
  fireEvent.click(screen.getByText('Resend'));
  expect(postMessage.mock.calls).toEqual([['{"type":"SEND_NEW_VERIFICATION_CODE"}', 'http://localhost:4001']]);
});

// A height that isn't a number counts as 0, for which the frame keeps its unseen height of 1
// pixel. So 240 gives 240px, but the text '240' gives 1px.
it.each([
  [{ type: 'BODY_HEIGHT_CHANGE', height: 240 }, '240px'],
  [{ type: 'BODY_HEIGHT_CHANGE', height: '240' }, '1px'],
])('gives the page the height that it asks for: %j', async (message, height) => {
  await openScreen();
  await say(message);
  expect(getComputedStyle(screen.getByTitle('Sign in or create an account')).height).toBe(height);
});

// The first failure comes from the page, and its cause is the inner value of the message's reason.
// The second starts with a good token and fails on the order API's refusal, whose message becomes
// the cause.
it.each([
  ['Initialization error', { reason: 'Blocked' }, [{ type: 'AUTH_ERROR', reason: { reason: 'Blocked' } }]],
  ['Sign-in mutation error', { name: 'Error', message: 'Not today.' }, [token]],
])('reports why a sign-in failed: %s', async (reason, cause, messages) => {
  await openScreen({
    SignIn: { data: { signIn: { __typename: 'SignInFailed', message: 'Not today.', status: '403' } } },
  });
  await say(...messages);
  await screen.findByText('Something went wrong');
  await waitFor(() =>
    expect(readTrackedEvents()).toContainEqual([
      'join-or-sign-in.failure',
      { flow: 'embedded', reason, systemError: JSON.stringify(cause, null, 2) },
    ]),
  );
});
