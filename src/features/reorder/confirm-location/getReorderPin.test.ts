/*
 * Checks which place the map's pin shows: the restaurant, or the delivery address once it has a
 * position. Coordinates of 0 count as no position.
 */
import { cartMock } from '@/domain/cart/testing/cartMock';

import { getReorderPin, type ReorderAddress, type ReorderRestaurant } from './ReorderConfirmLocation';

const restaurant = { id: '101', name: 'Hudson Square', latitude: 40.72, longitude: -74 } as ReorderRestaurant;
const home = cartMock.deliveryOrderDetail?.address as ReorderAddress;

it.each([
  ['the restaurant', undefined, { id: '101', lat: 40.72, lng: -74 }],
  [
    'the restaurant while the address has no position',
    { ...home, latitude: 0, longitude: 0 },
    { id: '101', lat: 40.72 },
  ],
  ['the address of a delivery', home, { id: '2001', lat: home.latitude, isDeliveryAddress: true }],
])('shows %s', (_, address, pin) => {
  const shown = getReorderPin(restaurant, address);
  expect(shown).toMatchObject(pin);
  // `toMatchObject` ignores extra fields, so a restaurant's pin wrongly marked as an address would
  // pass without this.
  expect(Boolean(shown.isDeliveryAddress)).toBe('isDeliveryAddress' in pin);
});
