import type { Client } from '@urql/core';

import { sendOnce } from '@/order-api/requests';

import { identifyBy } from './accountData';
import { SignInCustomerDocument, type SignInCustomerMutation } from './SignInCustomer.generated';

/** The limit for both tries together. Until they end, the customer has no button to press. */
const PATIENCE_MS = 20_000;

interface SignIn {
  client: Client;
  accessToken?: string;
  /** The embedded sign-in sends the same operation under another name. */
  document?: typeof SignInCustomerDocument;
}

/**
 * Signs the customer in at the order API, with the identity provider's token. Returns false when there is no such
 * customer yet. Throws when the API refuses or can't be reached.
 */
export async function signInCustomer({
  client,
  accessToken,
  document = SignInCustomerDocument,
}: SignIn): Promise<{ hasSignedIn: boolean }> {
  if (!accessToken) throw new Error('Sign in failed | No access tokens');
  const context = identifyBy(accessToken);
  const signIn = () => sendOnce<SignInCustomerMutation>(client, document, {}, { limitMs: PATIENCE_MS / 2, context });
  let end = await signIn();
  // The answer may have got lost. Once more does no harm, and spares the customer the provider's steps.
  if (end.outcome === 'unknown') end = await signIn();
  const answer = end.data?.signIn;
  if (answer?.__typename === 'SignInSuccess') return { hasSignedIn: true };
  if (answer?.__typename === 'CustomerNotFound') return { hasSignedIn: false };
  throw new Error(answer?.message ?? end.error?.message);
}
