import type { Client, CombinedError } from '@urql/core';
import { useEffect, useEffectEvent, useState } from 'react';
import { useClient } from 'urql';

import { noop } from '@/common/functions/functions';
import { AuthStorage } from '@/order-api/credentials/AuthStorage';
import { checkIfDidAuthError } from '@/order-api/errors/errorChecks';
import { getGraphQLEndpoint } from '@/order-api/getGraphQLEndpoint';
import { askNetworkInTime, LONGEST_READ_MS, readCache } from '@/order-api/requests';
import { removeTokens } from '@/services/identity/storedTokens';
import { datadog } from '@/services/monitoring/datadog';

import { authLogger } from './authState';
import { useEssentialMachines } from './EssentialMachinesProvider';
import {
  GetSessionDocument,
  type GetSessionQuery,
  LastSessionDocument,
  type LastSessionQuery,
} from './Session.generated';
import { START_PATIENCE_MS } from './useInitAuthMachine';

interface SessionStart {
  sessionReady: boolean;
  /** Why the app can't start, after several tries. */
  sessionError?: string;
}

/** Begins the session, once for the life of the caller. */
export function useSession(): SessionStart {
  const client = useClient();
  const initSession = useSendSessionInitToAuthMachine();
  const [start, setStart] = useState<SessionStart>({ sessionReady: false });

  const begin = useEffectEvent(async () => {
    const { session, sessionError } = await fetchSession(client);
    if (session) initSession(session.isLoggedIn, session.csrf);
    if (sessionError) datadog.logError('The app could not start', { message: sessionError });
    setStart({ sessionReady: Boolean(session), sessionError });
  });

  useEffect(() => {
    begin();
  }, []);

  return start;
}

/** Gives a function that tells the auth machine, at the app's start, whether a customer is signed in. */
export function useSendSessionInitToAuthMachine(): (isLoggedIn: boolean, csrf: string) => void {
  const { authMachineRef } = useEssentialMachines();
  return (isLoggedIn, csrf) => {
    authLogger.debug('isLoggedIn', isLoggedIn);
    authMachineRef.send({ type: isLoggedIn ? 'INIT_LOGGED_IN_SESSION' : 'INIT_GUEST_SESSION', csrfToken: csrf });
  };
}

interface SessionAnswer {
  session?: SessionFacts;
  sessionError?: string;
}

/** The pauses after each failure. By then the connection or the server may be back. */
const PAUSES_MS = [500, 1_500, 0];

/**
 * Asks the API whether a customer is signed in. Without a valid answer the last session continues; without a last
 * session, the API is asked again. This doesn't subscribe to the query: a log-out makes the cache repeat all subscribed
 * queries, which would restart the app's session.
 */
async function fetchSession(client: Client): Promise<SessionAnswer> {
  let lastSession = recallSession(client);
  const end = Date.now() + LONGEST_READ_MS;
  let error: CombinedError | undefined;
  for (const pauseMs of PAUSES_MS) {
    const limitMs = lastSession.then((session) => (session ? START_PATIENCE_MS : end - Date.now()));
    const answer = await askNetworkInTime<GetSessionQuery>(client, GetSessionDocument, { limitMs });
    error = answer.error;
    const { csrf, isLoggedIn } = answer.data?.session ?? {};
    if (!error && csrf && typeof isLoggedIn === 'boolean') return { session: { csrf, isLoggedIn } };

    if (error && checkIfDidAuthError(error)) {
      // The API would refuse the same credentials for ever. Without them it begins a guest's session.
      lastSession = Promise.resolve(undefined);
      await AuthStorage.deleteToken();
      removeTokens().catch(noop);
    }
    const session = await lastSession;
    if (session) return { session };
    if (Date.now() >= end) break;
    await new Promise((resolve) => setTimeout(resolve, pauseMs));
  }

  const lines = [
    `- Network Error for Session Request - ${getGraphQLEndpoint()}`,
    error?.message ?? 'The answer holds no session',
    error?.networkError?.message ?? '-',
    error?.graphQLErrors[0]?.message ?? '-',
  ];
  return { sessionError: lines.join('\n') };
}

interface SessionFacts {
  csrf: string;
  isLoggedIn: boolean;
}

/**
 * The session from the app's last run. Undefined on a phone that has no answers from the API yet, as the app would open
 * with empty screens.
 */
async function recallSession(client: Client): Promise<SessionFacts | undefined> {
  // A phone may fail to read its secure storage. The next read tries again.
  const csrf = await AuthStorage.getToken().catch(() => null);
  const data = await readCache<LastSessionQuery>(client, LastSessionDocument);
  // A guest's session removes the earlier customer from the cache. So a cached customer is still signed in.
  return csrf && data ? { csrf, isLoggedIn: Boolean(data.currentCustomer) } : undefined;
}
