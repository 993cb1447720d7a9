import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Stack, useLocalSearchParams, usePathname } from 'expo-router';
import { Text } from 'react-native';

import { getStoredText, setStoredText } from '@/device/storage/storage';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { AccountScreenContainer, AccountScreenTitle } from './AccountPage';
import { AccountScreen } from './AccountScreen';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));

/** Tests can't load the animation of the header's title. */
function MockPage(props: object) {
  const { PageWrapper } = jest.requireActual('@/ui/page/PageWrapper');
  return <PageWrapper {...props} withHeaderTitle={false} />;
}
jest.mock('@/ui/page/PageWrapper', () => ({ ...jest.requireActual('@/ui/page/PageWrapper'), PageWrapper: MockPage }));

function Layout() {
  const { sessionReady } = useSession();
  return (
    <>
      {sessionReady && <Stack screenOptions={{ headerShown: false }} />}
      <NoticeBannersOverlay />
    </>
  );
}

const Path = () => <Text>{JSON.stringify([usePathname(), useLocalSearchParams()])}</Text>;

const Orders = () => (
  <AccountScreenContainer screen="orders">
    <AccountScreenTitle title="Past orders" visibility="COMPACT" />
    <Text>Yesterday</Text>
    <input />
  </AccountScreenContainer>
);

const routes = {
  _layout: Layout,
  '(tabs)/account/menu/index': AccountScreen,
  '(tabs)/account/orders/index': Orders,
  '(auth)/join-or-sign-in/index': Path,
  '(modals)/forgot-to-scan/index': Path,
};

const customer = { data: { currentCustomer: ann } };
const loggedOut = { data: { logout: { __typename: 'LogoutSuccess', csrf: 'new' } } };
const refused = { data: { logout: { __typename: 'ValidationError', message: 'No', status: 400, fieldErrors: [] } } };

async function open(path: string, { isLoggedIn = true } = {}) {
  const api = fakeOrderApi({ getSession: sessionAnswer(isLoggedIn), customer, customerName: customer });
  await renderRoutes(routes, path);
  readTrackedEvents();
  return api;
}

const press = async (role: string, name: string) => {
  const control = await screen.findByRole(role, { name });
  await act(async () => fireEvent.click(control));
};

/** Posts a message as the identity provider's page does in the hidden frame. */
async function say(type: string) {
  const frame = document.querySelector<HTMLIFrameElement>('#azure-auth-sign-out-frame');
  const message = { data: JSON.stringify({ type }), origin: 'http://localhost:4001', source: frame?.contentWindow };
  await act(async () => fireEvent(window, new MessageEvent('message', message)));
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  setWindowSize(390);
});
afterEach(() => jest.restoreAllMocks());

it('leads a guest to the sign-in, and back to the page that they wanted', async () => {
  await open('/account/menu', { isLoggedIn: false });
  expect(screen.queryByRole('link', { name: 'Sign out' })).toBeNull();
  expect(screen.getByRole('link', { name: 'Terms' })).toBeTruthy();
  await press('button', 'Join or sign in');
  expect(screen.getByText('["/join-or-sign-in",{}]')).toBeTruthy();
});

it('asks a guest to sign in before a page of the account', async () => {
  await open('/account/orders', { isLoggedIn: false });
  await press('button', 'Join or sign in');
  expect(screen.getByText('["/join-or-sign-in",{"redirect":"/account/orders"}]')).toBeTruthy();
});

it('shows a customer all pages except those that are disabled', async () => {
  await open('/account/menu');
  await screen.findByText('Ann');
  const names = screen.getAllByRole('link').map(({ ariaLabel, textContent }) => ariaLabel ?? textContent);
  expect(names).toEqual([
    'Account info',
    'Payments',
    'Credit & promo codes',
    'Forgot to scan',
    'Addresses',
    'Orders',
    'Favorites',
    'Dietary restrictions',
    'Terms',
    'Privacy policy',
    'Your privacy choices',
    'Sign out',
  ]);
  await press('link', 'Forgot to scan');
  expect(screen.getByText('["/forgot-to-scan",{}]')).toBeTruthy();
  expect(readTrackedEvents()).toContainEqual(['forgot-to-scan.cta_tapped', { location: 'account' }]);
});

it('marks the open page in the menu beside it', async () => {
  setWindowSize(1280);
  await open('/account/orders');
  expect(await screen.findByText('Yesterday')).toBeTruthy();
  expect(screen.getByRole('link', { current: 'page' }).ariaLabel).toBe('Orders');
  expect(screen.queryByText('Past orders')).toBeNull();
});

it('signs out at the identity provider first, then in the app, and keeps only a payment under way', async () => {
  const kept = ['order-payment-state', 'local_order_history', 'previous_wanted_time', 'gift-card-open-order'];
  for (const key of kept) setStoredText(key, '7');
  const api = await open('/account/menu');
  api.answers.Logout = loggedOut;
  await press('link', 'Sign out');
  expect(api.names()).not.toContain('Logout');
  await say('LOGOUT_SUCCESS');
  expect(await screen.findByText('Welcome to Ostrel')).toBeTruthy();
  expect(readTrackedEvents().map(([name]) => name)).toEqual([
    'azure-ad.logout.success',
    'logout.success',
    'account.logged_out_view',
  ]);
  expect(kept.filter(getStoredText)).toEqual(['order-payment-state']);
});

it.each([
  ['/account/orders', 844, 390],
  ['/account/menu', 390, 844],
])('signs out when the phone is turned meanwhile on %s', async (path, width, turnedWidth) => {
  setWindowSize(width);
  const api = await open(path);
  api.answers.Logout = loggedOut;
  await press('link', 'Sign out');
  setWindowSize(turnedWidth);
  await say('LOGOUT_SUCCESS');
  expect(await screen.findByText('Welcome to Ostrel')).toBeTruthy();
});

it.each([
  ['the provider refuses', 'LOGOUT_ERROR', 'Logging out failed. Please try again.'],
  ['the order API refuses', 'LOGOUT_SUCCESS', 'Something went wrong, try again in a few moments...'],
])('keeps the customer signed in when %s', async (_, message, notice) => {
  const api = await open('/account/menu');
  api.answers.Logout = refused;
  await press('link', 'Sign out');
  await say(message);
  expect(await screen.findByText(notice)).toBeTruthy();
  expect(screen.getByText('Ann')).toBeTruthy();
  await waitFor(() => expect(document.querySelector('#azure-auth-sign-out-frame')).toBeNull());
});

it('keeps the customer signed in when the provider stays silent', async () => {
  await open('/account/menu');
  await screen.findByText('Ann');
  jest.useFakeTimers();
  try {
    fireEvent.click(screen.getByRole('link', { name: 'Sign out' }));
    await act(() => jest.advanceTimersByTimeAsync(14_000));
    expect(document.querySelector('#azure-auth-sign-out-frame')).toBeTruthy();
    await act(() => jest.advanceTimersByTimeAsync(2_000));
  } finally {
    jest.useRealTimers();
  }
  expect(screen.getByText('Logging out failed. Please try again.')).toBeTruthy();
  expect(document.querySelector('#azure-auth-sign-out-frame')).toBeNull();
  expect(screen.getByText('Ann')).toBeTruthy();
});

it('keeps what was typed on a page when the phone is turned', async () => {
  await open('/account/orders');
  const field = await screen.findByRole('textbox');
  setWindowSize(844);
  expect(screen.getByRole('link', { name: 'Sign out' })).toBeTruthy();
  expect(screen.getByRole('textbox')).toBe(field);
});
