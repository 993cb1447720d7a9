import { useEffect, useEffectEvent, useState } from 'react';
import { useClient } from 'urql';

import { fetchSession } from './fetchSession';
import { useSendSessionInitToAuthMachine } from './useSendSessionInitToAuthMachine';

interface SessionStart {
  sessionReady: boolean;
  /** Why the app can't start; nothing tries again by itself. */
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
    setStart({ sessionReady: Boolean(session), sessionError });
  });

  useEffect(() => {
    begin();
  }, []);

  return start;
}
