import { TestApi } from '../orders/testApi.ts';

test.each([
  ['2002', 1],
  ['2001', undefined],
])('a bag for the address 2001 after the removal of %s', async (addressId, dishes) => {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  const deliveryOrderDetails = { addressId: '2001', vendor: '', vendorRestaurantId: '', tip: 0 };
  await api.addDish('north-pier-101', { deliveryOrderDetails });
  await api.ask('mutation ($id: ID!) { deleteAddress(addressId: $id) { __typename } }', { id: addressId });
  expect((await api.cart())?.lineItems.length).toBe(dishes);
});
