import type { RequestPolicy } from 'urql';

import { useCustomer } from '@/domain/customer/customer';
import { useIsLoggedIn } from '@/domain/session/authState';

import { useOrdersQuery, useValidOrdersV2Query, type ValidOrdersV2Query } from './ValidOrders.generated';

type ValidOrder = Extract<ValidOrdersV2Query['ordersV2'], { orders: unknown }>['orders'][number];

const latestOrders = { input: { page: 1, take: 10, includePlacedOrders: true } };

/** Whether the customer could order to the same place again. They may have deleted the address. */
function checkIfValidOrder(
  { orderType, deliveryOrderDetail }: Pick<ValidOrder, 'orderType' | 'deliveryOrderDetail'>,
  addresses: readonly { id: string }[] = [],
): boolean {
  const isDelivery = orderType.toLowerCase() === 'delivery';
  return !isDelivery || addresses.some(({ id }) => id === deliveryOrderDetail?.address?.id);
}

/** The customer's latest orders, newest first. Orders to deleted addresses are left out. */
export function useValidOrders(requestPolicy: RequestPolicy = 'cache-first') {
  const isLoggedIn = useIsLoggedIn();
  const { customer } = useCustomer();
  const [{ data, fetching, stale }, refetch] = useValidOrdersV2Query({
    variables: latestOrders,
    requestPolicy,
    pause: !isLoggedIn,
  });
  const answer = isLoggedIn ? data?.ordersV2 : undefined;
  const orders = answer?.__typename === 'OrdersResponseSuccess' ? answer.orders : [];
  return {
    orders: orders.filter((order) => checkIfValidOrder(order, customer.addresses ?? undefined)),
    isFetchingOrders: fetching || stale,
    /** Whether the request has failed, so that the app doesn't know if there are orders. */
    hasFailedToFetchOrders: isLoggedIn && !fetching && answer?.__typename !== 'OrdersResponseSuccess',
    fetchOrders() {
      if (isLoggedIn) refetch({ requestPolicy: 'cache-and-network' });
    },
  };
}

/** The customer's last order. Until the customer chooses a place, the app proposes this one. */
export function useLastValidOrder() {
  const { orders, fetchOrders, ...state } = useValidOrders();
  return { ...state, lastValidOrder: orders[0], fetchLastValidOrder: fetchOrders };
}

const firstPage = { input: { page: 1, take: 10 } };

/** The customer's latest orders, read when they are asked for. */
export function useOrders({ pause = true }: { pause?: boolean } = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, fetching, stale }, refetch] = useOrdersQuery({
    variables: firstPage,
    requestPolicy: 'cache-and-network',
    pause,
  });
  const answer = data?.orders;
  return {
    orders: answer?.__typename === 'OrdersResponseSuccess' ? answer.orders : [],
    isLoadingOrders: fetching || stale,
    isFetchingOrders: fetching,
    hasErrorOrders: answer?.__typename === 'ValidationError',
    fetchOrders() {
      if (isLoggedIn) refetch({ requestPolicy: 'cache-and-network' });
    },
  };
}

/** Whether the cache shows that the customer has ordered before. */
export function useHasOrdersInCache() {
  const [{ data }] = useOrdersQuery({ variables: firstPage, requestPolicy: 'cache-only' });
  const answer = data?.orders;
  return { hasOrdersInCache: answer?.__typename === 'OrdersResponseSuccess' && answer.orders.length > 0 };
}
