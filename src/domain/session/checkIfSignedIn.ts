import type { Client } from '@urql/core';

import { askNetworkInTime } from '@/order-api/requests';

import { GetSessionDocument, type GetSessionQuery } from './Session.generated';

/** Whether the session is a customer's by now, after a sign-in or log-out without an answer. Nothing: nobody can tell. */
export async function checkIfSignedIn(client: Client): Promise<boolean | undefined> {
  const question = { variables: { reader: 'lost-answer' } };
  const { data, error } = await askNetworkInTime<GetSessionQuery>(client, GetSessionDocument, question);
  return error ? undefined : (data?.session?.isLoggedIn ?? undefined);
}
