import { useEffect } from 'react';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { forgetConversation } from '@/services/support-chat/supportChat';

const storageKey = 'had-customer-chat';

/**
 * Ends a customer's conversation with the support when their session does, also when that happened while the app was
 * closed: the next person on this phone must not read it. A guest's own goes on.
 */
export function useResetSierraOnLogout(): void {
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();

  useEffect(() => {
    if (isLoggedIn) setStoredText(storageKey, 'true');
    if (isLoggedIn || isLoggingIn || !getStoredText(storageKey)) return;
    removeStoredText(storageKey);
    forgetConversation();
  }, [isLoggedIn, isLoggingIn]);
}
