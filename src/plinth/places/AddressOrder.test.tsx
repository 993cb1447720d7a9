/*
 * Renders AddressOrder for several address types and compares the whole text, in which the lines
 * follow each other without a separator.
 */
import { render } from '@testing-library/react';

import { AddressOrder, type AddressOrderProps } from './AddressOrder';

/**
 * Holds no name, so spreading it last leaves a row's own name in place.
 */
const place = { street: '411 Greenwich Street', city: 'New York', state: 'NY', zipCode: '10013' };

it.each<[string, AddressOrderProps, string]>([
  [
    'a delivery by its name',
    { addressType: 'delivery', name: 'home', secondaryStreet: 'Apartment 5', ...place },
    'home411 Greenwich StreetApartment 5New York, NY 10013',
  ],
  ['a nameless one by its street', { addressType: 'delivery', ...place }, '411 Greenwich StreetNew York, NY 10013'],
  ['a restaurant', { addressType: 'pickup', name: 'Soho', ...place }, 'Soho411 Greenwich StreetNew York, NY 10013'],
  ['no kiosk', { addressType: 'kiosk', name: 'Soho', ...place }, ''],
])('shows %s', (_case, props, text) => {
  // For the kiosk the component returns null, which leaves the container's text empty.
  expect(render(<AddressOrder {...props} />).container.textContent).toBe(text);
});
