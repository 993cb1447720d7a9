import { getPinToConfirm } from './locationToConfirm';

const place = { city: 'New York', state: 'NY', zipCode: '10013', address: '1 Hudson St', street: '2 Spring St' };
const restaurant = {
  ...place,
  id: '101',
  slug: 'hudson-square',
  name: 'Hudson Square',
  latitude: 40.72,
  longitude: -74,
  isOutpost: false,
  isAcceptingOrders: true,
};
const home = { ...place, id: '2001', name: 'home', latitude: 40.73, longitude: -74.01 };

it.each([
  ['the restaurant', undefined, { id: '101', lat: 40.72, lng: -74 }],
  [
    'the restaurant while the address has no position',
    { ...home, latitude: 0, longitude: 0 },
    { id: '101', lat: 40.72 },
  ],
  ['the address of a delivery', home, { id: '2001', lat: 40.73, isDeliveryAddress: true }],
])('shows %s', (_, address, pin) => {
  const shown = getPinToConfirm(restaurant, address);
  expect(shown).toMatchObject(pin);
  expect(Boolean(shown.isDeliveryAddress)).toBe('isDeliveryAddress' in pin);
});
