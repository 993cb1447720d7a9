import type { Client } from '@urql/core';

import { checkIfOutOfReach } from '@/order-api/errors/checkIfOutOfReach';
import { getGraphQLEndpoint } from '@/order-api/getGraphQLEndpoint';

import { recallSession, type SessionFacts } from './recallSession';
import { GetSessionDocument, type GetSessionQuery } from './Session.generated';

interface SessionAnswer {
  session?: SessionFacts;
  sessionError?: string;
}

/**
 * Asks the API who holds the phone; without a network the last session goes on. The answer isn't watched: a log-out
 * makes the cache forget every answer and ask again for all who watch one, and the start must not begin anew then.
 */
export async function fetchSession(client: Client): Promise<SessionAnswer> {
  const { data, error } = await client
    .query<GetSessionQuery>(GetSessionDocument, {}, { requestPolicy: 'network-only' })
    .toPromise();
  const { csrf, isLoggedIn } = data?.session ?? {};
  if (!error && csrf && typeof isLoggedIn === 'boolean') return { session: { csrf, isLoggedIn } };

  const lastSession = checkIfOutOfReach(error) ? await recallSession(client) : undefined;
  if (lastSession) return { session: lastSession };

  const lines = [
    `- Network Error for Session Request - ${getGraphQLEndpoint()}`,
    error?.message ?? 'The answer holds no session',
    error?.networkError?.message ?? '-',
    error?.graphQLErrors[0]?.message ?? '-',
  ];
  return { sessionError: lines.join('\n') };
}
