/*
 * Renders the list of predictions with two suggestions, and checks the text of the rows and what a
 * press hands to the caller.
 */
import { fireEvent, screen } from '@testing-library/react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { Location } from './Location';

const place = { street: '48 Perry St', city: 'New York', state: 'NY', country: 'US', zipCode: '10014' };
const position = { latitude: 40.7, longitude: -74 };
const address = '48 Perry St, New York, NY 10014';

// The second suggestion has an empty name, so its row shows the address without a separator. The
// press must leave out id and name. toEqual ignores keys whose value is undefined, so an undefined
// isStreetIncomplete doesn't matter.
it('shows the name of a saved address, and passes on only the address', async () => {
  fakeOrderApi({});
  const onPress = jest.fn();
  const found = { id: '1', name: 'home', address, ...place, ...position };
  const other = { ...found, id: '2', name: '', address: 'Elsewhere' };
  await renderInApp(<Location.SearchPredictionAddressesList addresses={[found, other]} onPress={onPress} />);
  const rows = screen.getAllByRole('button');
  expect(rows.map(({ textContent }) => textContent)).toEqual([`Home · ${address}`, 'Elsewhere']);
  fireEvent.click(screen.getByRole('button', { name: `Select ${address} address` }));
  expect(onPress.mock.calls).toEqual([[{ ...place, ...position, formattedAddress: address }]]);
});
