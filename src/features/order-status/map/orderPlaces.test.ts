/*
 * Checks which places an order's map shows, which region it picks and how the courier moves. The
 * first cases use the plain functions in the order in which the map does: filter the places, make
 * pins, then find a region. The last one steps through the animation with fake timers.
 */
import { act, renderHook } from '@testing-library/react';

import { checkIfInRegion, filterPropsByOrderType, getOrderPins, getOrderRegion } from './orderPlaces';
import { useAnimatedPins } from './useAnimatedPins';

const size = { width: 300, height: 200 };
const places = {
  locationLatitude: 40.726,
  locationLongitude: -74.007,
  customerLatitude: 40.73,
  customerLongitude: -74,
  deliveryAddressLatitude: 40.7355,
  deliveryAddressLongitude: -74.003,
  courierLatitude: 40.727,
  courierLongitude: -74.006,
};

it.each([
  ['pickup', 'preparing', ['location', 'customer']],
  ['outpost', 'delivering', ['location']],
  ['delivery', 'readyForCourier', ['deliveryAddress']],
  ['delivery', 'delivering', ['deliveryAddress', 'courier']],
] as const)('shows of a %s that is %s %j', (orderType, orderStatus, ids) => {
  const pins = getOrderPins('', filterPropsByOrderType({ ...places, orderType, orderStatus }));
  expect(pins.map(({ id }) => id)).toEqual(ids);
});

it('stays away from the ocean when a position is missing', () => {
  // The places aren't filtered here, so four pins are possible. Three drop out, two for a 0 and
  // one for an undefined latitude. The zoom for the one point left stops at the cap of 16.
  const nowhere = { customerLatitude: 0, customerLongitude: 0, courierLatitude: 0, courierLongitude: 0 };
  const pins = getOrderPins('', { ...places, ...nowhere, deliveryAddressLatitude: undefined });
  expect(pins.map(({ id }) => id)).toEqual(['location']);
  expect(getOrderRegion(pins, size)).toEqual({ lat: 40.726, lng: -74.007, zoom: 16 });
  expect(getOrderRegion([], size)).toBeUndefined();
});

it('holds the map until the courier leaves it', () => {
  const pinsWith = (courierLatitude: number) =>
    getOrderPins(
      '',
      filterPropsByOrderType({ ...places, courierLatitude, orderType: 'delivery', orderStatus: 'delivering' }),
    );
  const region = getOrderRegion(pinsWith(40.727), size);
  if (!region) throw new Error('There is no region.');
  // 40.733 lies between the courier's first position and the address at 40.7355, so the map can
  // stay. 40.76 is far to the north of both.
  expect([40.727, 40.733, 40.76].map((latitude) => checkIfInRegion(region, pinsWith(latitude), size))).toEqual([
    true,
    true,
    false,
  ]);
});

it('lets the courier ride to where they were seen last', async () => {
  jest.useFakeTimers();
  // Without props the courier's position is unknown.
  const { result, rerender } = renderHook(useAnimatedPins, { initialProps: {} });
  const ride = async (courierLatitude: number, ms = 0) => {
    rerender({ courierLatitude, courierLongitude: -74 });
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return result.current.courierLatitude;
  };
  // The first known position shows at once. The ride to 42 then starts at 40, and 1000 ms are 20
  // steps of 0.025, which is half the way: 41. Adding up fractions is inexact, hence closeTo.
  expect([await ride(40), await ride(42), await ride(42, 1000), await ride(42, 1000)]).toEqual([
    40,
    40,
    expect.closeTo(41),
    42,
  ]);
  jest.useRealTimers();
});
