import { getStoreTime, ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { includes } from '@/common/lists/lists';

import { type DeliveryOrderDetail, FlattenedOrderStatuses, type Order, type OrderType } from '../schemaTypes.generated';

type EnhancedOrderStatus = FlattenedOrderStatuses | 'pending' | 'lateOrder' | 'feedback' | 'noTrackingData';

interface OrderFacts {
  orderStatus?: FlattenedOrderStatuses | null;
  hasCart?: boolean;
  isLate?: boolean;
  isPast?: boolean;
  isPendingFeedback?: boolean;
  isTrackable?: boolean;
}

/** Sums up a guest's latest order in one status. The first rule that applies counts. */
export function getEnhancedOrderStatus(facts: OrderFacts): EnhancedOrderStatus {
  const orderStatus = facts.orderStatus ?? FlattenedOrderStatuses.Failed;
  if (facts.hasCart) return 'pending';
  if (facts.isLate) return 'lateOrder';
  if (facts.isPendingFeedback && facts.isPast) return 'feedback';
  return facts.isTrackable || !checkIfPendingOrder(orderStatus) ? orderStatus : 'noTrackingData';
}

/** In minutes. */
const LONGEST_WAIT = 3 * 60;

/** The fields of an order that the time rules need. Queries select different parts of an order. */
interface TimedOrder extends Partial<Pick<Order, 'wantedTime'>> {
  deliveryOrderDetail?: Partial<Pick<DeliveryOrderDetail, 'estimatedDeliveryTime'>> | null;
  restaurant?: Partial<Pick<Order['restaurant'], 'utcOffset'>> | null;
}

/** The time at which the order is due: the estimated time for a delivery, else the wanted one. */
export function getOrderTime(order: TimedOrder): string | null | undefined {
  const estimate = order.deliveryOrderDetail?.estimatedDeliveryTime;
  if (!estimate) return order.wantedTime;

  const [date, time, zone] = estimate.split(' ');
  if (!date || !time || !zone) return estimate;
  const dateTime = `${date}T${time}.000${zone.slice(0, 3)}:${zone.slice(3, 5)}`;
  return Number.isNaN(Date.parse(dateTime)) ? estimate : dateTime;
}

/** Whether the order's time has a valid offset. `getOrderTime` rewrites an estimate when it has understood that. */
function checkIfOffsetCounts(order: TimedOrder): boolean {
  const estimate = order.deliveryOrderDetail?.estimatedDeliveryTime;
  return Boolean(estimate) && getOrderTime(order) !== estimate;
}

interface OrderWithChannel {
  orderType?: Order['orderType'] | null;
  restaurant?: Partial<Pick<Order['restaurant'], 'isOutpost'>> | null;
}

/** How an order reaches the guest, as a lower-case word. The API has no type of its own for an outpost. */
export function getOrderType(order?: OrderWithChannel | null): 'outpost' | Lowercase<OrderType> {
  if (order?.restaurant?.isOutpost) return 'outpost';
  return (order?.orderType?.toLowerCase() as Lowercase<OrderType> | undefined) || 'pickup';
}

interface Question {
  order?: TimedOrder | null;
  hoursInThePast?: number;
  /** Replaces the current time, in ms. */
  now?: number;
}

export function checkIfExpiredOrder({ order, hoursInThePast = 72, now }: Question): boolean {
  return checkIfOrderIsOlder(order, hoursInThePast * 60, now);
}

/** An order with its progress; an order status of the API can be passed whole. */
interface OrderProgress {
  order?: TimedOrder | null;
  flattenedOrderStatus?: FlattenedOrderStatuses | null;
  /** Replaces the current time, in ms, for a screen that stays open while time passes. */
  now?: number;
}

/**
 * Whether the guest is still waiting 10 minutes after the order was due. If a time without offset was due hours ago,
 * the phone is in another time zone than the restaurant, and the order isn't late.
 */
export function checkIfLateOrder({ order, flattenedOrderStatus, now }: OrderProgress): boolean {
  if (!order || !checkIfPendingOrder(flattenedOrderStatus) || !checkIfOrderIsOlder(order, 10, now)) return false;
  return checkIfOffsetCounts(order) || !checkIfOrderIsOlder(order, LONGEST_WAIT, now);
}

/**
 * Whether the order was due more than so many minutes ago; false for an order without a readable time. A delivery's
 * estimate has a valid offset from UTC. The offsets of other times are meaningless: these are on the restaurant's clock.
 */
function checkIfOrderIsOlder(order: TimedOrder | null | undefined, minutes: number, now: number = Date.now()): boolean {
  const time = order && getOrderTime(order);
  if (!time) return false;
  const [dueAt, clock] = checkIfOffsetCounts(order)
    ? [new Date(time), now]
    : [ignoreTimezone(time), getStoreTime(order.restaurant?.utcOffset, now).getTime()];
  return dueAt !== undefined && dueAt.getTime() < clock - minutes * 60_000;
}

/** Whether the order was completed, and due more than an hour ago. */
export function checkIfPastOrder({ order, flattenedOrderStatus, now }: OrderProgress): boolean {
  return flattenedOrderStatus === FlattenedOrderStatuses.Completed && checkIfOrderIsOlder(order, 60, now);
}

const pendingStatuses = [
  FlattenedOrderStatuses.Received,
  FlattenedOrderStatuses.Preparing,
  FlattenedOrderStatuses.ReadyForCourier,
  FlattenedOrderStatuses.Delivering,
];

/** Whether the guest is still waiting for an order of this status. */
export function checkIfPendingOrder(status?: FlattenedOrderStatuses | null): boolean {
  return includes(pendingStatuses, status);
}

/** The status to show. A stored status may be old: 3 hours after its time, an order counts as completed. */
export function overwriteOrderStatus({
  order,
  flattenedOrderStatus,
}: OrderProgress): OrderProgress['flattenedOrderStatus'] {
  if (flattenedOrderStatus === FlattenedOrderStatuses.Failed) return flattenedOrderStatus;
  return checkIfOrderIsOlder(order, LONGEST_WAIT) ? FlattenedOrderStatuses.Completed : flattenedOrderStatus;
}
