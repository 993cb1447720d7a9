// biome-ignore-all lint/correctness/useHookAtTopLevel: the rule doesn't recognize a hook with a digit in its name.

import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useState } from 'react';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { useSnapPixel } from '@/services/advertising/snapPixel';
import { mixpanel } from '@/services/analytics/mixpanel';
import { useConsent } from '@/services/consent/consent';
import { initializeRadarIfNeeded, setRadarUserId } from '@/services/geofencing/radar';
import { useBraze } from '@/services/messaging/BrazeProvider';
import type { CustomerRecord } from '@/services/outside/personalData';

import { useTelemetry } from './telemetry';

const { RADAR_SDK_KEY = '' } = getEnvVars();

interface Session {
  /** Undefined for a guest. */
  customer?: CustomerRecord;
  isLoggingIn: boolean;
  isLoggedIn: boolean;
}

/**
 * Starts the outside analytics services and tells them who the customer is. The app doesn't wait for them. They start
 * in the order of the effects.
 */
export function use3rdPartyIntegrations({ customer, isLoggingIn, isLoggedIn }: Session): { isRadarReady: boolean } {
  const { initialize, identify, reset } = useTelemetry();
  const { init: initSnapPixel } = useSnapPixel();
  const { init: initBraze, destroy: destroyBraze, syncCustomer, forgetCustomer } = useBraze();
  // When a guest allows it later, the services start anew: they have heard nothing of this visit.
  const isMeasured = useConsent('measurement');
  const isAdvertisedTo = useConsent('advertising');
  const [isRadarReady, setIsRadarReady] = useState(false);
  const { id, trackingUuid, firstName, lastName, email, phoneNumber } = customer ?? {};
  // The effects below follow this record, so it may only change with its values.
  const user = useMemo(
    () => ({ id, trackingUuid, firstName, lastName, email, phoneNumber }),
    [id, trackingUuid, firstName, lastName, email, phoneNumber],
  );

  // The screens report their first view before this component's effects run. Only a layout effect runs earlier.
  const startAnalytics = useEffectEvent(() => {
    if (!isLoggedIn) mixpanel.startAsGuest();
  });
  useLayoutEffect(() => {
    if (isMeasured) startAnalytics();
  }, [isMeasured]);

  // The screens' first events may bring messages, which have to fit the customer.
  useLayoutEffect(() => {
    if (!isAdvertisedTo) return;
    if (isLoggedIn) syncCustomer(user);
    else forgetCustomer();
  }, [isAdvertisedTo, isLoggedIn, user, syncCustomer, forgetCustomer]);

  useEffect(() => {
    if (isMeasured) initialize();
  }, [isMeasured, initialize]);

  useEffect(() => {
    if (!isMeasured || !user.id) return;
    identify(user);
    return reset;
  }, [isMeasured, user, identify, reset]);

  useEffect(() => {
    if (isLoggingIn) return;
    const { id, trackingUuid, ...person } = user;
    initSnapPixel(id ? person : undefined);
  }, [user, isLoggingIn, initSnapPixel]);

  useEffect(() => {
    initBraze();
    return () => void destroyBraze();
  }, [initBraze, destroyBraze]);

  useEffect(() => {
    initializeRadarIfNeeded(RADAR_SDK_KEY).then(() => setIsRadarReady(true));
  }, []);

  useEffect(() => {
    if (!isRadarReady || !user.trackingUuid) return;
    setRadarUserId(user.trackingUuid);
    // The next guest's position isn't the customer's.
    return () => void setRadarUserId();
  }, [isRadarReady, user]);

  return { isRadarReady };
}
