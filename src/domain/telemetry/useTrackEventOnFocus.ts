import { useIsFocused } from 'expo-router';

import type { TelemetryEvent } from './TelemetryEvent';
import { useTrackEventEffect } from './useTrackEventEffect';

/** Sends the event each time the calling screen gains focus, and whenever `skip` turns false while it has it. */
export function useTrackEventOnFocus(event: TelemetryEvent, { skip = false }: { skip?: boolean } = {}): void {
  const isFocused = useIsFocused();
  useTrackEventEffect({ ...event, skip: skip || !isFocused });
}
