/*
 * Renders the home screen inside a small set of routes and checks what a guest reads, where each
 * button leads and which events are tracked. Content, orders, flags and the session are replaced
 * at their edges, while the hooks and views between them run for real. The shared setup makes the
 * guest a stranger with an empty content cache; each test then sets its content before it renders,
 * as the screen asks for it on mounting.
 */
import { act, fireEvent, screen, within } from '@testing-library/react';
import { formatISO } from 'date-fns/formatISO';
import { subHours } from 'date-fns/subHours';
import { router, Stack, usePathname } from 'expo-router';
import { Text } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { removeContentfulCache } from '@/services/content/contentCache';
import { contentClients } from '@/services/content/contentClients';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { HomeScreen } from './HomeScreen';

// Jest lifts these mocks above the imports, so their factories fetch what they need with
// requireActual. This one hands the lazy component the real module without a dynamic import.
jest.mock('./loadGroupOrderIntroModal', () => ({
  loadGroupOrderIntroModal: async () => jest.requireActual('@/features/group-order/intro/GroupOrderIntroModal'),
}));
// Wraps the real hook, so flags read as usual until switchOn overrides one.
jest.mock('@/domain/flags/useFeatureFlag', () => {
  const { useFeatureFlag } = jest.requireActual('@/domain/flags/useFeatureFlag');
  return { useFeatureFlag: jest.fn(useFeatureFlag) };
});
jest.mock('@/domain/app-updates/OtaMachineProvider', () => ({
  ...jest.requireActual('@/domain/app-updates/OtaMachineProvider'),
  useOtaOnScreenFocus: () => {},
}));
// A session still being restored would keep the loading animation up, hence the fixed false.
// Whether the guest is logged in is set per test.
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
  useIsLoggingIn: () => false,
}));

/**
 * Each target route prints its own path, so a test can tell by the text where it has landed.
 */
const Page = () => <Text>{usePathname()}</Text>;
const routes = {
  _layout: () => <Stack screenOptions={{ headerShown: false }} />,
  index: HomeScreen,
  menu: Page,
  account: Page,
  chat: Page,
  'group-ordering/create': Page,
};

/**
 * A bare spy would call the real client, so the tests give it an answer before rendering.
 */
const getEntries = jest.spyOn(contentClients.delivery, 'getEntries');

// The cache must go, or content from one test could greet the guest of the next. The events read
// here are dropped, as the tests compare whole lists.
beforeEach(() => {
  jest.mocked(useIsLoggedIn).mockReturnValue(false);
  removeContentfulCache();
  fakeOrderApi({});
  readTrackedEvents();
});

/**
 * The async act lets promises and state updates that follow the click settle before the test goes
 * on.
 */
const press = (role: string, name: string) => act(async () => fireEvent.click(screen.getByRole(role, { name })));

const canceled = (id: string, wantedTime: unknown) => ({
  __typename: 'OrderStatus',
  flattenedOrderStatus: 'failed',
  order: {
    ...{ __typename: 'Order', id, orderType: 'PICKUP', wantedTime, deliveryOrderDetail: null },
    ...{ isPendingFeedback: false, canTrackOrderStatus: true, hasEarnedLoyaltyPoints: false },
    restaurant: { __typename: 'Restaurant', id: '1', slug: 'pier', entityId: '1', utcOffset: null },
  },
});

// The columns are login, hours since the last order, expected heading and the id of a canceled
// order. The last order has id '1': canceling '1' takes the guest back to 'Hungry?', while
// canceling '0' concerns another order and leaves 'Enjoy'.
it.each([
  ['a stranger', false, undefined, 'Hello'],
  ['a customer who has never ordered', true, undefined, 'Hungry?'],
  ['a customer four hours after lunch', true, 4, 'Hungry?'],
  ['a customer two hours after lunch', true, 2, 'Enjoy'],
  ['a customer whose lunch was canceled', true, 2, 'Hungry?', '1'],
  ['a customer who has ordered again since', true, 2, 'Enjoy', '0'],
])('greets %s', async (_, isLoggedIn, hoursAgo, headline, canceledId = '') => {
  jest.mocked(useIsLoggedIn).mockReturnValue(isLoggedIn);
  // Undefined hours stay undefined, which leaves the list of orders empty.
  const wantedTime = hoursAgo && formatISO(subHours(new Date(), hoursAgo));
  const orders = wantedTime ? [{ __typename: 'Order', id: '1', wantedTime }] : [];
  fakeOrderApi({
    LastOrderDate: { data: { orders: { __typename: 'OrdersResponseSuccess', orders } } },
    LastOrderStatus: { data: { orderStatus: canceledId ? canceled(canceledId, wantedTime) : null } },
  });
  const section = (heroText: string) => ({ fields: { heroText } });
  const fields = { loggedOut: section('Hello'), preOrder: section('Hungry?'), postOrder: section('Enjoy') };
  // Every query gets this same entry, whatever content type it asks for.
  getEntries.mockResolvedValue([{ fields }]);

  await renderRoutes(routes, '/');
  expect((await screen.findByRole('heading', { level: 1 })).textContent).toBe(headline);
});

// Both layouts must fall back to the app's own heading and address when loading fails.
it.each([390, 1024])('leads to the menu from a window %i wide while the content service is down', async (width) => {
  setWindowSize(width);
  getEntries.mockRejectedValue(new Error('Lost'));
  await renderRoutes(routes, '/');
  expect(screen.getByRole('heading').textContent).toBe('The Meadow Bowl');
  // The keyboard works only on a link with an address.
  expect(screen.getByRole('link', { name: 'Order now' }).getAttribute('href')).toBe('/menu');
  await press('link', 'Order now');
  expect(screen.getByText('/menu')).toBeTruthy();
  expect(readTrackedEvents()).toEqual([['home.hero.cta_tapped']]);
});

it('stays where it is when the brand gave no way to go, and leads to the account', async () => {
  setWindowSize(390);
  getEntries.mockResolvedValue([{ fields: { loggedOut: { fields: { ctaDeepLink: '' } } } }]);
  await renderRoutes(routes, '/');
  // Without an address the call to action is a button, not a link. Pressing it is tracked, but the
  // home screen stays, as the next press shows.
  await press('button', 'Order now');
  await press('button', 'Open account screen');
  expect(screen.getByText('/account')).toBeTruthy();
  expect(readTrackedEvents()).toEqual([['home.hero.cta_tapped'], ['home.account.cta_tapped']]);
});

it('invites guests to sign in at once, before anything else lies where the banner comes', async () => {
  setWindowSize(390);
  // The banner's content never arrives, so the sign-in button has to appear without waiting for
  // it.
  getEntries.mockImplementation(({ content_type }) =>
    content_type === 'homeBanner' ? new Promise(() => {}) : Promise.resolve([]),
  );
  await renderRoutes(routes, '/');
  expect(screen.getByRole('button', { name: 'Log in or join' })).toBeTruthy();
});

/**
 * Forces one flag on and leaves the others to the real hook. A later call replaces the earlier
 * one, so just one flag is forced at a time.
 */
const switchOn = (flag: string) => {
  const { useFeatureFlag: read } = jest.requireActual('@/domain/flags/useFeatureFlag');
  jest.mocked(useFeatureFlag).mockImplementation((key) => key === flag || read(key));
};

describe('the way to a group order', () => {
  const card = (title: string) => ({ fields: { title, text: '' } });
  // Cuts the common prefix to keep the expected lists short.
  const names = () => readTrackedEvents().map(([name]) => String(name).replace('group_ordering.', ''));

  beforeEach(() => switchOn('DEZO-5355-order-group-ordering-enabled'));

  it('leads past the cards of the brand, and out of them again', async () => {
    getEntries.mockImplementation(async ({ content_type }) =>
      content_type === 'orderGroupOrdering'
        ? [{ fields: { introModalSlides: [card('Together'), card('One bag')] } }]
        : [],
    );
    await renderRoutes(routes, '/');
    await press('button', 'Start group order');
    await press('button', 'Cancel');
    expect(window.location.pathname).toBe('/');
    expect(names()).toEqual(['entry_point.tapped', 'intro.shown', 'intro.secondary_cta.tapped', 'intro.dismissed']);

    await press('button', 'Start group order');
    await press('button', 'Next');
    // The button on the home screen has the same name as the one on the last card, so the search
    // is limited to the dialog.
    const dialog = within(await screen.findByRole('dialog', { name: 'Group order introduction' }));
    await act(async () => fireEvent.click(await dialog.findByRole('button', { name: 'Start group order' })));
    expect(screen.getByText('/group-ordering/create')).toBeTruthy();
  });

  // An empty answer means no introduction, and one press goes straight to the create page.
  it('is open at once when the brand has no cards', async () => {
    getEntries.mockResolvedValue([]);
    await renderRoutes(routes, '/');
    await press('button', 'Start group order');
    expect(screen.getByText('/group-ordering/create')).toBeTruthy();
  });
});

it('opens the chat once for a link that asks for it', async () => {
  switchOn('permanent-sierra-enabled');
  getEntries.mockResolvedValue([]);
  await renderRoutes(routes, '/?chat=true');
  expect(await screen.findByText('/chat')).toBeTruthy();
  await act(async () => router.back());
  await screen.findByRole('heading');
  // Gives a second, unwanted opening time to happen before the events are counted.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(readTrackedEvents().filter(([name]) => name === 'contact_us')).toHaveLength(1);
});
