import { PixelRatio } from 'react-native';

import { getAppVersion } from '@/common/settings/getAppVersion';
import { googleAnalytics } from '@/services/analytics/googleAnalytics';
import { MIXPANEL_USER_PROPERTY_NAMES } from '@/services/analytics/MIXPANEL_USER_PROPERTY_NAMES';
import { mixpanel } from '@/services/analytics/mixpanel';
import type { FlagService } from '@/services/flags/flagService';
import type { CustomerRecord } from '@/services/outside/CustomerRecord';
import { describeForLog } from '@/services/outside/describeForLog';
import { describePropertyForLog } from '@/services/outside/describePropertyForLog';
import { settleWithin } from '@/services/outside/settleWithin';

import { fanOutEvent } from './fanOutEvent';
import type { TelemetryEvent } from './TelemetryEvent';
import { telemetryEventLogger, telemetryLogger } from './telemetryLoggers';

export interface TelemetryState {
  /** Whether the services have started, or have had their time to. */
  isInitialized: boolean;
  /** The identified customer. */
  user?: CustomerRecord;
}

const longestStartInMilliseconds = 10_000;

/** Tells the outside services what guests do. Its operations stay the same for its whole life and never fail. */
export function createTelemetry(trackFlagEvent: FlagService['track']) {
  const listeners = new Set<() => void>();
  let state: TelemetryState = { isInitialized: false };

  function change(next: TelemetryState): void {
    state = next;
    for (const listener of listeners) listener();
  }

  function setSuperProperty(name: string, value: unknown): void {
    telemetryLogger.info(`setSuperProperty(${describePropertyForLog(name, value)})`);
    mixpanel.setSuperProperty(name, value);
  }

  function setCustomerProperty(name: string, value: unknown): void {
    telemetryLogger.info(`setCustomerProperty(${describePropertyForLog(name, value)})`);
    mixpanel.setUserProperty(name, value);
  }

  function setPersistentProperties(): void {
    telemetryLogger.info('setPersistentProperties()');
    setSuperProperty('platform', 'android');
    setCustomerProperty('pixelRatio', PixelRatio.get());
    setCustomerProperty('fontScale', PixelRatio.getFontScale());
  }

  async function initialize(): Promise<void> {
    telemetryLogger.info('initialize()');
    await settleWithin(longestStartInMilliseconds, mixpanel.initialize());
    setPersistentProperties();
    await googleAnalytics.initialize();
    change({ ...state, isInitialized: true });
  }

  function identify(user: CustomerRecord): void {
    telemetryLogger.info('identify()');
    change({ ...state, user });
    if (!user.id) return;
    mixpanel.identify(user.id);
    const names = MIXPANEL_USER_PROPERTY_NAMES;
    const properties = [
      [names.appVersion, getAppVersion()],
      [names.name, [user.firstName, user.lastName].filter(Boolean).join(' ')],
      [names.email, user.email],
      [names.trackingUuid, user.trackingUuid],
    ] as const;
    for (const [name, value] of properties) {
      if (value) mixpanel.setUserProperty(name, value);
    }
  }

  function reset(): void {
    telemetryLogger.info('reset');
    change({ isInitialized: state.isInitialized });
    mixpanel.reset();
    googleAnalytics.resetAnalyticsData();
    setPersistentProperties();
  }

  function trackEvent(event: TelemetryEvent): void {
    telemetryEventLogger.info(event.name, describeForLog(event.payload));
    telemetryLogger.info(`┌─ trackEvent(${event.name}…`);
    const context = { userId: state.user?.id ?? undefined, setSuperProperty, setCustomerProperty };
    fanOutEvent(event, context, trackFlagEvent);
    telemetryLogger.info('└─');
  }

  return {
    subscribe(listener: () => void): () => void {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    getState: () => state,
    operations: {
      initialize,
      identify,
      reset,
      setSuperProperty,
      setCustomerProperty,
      trackEvent,
      track: (name: string, payload?: object) => trackEvent({ name, payload }),
    },
  };
}
