import type { Client } from '@urql/core';

import { AuthStorage } from '@/order-api/credentials/AuthStorage';
import { askAnew } from '@/order-api/requests';

import { GetSessionDocument, type GetSessionQuery } from './Session.generated';

/** Whether the session is still a customer's, after a log-out without an answer. Nothing: nobody can tell. */
export async function checkIfSignedIn(client: Client): Promise<boolean | undefined> {
  const { data, error } = await askAnew<GetSessionQuery>(client, GetSessionDocument);
  // The lost answer may have brought another token.
  if (data?.session?.csrf) AuthStorage.setToken(data.session.csrf);
  return error ? undefined : (data?.session?.isLoggedIn ?? undefined);
}
