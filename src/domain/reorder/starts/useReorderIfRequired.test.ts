/*
 * Checks when a menu asks to take the cart along and when it opens the cart's own menu instead.
 * The hook is rendered for a single delivery menu, and `openMenu` returns a function that changes
 * the screen and renders again. The identity of the `visit` object matters throughout: the hook
 * remembers settled visits by object, beyond an unmount and across tests, so a test that wants a
 * new visit needs a new object.
 */
import { renderHook } from '@testing-library/react';

import { useReorderIfRequired } from './useReorderIfRequired';

/**
 * Differs from the menu in both restaurant (101 against 102) and order type (pickup against
 * delivery), so it calls for a move unless a test empties it.
 */
const cart = { id: '7', restaurantId: '101', orderType: 'pickup', isEmpty: false };
const mockGramercy = {
  id: '102',
  slug: 'gramercy',
  name: 'Gramercy',
  isOutpost: false,
  deliveryFee: 395,
  isDelivery: true,
};
const home = {
  addressId: '2001',
  addressName: 'home',
  vendor: 'Bluebird Couriers',
  vendorRestaurantId: 'bluebird-102',
};
const firstVisit = { addressId: '2001' };

let mockScreen: { isFocused: boolean; step: string; visit: object; cart: object; address?: object };
const mockTrack = jest.fn();
const mockConfirm = jest.fn();
const mockCancel = jest.fn();
jest.mock('expo-router', () => ({
  useIsFocused: () => mockScreen.isFocused,
  useNavigation: () => ({ isFocused: () => mockScreen.isFocused }),
  useRoute: () => ({ params: mockScreen.visit }),
}));
jest.mock('@/domain/telemetry/telemetry', () => ({
  ...jest.requireActual('@/domain/telemetry/telemetry'),
  useTelemetry: () => ({ track: mockTrack }),
}));
jest.mock('../useReorderState', () => ({ useReorderState: () => ({ currentStep: mockScreen.step }) }));
jest.mock('../steps/openStep', () => ({
  ...jest.requireActual('../steps/openStep'),
  useConfirmLocation: () => mockConfirm.bind(0),
}));
jest.mock('../steps/endReorder', () => ({
  ...jest.requireActual('../steps/endReorder'),
  useCancelReorder: () => mockCancel.bind(0),
}));
// The real hooks return new objects at each render, and so do these.
jest.mock('./cartAndMenu', () => ({
  useCartForReorder: () => ({ ...mockScreen.cart }),
  useRestaurantForReorder: () => ({ ...mockGramercy }),
  useDeliveryDetailsForReorder: () => mockScreen.address,
}));

function openMenu(visit: object = { ...firstVisit }) {
  mockScreen = { isFocused: true, step: 'idle', visit, cart, address: home };
  const { rerender } = renderHook(() => useReorderIfRequired('gramercy', '2001'));
  return (change: Partial<typeof mockScreen>) => {
    mockScreen = { ...mockScreen, ...change };
    rerender();
  };
}

const count = () => [mockTrack, mockConfirm, mockCancel].map(({ mock }) => mock.calls.length);
afterEach(() => jest.clearAllMocks());

it('asks once, however often the menu is drawn', () => {
  const change = openMenu();
  change({});
  expect(mockTrack.mock.calls).toEqual([
    [
      'reorder.start.from_menu',
      { bagRestaurantId: '101', bagOrderType: 'pickup', menuRestaurantId: '102', menuOrderType: 'delivery' },
    ],
  ]);
  expect(mockConfirm.mock.calls).toEqual([
    [
      {
        orderId: '7',
        orderType: 'delivery',
        restaurantId: '102',
        restaurantSlug: 'gramercy',
        restaurantName: 'Gramercy',
        deliveryAddressName: 'home',
        deliveryOrderDetail: {
          addressId: '2001',
          vendor: 'Bluebird Couriers',
          vendorRestaurantId: 'bluebird-102',
          deliveryFee: 395,
          tip: 0,
        },
      },
      { referrer: 'menu' },
    ],
  ]);
});

it('asks again at a new visit, and opens the menu of the cart when the guest goes back', () => {
  const change = openMenu();
  change({ isFocused: false, step: 'locationConfirmation' });
  // The order in which the data comes doesn't matter.
  change({ isFocused: true });
  // The question is open, so `isReordering` holds the check back. Without that, the settled visit
  // would call `cancelReorder` here.
  expect(count()).toEqual([1, 1, 0]);
  change({ step: 'idle' });
  expect(mockCancel.mock.calls).toEqual([[{ dismissToBagMenu: true }]]);
  change({ isFocused: false });
  // Equal in content but a new object, so this visit isn't settled and the question comes again.
  change({ isFocused: true, visit: { ...firstVisit } });
  expect(count()).toEqual([2, 2, 1]);
});

// In the first row an empty cart asks nothing, but unmounting without focus settles the visit, so
// the filled cart then cancels. In the second, the focus keeps the visit unsettled, and the
// question comes. In the last, the first mount has already asked, which settles the visit whatever
// the focus.
it.each([
  ['opens the menu of the cart when Back leads to a menu that was closed', false, true, [0, 0, 1]],
  ['asks when a menu in front has loaded again', true, true, [1, 1, 0]],
  ['asks no second time when a menu in front has loaded again', true, false, [0, 0, 1]],
])('%s', (_, isFocused, isEmpty, expected) => {
  const visit = { ...firstVisit };
  mockScreen = { isFocused: true, step: 'idle', visit, cart: { ...cart, isEmpty }, address: home };
  const { unmount } = renderHook(() => useReorderIfRequired('gramercy', '2001'));
  // Changed in place without a render: the cleanup calls `isFocused()` at the unmount itself and
  // sees this value.
  mockScreen.isFocused = isFocused;
  unmount();
  jest.clearAllMocks();
  openMenu(visit);
  expect(count()).toEqual(expected);
});

it('waits until the cart and the menu are known', () => {
  const change = openMenu();
  jest.clearAllMocks();
  change({ isFocused: false, visit: { ...firstVisit }, address: undefined });
  expect(count()).toEqual([0, 0, 0]);
  change({ isFocused: true });
  // `askToMove` tracks before it finds the delivery missing and gives false, so the visit isn't
  // settled. The address then changes `known`, and the second try tracks again and asks.
  expect(count()).toEqual([1, 0, 0]);
  change({ address: home });
  expect(count()).toEqual([2, 1, 0]);
});
