import type { BagForAnalytics } from '@/services/analytics/analyticsFormats';

import type { TelemetryProduct } from './telemetryFromInput';

/** An event that reports a guest's action. The feature that sends it chooses its name and payload. */
export interface TelemetryEvent {
  name: string;
  payload?: object;
}

/** The data that doesn't come from the event. */
export interface ProviderContext {
  /** The id of the identified customer. */
  userId?: string;
  setSuperProperty(name: string, value: unknown): void;
  setCustomerProperty(name: string, value: unknown): void;
}

/** The payload's fields that overrides and handlers read. Each of them may be missing. */
interface PayloadFields extends BagForAnalytics {
  pageTitle?: string;
  pageLocation?: string;
  restaurant?: { id?: string };
  selectedProduct?: Partial<TelemetryProduct>;
  orderChannel?: string;
}

/** The provider's context, with the payload's fields in place of its own. So an event can name its own user. */
export type EventContext = ProviderContext & PayloadFields;

/** Turns an event of the app into an outside service's own. If it gives no event, nothing is sent. */
export type TelemetryEventOverride<SinkEvent = TelemetryEvent> = (input: {
  context: EventContext;
  event: TelemetryEvent;
}) => { pre?: () => void; event?: SinkEvent; post?: () => void } | undefined;

export type TelemetryEventOverrides<SinkEvent = TelemetryEvent> = Readonly<
  Partial<Record<string, TelemetryEventOverride<SinkEvent>>>
>;

export type TelemetryEventHandler = (input: TelemetryEvent & { context: EventContext }) => void;
