import type { Client } from '@urql/core';

import { AuthStorage } from '@/order-api/credentials/AuthStorage';
import { askAnew } from '@/order-api/requests';

import { GetSessionDocument, type GetSessionQuery } from './Session.generated';

/** Whether a customer is still signed in, after a lost answer to a log-out; undefined when unknown. */
export async function checkIfSignedIn(client: Client): Promise<boolean | undefined> {
  const { data, error } = await askAnew<GetSessionQuery>(client, GetSessionDocument);
  // The lost answer may have brought another token.
  if (data?.session?.csrf) AuthStorage.setToken(data.session.csrf);
  return error ? undefined : (data?.session?.isLoggedIn ?? undefined);
}
