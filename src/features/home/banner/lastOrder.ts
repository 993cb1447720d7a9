import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { countDaysAhead } from '@/common/dates/calendarDays';
import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { useAppState } from '@/device/useAppState';
import { useNow } from '@/device/useNow';
import { type LastOrderStatusQuery, useLastOrderStatusQuery } from '@/domain/orders/LastOrderStatus.generated';
import { useIsLoggedIn } from '@/domain/session/authState';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import {
  checkIfExpiredOrder,
  checkIfLateOrder,
  checkIfPastOrder,
  checkIfPendingOrder,
  getOrderTime,
} from '@/order-api/order-status/orderStatus';
import type { FlattenedOrderStatuses, OrderType } from '@/order-api/schemaTypes.generated';

/** What the home screen knows of the customer's latest order. */
export interface LastOrderInfo {
  orderId?: string;
  orderType: OrderType;
  orderStatus?: FlattenedOrderStatuses;
  /** The time on the restaurant's clock. */
  orderTime?: Date;
  /** The days until then, by the restaurant's calendar: 1 for an order for tomorrow. */
  daysAhead: number;
  /** Under way, still to come, or due less than three hours ago. */
  isRecent: boolean;
  isLate: boolean;
  /** Whether to ask for a rating now: the guest has finished eating, but hasn't forgotten the meal. */
  isPendingFeedback: boolean;
  isRated: boolean;
  isTrackable: boolean;
  isLoadingLastOrder: boolean;
  restaurantEntityId: string;
}

interface LastOrderResult {
  data?: LastOrderStatusQuery;
  fetching: boolean;
  /** The present time, in ms. */
  now: number;
  /**
   * The time of the order API's last answer; undefined while only the cache has answered. By an older answer, an order
   * that is ready by now would look late.
   */
  answeredAt?: number;
}

export function getLastOrderInfo({ data, fetching, now, answeredAt }: LastOrderResult): LastOrderInfo {
  const status = data?.orderStatus?.__typename === 'OrderStatus' ? data.orderStatus : undefined;
  const order = status?.order;
  if (!order) {
    return {
      orderType: 'PICKUP',
      daysAhead: 0,
      isRecent: false,
      isLate: false,
      isPendingFeedback: false,
      isRated: false,
      isTrackable: false,
      isLoadingLastOrder: fetching,
      restaurantEntityId: '',
    };
  }
  const time = getOrderTime(order);
  const orderTime = time ? ignoreTimezone(time) : undefined;
  const isRated = !order.isPendingFeedback;
  return {
    orderId: order.id,
    orderType: order.orderType,
    orderStatus: status.flattenedOrderStatus ?? undefined,
    orderTime,
    daysAhead: orderTime ? countDaysAhead(orderTime, order.restaurant.utcOffset, now) : 0,
    // On a device whose clock is hours ahead of the restaurant's, a new order would look old.
    isRecent:
      checkIfPendingOrder(status.flattenedOrderStatus) || !checkIfExpiredOrder({ order, hoursInThePast: 3, now }),
    isLate: answeredAt !== undefined && checkIfLateOrder({ ...status, now: answeredAt }),
    isPendingFeedback:
      !isRated && checkIfPastOrder({ ...status, now: answeredAt }) && !checkIfExpiredOrder({ order, now }),
    isRated,
    isTrackable: Boolean(order.canTrackOrderStatus),
    isLoadingLastOrder: fetching,
    restaurantEntityId: String(order.restaurant.entityId ?? ''),
  };
}

/** The customer's latest order. It is fetched when the guest comes to the home screen, or back to the app there. */
export function useHomeLastOrderStatus(): LastOrderInfo {
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  const pause = !isFocused || !isLoggedIn;
  const [result, read] = useLastOrderStatusQuery({ requestPolicy: 'cache-and-network', pause });
  const { data, error, fetching, stale, operation } = result;
  const now = useNow(useAppState({ onVisible: () => read(), pause }) === 'active' && isFocused);
  // After a failed question, the cache may still repeat what it knows, and a paused query forgets the failure.
  const isFromCache = pause || stale || operation?.context.meta?.cacheOutcome === 'hit';
  const isAnswer = data !== undefined && !isFromCache && !checkIfUnanswered(error);
  const [answeredAt, setAnsweredAt] = useState<number>();
  useEffect(() => {
    if (isAnswer) setAnsweredAt(Date.now());
  }, [isAnswer]);
  // A paused query keeps its last answer, even after a log-out.
  return getLastOrderInfo({ data: isLoggedIn ? data : undefined, fetching, now, answeredAt });
}
