import { useEffect, useEffectEvent } from 'react';

import type { TelemetryEvent } from './TelemetryEvent';
import { useTelemetry } from './useTelemetry';

/** Sends the event when the caller mounts, and again whenever `skip` turns false. */
export function useTrackEventEffect({ name, payload, skip = false }: TelemetryEvent & { skip?: boolean }): void {
  const { track } = useTelemetry();
  const send = useEffectEvent(() => track(name, payload));

  useEffect(() => {
    if (!skip) send();
  }, [skip]);
}
