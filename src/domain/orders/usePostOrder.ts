import { useIsFocused } from 'expo-router';
import type { RequestPolicy } from 'urql';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { useAppState } from '@/device/useAppState';
import { useNow } from '@/device/useNow';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useLastOrderDateQuery } from '@/order-api/documents/LastOrderDate.generated';

const FRESH_MS = 3 * 60 * 60_000;
const latestOrder = { input: { page: 1, take: 1 } };

/**
 * Whether the customer has ordered yet, and whether the latest order is still to come or was wanted just now. A canceled
 * one is neither.
 */
export function usePostOrder(requestPolicy: RequestPolicy, canceledOrderId?: string) {
  const isLoggedIn = useIsLoggedIn();
  const isFocused = useIsFocused();
  const pause = !isLoggedIn || !isFocused;
  const now = useNow(useAppState() === 'active' && isFocused);
  const [{ data, fetching }] = useLastOrderDateQuery({ variables: latestOrder, requestPolicy, pause });

  const result = isLoggedIn && !fetching ? data?.orders : undefined;
  const order = result?.__typename === 'OrdersResponseSuccess' ? result.orders[0] : undefined;
  const wantedTime = order?.wantedTime && order.id !== canceledOrderId ? ignoreTimezone(order.wantedTime) : undefined;
  return {
    hasPlacedOrder: order !== undefined,
    isPostOrder: wantedTime !== undefined && wantedTime.getTime() >= now - FRESH_MS,
    isLoadingPostOrder: fetching,
  };
}
