import type { TelemetryEventOverrides } from './TelemetryEvent';

/** Mixpanel gets every event as it is, but for those listed here. */
export const mixpanelEventOverrides: TelemetryEventOverrides = {};
