import { useIsFocused } from 'expo-router';
import {
  createContext,
  type PropsWithChildren,
  useContext,
  useEffect,
  useEffectEvent,
  useState,
  useSyncExternalStore,
} from 'react';

import { useLaunchDarkly } from '@/domain/flags/OrderLaunchDarklyProvider';

import { createTelemetry, type TelemetryState } from './createTelemetry';
import type { TelemetryEvent } from './TelemetryEvent';

export type Telemetry = TelemetryState & ReturnType<typeof createTelemetry>['operations'];

const TelemetryContext = createContext<Telemetry | undefined>(undefined);

export function TelemetryProvider({ children }: PropsWithChildren) {
  const { track } = useLaunchDarkly();
  const [{ subscribe, getState, operations }] = useState(() => createTelemetry(track));
  const state = useSyncExternalStore(subscribe, getState, getState);
  return <TelemetryContext value={{ ...state, ...operations }}>{children}</TelemetryContext>;
}

export function useTelemetry(): Telemetry {
  const telemetry = useContext(TelemetryContext);
  if (!telemetry) throw new Error('useTelemetry must be used within a <TelemetryProvider>');
  return telemetry;
}

/** Sends the event once, when the caller mounts. */
export function useTrackEffect(name: string, payload?: object): void {
  useTrackEventEffect({ name, payload });
}

/** Sends the event when the caller mounts, and again whenever `skip` turns false. */
export function useTrackEventEffect({ name, payload, skip = false }: TelemetryEvent & { skip?: boolean }): void {
  const { track } = useTelemetry();
  const send = useEffectEvent(() => track(name, payload));

  useEffect(() => {
    if (!skip) send();
  }, [skip]);
}

/** Sends the event each time the calling screen gains focus, and whenever `skip` turns false while it has it. */
export function useTrackEventOnFocus(event: TelemetryEvent, { skip = false }: { skip?: boolean } = {}): void {
  const isFocused = useIsFocused();
  useTrackEventEffect({ ...event, skip: skip || !isFocused });
}
