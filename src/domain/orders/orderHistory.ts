import { addDays } from 'date-fns/addDays';
import { useRef, useState } from 'react';
import { type Client, useClient } from 'urql';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { useCustomer } from '@/domain/customer/customer';
import { createPagerMachine } from '@/domain/lists/pagerMachine';
import { usePager } from '@/domain/lists/usePager';

import {
  CanCancelOrdersV2Document,
  type CanCancelOrdersV2Query,
  type CanCancelOrdersV2QueryVariables,
  OrdersV2Document,
  type OrdersV2Query,
  type OrdersV2QueryVariables,
} from './OrderHistory.generated';
import { readOrdersPage, sortOrdersByWantedTime } from './orderPages';

type PastOrder = Extract<OrdersV2Query['ordersV2'], { orders: unknown }>['orders'][number];

/** An order of the history, and whether the guest can still call it off. */
export type HistoryOrder = PastOrder & { canCancel: boolean };

const ordersHistoryMachine = createPagerMachine<PastOrder>({ sort: sortOrdersByWantedTime });

const PAGE_SIZE = 10;

/**
 * Whether the order API has to be asked if an order can be canceled. The order's time is on the restaurant's clock,
 * which may be hours behind the device's.
 */
function checkIfMayBeCancellable({ isCanceled, orderSource, wantedTime }: PastOrder): boolean {
  if (isCanceled || orderSource === 'KIOSK' || !wantedTime) return false;
  const time = ignoreTimezone(wantedTime);
  return time !== undefined && addDays(time, 1).getTime() > Date.now();
}

export function extractCancellableOrders(answers: CanCancelOrdersV2Query['canCancelV2']): string[] {
  return (answers ?? []).flatMap((answer) =>
    answer.__typename === 'CanCancel' && answer.canCancel ? String(answer.orderId) : [],
  );
}

/** Asks the order API which orders can be canceled. Returns undefined when it doesn't answer. */
async function askForCancellableOrders(client: Client, orders: readonly PastOrder[], customerId: string) {
  const input = orders.filter(checkIfMayBeCancellable).map(({ id, restaurant, wantedTime }) => ({
    customerId,
    orderId: id,
    restaurantId: restaurant.id,
    wantedTime: wantedTime ?? '',
    origin: 'customer',
  }));
  if (!customerId || input.length === 0) return [];
  const { data } = await client
    .query<CanCancelOrdersV2Query, CanCancelOrdersV2QueryVariables>(
      CanCancelOrdersV2Document,
      { input },
      { requestPolicy: 'network-only' },
    )
    .toPromise();
  return data?.canCancelV2 ? extractCancellableOrders(data.canCancelV2) : undefined;
}

/** All orders of the customer, newest first. They are read again when the customer returns to the screen. */
export function usePaginatedOrdersWithMachine() {
  const client = useClient();
  const { customer } = useCustomer();
  const ordersRead = useRef<readonly PastOrder[]>([]);
  const [cancellableIds, setCancellableIds] = useState<readonly string[]>([]);
  const [isChecking, setIsChecking] = useState(false);
  // An order that the guest has canceled here stays canceled, even when an older answer arrives later.
  const [canceledIds, setCanceledIds] = useState<readonly string[]>([]);

  const checkCancellability = async () => {
    setIsChecking(true);
    const ids = await askForCancellableOrders(client, ordersRead.current, customer.id ?? '');
    if (ids) setCancellableIds(ids);
    setIsChecking(false);
  };

  const load = async (page: number) => {
    const input = { take: PAGE_SIZE, page: page + 1, includePlacedOrders: true, includeCanceledOrders: true };
    const answer = await client
      .query<OrdersV2Query, OrdersV2QueryVariables>(OrdersV2Document, { input }, { requestPolicy: 'network-only' })
      .toPromise();
    const { items, hasMore } = readOrdersPage(answer, input);
    ordersRead.current = page === 0 ? items : [...ordersRead.current, ...items];
    const check = checkCancellability();
    // The first page waits, to appear with its cancel buttons. Later pages hold mostly past orders.
    if (page === 0) await check;
    return { items, hasMore };
  };

  const { items, ...pager } = usePager(ordersHistoryMachine, { load });
  const orders = items.map((order) => {
    const isCanceled = order.isCanceled || canceledIds.includes(order.id);
    return { ...order, isCanceled, canCancel: !isCanceled && cancellableIds.includes(order.id) };
  });
  const updateCancelledOrder = (id: string) => {
    setCanceledIds((ids) => [...ids, id]);
    ordersRead.current = ordersRead.current.map((order) => (order.id === id ? { ...order, isCanceled: true } : order));
  };
  return {
    ...pager,
    orders,
    isFetchingMore: pager.isFetchingMore || (isChecking && !pager.isFetchingInitial),
    updateCancelledOrder,
  };
}
