import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';

import { useCart } from '@/domain/cart/useCart';
import { useFetchUserCart } from '@/domain/cart/useFetchUserCart';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { soho } from '@/domain/locations/testing/soho';
import type { LocationSearchOptions } from '@/domain/locations/useLocationSearchMachine';
import { useSession } from '@/domain/session/useSession';
import { NoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { OrderProductConfirmLocationScreen } from './OrderProductConfirmLocationScreen';
import { OrderProductConfirmProductScreen } from './OrderProductConfirmProductScreen';
import { OrderProductSearchLocationScreen } from './OrderProductSearchLocationScreen';

/**
 * The cast to this type lets MockSearch pass only activeLocation, which is all that the search
 * screen reads from it.
 */
type Context = Parameters<NonNullable<LocationSearchOptions['navigateToLocation']>>[0];

/**
 * Offers a single pickup place, Gramercy with the id 102. Dishes chosen there therefore end in
 * "-102".
 */
function MockSearch({ navigateToLocation }: LocationSearchOptions) {
  const gramercy = { ...soho, restaurantId: '102', restaurantSlug: 'gramercy', restaurantName: 'Gramercy' };
  return (
    <button type="button" onClick={() => navigateToLocation?.({ activeLocation: gramercy } as Context)}>
      Gramercy
    </button>
  );
}
// Jest moves this call above the imports and lets the factory use only outside names that begin
// with "mock", in upper or lower case. Renaming MockSearch to something else would break it.
jest.mock('@/features/locations/LocationSearch', () => ({ LocationSearch: MockSearch }));
jest.mock('@/ui/map/NamedMap', () => ({ NamedMap: () => null }));

/**
 * Loads the session and the bag for all routes, and shows the notices that some tests look for.
 */
function Layout() {
  useSession();
  useFetchUserCart();
  return (
    <>
      <Stack screenOptions={{ headerShown: false }} />
      <NoticeBannersStack />
    </>
  );
}

/**
 * Adds the dish in the sandbox first and then fetches the cart, as the app wouldn't notice the
 * change otherwise. It reads world only on a click, when the test has long set it.
 */
function MockDish() {
  const { fetchCart } = useCart();
  return (
    <button type="button" onClick={() => world.sandbox.addDish('north-pier-102').then(fetchCart)}>
      Add
    </button>
  );
}

const Blank = () => null;
/**
 * The names in parentheses are groups and don't appear in the path.
 * "(modals)/order-product/[productSlug]/index" is reached as "/order-product/north-pier".
 */
const routes = {
  _layout: Layout,
  '(tabs)/_layout': Stack,
  '(tabs)/index': Blank,
  '(tabs)/(menu)/_layout': Stack,
  '(tabs)/(menu)/[restaurantSlug]/menu/index': Blank,
  '(modals)/_layout': Stack,
  '(modals)/(customization)/[restaurantSlug]/[productSlug]/index': MockDish,
  '(modals)/(customization)/delivery/[addressId]/[productSlug]/index': Blank,
  '(modals)/order-product/[productSlug]/index': OrderProductConfirmProductScreen,
  '(modals)/order-product/[productSlug]/confirm-location/index': OrderProductConfirmLocationScreen,
  '(modals)/order-product/[productSlug]/search-location/index': OrderProductSearchLocationScreen,
};

/**
 * Each test has to set this before it renders, since the routes and the helpers share it.
 */
let world: ReturnType<typeof openOutsideWorld>;

const vendor = { vendor: 'Bluebird Couriers', vendorRestaurantId: 'bluebird-101' };
/**
 * Makes the bag a delivery to address 2001, the id that comes back in the path
 * "/delivery/2001/north-pier-101".
 */
const toHome = { deliveryOrderDetails: { addressId: '2001', tip: 0, ...vendor } };
const check = 'ProductForRestaurant';
/**
 * Counts the requests by the name of their operation, including those that fail.
 */
const countQuestions = (asked: string) => world.questions.filter(({ name }) => name === asked).length;

/**
 * Waits until the button is enabled, because a click on "Order now" would do nothing while the
 * orders are loading.
 */
async function press(name: string): Promise<void> {
  const button = await screen.findByRole('button', { name });
  await waitFor(() => expect(button.getAttribute('aria-disabled')).not.toBe('true'));
  await act(async () => void fireEvent.click(button));
}

const expectPath = (path: string) => waitFor(() => expect(window.location.pathname).toBe(path));

// The layout depends on the window's width, so each test starts with the same one.
beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  // On wide screens, the dialog itself has the title, and not the stack's header.
  setWindowSize(1024);
});
afterEach(() => jest.restoreAllMocks());

// The columns are the test's name, the guest, the bag, the expected title, whether "More
// locations" is offered, and the path of the dish. Only the row without a bag offers other places.
it.each([
  ['the restaurant of the bag', undefined, {}, 'Confirm pickup location', false, '/hudson-square/north-pier-101'],
  ['the address of the bag', 'regular', toHome, 'Confirm delivery location', false, '/delivery/2001/north-pier-101'],
  [
    'the place of the last order',
    'regular',
    undefined,
    'Confirm pickup location',
    true,
    '/hudson-square/north-pier-101',
  ],
])('offers %s', async (_, signedInAs, bag, title, hasMore, dish) => {
  world = openOutsideWorld({ signedInAs });
  // An empty object still adds a dish, as a pickup without further details. Only undefined leaves
  // the bag empty.
  if (bag) await world.sandbox.addDish('little-anchovy-101', bag);
  await renderRoutes(routes, '/order-product/north-pier');
  await press('Order now');
  expect(await screen.findByRole('heading', { name: title })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'More locations' }) !== null).toBe(hasMore);
  await press('Continue');
  await expectPath(dish);
});

it('offers a dish of the restaurant that delivers now, not of the one that did', async () => {
  world = openOutsideWorld({ signedInAs: 'regular' });
  const { orders, restaurants } = world.sandbox.world;
  const getOrders = orders.placedBy.bind(orders);
  // Keeps only the orders that were delivered, so the last valid one leads to an address and not
  // to a pickup. The original method is bound beforehand, since the mock calls it.
  jest.spyOn(orders, 'placedBy').mockImplementation((one) => getOrders(one).filter(({ delivery }) => delivery));
  const hudsonSquare = restaurants.find(({ slug }) => slug === 'hudson-square');
  // With this restaurant closed, another one serves the address. That is why the dish below ends
  // in 102 and not in 101.
  if (hudsonSquare) hudsonSquare.closedReason = 'A pipe has burst.';
  await renderRoutes(routes, '/order-product/north-pier/confirm-location');
  expect(await screen.findByRole('heading', { name: 'Confirm delivery location' })).toBeTruthy();
  await press('Continue');
  await expectPath('/delivery/2001/north-pier-102');
});

it('leads from the bag to the menu once the dish is in there, not back to the question for a place', async () => {
  world = openOutsideWorld();
  await renderRoutes(routes, '/order-product/north-pier/search-location');
  await press('Gramercy');
  await press('Add');
  // The second request is the one after adding. Going back before it would test the app with a bag
  // that still looks empty.
  await waitFor(() => expect(countQuestions('Cart')).toBe(2));
  await act(async () => router.back());
  await expectPath('/gramercy/menu');
});

it('has a guest without bag and orders search, also after a link past the dish', async () => {
  world = openOutsideWorld();
  await renderRoutes(routes, '/order-product/north-pier/confirm-location');
  // The link opens confirm-location directly, so it is that screen's redirect that leads here.
  await expectPath('/order-product/north-pier/search-location');
});

it('says that no link leads to a dish any more', async () => {
  world = openOutsideWorld();
  readTrackedEvents();
  await renderRoutes(routes, '/order-product/your-bowl');
  expect(await screen.findByText('That item is no longer available.')).toBeTruthy();
  // The dish exists but its links are turned off, so the component that records the start must not
  // be mounted.
  expect(readTrackedEvents().flat()).not.toContain('deep-linking.start');
});

it('calls no dish unavailable because that could not be read', async () => {
  world = openOutsideWorld();
  // Only the flag fails, and only once. The first answer thus has a dish together with an error,
  // and the retry gets a complete one.
  world.rules.add({ operation: 'BaseProduct', failField: 'baseProduct.isDeepLinkingEnabled', times: 1 });
  await renderRoutes(routes, '/order-product/north-pier');
  await press('Retry');
  expect(await screen.findByRole('button', { name: 'Order now' })).toBeTruthy();
});

it('never turns a delivery into a pickup because its address could not be read', async () => {
  world = openOutsideWorld({ signedInAs: 'regular' });
  await world.sandbox.addDish('little-anchovy-101', toHome);
  // The restaurant is still found here. Without the check for the address, the dialog would show a
  // pickup there.
  world.rules.add({ operation: 'OrderProductConfirmDeliveryAddress', fail: 'network', times: 1 });
  await renderRoutes(routes, '/order-product/north-pier/confirm-location');
  await press('Retry');
  expect(await screen.findByRole('heading', { name: 'Confirm delivery location' })).toBeTruthy();
});

it('opens the menu of a restaurant that does not sell the dish, and says why', async () => {
  world = openOutsideWorld();
  await renderRoutes(routes, '/order-product/shoreline-shrimp');
  await press('Order now');
  await press('Gramercy');
  await expectPath('/gramercy/menu');
  // The guest lands on the menu and not on the dish, so the notice is the only explanation.
  expect(await screen.findByText("We're sorry, this item is no longer available.")).toBeTruthy();
});

it('stays when the restaurant can not be asked, and asks again for the same choice', async () => {
  world = openOutsideWorld();
  world.rules.add({ operation: check, fail: 'network', times: 1 });
  await renderRoutes(routes, '/order-product/north-pier/search-location');
  await press('Gramercy');
  expect(await screen.findByText(/^Something went wrong/)).toBeTruthy();
  // The same place as before. This works only because each choice is stored as a new object, which
  // makes the effect run again.
  await press('Gramercy');
  await expectPath('/gramercy/north-pier-102');

  await act(async () => router.back());
  await expectPath('/order-product/north-pier/search-location');
  // Gives a late request the chance to start, so that the count below would include it.
  await act(async () => {});
  // One failed request and one that succeeded. A third would mean that returning to the search had
  // checked the old choice again.
  expect(countQuestions(check)).toBe(2);
});

it('leaves a guest alone who has gone before the restaurant answers', async () => {
  world = openOutsideWorld();
  // Replaced right away, as a promise runs its function immediately. Calling it later lets the
  // held request go on.
  let answer = () => {};
  const held = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const take = world.rules.take.bind(world.rules);
  // Holds back only the check for the dish, and passes all other operations on to the original
  // rules.
  jest.spyOn(world.rules, 'take').mockImplementation(async (operation) => {
    if (operation === check) await held;
    return take(operation);
  });
  await renderRoutes(routes, '/order-product/north-pier');
  await press('Order now');
  await press('Gramercy');
  // The guest leaves the search while the check is still open, which unmounts the component that
  // started it.
  await act(async () => router.back());
  await expectPath('/order-product/north-pier');
  readTrackedEvents();
  // Now the restaurant answers, and the empty act after this lets its effects finish before the
  // events are read.
  await act(async () => answer());
  await act(async () => {});
  expect(readTrackedEvents().flat()).not.toContain('deep-linking.continue_pdp_flow');
});
