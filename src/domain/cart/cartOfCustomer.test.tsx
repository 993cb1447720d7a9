import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';

import {
  useIsFirstAuthAttempt,
  useSendLoginToAuthMachine,
  useSendLogoutToAuthMachine,
} from '@/domain/session/authState';
import { ann } from '@/domain/session/testing/ann';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useSession } from '@/domain/session/useSession';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { CartProviders } from './testing/CartProviders';
import { useAddLineItemToCart } from './useAddLineItemToCart';
import { useCart } from './useCart';
import { useDeliveryOrderInFlight, useGoOnToDelivery } from './useDeliveryOrderInFlight';
import { useFetchUserCart } from './useFetchUserCart';

const mockNavigate = jest.fn();
let mockIsFocused = true;
jest.mock('expo-router', () => ({
  useRouter: () => ({ navigate: mockNavigate }),
  useNavigation: () => ({ isFocused: () => mockIsFocused }),
}));

const orderInFlight = (id?: string) => ({
  data: { inFlightDeliveryOrder: id ? { __typename: 'Order', id } : null },
});

function Gate({ children }: PropsWithChildren) {
  useSession();
  const isFirstAuthAttempt = useIsFirstAuthAttempt();
  return isFirstAuthAttempt ? null : children;
}

function useApp() {
  useFetchUserCart();
  return {
    logIn: useSendLoginToAuthMachine(),
    logOut: useSendLogoutToAuthMachine(),
    ...useCart(),
    ...useDeliveryOrderInFlight(),
    ...useAddLineItemToCart(),
  };
}

const wrapper = ({ children }: PropsWithChildren) => (
  <CartProviders>
    <Gate>{children}</Gate>
  </CartProviders>
);

const soup = { id: '1', name: 'Soup' };

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 30)));

it('reads the cart again after a sign-in or a sign-out, and prevents a second delivery', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  let orderId: string | undefined = '77';
  const { requests } = fakeOrderApi({
    getSession: sessionAnswer(false),
    customer: { data: { currentCustomer: ann } },
    Cart: { data: { cart: null } },
    InFlightDeliveryOrder: () => orderInFlight(orderId),
    AddLineItemToCart: { data: { addLineItemToCart: { __typename: 'RestaurantHoursMissing' } } },
  });
  const { result: app } = renderHook(useApp, { wrapper });
  const add = (addressId?: string) =>
    act(() => app.current.addLineItemToCart({ product: soup, deliveryDetails: { addressId } }));
  const readNews = async () => {
    await settle();
    return requests
      .splice(0)
      .map(({ name }) => name)
      .toSorted();
  };
  expect(await readNews()).toContain('Cart');

  act(() => app.current.logIn());
  await waitFor(() => expect(app.current.inFlightDeliveryOrderId).toBe('77'));
  expect(await readNews()).toEqual(['Cart', 'InFlightDeliveryOrder', 'customer']);

  await add('2001');
  expect(mockNavigate).toHaveBeenCalledWith({ pathname: '/delivery-order-in-flight', params: { orderId: '77' } });
  expect(await readNews()).toEqual(['InFlightDeliveryOrder']);
  await add('');
  expect(await readNews()).toEqual(['AddLineItemToCart']);
  // It has arrived.
  orderId = undefined;
  await add('2001');
  expect(await readNews()).toEqual(['AddLineItemToCart', 'InFlightDeliveryOrder']);
  expect(mockNavigate).toHaveBeenCalledTimes(1);

  act(() => app.current.logOut());
  expect(await readNews()).toEqual(['Cart']);
  expect(app.current.inFlightDeliveryOrderId).toBeUndefined();
  await add('2001');
  expect(await readNews()).toEqual(['AddLineItemToCart']);
});

it('shows that a dish is being added while it looks for a delivery on its way', async () => {
  const { promise, resolve } = Promise.withResolvers<object>();
  fakeOrderApi({
    getSession: sessionAnswer(true),
    customer: { data: { currentCustomer: ann } },
    Cart: { data: { cart: null } },
    InFlightDeliveryOrder: () => promise,
  });
  const { result: app } = renderHook(useApp, { wrapper });
  await waitFor(() => expect(app.current?.isFetchingCart).toBe(false));
  act(() => void app.current.addLineItemToCart({ product: soup, deliveryDetails: { addressId: '2001' } }));
  expect(app.current.fetching).toBe(true);
  resolve(orderInFlight('77'));
  await waitFor(() => expect(app.current.fetching).toBe(false));
});

it.each([
  ['the notice of the delivery on its way', '77', true, [true, false]],
  ['the menu, when that delivery has arrived', undefined, true, [false, true]],
  ['nothing, when the guest has gone elsewhere meanwhile', '77', false, [false, false]],
])('opens %s', async (_, orderIdNow, isStillHere, expected) => {
  mockNavigate.mockClear();
  let orderId: string | undefined = '77';
  fakeOrderApi({
    getSession: sessionAnswer(true),
    customer: { data: { currentCustomer: ann } },
    InFlightDeliveryOrder: () => orderInFlight(orderId),
  });
  const { result } = renderHook(() => ({ ...useDeliveryOrderInFlight(), goOn: useGoOnToDelivery() }), { wrapper });
  await waitFor(() => expect(result.current?.inFlightDeliveryOrderId).toBe('77'));
  const openMenu = jest.fn();
  orderId = orderIdNow;
  mockIsFocused = isStillHere;
  await act(() => result.current.goOn(openMenu));
  expect([mockNavigate, openMenu].map(({ mock }) => mock.calls.length > 0)).toEqual(expected);
});
