/*
 * Checks the screen for an address without delivery in both of its layouts, with a real search
 * actor and a spy on what is sent to it. The same presses must lead to the same events on a phone
 * and on a wide window.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { soho } from '@/domain/locations/testing/soho';
import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderInApp } from '@/ui/testing/renderInApp';

import { LocationSearchDeliveryResultWithoutNearbyStore } from './DeliveryAddresses';

// The phone layout shows its modal only while the screen is focused, so focus is faked.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useIsFocused: () => true }));

const beachHouse = { ...soho, address: '73 Old Montauk Hwy', zipCode: '11954', restaurantSlug: undefined };

// Runs after a failed test as well, so fake timers can't leak into the next one.
afterEach(() => jest.useRealTimers());

// The width picks the layout, and with it the label of the button that starts over.
it.each([
  [390, 'Close'],
  [1024, 'Try a new address'],
])('offers pickup or another address when no restaurant delivers, %i wide', async (width, startOver) => {
  setWindowSize(width);
  fakeOrderApi({});
  const { search } = startLocationSearch({
    context: { locationSearchType: 'delivery', deliverySearchString: '73 Old', deliveryLocation: beachHouse },
  });
  await renderInApp(<LocationSearchDeliveryResultWithoutNearbyStore locationSearchActorRef={search} />);
  // Set up after rendering, so that events sent while mounting aren't recorded.
  const send = jest.spyOn(search, 'send');
  jest.useFakeTimers();
  const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

  // Escape must not dismiss the result: the address is still there afterwards.
  await act(async () => fireEvent.keyDown(document.body, { key: 'Escape' }));
  expect(screen.getByText('73 Old Montauk Hwy')).toBeTruthy();
  await press('Order pickup');
  await press(startOver);
  // Lets delayed sends happen before the comparison.
  act(() => jest.advanceTimersByTime(200));
  // Compares the complete list, so an extra event, such as one caused by Escape, would fail the
  // test too.
  expect(send.mock.calls).toEqual([
    [{ type: 'SET_LOCATION_SEARCH_TYPE_PICKUP' }],
    [{ type: 'SET_DELIVERY_SEARCH_STRING', searchString: '' }],
  ]);
});
