import { createClient } from '@/order-api/createClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { signInCustomer } from './signInCustomer';

it('asks once more when the answer got lost', async () => {
  const answers = [new Error('Lost'), { data: { signIn: { __typename: 'SignInSuccess' } } }];
  fakeOrderApi({ SignInCustomer: () => answers.shift() ?? {} });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  await expect(signInCustomer({ client, accessToken: 'token' })).resolves.toEqual({ hasSignedIn: true });
});

it('gives a silent API up after 20 seconds', async () => {
  jest.useFakeTimers();
  const api = fakeOrderApi({ SignInCustomer: () => new Promise(() => {}) });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const end = jest.fn();
  signInCustomer({ client, accessToken: 'token' }).catch(end);
  await jest.advanceTimersByTimeAsync(19_900);
  expect([api.names().length, end.mock.calls.length]).toEqual([2, 0]);
  await jest.advanceTimersByTimeAsync(200);
  expect(end).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
