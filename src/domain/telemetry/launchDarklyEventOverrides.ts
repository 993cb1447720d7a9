import type { TelemetryEventOverrides } from './TelemetryEvent';

/** The events by which the flag service measures its experiments. It hears of no other. */
export const launchDarklyEventOverrides: TelemetryEventOverrides = {
  'join-or-sign-in.open-email-btn.press': () => ({ event: { name: 'join-or-sign-in.open-email-btn.press' } }),
};
