import { useEffect, useEffectEvent, useState } from 'react';

import { noop } from '@/common/functions/functions';
import { useTelemetry } from '@/domain/telemetry/telemetry';

import type { Position } from './Position';
import { readCurrentPosition } from './search/readCurrentPosition';

interface Options {
  /** The interval in ms at which the position is read again. */
  pollingInterval?: number;
  pause?: boolean;
}

/** The guest's position, if they have already given permission. This hook doesn't ask for it. */
export function useUserLocation({ pollingInterval, pause = false }: Options = {}): { geolocation?: Position } {
  const { setCustomerProperty } = useTelemetry();
  const [geolocation, setGeolocation] = useState<Position>();
  const { latitude = 0, longitude = 0 } = geolocation ?? {};

  useEffect(() => {
    if (pause) return;
    // The last position stays until there is a newer one.
    const look = () => void readCurrentPosition({ mayAsk: false }).then(setGeolocation, noop);
    look();
    if (!pollingInterval) return;
    const timer = setInterval(look, pollingInterval);
    return () => clearInterval(timer);
  }, [pause, pollingInterval]);

  const tellPosition = useEffectEvent(() => {
    setCustomerProperty('lat', latitude);
    setCustomerProperty('lng', longitude);
  });
  useEffect(() => {
    if (latitude && longitude) tellPosition();
  }, [latitude, longitude]);

  return { geolocation };
}
