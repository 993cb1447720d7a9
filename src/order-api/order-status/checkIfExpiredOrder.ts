import { checkIfOrderIsOlder } from './checkIfOrderIsOlder';
import type { TimedOrder } from './getOrderTime';

interface Question {
  order?: TimedOrder | null;
  hoursInThePast?: number;
}

export function checkIfExpiredOrder({ order, hoursInThePast = 72 }: Question): boolean {
  return checkIfOrderIsOlder(order, hoursInThePast * 60);
}
