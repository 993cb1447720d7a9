import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { createClient } from '@/order-api/createClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { signInCustomer } from './signInCustomer';

it.each([true, false])('asks whose session it is when no answer comes: a customer’s (%s)', async (isLoggedIn) => {
  fakeOrderApi({ SignInCustomer: new Error('Lost'), getSession: sessionAnswer(isLoggedIn) });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const signIn = signInCustomer({ client, accessToken: 'token' });
  if (isLoggedIn) await expect(signIn).resolves.toEqual({ hasSignedIn: true });
  else await expect(signIn).rejects.toThrow('Lost');
});
