import { useEffect, useEffectEvent } from 'react';

import { noop } from '@/common/functions/noop';

import { useAppsFlyer } from './useAppsFlyer';

/** Starts the attribution of installations. It learns who the customer is only from those who allow tracking. */
export function useAppsFlyerInitialization(trackingConsent?: string, trackingUuid?: string | null): void {
  const { initializeAppsFlyer, setCustomerUserId } = useAppsFlyer();
  // A failure is in the log already, and nothing in the app depends on this service.
  const start = useEffectEvent(() => initializeAppsFlyer().catch(noop));
  const tellCustomer = useEffectEvent((id: string) => setCustomerUserId(id));

  useEffect(() => {
    start();
  }, []);

  useEffect(() => {
    if (trackingConsent === 'granted' && trackingUuid) tellCustomer(trackingUuid);
  }, [trackingConsent, trackingUuid]);
}
