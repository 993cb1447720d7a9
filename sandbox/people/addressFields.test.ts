/*
 * Checks what becomes of a cart when the address it is delivered to is deleted, moved or merely
 * annotated. Each case signs in, orders a dish to address 2001, runs one mutation and counts the
 * cart's lines; undefined means that no cart is left.
 */
import { TestApi } from '../orders/testApi.ts';

test.each([
  ['is removed', 'mutation { deleteAddress(addressId: "2001") { __typename } }', {}, undefined],
  ['goes to another street', undefined, { street: '50 Perry St' }, undefined],
  ['gets a note for the courier', undefined, { notes: 'Ring twice' }, 1],
])('the cart that goes to an address, when that %s', async (_, removal, changes, dishes) => {
  const api = new TestApi();
  const { people } = api.world;
  people.signInAs(api.csrf, 'regular');
  const deliveryOrderDetails = { addressId: '2001', vendor: '', vendorRestaurantId: '', tip: 0 };
  await api.addDish('north-pier-101', { deliveryOrderDetails });

  const update = 'mutation ($input: EditAddressInput!) { updateAddress(input: $input) { __typename } }';
  const address = people.addressesOf(people.sessionFor(api.csrf)).find(({ id }) => id === '2001');
  const input = { ...address, ...changes };
  await api.ask(removal ?? update, { input });
  expect((await api.cart())?.lineItems.length).toBe(dishes);
});
