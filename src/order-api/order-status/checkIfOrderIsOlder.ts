import { ignoreTimezone } from '@/common/dates/ignoreTimezone';

import { getOrderTime, type TimedOrder } from './getOrderTime';

/** Whether the order was due more than so many minutes ago. An order without a readable time never was. */
export function checkIfOrderIsOlder(order: TimedOrder | null | undefined, minutes: number): boolean {
  const orderTime = order && getOrderTime(order);
  const date = orderTime ? ignoreTimezone(orderTime) : undefined;
  return date !== undefined && date.getTime() < Date.now() - minutes * 60_000;
}
