import type { Client } from '@urql/core';

import { askAnew } from '@/order-api/requests';

import { GetSessionDocument, type GetSessionQuery } from './Session.generated';

/** Whether the session is a customer's by now, after a sign-in or log-out without an answer. Nothing: nobody can tell. */
export async function checkIfSignedIn(client: Client): Promise<boolean | undefined> {
  const { data, error } = await askAnew<GetSessionQuery>(client, GetSessionDocument);
  return error ? undefined : (data?.session?.isLoggedIn ?? undefined);
}
