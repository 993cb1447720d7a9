import { useEffect } from 'react';

import type { TargetingContext } from '@/services/flags/flagService';

import { useLaunchDarkly } from './useLaunchDarkly';

interface Session {
  customer: TargetingContext;
  isLoggingIn: boolean;
  hasLoggedOut: boolean;
}

/** Keeps the flag values those of the signed-in customer, or of a guest. */
export function useLaunchDarklyIntegration({ customer, isLoggingIn, hasLoggedOut }: Session): void {
  const { setTargetingContext } = useLaunchDarkly();
  const { email, firstName, lastName } = customer;
  const id = hasLoggedOut ? undefined : customer.id;

  useEffect(() => {
    // Who is signing in shows only afterwards. Until then nothing on the screen should change.
    if (isLoggingIn) return;
    setTargetingContext(id ? { id, email, firstName, lastName } : {});
  }, [id, email, firstName, lastName, isLoggingIn, setTargetingContext]);
}
