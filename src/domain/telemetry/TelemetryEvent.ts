import type { BagForAnalytics } from '@/services/analytics/analyticsFormats';

import type { TelemetryProduct } from './telemetryFromInput';

/** Something that a guest did. The feature that sends an event decides on its name and its payload. */
export interface TelemetryEvent {
  name: string;
  payload?: object;
}

/** What is known apart from the event. */
export interface ProviderContext {
  /** The identified customer's. */
  userId?: string;
  setSuperProperty(name: string, value: unknown): void;
  setCustomerProperty(name: string, value: unknown): void;
}

/** What overrides and handlers read from payloads. An event may lack any of it. */
interface PayloadFields extends BagForAnalytics {
  pageTitle?: string;
  pageLocation?: string;
  restaurant?: { id?: string };
  selectedProduct?: Partial<TelemetryProduct>;
  orderChannel?: string;
}

/** The provider's context with the payload laid over it: an event that names its own user is that user's. */
export type EventContext = ProviderContext & PayloadFields;

/** Turns an event of the app into an outside service's own; without a result, or an event in it, nothing is sent. */
export type TelemetryEventOverride<SinkEvent = TelemetryEvent> = (input: {
  context: EventContext;
  event: TelemetryEvent;
}) => { pre?: () => void; event?: SinkEvent; post?: () => void } | undefined;

export type TelemetryEventOverrides<SinkEvent = TelemetryEvent> = Readonly<
  Partial<Record<string, TelemetryEventOverride<SinkEvent>>>
>;

export type TelemetryEventHandler = (input: TelemetryEvent & { context: EventContext }) => void;
