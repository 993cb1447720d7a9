import { createClient } from '@/order-api/createClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { signInCustomer } from './signInCustomer';

it('asks once more when the answer got lost', async () => {
  const answers = [new Error('Lost'), { data: { signIn: { __typename: 'SignInSuccess' } } }];
  fakeOrderApi({ SignInCustomer: () => answers.shift() ?? {} });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  await expect(signInCustomer({ client, accessToken: 'token' })).resolves.toEqual({ hasSignedIn: true });
});
