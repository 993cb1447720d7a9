import { useEffect, useEffectEvent, useState } from 'react';

import { noop } from '@/common/functions/functions';
import { useTelemetry } from '@/domain/telemetry/telemetry';

import type { Position } from './Position';
import { readCurrentPosition } from './search/readCurrentPosition';

interface Options {
  /** How often to look again, in ms. */
  pollingInterval?: number;
  pause?: boolean;
}

/** Where the guest is, once it is known, if they have permitted that before. It asks nobody. */
export function useUserLocation({ pollingInterval, pause = false }: Options = {}): { geolocation?: Position } {
  const { setCustomerProperty } = useTelemetry();
  const [geolocation, setGeolocation] = useState<Position>();
  const { latitude = 0, longitude = 0 } = geolocation ?? {};

  useEffect(() => {
    if (pause) return;
    // What was known holds until a newer position is.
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
