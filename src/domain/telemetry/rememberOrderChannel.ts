import { includes } from '@/common/lists/includes';

import type { TelemetryEventHandler } from './TelemetryEvent';
import { telemetryEventLogger } from './telemetryLoggers';

const orderChannels = ['pickup', 'outpost', 'delivery'];

/** Every event after one that names an order channel counts for that channel. */
export const rememberOrderChannel: TelemetryEventHandler = ({ context }) => {
  const orderChannel = context.orderType || context.orderChannel;
  if (!includes(orderChannels, orderChannel)) return;
  telemetryEventLogger.info('Setting orderChannel', orderChannel);
  context.setSuperProperty('orderChannel', orderChannel);
};
