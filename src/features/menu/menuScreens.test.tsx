import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { router, Stack, usePathname } from 'expo-router';
import { Text } from 'react-native';
import { createActor } from 'xstate';

import { storage } from '@/device/storage/storage';
import { GlobalAppStateProvider, useGlobalAppState } from '@/domain/app-state/globalAppState';
import { cartMock } from '@/domain/cart/testing/cartMock';
import { DietaryPreferencesProvider } from '@/domain/dietary-preferences/testing/DietaryPreferencesProvider';
import { useIsLoggedIn, useSendLoginToAuthMachine } from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { LastInteractedStoreMachine } from '@/domain/store/LastInteractedStoreMachine';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { DeliveryMenuScreen } from './DeliveryMenuScreen';
import { MenuScreen } from './MenuScreen';
import { MenuWithoutSlug } from './MenuWithoutSlug';
import { dish } from './testing/dish';
import { restaurant } from './testing/restaurant';

const storeMachine = createActor(LastInteractedStoreMachine).start();
const getStore = () => storeMachine.getSnapshot().context.lastInteractedStore;

function Layout() {
  const machines = { ...useGlobalAppState(), lastInteractedStoreMachineRef: storeMachine };
  return (
    <GlobalAppStateProvider machines={machines}>
      <DietaryPreferencesProvider>
        <Stack screenOptions={{ headerShown: false }} />
      </DietaryPreferencesProvider>
    </GlobalAppStateProvider>
  );
}

const Path = () => <Text>At {usePathname()}</Text>;

function SignInLayout() {
  const { sessionReady } = useSession();
  const logIn = useSendLoginToAuthMachine();
  return (
    <>
      <Text onPress={() => logIn()}>Sign in</Text>
      {sessionReady && <Layout />}
    </>
  );
}

const routes = {
  _layout: Layout,
  'menu/index': MenuWithoutSlug,
  'locations/index': Path,
  'reorder/index': Path,
  '[restaurantSlug]/menu/index': MenuScreen,
  'delivery/[addressId]/menu/index': DeliveryMenuScreen,
};

const category = (id: string, name: string, dishName: string) => ({
  __typename: 'MenuCategory' as const,
  id,
  name,
  description: `All ${name.toLowerCase()}`,
  isCustom: false,
  products: [{ ...dish, id: `${id}-1`, name: dishName }],
});
const menu = {
  __typename: 'Menu' as const,
  id: '7',
  categories: [category('71', 'Salads', 'North Pier'), category('72', 'Soups', 'Small Soup')],
};
const seaport = { ...restaurant, hours: null, menu };
const answer = (data: object) => ({ data });
const go = (step: () => void) => act(async () => step());

jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(() => false),
}));
jest.mock('@/domain/store/useIsCustomerAddress', () => ({
  useIsCustomerAddress: (addressId?: string) => addressId === '2001',
}));

beforeEach(() => {
  storage.clearAll();
  jest.spyOn(console, 'info').mockImplementation();
  setWindowSize(1024);
  storeMachine.send({ type: 'RESET_LAST_INTERACTED_MENU_STORE' });
  readTrackedEvents();
});
afterEach(() => jest.restoreAllMocks());

it('begins on a phone with the list of categories, which leads into the menu', async () => {
  setWindowSize(390);
  const api = fakeOrderApi({ MenuContentRestaurant: answer({ restaurant: seaport }) });
  await renderRoutes(routes, '/seaport/menu');
  expect(api.requests.find(({ name }) => name === 'MenuContentRestaurant')?.variables).toEqual({ id: 'seaport' });
  const list = await screen.findByRole('dialog', { name: 'Pickup from Seaport' });

  await go(() => fireEvent.click(within(list).getByText('All soups')));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(screen.getByRole('button', { current: true }).textContent).toBe('Soups');

  await go(() => fireEvent.click(screen.getByLabelText('Go back')));
  expect(await screen.findByRole('dialog')).toBeTruthy();
  expect(readTrackedEvents().filter(([name]) => String(name).startsWith('menu.'))).toEqual([
    ['menu.view', { restaurant: { id: '7', name: 'Seaport', city: 'Boston', state: 'MA', zip: '02210' } }],
    ['menu.top-down-categories.view'],
    ['menu.top-down-categories.category-press', { categoryName: 'Soups', categoryIndex: 1 }],
    ['menu.top-down-categories.view'],
  ]);
});

it('leads from there to what a signed-in customer had before', async () => {
  setWindowSize(390);
  jest.mocked(useIsLoggedIn).mockReturnValue(true);
  fakeOrderApi({ MenuContentRestaurant: answer({ restaurant: seaport }) });
  await renderRoutes(routes, '/seaport/menu');
  const button = await screen.findByRole('button', { name: 'Navigate to "Recent orders + favorites"' });
  await go(() => fireEvent.click(button));
  expect(screen.getByText('At /reorder')).toBeTruthy();
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  jest.mocked(useIsLoggedIn).mockReturnValue(false);
});

it.each(['?category=soups', '?referrer=bag'])('shows the dishes at once for %s', async (search) => {
  setWindowSize(390);
  fakeOrderApi({ MenuContentRestaurant: answer({ restaurant: seaport }) });
  await renderRoutes(routes, `/seaport/menu${search}`);
  expect(await screen.findByText('Small Soup')).toBeTruthy();
  expect(screen.queryByRole('dialog')).toBeNull();
  // Who skips the categories still needs the way to their allergens.
  expect(screen.getByRole('button', { name: /^Set your dietary preferences/ })).toBeTruthy();
});

it('says before all else that a restaurant takes no orders', async () => {
  setWindowSize(390);
  fakeOrderApi({ MenuContentRestaurant: answer({ restaurant: { ...seaport, isAcceptingOrders: false } }) });
  await renderRoutes(routes, '/seaport/menu');
  await screen.findByRole('button', { name: 'View other locations' });
  expect(screen.getAllByRole('dialog').map(({ ariaLabel }) => ariaLabel)).toEqual([
    'Online ordering is currently unavailable at this address.',
  ]);
});

it('keeps the menu that a guest reads when a refresh fails', async () => {
  const api = fakeOrderApi({ MenuContentRestaurant: answer({ restaurant: seaport }) });
  await renderRoutes(routes, '/seaport/menu');
  await screen.findByText('North Pier');
  api.answers.MenuContentRestaurant = new Error('Network request failed');
  await go(() => router.push('/locations'));
  await go(() => router.back());
  await waitFor(() => expect(api.names().filter((name) => name === 'MenuContentRestaurant')).toHaveLength(2));
  expect(screen.getByText('North Pier')).toBeTruthy();
  expect(getStore()).toMatchObject({ restaurantSlug: 'seaport' });
});

it('puts the menu that is opened last in place of an earlier one', async () => {
  fakeOrderApi({
    MenuContentRestaurant: ({ variables: { id } }) =>
      answer({ restaurant: { ...seaport, id, slug: id, name: id, menu: { ...menu, id } } }),
  });
  await renderRoutes(routes, '/locations');
  for (const path of ['/seaport/menu', '/locations', '/pier/menu'] as const) await go(() => router.push(path));
  expect(await screen.findByText('Pickup from pier')).toBeTruthy();
  expect(screen.queryByText('Pickup from seaport')).toBeNull();
  await go(() => router.back());
  await waitFor(() => expect(window.location.pathname).toBe('/locations'));
  expect(router.canGoBack()).toBe(false);
});

it('waits for the allergens of a customer who has just signed in, but an open menu stays', async () => {
  const { useIsLoggedIn: readSession } = jest.requireActual('@/domain/session/authState');
  jest.mocked(useIsLoggedIn).mockImplementation(readSession);
  const preferences = Promise.withResolvers<object>();
  const api = fakeOrderApi({
    getSession: sessionAnswer(false),
    customer: answer({ currentCustomer: ann }),
    GetDietaryPreferencesWithAllergens: () => preferences.promise,
    MenuContentRestaurant: ({ variables: { id } }) =>
      answer({
        restaurant: {
          ...seaport,
          id,
          slug: id,
          menu: { ...menu, id, categories: [category(String(id), 'Salads', `Salad of ${id}`)] },
        },
      }),
  });
  await renderRoutes({ ...routes, _layout: SignInLayout }, '/seaport/menu');
  await screen.findByText('Salad of seaport');
  await go(() => fireEvent.click(screen.getByText('Sign in')));
  await waitFor(() => expect(api.names()).toContain('GetDietaryPreferencesWithAllergens'));
  expect(screen.getByText('Salad of seaport')).toBeTruthy();

  await go(() => router.push('/pier/menu'));
  const listed = { __typename: 'CustomerPreference', id: '7', allergens: ['MILK'], hasSyncedRestrictions: true };
  setTimeout(preferences.resolve, 500, answer({ getPreferences: listed }));
  expect((await screen.findByRole('button', { name: /Salad of pier/ })).textContent).toContain('Contains Milk');
});

it.each([
  ['there is no such restaurant', answer({ restaurant: null })],
  ['it sells nothing', answer({ restaurant: { ...seaport, menu: { ...menu, categories: [] } } })],
  ['nothing is known and the order API is out of reach', new Error('Network request failed')],
])('leads to other locations when %s, and forgets the store', async (_, menuAnswer) => {
  storeMachine.send({ type: 'SET_LAST_INTERACTED_MENU_STORE', store: { restaurantSlug: 'seaport' } });
  fakeOrderApi({ MenuContentRestaurant: menuAnswer });
  await renderRoutes(routes, '/seaport/menu');
  const button = await screen.findByRole('button', { name: 'Select another location' });
  await go(() => fireEvent.click(button));
  expect(screen.getByText('At /locations')).toBeTruthy();
  expect(getStore()).toBeUndefined();
});

const location = {
  __typename: 'Location',
  restaurant: seaport,
  vendor: { __typename: 'Vendor', name: 'Bike', restaurantId: 'b7' },
  estimateRange: { __typename: 'EstimateRange', start: 25, end: 35 },
  status: 'OPEN',
};

it('asks for the menu of an address with the prices for a delivery', async () => {
  const api = fakeOrderApi({
    DeliveryMenuContentRestaurant: answer({ locationByAddress: location }),
    DeliveryMenuContentAddress: answer({ address: cartMock.deliveryOrderDetail?.address }),
  });
  await renderRoutes(routes, '/delivery/2001/menu');
  expect(await screen.findByText(/^Delivery to home/)).toBeTruthy();
  expect(api.requests.find(({ name }) => name === 'DeliveryMenuContentRestaurant')?.variables).toEqual({
    input: { addressId: '2001' },
    costChannel: 'DELIVERY_COST_CHANNEL',
  });
  expect(getStore()).toMatchObject({ addressId: '2001', vendor: 'Bike', deliveryFee: 300 });
});

it('has no menu for an address where no restaurant delivers', async () => {
  fakeOrderApi({
    DeliveryMenuContentRestaurant: answer({ locationByAddress: { __typename: 'NoValidRestaurants' } }),
    DeliveryMenuContentAddress: answer({ address: null }),
  });
  await renderRoutes(routes, '/delivery/2001/menu');
  expect(await screen.findByText('Oops! Nothing to see here.')).toBeTruthy();
});

it.each([
  [{ restaurantSlug: 'seaport' }, '/menu?category=soups', '/seaport/menu?category=soups'],
  [{ addressId: '2001' }, '/menu', '/delivery/2001/menu'],
  [{ addressId: '2002' }, '/menu?category=soups', '/locations?category=soups'],
  [{}, '/menu', '/locations'],
])('leads from the menu tab with the store %j from %s to %s', async (store, from, to) => {
  fakeOrderApi({});
  storeMachine.send({ type: 'SET_LAST_INTERACTED_MENU_STORE', store });
  await renderRoutes(routes, from);
  await waitFor(() => expect(window.location.pathname + window.location.search).toBe(to));
});
