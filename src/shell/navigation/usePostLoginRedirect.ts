import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useRedirectAfterAuthStateChange } from '@/domain/navigation/useRedirectAfterAuthStateChange';
import { usePostLoginRedirectHref, useSendClearPostLoginRedirectHref } from '@/domain/session/authState';

/** Leads, once after each sign-in, to where the guest was going when they had to sign in. */
export function usePostLoginRedirect(): void {
  const target = usePostLoginRedirectHref();
  const pathname = usePathname();
  const redirect = useRedirectAfterAuthStateChange();
  const clearTarget = useSendClearPostLoginRedirectHref();

  const follow = useEffectEvent((href: string) => {
    if (href !== pathname) redirect(href);
    clearTarget();
  });

  useEffect(() => {
    if (target) follow(target);
  }, [target]);
}
