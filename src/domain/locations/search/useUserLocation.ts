/*
 * Reads the phone's position at once and then at every interval, keeps the newest one in state and
 * passes it to telemetry as customer properties. A reading that fails changes nothing, so the last
 * known position stays, also during a pause.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { noop } from '@/common/functions/functions';
import { useTelemetry } from '@/domain/telemetry/telemetry';

import type { Position } from '../Position';
import { readCurrentPosition } from './readCurrentPosition';

interface Options {
  /** How long a position counts, in ms. */
  pollingInterval: number;
  pause?: boolean;
}

/** Where the phone is, as far as it may say: nobody is asked for the permission. */
export function useUserLocation({ pollingInterval, pause = false }: Options): { geolocation?: Position } {
  const { setCustomerProperty } = useTelemetry();
  const [geolocation, setGeolocation] = useState<Position>();

  // As an effect event, it isn't a dependency of the effect, so a new setCustomerProperty doesn't
  // restart the timer.
  const keep = useEffectEvent((position: Position) => {
    setGeolocation(position);
    setCustomerProperty('lat', position.latitude);
    setCustomerProperty('lng', position.longitude);
  });

  useEffect(() => {
    if (pause) return;
    // Clearing the timer can't stop a reading that is under way. This flag drops its result after
    // a pause or an unmount.
    let isCurrent = true;
    const look = () =>
      readCurrentPosition({ mayAsk: false })
        .then((position) => isCurrent && keep(position))
        .catch(noop);
    look();
    const timer = setInterval(look, pollingInterval);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [pause, pollingInterval]);

  return { geolocation };
}
