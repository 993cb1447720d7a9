import type { Client } from '@urql/core';

import { AuthStorage } from '@/order-api/credentials/AuthStorage';

import { LastSessionDocument, type LastSessionQuery } from './Session.generated';

export interface SessionFacts {
  csrf: string;
  isLoggedIn: boolean;
}

/**
 * Whose session it was when the app last ran. Nothing on a phone that has yet to learn anything from the API: it would
 * open on empty screens.
 */
export async function recallSession(client: Client): Promise<SessionFacts | undefined> {
  const csrf = await AuthStorage.getToken();
  const { data } = await client
    .query<LastSessionQuery>(LastSessionDocument, {}, { requestPolicy: 'cache-only' })
    .toPromise();
  // A guest's start makes the cache forget the customer who was there before.
  return csrf && data ? { csrf, isLoggedIn: Boolean(data.currentCustomer) } : undefined;
}
