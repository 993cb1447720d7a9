import { googleAnalytics } from '@/services/analytics/googleAnalytics';
import { mixpanel } from '@/services/analytics/mixpanel';
import type { FlagService } from '@/services/flags/flagService';

import { postEventHandlers, preEventHandlers } from './eventHandlers';
import { googleAnalyticsEventOverrides } from './googleAnalyticsEventOverrides';
import { launchDarklyEventOverrides } from './launchDarklyEventOverrides';
import { mixpanelEventOverrides } from './mixpanelEventOverrides';
import type { ProviderContext, TelemetryEvent, TelemetryEventOverride } from './TelemetryEvent';
import { telemetryLogger } from './telemetryLoggers';

const passOn: TelemetryEventOverride = ({ event }) => ({ event });

/** Hands one event to all who want it, always in this order. One of them that fails keeps it from nobody else. */
export function fanOutEvent(
  event: TelemetryEvent,
  providerContext: ProviderContext,
  trackFlagEvent: FlagService['track'],
): void {
  const { name, payload } = event;
  const context = { ...providerContext, ...payload };

  function send<SinkEvent>(
    override: TelemetryEventOverride<SinkEvent> | undefined,
    deliver: (sinkEvent: SinkEvent) => void,
  ): void {
    const result = override?.({ context, event });
    result?.pre?.();
    if (result?.event) deliver(result.event);
    result?.post?.();
  }

  const steps = [
    ...preEventHandlers.map((handle) => () => handle({ context, name, payload })),
    () => send(launchDarklyEventOverrides[name], (mapped) => trackFlagEvent(mapped.name, mapped.payload)),
    () => send(mixpanelEventOverrides[name] ?? passOn, (mapped) => mixpanel.track(mapped.name, mapped.payload)),
    () => send(googleAnalyticsEventOverrides[name], googleAnalytics.track),
    ...postEventHandlers.map((handle) => () => handle({ context, name, payload })),
  ];
  for (const step of steps) {
    try {
      step();
    } catch (error) {
      telemetryLogger.error(`A step of "${name}" failed`, error);
    }
  }
}
