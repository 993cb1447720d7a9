/*
 * Covers the last-interacted store from the machine's choice, through the hooks that feed and read
 * it, to the navigation back to a menu. The tests run the real machine, handed to the hooks by the
 * app state provider, while the router and the customer are mocked.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { createActor } from 'xstate';

import { GlobalAppStateProvider } from '@/domain/app-state/globalAppState';

import { LastInteractedStoreMachine, type Store } from './LastInteractedStoreMachine';
import { useLastInteractedStore, useSetLastInteractedMenuStore } from './lastInteractedStore';
import { useNavigateToLastInteractedStore } from './useNavigateToLastInteractedStore';

const mockRouter = { navigate: jest.fn(), dismissTo: jest.fn() };
/**
 * Replaced before each navigation case. The mocked `useCustomer` reads it at every call, so the
 * hook sees the current list. Jest lets a hoisted mock factory refer to outer variables only if
 * their names begin with `mock`.
 */
let mockAddresses: { id: string }[] = [];
jest.mock('expo-router', () => ({ useRouter: () => mockRouter }));
jest.mock('@/domain/customer/customer', () => ({
  ...jest.requireActual('@/domain/customer/customer'),
  useCustomer: () => ({ customer: { addresses: mockAddresses } }),
}));

type Machine = ReturnType<typeof startMachine>;
type StoreEvent = Parameters<Machine['send']>[0];

const startMachine = () => createActor(LastInteractedStoreMachine).start();

const soho = { restaurantId: '1', restaurantName: 'SoHo', restaurantSlug: 'soho' };
const pier = { restaurantId: '2', restaurantName: 'Pier', restaurantSlug: 'pier' };
const detail = { addressId: 'a1', deliveryFee: 299, vendor: 'Bike', vendorRestaurantId: 'b2' };
/**
 * Has no slug, although the order in the first step is sent with one: `toEqual` would fail if the
 * machine reported a slug for a delivery.
 */
const delivery = { restaurantId: '2', restaurantName: 'Pier', ...detail };

// The steps build on each other in one machine. Once the menu store is reset, for example, the
// order store from the first step shows again, so reordering the steps changes the expected
// results.
it('means the store of the cart, else of the menu last opened, else of the last order', () => {
  const machine = startMachine();
  const steps: [StoreEvent, object | undefined][] = [
    [{ type: 'SET_LAST_PLACED_ORDER_STORE', store: { ...pier, ...detail } }, delivery],
    [{ type: 'SET_LAST_INTERACTED_MENU_STORE', store: soho }, soho],
    [{ type: 'SET_ACTIVE_CART_STORE', store: pier }, pier],
    // A cart whose restaurant has no slug, so the app couldn't open its menu.
    [{ type: 'SET_ACTIVE_CART_STORE', store: { restaurantId: '2' } }, soho],
    [{ type: 'RESET_LAST_INTERACTED_MENU_STORE' }, delivery],
    [{ type: 'SET_LAST_PLACED_ORDER_STORE' }, undefined],
  ];
  const found = steps.map(([event]) => {
    machine.send(event);
    return machine.getSnapshot().context.lastInteractedStore;
  });
  expect(found).toEqual(steps.map(([, expected]) => expected));
});

function inApp(lastInteractedStoreMachineRef: Machine) {
  return ({ children }: PropsWithChildren) => (
    <GlobalAppStateProvider machines={{ lastInteractedStoreMachineRef }}>{children}</GlobalAppStateProvider>
  );
}

it('keeps the store of the menu before until the new one is known', () => {
  // The wrapper is created once, so the rerenders keep talking to the same machine.
  const { result, rerender } = renderHook(
    (store: Store) => {
      useSetLastInteractedMenuStore(store);
      return useLastInteractedStore();
    },
    { wrapper: inApp(startMachine()), initialProps: soho as Store },
  );
  // An id without a slug or an `addressId` pauses the sending, so the machine isn't told of this
  // store and SoHo stays.
  rerender({ restaurantId: '2' });
  expect(result.current).toEqual(soho);
  rerender(pier);
  expect(result.current).toEqual(pier);
});

// A slug leads to the restaurant's menu, and a delivery to the menu for its address, provided the
// customer still has that address. Anything else falls back to the search.
it.each([
  [soho, [], { pathname: '/[restaurantSlug]/menu', params: { restaurantSlug: 'soho' } }],
  [delivery, ['a0', 'a1'], { pathname: '/delivery/[addressId]/menu', params: { addressId: 'a1' } }],
  // The customer has deleted the address.
  [delivery, ['a0'], '/locations'],
  [undefined, ['a0'], '/locations'],
])('leads back from %j with the addresses %j', (store, addressIds, href) => {
  const machine = startMachine();
  machine.send({ type: 'SET_ACTIVE_CART_STORE', store });
  mockAddresses = addressIds.map((id) => ({ id }));
  const wrapper = inApp(machine);
  renderHook(() => useNavigateToLastInteractedStore(), { wrapper }).result.current();
  renderHook(() => useNavigateToLastInteractedStore({ isInsideModal: true }), { wrapper }).result.current();
  // The mocks keep their calls from earlier cases, hence the check of the last call only.
  expect(mockRouter.navigate).toHaveBeenLastCalledWith(href);
  expect(mockRouter.dismissTo).toHaveBeenLastCalledWith(href);
});
