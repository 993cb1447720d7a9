import { act, fireEvent, renderHook, waitFor } from '@testing-library/react';

import { useIsLoggedIn, useSendLogoutToAuthMachine } from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { useSendSessionInitToAuthMachine } from '@/domain/session/useSession';
import { useNoticeBannersStack } from '@/plinth/notices';
import { readSentEvents } from '@/services/outside/sentEvents';

import { ingredients } from '../../../sandbox/orders/testApi';
import { CartProviders } from './testing/CartProviders';
import { openSandboxApi } from './testing/openSandboxApi';
import { useAddLineItemToCart } from './useAddLineItemToCart';
import { useCart } from './useCart';
import { useEditLineItemInCart } from './useEditLineItemInCart';
import { useFetchUserCart } from './useFetchUserCart';
import { useOneClickAddToBag } from './useOneClickAddToBag';
import { useRemoveLineItemFromCart } from './useRemoveLineItemFromCart';

const mockNavigate = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ navigate: mockNavigate }) }));

const general = 'Something went wrong, try again in a few moments...';
const dish = (id: string) => ({ id, name: 'North Pier', cost: 1595 });
const northPier = dish('north-pier-101');

const onSuccess = jest.fn();
const onError = jest.fn();
const onHeldBack = jest.fn();

function useCartHooks() {
  const stack = useNoticeBannersStack();
  return {
    ...useCart(),
    ...useAddLineItemToCart({ onSuccess, onError, onHeldBack }),
    ...useEditLineItemInCart({ onSuccess }),
    ...useRemoveLineItemFromCart({ onSuccess }),
    ...useOneClickAddToBag({ restaurantSlug: 'hudson-square' }),
    isLoggedIn: useIsLoggedIn(),
    beginSession: useSendSessionInitToAuthMachine(),
    endSession: useSendLogoutToAuthMachine(),
    notices: stack.map(({ text, palette }) => [text, palette]),
  };
}

function useFollowedCart() {
  useFetchUserCart();
  return useCartHooks();
}

let start: number;

/** Reads what the outside services were told since the test began. */
function readNews(operation: string) {
  return readSentEvents()
    .slice(start)
    .filter((event) => event.operation === operation)
    .map(({ details }) => details);
}

async function openCart(useHook = useCartHooks) {
  const api = openSandboxApi();
  const { result: hooks } = renderHook(useHook, { wrapper: CartProviders });
  await waitFor(() => expect(hooks.current.isFetchingCart).toBe(false));
  return { ...api, hooks };
}

beforeEach(() => {
  start = readSentEvents().length;
  jest.clearAllMocks();
});
afterEach(() => jest.restoreAllMocks());

it('adds, changes and removes a dish, and tells the outside services', async () => {
  const { hooks, names } = await openCart();
  await act(() => hooks.current.addLineItemToCart({ product: northPier, quantity: 2, customName: 'North Pier' }));
  expect(hooks.current).toMatchObject({ lineItemsCount: 2, cartOrderType: 'pickup', isCartValid: true });
  expect(onSuccess).toHaveBeenCalledWith({ product: northPier, quantity: 2 });
  expect(readNews('trackAddCart')).toEqual([
    [{ priceInDollars: 15.95, productId: 'north-pier-101', productName: 'North Pier', quantity: 2 }],
  ]);

  const lineItemId = hooks.current.cart?.lineItems[0]?.id ?? '';
  await act(async () => {
    await hooks.current.editLineItemInCart({ product: northPier, lineItemId, quantity: 3, customName: 'Lunch' });
  });
  expect(hooks.current.cart?.lineItems).toMatchObject([{ quantity: 3, customName: 'Lunch' }]);

  await act(() => hooks.current.removeLineItemFromCart(lineItemId));
  expect(hooks.current).toMatchObject({ isCartEmpty: true, notices: [] });
  expect(onSuccess).toHaveBeenCalledTimes(3);
  expect(readNews('logCustomEvent')).toMatchObject([
    ['cart.changed', { action: 'ADD', productName: 'North Pier', lineItemsCount: 2 }],
    ['cart.changed', { action: 'REMOVE', productName: 'North Pier', lineItemsCount: 0 }],
  ]);
  const changes = names().filter((name) => name !== 'Cart');
  expect(changes).toEqual(['AddLineItemToCart', 'EditLineItemInCart', 'RemoveFromCart']);
});

it('continues as after a success when only the answer got lost', async () => {
  const { hooks, rules } = await openCart();
  for (const operation of ['AddLineItemToCart', 'EditLineItemInCart', 'RemoveFromCart']) {
    rules.add({ operation, fail: 'answer-lost' });
  }
  await act(() => hooks.current.addLineItemToCart({ product: northPier }));
  const lineItemId = hooks.current.cart?.lineItems[0]?.id ?? '';
  await act(async () => void (await hooks.current.editLineItemInCart({ product: northPier, lineItemId, quantity: 3 })));
  expect(hooks.current.lineItemsCount).toBe(3);
  await act(() => hooks.current.removeLineItemFromCart(lineItemId));
  expect(hooks.current).toMatchObject({ isCartEmpty: true, isFetchingCart: false, notices: [] });
  expect(onSuccess).toHaveBeenCalledTimes(3);
  expect(readNews('logCustomEvent').map(([, change]) => change)).toMatchObject([
    { action: 'ADD' },
    { action: 'REMOVE' },
  ]);
});

it('takes a dish for removed when a browser sends that twice', async () => {
  const { hooks, rules } = await openCart();
  await act(() => hooks.current.addLineItemToCart({ product: northPier }));
  rules.add({ operation: 'RemoveFromCart', fail: 'sent-twice' });
  await act(() => hooks.current.removeLineItemFromCart(hooks.current.cart?.lineItems[0]?.id ?? ''));
  expect(hooks.current).toMatchObject({ isCartEmpty: true, notices: [] });
});

it('never empties a cart from elsewhere that the guest has not seen yet', async () => {
  const { hooks, sandbox, names } = await openCart();
  await sandbox.addDish('north-pier-101');
  const add = (restaurantSlug: string) =>
    act(() => hooks.current.addLineItemToCart({ product: dish('north-pier-102'), restaurantSlug }));
  await add('gramercy');
  expect(onHeldBack).toHaveBeenCalledTimes(1);
  expect(names()).not.toContain('AddLineItemToCart');
  expect(hooks.current).toMatchObject({ cart: { restaurant: { slug: 'hudson-square' } }, notices: [] });
  await add('hudson-square');
  expect(names()).toContain('AddLineItemToCart');
});

it('notices a dish that was added in another window', async () => {
  const { hooks, sandbox, names } = await openCart(useFollowedCart);
  await act(() => hooks.current.addLineItemToCart({ product: northPier, restaurantSlug: 'hudson-square' }));
  await sandbox.addDish('north-pier-102');

  fireEvent.focus(window);
  await act(() => hooks.current.addLineItemToCart({ product: northPier, restaurantSlug: 'hudson-square' }));
  expect(onHeldBack).toHaveBeenCalledTimes(1);
  expect(names().filter((name) => name === 'AddLineItemToCart')).toHaveLength(1);
});

it('tells of changes that are refused, also when others come through at the same time', async () => {
  const { hooks, rules } = await openCart();
  await act(() => hooks.current.addLineItemToCart({ product: northPier }));
  const { removeLineItemFromCart: remove, editLineItemInCart: edit, cart } = hooks.current;
  const lineItemId = cart?.lineItems[0]?.id ?? '';
  rules.add({ operation: 'RemoveFromCart', member: { __typename: 'ValidationError', message: '' }, times: 1 });
  await act(async () => {
    await Promise.all([remove(lineItemId), edit({ product: northPier, lineItemId: 'gone' }), remove(lineItemId)]);
  });
  const refusal = ['This dish is no longer in your bag.', 'caution'];
  expect(hooks.current).toMatchObject({ isCartEmpty: true, isFetchingCart: false, notices: [refusal] });
  expect(readNews('track').map(([name]) => name)).toEqual(['bag.remove.failure', 'add_to_bag.failed']);
});

it('keeps only the notice about the latest dish', async () => {
  const { hooks, rules } = await openCart();
  const add = (name: string) => act(() => hooks.current.addProductToBag({ ...northPier, name }, 1));
  rules.add({ operation: 'AddLineItemToCart', fail: 'error', times: 1 });
  await add('North Pier');
  expect(hooks.current.notices).toEqual([[general, 'caution']]);
  await add('North Pier');
  await add('Copper Kettle');
  expect(hooks.current.notices).toEqual([['1x Copper Kettle added to your bag!', 'success']]);
});

it.each([
  ['customer', true, 'You have been signed out.'],
  ['guest', false, general],
])('tells a %s whose session ends meanwhile why there is no dish', async (_, isLoggedIn, text) => {
  const { hooks, answers } = await openCart();
  answers.customer = { data: { currentCustomer: ann } };
  act(() => hooks.current.beginSession(isLoggedIn, 'csrf'));
  await waitFor(() => expect(hooks.current.isLoggedIn).toBe(isLoggedIn));
  answers.AddLineItemToCart = () => {
    act(() => hooks.current.endSession());
    return { errors: [{ message: 'Please login to continue' }] };
  };
  await act(() => hooks.current.addLineItemToCart({ product: northPier }));
  expect(hooks.current).toMatchObject({ isLoggedIn: false, notices: [[text, 'caution']] });
});

const member = (__typename: string, fields = {}) => ({ __typename, ...fields });

it.each<[string, Refused, string | RegExp, string]>([
  ['more than the kitchen can cook', { quantity: 99 }, /takes at most \d+ items/, 'caution'],
  [
    'too much of a group',
    { modifications: { additions: ingredients('feta', 'feta', 'avocado') } },
    /at most/,
    'neutral',
  ],
  ['a salad without leaves', { modifications: { removals: ingredients('spring-mix') } }, /needs at least/, 'caution'],
  ['an unknown dish', { product: dish('north-pier-999') }, 'This dish is no longer on the menu.', 'caution'],
  ['what has run out', { product: dish('quiet-forest-105') }, /has run out/, 'caution'],
  ['a closed restaurant', { product: dish('north-pier-203') }, /takes no orders right now/, 'caution'],
  [
    'more than a courier can carry',
    { member: member('RestaurantMaxDeliveryQuantityExceeded', { message: 'Too heavy' }) },
    'Too heavy',
    'caution',
  ],
  [
    'an old loyalty session',
    { member: member('LoyaltyScanTokenExpired') },
    'Your loyalty session is expired',
    'caution',
  ],
  ['what names no field', { member: member('ValidationError', { message: 'Not today.' }) }, 'Not today.', 'caution'],
  ['what the app does not know', { member: member('RestaurantHoursMissing') }, general, 'caution'],
  ['a failure of the order API', { fail: 'error' }, general, 'caution'],
  ['a lost connection', { fail: 'network' }, /^We have not heard back about this dish/, 'caution'],
  ['a connection that was lost before', { fail: 'network', operation: 'Cart' }, general, 'caution'],
])('shows why the cart has not changed: %s', async (_, refused, text, palette) => {
  const { member, fail, operation = 'AddLineItemToCart', ...request } = refused;
  const { hooks, rules } = await openCart();
  if (member || fail) rules.add({ operation, member, fail });
  await act(() => hooks.current.addLineItemToCart({ product: northPier, ...request }));

  const expected = typeof text === 'string' ? text : expect.stringMatching(text);
  expect(hooks.current).toMatchObject({ isCartEmpty: true, isFetchingCart: false, notices: [[expected, palette]] });
  expect(onSuccess).not.toHaveBeenCalled();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(readNews('track')).toMatchObject([['add_to_bag.failed', { userError: expect.any(String) }]]);
});

type Refused = Partial<Parameters<ReturnType<typeof useCartHooks>['addLineItemToCart']>[0]> & {
  member?: { __typename: string };
  fail?: 'error' | 'network';
  operation?: string;
};
