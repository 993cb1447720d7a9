import type { Client } from '@urql/core';

import { identifyBy } from '@/domain/identity/identifyBy';

import { SignInDocument, type SignInMutation } from './SignIn.generated';

/** Signs in whoever the token vouches for. False: the order API has no such customer yet. */
export async function signIn(client: Client, accessToken?: string): Promise<{ hasSignedIn: boolean }> {
  if (!accessToken) throw new Error('Sign in failed | No access tokens');
  const { data, error } = await client
    .mutation<SignInMutation>(SignInDocument, {}, identifyBy(accessToken))
    .toPromise();
  const answer = data?.signIn;
  if (answer?.__typename === 'SignInSuccess') return { hasSignedIn: true };
  if (answer?.__typename === 'CustomerNotFound') return { hasSignedIn: false };
  throw new Error(answer?.message ?? error?.message);
}
