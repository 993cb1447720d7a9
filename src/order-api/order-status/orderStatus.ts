import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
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

/** Folds what is known of a guest's latest order into one word; the first that fits wins. */
export function getEnhancedOrderStatus(facts: OrderFacts): EnhancedOrderStatus {
  const orderStatus = facts.orderStatus ?? FlattenedOrderStatuses.Failed;
  if (facts.hasCart) return 'pending';
  if (facts.isLate) return 'lateOrder';
  if (facts.isPendingFeedback && facts.isPast) return 'feedback';
  return facts.isTrackable || !checkIfPendingOrder(orderStatus) ? orderStatus : 'noTrackingData';
}

/** In minutes. */
const LONGEST_WAIT = 3 * 60;

/** What the time rules read of an order: queries select more or less of it. */
interface TimedOrder extends Partial<Pick<Order, 'wantedTime'>> {
  deliveryOrderDetail?: Partial<Pick<DeliveryOrderDetail, 'estimatedDeliveryTime'>> | null;
}

/** When the order is due: a delivery as estimated, any other as wanted. */
export function getOrderTime(order: TimedOrder): string | null | undefined {
  const estimate = order.deliveryOrderDetail?.estimatedDeliveryTime;
  if (!estimate) return order.wantedTime;

  const [date, time, zone] = estimate.split(' ');
  if (!date || !time || !zone) return estimate;
  const dateTime = `${date}T${time}.000${zone.slice(0, 3)}:${zone.slice(3, 5)}`;
  return Number.isNaN(Date.parse(dateTime)) ? estimate : dateTime;
}

/**
 * The moment at which the order is due. A delivery's estimate counts with its own offset; the other times have none
 * that means anything, and are read on the phone's clock.
 */
function getOrderDate(order: TimedOrder | null | undefined): Date | undefined {
  const time = order && getOrderTime(order);
  if (!time) return undefined;
  return checkIfOffsetCounts(order) ? new Date(time) : ignoreTimezone(time);
}

/** With its offset understood, an estimate is written anew. */
function checkIfOffsetCounts(order: TimedOrder): boolean {
  const estimate = order.deliveryOrderDetail?.estimatedDeliveryTime;
  return Boolean(estimate) && getOrderTime(order) !== estimate;
}

interface OrderChannel {
  orderType?: Order['orderType'] | null;
  restaurant?: Partial<Pick<Order['restaurant'], 'isOutpost'>> | null;
}

/** The way an order reaches the guest, as a lower-case word: the API has none of its own for a shared drop-off point. */
export function getOrderType(order?: OrderChannel | null): 'outpost' | Lowercase<OrderType> {
  if (order?.restaurant?.isOutpost) return 'outpost';
  return (order?.orderType?.toLowerCase() as Lowercase<OrderType> | undefined) || 'pickup';
}

interface Question {
  order?: TimedOrder | null;
  hoursInThePast?: number;
}

export function checkIfExpiredOrder({ order, hoursInThePast = 72 }: Question): boolean {
  return checkIfOrderIsOlder(order, hoursInThePast * 60);
}

/** An order with its progress; an order status of the API can be passed whole. */
interface OrderProgress {
  order?: TimedOrder | null;
  flattenedOrderStatus?: FlattenedOrderStatuses | null;
  /** In place of the present moment, in ms: for a screen that stays open while time passes. */
  now?: number;
}

/**
 * Whether the guest is still waiting 10 minutes after the order was due. By a time that is read on the phone's clock,
 * nobody waits for hours: that phone is in another time zone than the restaurant.
 */
export function checkIfLateOrder({ order, flattenedOrderStatus, now }: OrderProgress): boolean {
  if (!order || !checkIfPendingOrder(flattenedOrderStatus) || !checkIfOrderIsOlder(order, 10, now)) return false;
  return checkIfOffsetCounts(order) || !checkIfOrderIsOlder(order, LONGEST_WAIT, now);
}

/** Whether the order was due more than so many minutes ago. An order without a readable time never was. */
function checkIfOrderIsOlder(order: TimedOrder | null | undefined, minutes: number, now: number = Date.now()): boolean {
  const date = getOrderDate(order);
  return date !== undefined && date.getTime() < now - minutes * 60_000;
}

/** Whether the guest has had the order for an hour. */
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

/** A status to show that may be old: 3 hours after its time an order counts as completed. */
export function overwriteOrderStatus({
  order,
  flattenedOrderStatus,
}: OrderProgress): OrderProgress['flattenedOrderStatus'] {
  if (flattenedOrderStatus === FlattenedOrderStatuses.Failed) return flattenedOrderStatus;
  return checkIfOrderIsOlder(order, LONGEST_WAIT) ? FlattenedOrderStatuses.Completed : flattenedOrderStatus;
}
