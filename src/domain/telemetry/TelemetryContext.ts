import { createContext } from 'react';

import type { createTelemetry, TelemetryState } from './createTelemetry';

export type Telemetry = TelemetryState & ReturnType<typeof createTelemetry>['operations'];

export const TelemetryContext = createContext<Telemetry | undefined>(undefined);
