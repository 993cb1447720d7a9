import { useEffect, useEffectEvent } from 'react';

import { useTelemetry } from '@/domain/telemetry/telemetry';

import { useCustomerData, usePostLoginRedirectHref } from './authState';

/** Reports each sign-in. It must run before the redirect, which ends the "just signed in" state. */
export function useTrackSignInSuccess(): void {
  const { track } = useTelemetry();
  const href = usePostLoginRedirectHref();
  const userId = useCustomerData()?.id;
  const trackSuccess = useEffectEvent(() => track('sign-in.success', { userId }));

  useEffect(() => {
    if (href && userId) trackSuccess();
  }, [href, userId]);
}
