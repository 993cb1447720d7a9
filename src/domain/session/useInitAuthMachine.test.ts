import { createClient } from '@/order-api/createClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { ann } from './testing/ann';
import { fetchCustomer } from './useInitAuthMachine';

it('knows the customer of an old session without the API, but takes no new person for them', async () => {
  const api = fakeOrderApi({ customer: { data: { currentCustomer: ann } } });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  expect(await fetchCustomer({ client, isOldSession: false })).toEqual(ann);

  api.answers.customer = new Error('Network request failed');
  expect(await fetchCustomer({ client, isOldSession: true })).toEqual(ann);
  await expect(fetchCustomer({ client, isOldSession: false })).rejects.toThrow('Failed to get customer data!');
});

it('signs in a customer of whom one field can’t be read', async () => {
  const path = ['currentCustomer', 'lastName'];
  const answer = { data: { currentCustomer: { ...ann, lastName: null } }, errors: [{ message: 'Broken', path }] };
  fakeOrderApi({ customer: answer });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  expect(await fetchCustomer({ client, isOldSession: false })).toEqual(answer.data.currentCustomer);
});
