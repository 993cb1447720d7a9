/*
 * Checks the three texts that lead a customer to a location: the phone link, the full address and
 * the ride link. Each case changes a few fields of one place and compares the result.
 */
import type { LocationResult } from '@/domain/locations/LocationResult';
import { soho } from '@/domain/locations/testing/soho';

import { getFullAddress, getPhoneLink, getRideRequestLink } from './LocationDetails';

const place: LocationResult = { ...soho, city: 'Troy', state: 'NY', zipCode: '12180', lat: 42.7, lng: -73.69 };

// The first four rows are one number written in four ways, and must end in the same link. The last
// has a country code already, which must stay 44.
it.each([
  ['2125550141', 'tel:+12125550141'],
  ['(212) 555-0141', 'tel:+12125550141'],
  ['1-212-555-0141', 'tel:+12125550141'],
  ['+1 212 555 0141', 'tel:+12125550141'],
  ['+44 20 7946 0958', 'tel:+442079460958'],
])('adds the country code to %s when it is missing', (phone, link) => {
  expect(getPhoneLink(phone)).toBe(link);
});

it.each<[string, Partial<LocationResult>, string]>([
  ['a restaurant in its town', {}, '1 Main St, Troy, NY 12180'],
  ['a restaurant by its street alone', { city: '', state: '', zipCode: '' }, '1 Main St'],
  ['a delivery as it is', { isDelivery: true, address: '2 Elm St, Troy, NY 12180' }, '2 Elm St, Troy, NY 12180'],
])('gives the full address of %s', (_, changes, address) => {
  expect(getFullAddress({ ...place, ...changes })).toBe(address);
});

it('links to a ride only when the position of the place is known', () => {
  // The name holds an ampersand on purpose: unescaped, it would end the address parameter early,
  // so `%26` is expected. The pattern is tied to the end of the link, not to its start, so the
  // host goes unchecked.
  expect(getRideRequestLink({ ...place, address: '1 Main & Elm' })).toMatch(
    /\/ul\?action=setPickup&client_id=ostrel&pickup=my_location&dropoff\[formatted_address\]=1%20Main%20%26%20Elm%2C%20Troy%2C%20NY%2012180&dropoff\[latitude\]=42.7&dropoff\[longitude\]=-73.69$/,
  );
  expect(getRideRequestLink({ ...place, lat: undefined })).toBeUndefined();
});
