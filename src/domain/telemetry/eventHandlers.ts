import { rememberOrderChannel } from './rememberOrderChannel';
import type { TelemetryEventHandler } from './TelemetryEvent';

/** Called with every event before any service gets it. */
export const preEventHandlers: TelemetryEventHandler[] = [];

/** Called with every event after all services got it. */
export const postEventHandlers: TelemetryEventHandler[] = [rememberOrderChannel];
