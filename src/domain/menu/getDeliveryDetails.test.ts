import { LocationStatus } from '@/order-api/schemaTypes.generated';

import { getDeliveryDetails } from './getDeliveryDetails';

const address = { id: '1', name: 'home', street: '48 Perry St', city: 'New York', state: 'NY', zipCode: '10014' };
const location = { restaurant: { deliveryFee: null }, vendor: { name: 'Bike', restaurantId: 'b7' } };

it('says where a delivery goes, and by which courier service', () => {
  expect(getDeliveryDetails(address, location)).toEqual({
    addressId: '1',
    addressName: 'home',
    completeAddress: '48 Perry St, New York, NY 10014',
    shortAddress: '48 Perry St',
    vendor: 'Bike',
    vendorRestaurantId: 'b7',
    deliveryFee: 0,
    deliveryEstimate: null,
    tip: 0,
  });
});

it.each([
  [25, 35, '25-35'],
  [30, 30, '30'],
  [0, 35, null],
  [25, 0, null],
])('turns %i to %i minutes into %s', (start, end, estimate) => {
  expect(getDeliveryDetails(address, { ...location, estimateRange: { start, end } }).deliveryEstimate).toBe(estimate);
});

it('has no estimate for a closed kitchen', () => {
  const closed = { ...location, estimateRange: { start: 25, end: 35 }, status: LocationStatus.Closed };
  expect(getDeliveryDetails(address, closed).deliveryEstimate).toBeNull();
});
