import { type PropsWithChildren, useState, useSyncExternalStore } from 'react';

import { useLaunchDarkly } from '@/domain/flags/useLaunchDarkly';

import { createTelemetry } from './createTelemetry';
import { TelemetryContext } from './TelemetryContext';

export function TelemetryProvider({ children }: PropsWithChildren) {
  const { track } = useLaunchDarkly();
  const [{ subscribe, getState, operations }] = useState(() => createTelemetry(track));
  const state = useSyncExternalStore(subscribe, getState, getState);
  return <TelemetryContext value={{ ...state, ...operations }}>{children}</TelemetryContext>;
}
