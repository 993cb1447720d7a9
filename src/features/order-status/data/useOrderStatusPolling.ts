import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useClient } from 'urql';

import { useAppState } from '@/device/useAppState';
import { checkIfPendingOrder } from '@/order-api/order-status/orderStatus';
import { askAnew, askNetworkInTime } from '@/order-api/requests';
import type { FlattenedOrderStatuses } from '@/order-api/schemaTypes.generated';

import { OrderStatusPollingDocument } from './OrderStatus.generated';
import type { OrderChannel } from './orderFacts';

/** The time until the next poll, in ms. A courier's position changes faster than a kitchen's status. */
export function getOrderStatusTiming(orderType?: OrderChannel, status?: FlattenedOrderStatuses): number {
  if (status === 'delivering') return 10_000;
  return orderType === 'delivery' ? 30_000 : 60_000;
}

interface FollowedOrder {
  orderId: string;
  orderType?: OrderChannel;
  /** Undefined until the order has loaded. */
  orderStatus?: FlattenedOrderStatuses;
}

/**
 * Polls an order's status and courier while the guest looks at the page and the order is under way. The page reads the
 * answers from the cache. A failed poll changes nothing.
 */
export function useOrderStatusPolling({ orderId, orderType, orderStatus }: FollowedOrder) {
  const isFocused = useIsFocused();
  const isPaused = !isFocused || !checkIfPendingOrder(orderStatus);
  const client = useClient();
  const question = { variables: { id: orderId } };
  const ask = () => void askNetworkInTime(client, OrderStatusPollingDocument, question);
  const isSeen = useAppState({ onVisible: ask, pause: isPaused }) === 'active';

  const interval = getOrderStatusTiming(orderType, orderStatus);
  const poll = useEffectEvent(ask);
  useEffect(() => {
    if (isPaused || !isSeen) return;
    const timer = setInterval(() => poll(), interval);
    return () => clearInterval(timer);
  }, [isPaused, isSeen, interval]);

  return {
    /** After a change: the answer to a poll that is under way may be from before it. */
    refetchOrderStatus: () => void askAnew(client, OrderStatusPollingDocument, question),
  };
}
