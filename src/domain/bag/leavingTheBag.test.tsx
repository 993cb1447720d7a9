/*
 * Tests what happens around the bag when the guest leaves it, comes back to it or saves delivery
 * preferences. The router, the login state and the cart queue are mocked, and the tests steer them
 * through module variables, while a fake order API gives the answers. Those variables are shared
 * by all tests, so the focus and login flags are set again before each one.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { AppState } from 'react-native';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { cartMock } from '@/domain/cart/testing/cartMock';
import { CustomerProvider } from '@/domain/customer/customer';
import { ann } from '@/domain/session/testing/ann';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useNoticeBannersStack } from '@/plinth/notices';

import { useChangeChannelOrLocation } from './bagNavigation';
import { useUpdateDeliveryPreferences } from './deliveryPreferences';
import { prepareCart } from './preparedCart';
import { useCartOfElsewhere, useWantedTimePollingControl } from './usePollingControls';

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names start with `mock`. The factories read these variables inside functions, so a value
 * that a test sets later still counts.
 */
const mockRouter = { navigate: jest.fn(), dismissTo: jest.fn() };
let mockIsFocused = true;
jest.mock('expo-router', () => ({ useRouter: () => mockRouter, useIsFocused: () => mockIsFocused }));

let mockIsLoggedIn = true;
// Only the login hook is replaced; the providers go on using the rest of the real module.
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => mockIsLoggedIn,
}));

/**
 * Holds the listener that was registered last, so that a test can play a late change by calling
 * it.
 */
let mockTellOfLateChange = () => {};
jest.mock('@/domain/cart/cartQueue', () => ({
  getCartQueue: () => ({
    onLateChange(listener: () => void) {
      mockTellOfLateChange = listener;
      return () => {};
    },
  }),
}));

/**
 * The address in this cart has the id 2001, which the save test expects in the request.
 */
const cart = prepareCart({ ...cartMock, orderType: 'DELIVERY' });

/**
 * Reads the form and the notices in one render, so that a test can compare the answer with the
 * stack.
 */
const useFormWithNotices = () => ({ ...useUpdateDeliveryPreferences(cart), stack: useNoticeBannersStack() });

const FormProviders = ({ children }: PropsWithChildren) => (
  <CartProviders>
    <CustomerProvider>{children}</CustomerProvider>
  </CartProviders>
);

function Bag() {
  const { changeChannelOrLocation } = useChangeChannelOrLocation();
  return <button type="button" onClick={() => changeChannelOrLocation({ cart })} />;
}

/**
 * An `output` element has the ARIA role `status`, by which the test finds the notices.
 */
const Notices = () => useNoticeBannersStack().map(({ text }) => <output key={text}>{text}</output>);

beforeEach(() => {
  // `clearAllMocks` forgets recorded calls but leaves plain variables alone, so these two are
  // reset by hand.
  mockIsFocused = true;
  mockIsLoggedIn = true;
  jest.clearAllMocks();
});

// The expected way is a function, because the table is built before any click has happened. A
// customer goes straight on without a notice; a guest is sent to sign in, with a redirect to the
// locations and one notice.
it.each([
  [true, () => expect(mockRouter.navigate).toHaveBeenCalledWith('/reorder-change-location'), []],
  [
    false,
    () =>
      expect(mockRouter.dismissTo).toHaveBeenCalledWith({
        pathname: '/(auth)/join-or-sign-in',
        params: { redirect: '/locations' },
      }),
    ['Please sign in to update your order location.'],
  ],
])('opens the search for another place for customers only: %s', async (isLoggedIn, expectWay, notices) => {
  mockIsLoggedIn = isLoggedIn;
  fakeOrderApi({});
  // The providers and the notices stay mounted when the bag is swapped for null. That plays the
  // guest leaving the screen and shows which notices outlive it.
  const renderApp = (screens: React.ReactNode) => (
    <CartProviders>
      <Notices />
      {screens}
    </CartProviders>
  );
  const { rerender } = render(renderApp(<Bag />));
  fireEvent.click(screen.getByRole('button'));
  expectWay();

  // When the guest leaves the bag, all notices go. The notice for the next screen comes after that.
  expect(screen.queryAllByRole('status')).toEqual([]);
  await act(async () => rerender(renderApp(null)));
  await waitFor(() => expect(screen.queryAllByRole('status').map(({ textContent }) => textContent)).toEqual(notices));
});

// The three cases are a success, a refusal with its own message and an empty result. Only the
// first may leave the stack without a notice.
it.each([
  [
    { __typename: 'UpdateAddressSuccess', address: { __typename: 'Address', ...cart.deliveryOrderDetail?.address } },
    true,
  ],
  [{ __typename: 'InvalidAddress', message: 'Nobody lives there.', status: 'INVALID' }, false],
  [null, false],
])('tells whether the delivery preferences were saved: %#', async (updateAddress, isSaved) => {
  const { requests } = fakeOrderApi({ updateBagDeliveryPreferences: { data: { updateAddress } } });
  const { result: form } = renderHook(useFormWithNotices, { wrapper: FormProviders });

  const answer = await act(() => form.current.updateDeliveryPreferences({ type: 'DOOR', notes: 'Ring twice' }));

  expect(answer).toBe(isSaved);
  expect(form.current.stack).toHaveLength(isSaved ? 0 : 1);
  const saved = requests.find(({ name }) => name === 'updateBagDeliveryPreferences');
  expect(saved?.variables).toMatchObject({ input: { id: '2001', deliveryPreference: 'DOOR', notes: 'Ring twice' } });
});

// The save request fails with an error, so the address list decides. The type is DOOR in both
// cases, so the notes make the difference: 'Ring twice' equals what was sent, '' doesn't.
it.each([
  ['has them', 'Ring twice', true],
  ['has the earlier ones', '', false],
])('checks the delivery preferences when the answer got lost: the API %s', async (_, notes, isSaved) => {
  const address = { ...cart.deliveryOrderDetail?.address, __typename: 'Address', deliveryPreference: 'DOOR', notes };
  const currentCustomer = { data: { currentCustomer: { ...ann, addresses: [address] } } };
  fakeOrderApi({ updateBagDeliveryPreferences: new Error('Lost'), currentCustomer });
  const { result: form } = renderHook(useFormWithNotices, { wrapper: FormProviders });

  const answer = await act(() => form.current.updateDeliveryPreferences({ type: 'DOOR', notes: 'Ring twice' }));

  expect(answer).toBe(isSaved);
  expect(form.current.stack).toHaveLength(isSaved ? 0 : 1);
});

it('polls the times only while the guest looks at the bag', async () => {
  const log: string[] = [];
  // The spy still calls the real method and records the listeners, which `goTo` then calls by
  // hand.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const polling = {
    startWantedTimesPolling: () => log.push('start'),
    stopWantedTimesPolling: () => log.push('stop'),
  };
  const { rerender } = renderHook(() => useWantedTimePollingControl(polling));
  const goTo = (state: 'active' | 'background') =>
    act(() => {
      // The getter has to change before the listeners run, so that a listener which reads the
      // current state sees the same value as its argument.
      jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(state);
      for (const [, listener] of listen.mock.calls) listener(state);
    });
  expect(log).toEqual(['start']);

  // The first trip to the background logs a stop and a start, and the loss of focus logs another
  // stop. The second trip happens without focus and must add nothing, so the log ends with four
  // entries and not six.
  goTo('background');
  goTo('active');
  mockIsFocused = false;
  rerender();
  goTo('background');
  goTo('active');

  await waitFor(() => expect(log).toEqual(['start', 'stop', 'start', 'stop']));
});

it.each([
  ['a late change', () => mockTellOfLateChange()],
  ['a return to its window', () => void window.dispatchEvent(new Event('focus'))],
])('reads the bag again after %s, when no dialog is open', async (_, happen) => {
  fakeOrderApi({});
  const readCartAgain = jest.fn();
  const { rerender } = renderHook(({ isAtRest }) => useCartOfElsewhere({ readCartAgain, isAtRest }), {
    wrapper: CartProviders,
    initialProps: { isAtRest: false },
  });

  await act(async () => happen());
  expect(readCartAgain).not.toHaveBeenCalled();
  // The change came while `isAtRest` was false, so it has to be remembered until the first rest.
  // The second rest checks that it is then forgotten: one change, one reading.
  rerender({ isAtRest: true });
  rerender({ isAtRest: false });
  rerender({ isAtRest: true });

  expect(readCartAgain).toHaveBeenCalledTimes(1);
});
