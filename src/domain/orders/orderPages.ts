import { parseISO } from 'date-fns/parseISO';

import type { Page } from '@/domain/lists/pagerMachine';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';

type OrdersAnswer<Order> =
  | { __typename: 'OrdersResponseSuccess'; orders: readonly Order[]; pagination: { last: number | null } }
  | { __typename: 'ValidationError' }
  | null;

/** A page of orders out of its answer; the first is 0. Whatever else came is a failure, never an empty page. */
export function readOrdersPage<Order>(
  { data, error }: { data?: { ordersV2: OrdersAnswer<Order> }; error?: Error },
  page: number,
): Page<Order> {
  const answer = data?.ordersV2;
  if (checkIfUnanswered(error) || answer?.__typename !== 'OrdersResponseSuccess')
    throw error ?? new Error('The orders did not come.');
  return { items: answer.orders, hasMore: page < (answer.pagination.last ?? 0) };
}

interface TimedOrder {
  wantedTime?: string | null;
}

/** The newest first. A time that can't be read leaves its order where it is. */
export function sortOrdersByWantedTime<Order extends TimedOrder>(orders: readonly Order[]): Order[] {
  const getTime = ({ wantedTime }: Order) => parseISO(wantedTime ?? '').getTime();
  return [...orders].sort((a, b) => getTime(b) - getTime(a) || 0);
}
