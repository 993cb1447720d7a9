/*
 * Sends both versions of the add mutation through a client from `createClient`, with a fake order
 * API behind it, and checks what the cache holds afterwards. The order matters: a query loads the
 * customer, the mutation adds the address, and a last query reads the cache alone.
 */
import { createClient } from '@/order-api/createClient';
import { CurrentCustomerDocument } from '@/order-api/documents/CurrentCustomer.generated';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { defaultAddressForm } from '../rules/getAddressStartValues';
import { AddAddressDocument } from './AddressMutations.generated';
import { AddAddressDocument as AddAddressV2Document } from './v2/AddressMutationsV2.generated';

const address = {
  ...{ __typename: 'Address', id: '7', name: 'home', street: '48 Perry St', secondaryStreet: '', city: 'New York' },
  ...{ state: 'NY', zipCode: '10014', country: 'US', latitude: 40.7, longitude: -74, notes: '' },
  ...{ deliveryPreference: 'DOOR', googlePlaceId: 'place-7' },
};
/**
 * The customer starts without addresses, so the one expected at the end can only stem from the
 * mutation's answer.
 */
const customer = {
  ...{ __typename: 'Customer', id: '1', trackingUuid: null, firstName: null, lastName: null, phoneNumber: null },
  ...{ zipCode: null, email: null, useCredit: false, availableCredit: 0, credits: [], addresses: [] },
};

it.each([
  ['addAddress', AddAddressDocument],
  ['addAddressV2', AddAddressV2Document],
])('after %s, the cache has the customer with the complete new address', async (field, document) => {
  // `field` puts the answer under the name that each document's mutation has.
  fakeOrderApi({
    currentCustomer: { data: { currentCustomer: customer } },
    addAddress: { data: { [field]: { __typename: 'AddAddressSuccess', address } } },
  });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  // Without this query the cache would have no customer to whom the address could be added.
  await client.query(CurrentCustomerDocument, {}).toPromise();
  await client.mutation<unknown, { input: object }>(document, { input: defaultAddressForm }).toPromise();
  // `cache-only` keeps this query from the fake API, which would answer with the customer without
  // addresses again.
  const { data } = await client.query(CurrentCustomerDocument, {}, { requestPolicy: 'cache-only' }).toPromise();
  expect(data?.currentCustomer?.addresses).toEqual([address]);
});
