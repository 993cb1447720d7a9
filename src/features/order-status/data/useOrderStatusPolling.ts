import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useAppState } from '@/device/useAppState';
import { checkIfPendingOrder } from '@/order-api/order-status/orderStatus';
import type { FlattenedOrderStatuses } from '@/order-api/schemaTypes.generated';

import { useOrderStatusPollingQuery } from './OrderStatus.generated';
import type { OrderChannel } from './orderFacts';

/** How long to wait before the next question, in ms: a courier moves faster than a kitchen. */
export function getOrderStatusTiming(orderType?: OrderChannel, status?: FlattenedOrderStatuses): number {
  if (status === 'delivering') return 10_000;
  return orderType === 'delivery' ? 30_000 : 60_000;
}

interface FollowedOrder {
  orderId: string;
  orderType?: OrderChannel;
  /** Nothing until the order is known. */
  orderStatus?: FlattenedOrderStatuses;
}

/**
 * Keeps an order's status and courier fresh in the cache, where its page reads them, while somebody looks and there is
 * something to wait for. A question without an answer changes nothing.
 */
export function useOrderStatusPolling({ orderId, orderType, orderStatus }: FollowedOrder) {
  const isFocused = useIsFocused();
  const isPaused = !isFocused || !checkIfPendingOrder(orderStatus);
  const ask = useQuestion(orderId, 'poll');
  const askAnew = useQuestion(orderId, 'change');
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
    refetchOrderStatus: askAnew,
  };
}

/**
 * Gives what asks the network. The question belongs to a component: the cache drops the answer to one that nobody
 * watches any more, as long as an older one is open. The reader's name isn't sent, but keeps two questions apart.
 */
function useQuestion(id: string, reader: string): () => void {
  const variables = { id, reader };
  const [, ask] = useOrderStatusPollingQuery({ variables, pause: true });
  return () => ask({ requestPolicy: 'network-only' });
}
