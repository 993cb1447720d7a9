import { PixelRatio } from 'react-native';

import { createListeners } from '@/common/functions/createListeners';
import { includes } from '@/common/lists/lists';
import { logger } from '@/common/logger/logger';
import { getAppVersion } from '@/common/settings/environment';
import { hideSecrets } from '@/common/text/hideSecrets';
import { getPhoneSystem } from '@/device/platform/platform';
import { formatBagForAnalytics } from '@/services/analytics/analyticsFormats';
import { type GoogleAnalyticsEvent, googleAnalytics } from '@/services/analytics/googleAnalytics';
import { MIXPANEL_USER_PROPERTY_NAMES, mixpanel } from '@/services/analytics/mixpanel';
import type { FlagService } from '@/services/flags/flagService';
import { type CustomerRecord, describeForLog, describePropertyForLog } from '@/services/outside/personalData';
import { settleWithin } from '@/services/outside/requests';

import type {
  EventContext,
  ProviderContext,
  TelemetryEvent,
  TelemetryEventHandler,
  TelemetryEventOverride,
  TelemetryEventOverrides,
} from './TelemetryEvent';

/** Logs the telemetry provider's steps. */
export const telemetryLogger = logger.extend('Telemetry');

/** Logs only the events. */
export const telemetryEventLogger = logger.extend('TelemetryEvent');

logger.disable('Telemetry');

logger.disable('TelemetryEvent');

export interface TelemetryState {
  /** Whether the services have started, or their time for that is over. */
  isInitialized: boolean;
  /** The identified customer. */
  user?: CustomerRecord;
}

const longestStartInMilliseconds = 10_000;

/** Reports the guests' actions to the outside services. Its functions never change and never fail. */
export function createTelemetry(trackFlagEvent: FlagService['track']) {
  const changes = createListeners();
  let state: TelemetryState = { isInitialized: false };

  function change(next: TelemetryState): void {
    state = next;
    changes.tell();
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
    setSuperProperty('platform', getPhoneSystem());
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

  function trackEvent({ name, payload }: TelemetryEvent): void {
    const event = { name, payload: hideSecrets(payload) };
    telemetryEventLogger.info(event.name, describeForLog(event.payload));
    telemetryLogger.info(`┌─ trackEvent(${event.name}…`);
    const context = { userId: state.user?.id ?? undefined, setSuperProperty, setCustomerProperty };
    fanOutEvent(event, context, trackFlagEvent);
    telemetryLogger.info('└─');
  }

  return {
    subscribe: changes.follow,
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

const orderChannels = ['pickup', 'outpost', 'delivery'];

/** When an event names an order channel, all later events belong to that channel. */
const rememberOrderChannel: TelemetryEventHandler = ({ context }) => {
  const orderChannel = context.orderType || context.orderChannel;
  if (!includes(orderChannels, orderChannel)) return;
  telemetryEventLogger.info('Setting orderChannel', orderChannel);
  context.setSuperProperty('orderChannel', orderChannel);
};

/** Called with every event before any service gets it. */
export const preEventHandlers: TelemetryEventHandler[] = [];

/** Called with every event after all services got it. */
export const postEventHandlers: TelemetryEventHandler[] = [rememberOrderChannel];

/** The events by which the flag service measures its experiments. It hears of no other. */
export const launchDarklyEventOverrides: TelemetryEventOverrides = {
  'join-or-sign-in.open-email-btn.press': () => ({ event: { name: 'join-or-sign-in.open-email-btn.press' } }),
};

/** Mixpanel gets every event as it is, but for those listed here. */
export const mixpanelEventOverrides: TelemetryEventOverrides = {};

const passOn: TelemetryEventOverride = ({ event }) => ({ event });

/** Passes an event to all handlers and services, in this order. When one of them fails, the others still get it. */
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

type Override = TelemetryEventOverride<GoogleAnalyticsEvent>;

function sendAs(event: string, getParameters?: (context: EventContext) => object): Override {
  return ({ context }) => ({ event: { event, userId: context.userId, ...getParameters?.(context) } });
}

function describeProduct({ selectedProduct: product }: EventContext): object {
  const price = product?.cost;
  const item = { currency: 'USD', item_id: product?.id, item_name: product?.name, price, quantity: product?.quantity };
  return { currency: 'USD', value: price, items: [item] };
}

/** Google Analytics gets these events, under its own names, and no other. */
export const googleAnalyticsEventOverrides: TelemetryEventOverrides<GoogleAnalyticsEvent> = {
  'app.page_view': sendAs('pageview', ({ pageTitle, pageLocation }) => ({
    page_title: pageTitle,
    page_location: pageLocation,
  })),
  'sign-in.success': sendAs('sign_in'),
  'logout.success': sendAs('sign_out'),
  'join.success': sendAs('registration_completed'),
  'menu.view': sendAs('view_restaurant', ({ restaurant }) => ({ restaurant_id: restaurant?.id })),
  'pdp.view': sendAs('view_item', describeProduct),
  'bag.view': sendAs('view_cart', formatBagForAnalytics),
  'pdp.add_to_bag': sendAs('add_to_cart', describeProduct),
  'menu.quick_add_to_bag': sendAs('add_to_cart', describeProduct),
  'menu.one_click_add_to_bag_submit': sendAs('add_to_cart', describeProduct),
  'bag.adjust_quantity': sendAs('add_to_cart', describeProduct),
};
