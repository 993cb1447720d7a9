import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import type { PropsWithChildren } from 'react';

import { featureFlagDefaults } from '@/domain/flags/featureFlagDefaults';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useSession } from '@/domain/session/useSession';
import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { NoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderInApp } from '@/ui/testing/renderInApp';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { FavoritesScreen } from './favorites/FavoritesScreen';
import { OrdersScreen } from './OrdersScreen';
import { SharedLineItem } from './shared-dish/SharedLineItem';
import { ShareLineItemScreen } from './shared-dish/ShareLineItemScreen';

jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));
jest.mock('@/domain/store/lastInteractedStore', () => ({
  ...jest.requireActual('@/domain/store/lastInteractedStore'),
  useLastInteractedStore: jest.fn(),
}));
// The real component loads a part of itself later, which tests can't do.
jest.mock('@/ui/page/PageWrapper', () => ({
  ...jest.requireActual('@/ui/page/PageWrapper'),
  PageWrapper: ({ children }: PropsWithChildren) => children,
}));
jest.mock('@/domain/dietary-preferences/useDietaryPreferencesMachine', () => ({
  useDietaryPreferencesMachine: () => ({ isAllergensEnabled: true, restrictions: { SOYBEANS: true, WHEAT: true } }),
}));

function setFlags(flags: object = {}): void {
  const values: Partial<Record<string, unknown>> = { ...featureFlagDefaults, ...flags };
  jest.mocked(useFeatureFlag).mockImplementation((key) => values[key] as never);
}

function Layout() {
  useSession();
  return (
    <>
      <Stack screenOptions={{ headerShown: false }} />
      <NoticeBannersStack />
    </>
  );
}

const routes = {
  _layout: Layout,
  'account/orders/index': OrdersScreen,
  'account/orders/[tabId]/index': OrdersScreen,
  'account/favorites/index': FavoritesScreen,
  'share/[lineItemSlug]/index': ShareLineItemScreen,
};

let world: ReturnType<typeof openOutsideWorld>;

beforeEach(() => {
  setWindowSize(1024);
  setFlags();
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 12), advanceTimers: true });
  world = openOutsideWorld({ signedInAs: 'regular' });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const press = (name: string | RegExp) =>
  act(async () => fireEvent.click(screen.getAllByRole('button', { name })[0] as Element));
const getCards = () => screen.getAllByRole('button', { name: /^Open the \d+ order/ });
const findCards = () => screen.findAllByRole('button', { name: /^Open the \d+ order/ });

const submit = `mutation ($input: SubmitOrderUsingPaymentMethodInput!) {
  submitOrderUsingPaymentMethod(input: $input) { __typename }
}`;

async function order(): Promise<string> {
  const { sandbox } = world;
  await sandbox.addDish('north-pier-101');
  const orderId = (await sandbox.cart())?.id ?? '';
  const checkout = { pickupTip: 0, useCredit: false, includeUtensils: false, shouldTrackPurchase: true };
  await sandbox.ask(submit, {
    input: { ...checkout, orderId, paymentMethodId: '3001', wantedTime: '2026-03-04T12:30:00' },
  });
  return orderId;
}

it('cancels an order that is still to come, without a reload', async () => {
  const orderId = await order();
  await renderRoutes(routes, '/account/orders');
  expect(await findCards()).toHaveLength(10);
  const getAsked = () =>
    world.questions.flatMap(({ name, variables }) => (name === 'CanCancelOrdersV2' ? [variables.input] : []));
  // The order of an hour ago is also asked about, since it may still be to come on the restaurant's clock.
  expect(getAsked()).toMatchObject([[{ orderId }, { orderId: '60025' }]]);

  await press('Cancel order');
  await act(async () =>
    fireEvent.click(within(screen.getByRole('dialog')).getByRole('button', { name: 'Cancel order' })),
  );
  await waitFor(() => expect(screen.getByLabelText('Orders list').textContent).toMatch(/Pickup.*?Canceled ·/));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull());
  expect(world.questions.filter(({ name }) => name === 'ordersV2')).toHaveLength(1);

  await press('See more orders');
  await waitFor(() => expect(getCards()).toHaveLength(20));
  expect(getAsked().slice(1).flat()).not.toContainEqual(expect.objectContaining({ orderId }));
});

it('keeps an order canceled that was called off while another page loaded', async () => {
  await order();
  await renderRoutes(routes, '/account/orders');
  await findCards();
  world.rules.add({ operation: 'ordersV2', delayMs: 5000, times: 1 });
  await press('See more orders');
  await press('Cancel order');
  await act(async () =>
    fireEvent.click(within(screen.getByRole('dialog')).getByRole('button', { name: 'Cancel order' })),
  );
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull());
  expect(getCards()).toHaveLength(10);

  await act(() => jest.advanceTimersByTimeAsync(5000));
  await waitFor(() => expect(getCards()).toHaveLength(20));
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull();
});

it('shows what the kitchen has decided about a cancellation, also after a visit elsewhere', async () => {
  const orderId = await order();
  await renderRoutes(routes, '/account/orders');
  await findCards();
  const member = { __typename: 'CancelOrderSuccessAsync', success: true, reason: null };
  world.rules.add({ operation: 'CancelOrderV2', member });
  await press('Cancel order');
  await act(async () =>
    fireEvent.click(within(screen.getByRole('dialog')).getByRole('button', { name: 'Cancel order' })),
  );
  await act(async () => router.replace('/account/favorites'));
  await act(async () => router.replace('/account/orders'));
  await screen.findByRole('button', { name: 'Cancel order' });
  await world.sandbox.ask('mutation ($input: CancelOrderInput!) { cancelOrderV2(input: $input) { __typename } }', {
    input: { orderId, customerId: '1001', restaurantId: '101', reason: '', origin: '', refund: true },
  });
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  await waitFor(() => expect(screen.getByLabelText('Orders list').textContent).toMatch(/Pickup.*?Canceled ·/));
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull();
});

it('shows another page before it is known what can be canceled', async () => {
  await order();
  await renderRoutes(routes, '/account/orders');
  await findCards();
  world.rules.add({ operation: 'CanCancelOrdersV2', delayMs: 5000, times: 1 });
  await press('See more orders');
  await waitFor(() => expect(getCards()).toHaveLength(20));
  expect(screen.getByRole('button', { name: 'Cancel order' })).toBeTruthy();
});

it('tells a failure from an empty history, and asks for a lost page again', async () => {
  world.rules.add({ operation: 'ordersV2', fail: 'server', times: 1 });
  await renderRoutes(routes, '/account/orders');
  await screen.findByText(/^We can't reach your list/);
  await press('Try again');
  expect(await findCards()).toHaveLength(10);

  world.rules.add({ operation: 'ordersV2', fail: 'server', times: 1 });
  await press('See more orders');
  await screen.findByText(/^We can't reach your list/);
  await press('See more orders');
  await waitFor(() => expect(getCards()).toHaveLength(20));
  expect(screen.queryByText(/^We can't reach your list/)).toBeNull();
  expect(world.questions.flatMap(({ name, variables }) => (name === 'ordersV2' ? variables.input : []))).toMatchObject(
    [1, 1, 2, 2].map((page) => ({ page })),
  );
});

it('leads to the last order also when the number of pages did not come', async () => {
  world.rules.add({ operation: 'ordersV2', failField: 'ordersV2.pagination.last' });
  await renderRoutes(routes, '/account/orders');
  await findCards();
  for (const count of [20, 25]) {
    await press('See more orders');
    await waitFor(() => expect(getCards()).toHaveLength(count));
  }
  expect(screen.queryByRole('button', { name: 'See more orders' })).toBeNull();
});

it.each([
  ['/account/orders', { operation: 'ordersV2', failField: 'ordersV2.orders.0.asset' }],
  ['/account/favorites', { operation: 'favorites', failField: 'favoritedLineItems.0.product.asset' }],
])('keeps the list of %s when one of its pictures did not come', async (address, rule) => {
  world.rules.add(rule);
  await renderRoutes(routes, address);
  await screen.findAllByText(/Green Monday/);
  expect(screen.queryByText(/^We can't reach your list/)).toBeNull();
});

it.each([
  ['digital-orders', 'Add North Pier to bag'],
  ['gift-cards', 'Add North Pier to bag'],
  ['in-store-orders', undefined],
])('opens %s', async (tabId, button) => {
  setFlags({ 'DEZO-4174-in-store-loyalty-orders-enabled': true });
  await renderRoutes(routes, `/account/orders/${tabId}`);
  await screen.findAllByText('North Pier');
  expect(screen.queryAllByRole('button', { name: /^Add .* to bag$/ })[0]?.getAttribute('aria-label')).toBe(button);
});

it('goes on with a sign-out when the favorites come meanwhile', async () => {
  world.rules.add({ operation: 'favorites', delayMs: 500 });
  await renderRoutes(routes, '/account/favorites');
  const signOut = await screen.findByRole('link', { name: 'Sign out' });
  await act(async () => fireEvent.click(signOut));
  await screen.findAllByRole('button', { name: /favorites$/ });
  expect(screen.getByRole('dialog', { name: 'Signing out' })).toBeTruthy();
});

it('says how to get favorites where the order API has null for none', async () => {
  const { people } = world.sandbox.world;
  people.signInAs(world.sandbox.csrf, 'new');
  world.rules.answersOtherwise = true;
  await renderRoutes(routes, '/account/favorites');
  await screen.findByText(/^Once you favorite a product/);
});

it('keeps a favorite in its place until the next visit when its heart is taken off', async () => {
  await renderRoutes(routes, '/account/favorites');
  const findHearts = () => screen.findAllByRole('button', { name: /favorites$/ });
  const count = (await findHearts()).length;
  await press('Remove "After the gym" from favorites');
  await screen.findByRole('button', { name: 'Add "After the gym" to favorites' });
  expect(await findHearts()).toHaveLength(count);
});

it('lists no favorite whose heart was taken off just before the last visit ended', async () => {
  await renderRoutes(routes, '/account/favorites');
  const name = 'Remove "After the gym" from favorites';
  await screen.findByRole('button', { name });
  world.rules.add({ operation: 'FavoriteLineItem', delayMs: 3000, times: 1 });
  await press(name);
  await act(async () => router.replace('/account/orders'));
  await act(async () => router.replace('/account/favorites'));
  await act(() => jest.advanceTimersByTimeAsync(4000));
  await screen.findAllByRole('button', { name: /^Remove .* from favorites$/ });
  expect(screen.queryByRole('button', { name })).toBeNull();
});

it('lets no heart wait for another', async () => {
  world.rules.add({ operation: 'FavoriteLineItem', delayMs: 5000, times: 1 });
  await renderRoutes(routes, '/account/favorites');
  const [first, second] = await screen.findAllByRole('button', { name: /^Remove .* from favorites$/ });
  for (const heart of [first, first, second]) await act(async () => void (heart && fireEvent.click(heart)));
  await screen.findByRole('button', { name: /^Add .* to favorites$/ });
  expect(world.questions.filter(({ name }) => name === 'FavoriteLineItem')).toHaveLength(2);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  await waitFor(() => expect(screen.getAllByRole('button', { name: /^Add .* to favorites$/ })).toHaveLength(2));
});

const warning = 'Contains Soybeans, Wheat';

it.each([
  ['/account/favorites', 'two bowls with tofu, but not of a salad without its croutons', [warning, warning]],
  ['/share/your-bowl-600231', 'tofu that was added', [warning]],
  ['/share/little-anchovy-600221', 'no croutons that were left out', []],
  ['/share/sea-salt-chocolate-cookie-600122', 'a cookie, which has no ingredients', [warning]],
])('%s warns of %s', async (address, _, expected) => {
  await renderRoutes(routes, address);
  await screen.findAllByRole('button', { name: 'Add to bag' });
  expect(screen.queryAllByText(/^Contains/).map(({ textContent }) => textContent)).toEqual(expected);
});

it.each([
  [null, null],
  [420, '420 cals'],
])('tells only calories that are known: %s', async (calories, text) => {
  const product = { name: 'Soup', calories: 16, allergenProperties: [], dietaryProperties: [] };
  await renderInApp(<SharedLineItem lineItem={{ id: '1', calories, product }} />);
  expect(screen.getByText('Soup')).toBeTruthy();
  expect(screen.queryByText(/cals$/)?.textContent ?? null).toBe(text);
});

it('tells what a shared dish costs with its changes', async () => {
  setFlags({ 'DEZO-2569-hide-price-on-favorites-and-share': false });
  await renderRoutes(routes, '/share/your-bowl-600231');
  expect((await screen.findByText(/^\$/)).textContent).toBe('$19.05');
});

it.each([
  ['home', 'Home'],
  ['', '48 Perry St'],
])('tells on a phone where dishes are ordered again, for a delivery address called "%s"', async (name, destination) => {
  const { csrf, world: outside } = world.sandbox;
  const [address] = outside.people.addressesOf(outside.people.sessionFor(csrf));
  Object.assign(address ?? {}, { name });
  jest.mocked(useLastInteractedStore).mockReturnValue({ restaurantName: 'Hudson Square', addressId: address?.id });
  setFlags({ 'DEZO-4174-in-store-loyalty-orders-enabled': true });
  setWindowSize(390);
  await renderRoutes(routes, '/account/orders');
  const link = await screen.findByRole('link', { name: 'Opens menu for location' });
  expect(link.textContent).toBe(destination);
});
