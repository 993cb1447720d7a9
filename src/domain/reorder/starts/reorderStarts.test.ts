/*
 * Checks which step a reorder opens from a past order or a past dish, and when a cart counts as
 * being elsewhere than an open menu. The hooks run against mocked cart, request and flag modules,
 * which read variables that the tests set before they render. The replaced steps all record into
 * `mockStarted`, so one list of calls shows both the chosen step and its details. Clearing the
 * mocks leaves `mockIsRead` and `mockHasGroupOrders` as they are, so the tests that change them
 * set them back.
 */
import { act, renderHook } from '@testing-library/react';
import { CombinedError } from '@urql/core';

import { cartMock } from '@/domain/cart/testing/cartMock';

import { useCartForReorder } from './cartAndMenu';
import { useReorderFromOrder } from './useReorderFromOrder';
import { checkIfShouldStartReorder } from './useReorderIfRequired';
import { useReorderLineItem } from './useReorderLineItem';

let mockCart: typeof cartMock | undefined;
const mockStarted = jest.fn();
let mockIsRead = true;
/**
 * One object serves every call, so `whenKnown` stays the same function between renders and the
 * effect in `useCartForReorder` doesn't run again at each of them.
 */
const mockQueue = { whenKnown: async () => true, refresh: async () => mockIsRead };
const mockIsFocused = jest.fn(() => true);
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useNavigation: () => ({ isFocused: mockIsFocused }),
}));
jest.mock('urql', () => ({ ...jest.requireActual('urql'), useClient: () => ({}) }));
jest.mock('@/domain/cart/cartQueue', () => ({
  ...jest.requireActual('@/domain/cart/cartQueue'),
  // The arrow puts off reading `mockQueue` until a hook calls it. Jest lifts `jest.mock` above the
  // declarations, so reading it directly in the factory would come too early.
  getCartQueue: () => mockQueue,
}));
jest.mock('@/order-api/documents/Cart.generated', () => ({
  ...jest.requireActual('@/order-api/documents/Cart.generated'),
  // `stale` is left out and so counts as fresh. What holds a cart back at the first render is then
  // `whenKnown` alone.
  useCartQuery: () => [{ data: { cart: mockCart } }],
}));
jest.mock('@/order-api/requests', () => ({
  ...jest.requireActual('@/order-api/requests'),
  readCache: async () => ({ cart: mockCart ?? null }),
  askAnew: async () => mockPartyAnswer,
}));
let mockPartyAnswer: object;
let mockHasGroupOrders = false;
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: () => mockHasGroupOrders }));
const mockTellOfFailure = jest.fn();
jest.mock('@/domain/cart/useChangeCart', () => ({ useNetworkErrorNotice: () => mockTellOfFailure }));
jest.mock('@/domain/store/useIsCustomerAddress', () => ({ useIsCustomerAddress: (id: string) => id === '2001' }));
jest.mock('../steps/openStep', () => ({
  ...jest.requireActual('../steps/openStep'),
  // `bind` puts the name in front: `warnOfActiveBag(details)` is recorded as `['warning',
  // details]`.
  useActiveBagWarning: () => mockStarted.bind(0, 'warning'),
  useChangeLocation: () => mockStarted.bind(0, 'search'),
  useConfirmLocation: () => mockStarted.bind(0, 'question'),
}));
jest.mock('../steps/useConflictReview', () => ({ useConflictReview: () => mockStarted.bind(0, 'review') }));

const delivery = cartMock.deliveryOrderDetail;
const toAddress = (id: string) => delivery && { ...delivery, address: { id, name: 'home' } };
const restaurant = { id: '101', slug: 'hudson-square', name: 'Hudson Square', isOutpost: false };
const order = { id: '7', orderType: 'DELIVERY', total: 1295, restaurant, deliveryOrderDetail: toAddress('2001') };
const toHome = {
  addressId: '2001',
  deliveryFee: 395,
  tip: 0,
  vendor: 'Bluebird Couriers',
  vendorRestaurantId: 'bluebird-101',
};

/** Presses the control of a past order or dish. */
const start = (useStart: () => { reorder: () => Promise<void> }) => {
  const { result } = renderHook(useStart);
  return act(() => result.current.reorder());
};

afterEach(() => jest.clearAllMocks());

// A filled cart leads to the warning even though address 2001 is the guest's own. Without a cart,
// address 9 leads to the search. The last row has no delivery, so no address is checked, and
// `isOutpost` turns its `DELIVERY` into `outpost`.
it.each([
  [
    'question',
    false,
    order,
    { orderType: 'delivery', orderTotal: 1295, deliveryAddressName: 'home', deliveryOrderDetail: toHome },
  ],
  ['warning', true, order, { orderId: '7', userInitiated: true }],
  ['search', false, { ...order, deliveryOrderDetail: toAddress('9') }, { restaurantSlug: 'hudson-square' }],
  [
    'question',
    false,
    { ...order, deliveryOrderDetail: null, restaurant: { ...restaurant, isOutpost: true } },
    { orderType: 'outpost', deliveryOrderDetail: undefined },
  ],
])('a past order begins with the %s', async (step, hasBag, pastOrder, details) => {
  mockCart = hasBag ? cartMock : undefined;
  await start(() => useReorderFromOrder(pastOrder));
  expect(mockStarted.mock.calls).toEqual([[step, expect.objectContaining(details)]]);
});

it.each([
  ['question', undefined, { orderType: 'pickup', restaurantId: '5' }],
  [
    'review',
    { ...cartMock, orderType: 'DELIVERY' as const },
    { orderType: 'delivery', restaurantId: '101', deliveryAddressName: 'home', deliveryOrderDetail: toHome },
  ],
])('a past dish begins with the %s', async (step, cart, details) => {
  mockCart = cart;
  const product = { restaurant: { id: '5', slug: 'soho', name: 'Soho' } };
  await start(() => useReorderLineItem({ id: '9', product }));
  expect(mockStarted.mock.calls).toEqual([[step, expect.objectContaining({ ...details, lineItemId: '9' })]]);
});

it('begins nothing for a guest who has left while the cart was being read', async () => {
  // The focus is gone for a single call and is back for later tests. `readCart` then gives
  // undefined without a notice, and `reorder` stops there.
  mockIsFocused.mockReturnValueOnce(false);
  await start(() => useReorderFromOrder(order));
  expect(mockStarted).not.toHaveBeenCalled();
});

it('begins nothing before the cart is read anew, as the dishes of another phone would be replaced', async () => {
  mockIsRead = false;
  mockCart = undefined;
  await start(() => useReorderFromOrder(order));
  await start(() => useReorderLineItem({ id: '9', product: { restaurant } }));
  // Set back before the expectations, as a failing one would end the test and leave later tests
  // with an unreadable cart.
  mockIsRead = true;
  expect(mockStarted).not.toHaveBeenCalled();
  expect(mockTellOfFailure).toHaveBeenCalledTimes(2);
});

// The cart is empty in each row, so the join code decides: `AB12` makes `hasBag` true, null leaves
// it false. With the error, `readCart` gives undefined, so no step may open.
it.each([
  [
    'warns of an open group order, though it is still empty',
    { data: { cart: { multipartyDetails: { joinCode: 'AB12' } } } },
    'warning',
  ],
  [
    'begins at once when the empty cart is for the guest alone',
    { data: { cart: { multipartyDetails: null } } },
    'question',
  ],
  ['begins nothing when it cannot tell', { error: new CombinedError({ graphQLErrors: ['Broken'] }) }, undefined],
])('a past order %s', async (_, answer, step) => {
  mockCart = { ...cartMock, lineItems: [] };
  mockHasGroupOrders = true;
  mockPartyAnswer = answer;
  await start(() => useReorderFromOrder(order));
  mockHasGroupOrders = false;
  expect(mockStarted.mock.calls.map(([name]) => name)).toEqual(step ? [step] : []);
});

const pickup = { ...cartMock, deliveryOrderDetail: null };
const menu = { ...restaurant, deliveryFee: 395, isDelivery: false };

// The cart belongs to restaurant 101, so menu 102 differs by its id. Other rows differ in delivery
// alone: a `DELIVERY` cart without an address is summed up as `pickup` and so matches the pickup
// menu.
it.each([
  ['its own menu', pickup, menu, false],
  ['another restaurant', pickup, { ...menu, id: '102' }, true],
  ['a delivery from its restaurant', pickup, { ...menu, isDelivery: true }, true],
  ['pickup, when it is delivered', { ...cartMock, orderType: 'DELIVERY' as const }, menu, true],
  ['pickup, when its address is gone', { ...pickup, orderType: 'DELIVERY' as const }, menu, false],
  ['a menu that isn’t there yet', pickup, undefined, false],
  ['a menu, when there is none', undefined, menu, false],
])('a cart that meets %s, once it has been read since the start', async (_, cart, activeRestaurant, mustMove) => {
  mockCart = cart;
  const { result } = renderHook(useCartForReorder);
  expect(result.current).toBeUndefined();
  // Lets the promise of `whenKnown` settle and the hook render again, now with the cart.
  await act(async () => {});
  expect(checkIfShouldStartReorder({ activeCart: result.current, activeRestaurant })).toBe(mustMove);
});
