/*
 * Checks where the menu hooks lead and what they do on the way. The mocked router, modals,
 * telemetry and delivery check all write to one shared list, so a test compares the order of the
 * effects as well as the effects themselves. Each test renders a hook, calls the function it
 * returns and reads the list.
 */
import { renderHook } from '@testing-library/react';

import { useGoOnToDelivery } from '@/domain/cart/useDeliveryOrderInFlight';

import { useMenuContentNavigation } from './useMenuContentNavigation';
import { useNavigateToCustomization } from './useNavigateToCustomization';
import { useNavigateToMenu } from './useNavigateToMenu';
import { useNavigateToReorderCustomization } from './useNavigateToReorderCustomization';

/** What the code has done with the open screens, in order. */
let steps: unknown[];
/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only when the
 * names begin with "mock".
 */
let mockPathname: string;
const mockRouter = {
  navigate: (href: object) => steps.push(href),
  // A replacement leaves two entries, the word and then the target, which tells it apart from a
  // plain navigation.
  replace: (href: object) => steps.push('replaces', href),
};
const mockDismissModals = () => steps.push('closes the modals');
const mockTrack = (name: string, payload?: object) => steps.push([name, payload]);

// The factories read the variables only inside functions, which run once a hook renders. By then
// the constants above have their values.
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  usePathname: () => mockPathname,
  useLocalSearchParams: () => ({ category: 'bowls' }),
}));
// The other exports stay real; only the closing of modals is recorded.
jest.mock('./navigationReset', () => ({
  ...jest.requireActual('./navigationReset'),
  useDismissModals: () => mockDismissModals,
}));
jest.mock('@/domain/telemetry/telemetry', () => ({
  ...jest.requireActual('@/domain/telemetry/telemetry'),
  useTelemetry: () => ({ track: mockTrack }),
}));
jest.mock('@/domain/cart/useDeliveryOrderInFlight', () => ({ useGoOnToDelivery: jest.fn() }));

function putOnItsWay(orderId?: string): void {
  const showNotice = () => steps.push('shows the order on its way');
  jest.mocked(useGoOnToDelivery).mockReturnValue(async (goOn) => void (orderId ? showNotice() : goOn()));
}

// The list and the path are shared, so each test begins with an empty list, a neutral path and no
// order on its way.
beforeEach(() => {
  steps = [];
  mockPathname = '/bag';
  putOnItsWay();
});

const restaurantMenu = { pathname: '/[restaurantSlug]/menu', params: { restaurantSlug: 'soho' } };
const deliveryMenu = { pathname: '/delivery/[addressId]/menu', params: { addressId: 'a1' } };
const home = { address: { id: 'a1' } };

// The last two targets lack an address or an order type: nothing happens, and even the modals stay
// open.
it.each([
  [{ orderType: 'pickup', restaurantSlug: 'soho' }, ['closes the modals', restaurantMenu]],
  [
    { orderType: 'outpost', restaurantSlug: 'soho', category: 'bowls', referrer: 'bag' },
    [
      'closes the modals',
      { ...restaurantMenu, params: { restaurantSlug: 'soho', category: 'bowls', referrer: 'bag' } },
    ],
  ],
  [{ orderType: 'delivery', restaurantSlug: 'soho', deliveryOrderDetail: home }, ['closes the modals', deliveryMenu]],
  [{ orderType: 'delivery', restaurantSlug: 'soho' }, []],
  [{ restaurantSlug: 'soho' }, []],
])('opens the menu for %j', (target, expected) => {
  renderHook(useNavigateToMenu).result.current(target);
  expect(steps).toEqual(expected);
});

it('leaves the search for a store open below the menu', () => {
  // On this path the modals aren't closed, so the menu is the only step.
  mockPathname = '/group-ordering/locations';
  renderHook(useNavigateToMenu).result.current({ orderType: 'pickup', restaurantSlug: 'soho' });
  expect(steps).toEqual([restaurantMenu]);
});

// Only deliveries are held up: the pickup menu still opens. The look at the dish is reported
// before the notice takes the place of its screen.
it('begins no second delivery while one is on its way', () => {
  putOnItsWay('o1');
  const openMenu = renderHook(useNavigateToMenu).result.current;
  openMenu({ orderType: 'delivery', deliveryOrderDetail: home });
  openMenu({ orderType: 'pickup', restaurantSlug: 'soho' });
  renderHook(() => useNavigateToCustomization({ deliveryAddressId: 'a1' })).result.current({ slug: 'kale' });
  const way = 'shows the order on its way';
  expect(steps).toEqual([way, 'closes the modals', restaurantMenu, ['pdp.view', expect.anything()], way]);
});

const soho = { restaurantSlug: 'soho', productSlug: 'kale' };
const dish = { pathname: '/[restaurantSlug]/[productSlug]', params: soho };
const deliveredDish = {
  pathname: '/delivery/[addressId]/[productSlug]',
  params: { addressId: 'a1', productSlug: 'kale' },
};

// An address outranks the restaurant's slug. Without either, the look is still reported but no
// screen opens.
it.each([
  [{ restaurantSlug: 'soho' }, [dish]],
  [{ restaurantSlug: 'soho', deliveryAddressId: 'a1' }, [deliveredDish]],
  [{}, []],
])('reports the look at a dish of %j, and opens it', (store, expected) => {
  renderHook(() => useNavigateToCustomization(store)).result.current({ slug: 'kale', id: '7' });
  // The undefined default gives the empty store this property too, so its location is expected to
  // be ''.
  const { restaurantSlug: location = '' } = { restaurantSlug: undefined, ...store };
  const selectedProduct = expect.objectContaining({ id: '7', location });
  expect(steps).toEqual([['pdp.view', { entryPoint: 'menu', selectedProduct }], ...expected]);
});

// The first call navigates to the store's dish; the second has an address, so it replaces the
// screen with the delivery's dish.
it('begins a dish with the choices of a past order', () => {
  const past = { lineItemId: 'l1', restaurantSlug: 'soho', customName: 'Monday', product: { slug: 'kale' } };
  const options = { shouldUseModalNavigation: true, shouldReplaceScreen: true };
  renderHook(() => useNavigateToReorderCustomization()).result.current(past);
  renderHook(() => useNavigateToReorderCustomization(options)).result.current({ ...past, addressId: 'a1' });
  const choices = { reorderLineItemId: 'l1', name: 'Monday' };
  expect(steps).toEqual([
    { ...dish, params: { ...soho, ...choices } },
    'replaces',
    { ...deliveredDish, params: { ...deliveredDish.params, ...choices } },
  ]);
});

// The address in the delivery details decides the link, although both menus have the same slug.
// The active target comes from the mocked category parameter.
it.each([
  ['outpost', undefined, dish],
  ['delivery', { addressId: 'a1' }, deliveredDish],
])('links the dishes of an open menu for %s', (orderChannel, deliveryDetailsData, href) => {
  const menu = { restaurantSlug: 'soho', orderChannel, deliveryDetailsData };
  const { result } = renderHook(() => useMenuContentNavigation(menu));
  expect(result.current.defaultActiveTargetId).toBe('bowls');
  expect(result.current.generateCustomizationHref('kale')).toEqual(href);
});
