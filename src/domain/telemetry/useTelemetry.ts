import { useContext } from 'react';

import { type Telemetry, TelemetryContext } from './TelemetryContext';

export function useTelemetry(): Telemetry {
  const telemetry = useContext(TelemetryContext);
  if (!telemetry) throw new Error('useTelemetry must be used within a <TelemetryProvider>');
  return telemetry;
}
