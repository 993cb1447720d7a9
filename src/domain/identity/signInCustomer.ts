import type { Client } from '@urql/core';

import { checkIfSignedIn } from '@/domain/session/checkIfSignedIn';

import { identifyBy } from './accountData';
import { SignInCustomerDocument, type SignInCustomerMutation } from './SignInCustomer.generated';

interface SignIn {
  client: Client;
  accessToken?: string;
  /** The embedded flow asks the same under a name of its own. */
  document?: typeof SignInCustomerDocument;
}

/**
 * Signs in, at the order API, whoever the identity provider's token vouches for. False: there is no such customer yet.
 * Fails when the API refuses or can't be reached.
 */
export async function signInCustomer({
  client,
  accessToken,
  document = SignInCustomerDocument,
}: SignIn): Promise<{ hasSignedIn: boolean }> {
  if (!accessToken) throw new Error('Sign in failed | No access tokens');
  const { data, error } = await client
    .mutation<SignInCustomerMutation>(document, {}, identifyBy(accessToken))
    .toPromise();
  const answer = data?.signIn;
  if (answer?.__typename === 'SignInSuccess') return { hasSignedIn: true };
  if (answer?.__typename === 'CustomerNotFound') return { hasSignedIn: false };
  // The answer may have got lost: nobody has to go through the provider's steps again for that.
  if (error?.networkError && (await checkIfSignedIn(client))) return { hasSignedIn: true };
  throw new Error(answer?.message ?? error?.message);
}
