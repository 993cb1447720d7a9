import { mixpanel } from './mixpanel';

/** For what must reach analytics without the telemetry provider, such as a crash above it. */
export function useMixpanel(): typeof mixpanel {
  return mixpanel;
}
