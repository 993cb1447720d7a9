import { parseISO } from 'date-fns/parseISO';

import type { Page } from '@/domain/lists/pagerMachine';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';

interface Pagination {
  total: number;
  last: number | null;
}

type OrdersAnswer<Order> =
  | { __typename: 'OrdersResponseSuccess'; orders: readonly Order[]; pagination: Pagination }
  | { __typename: 'ValidationError' }
  | null;

/** What was asked for. The first page is 1. */
interface PageInput {
  take: number;
  page: number;
}

/** Whether there is a page after that one. The number of the last page may be missing because it could not be read. */
export function checkIfMoreOrders({ total, last }: Pagination, { take, page }: PageInput, error?: Error): boolean {
  return error && last === null ? page * take < total : page <= (last ?? 0);
}

/** A page of orders out of its answer. Whatever else came is a failure, never an empty page. */
export function readOrdersPage<Order>(
  { data, error }: { data?: { ordersV2: OrdersAnswer<Order> }; error?: Error },
  input: PageInput,
): Page<Order> {
  const answer = data?.ordersV2;
  if (checkIfUnanswered(error) || answer?.__typename !== 'OrdersResponseSuccess')
    throw error ?? new Error('The orders did not come.');
  return { items: answer.orders, hasMore: checkIfMoreOrders(answer.pagination, input, error) };
}

/** A page of favorites out of its answer. A customer without any may get null. */
export function readFavorites<Dish>({
  data,
  error,
}: {
  data?: { favoritedLineItems: readonly Dish[] | null };
  error?: Error;
}): readonly Dish[] {
  const dishes = data?.favoritedLineItems ?? (data && !error ? [] : undefined);
  if (checkIfUnanswered(error) || !dishes) throw error ?? new Error('The favorites did not come.');
  return dishes;
}

interface TimedOrder {
  wantedTime?: string | null;
}

/** Sorts the orders, newest first. An order with an unreadable time stays in its place. */
export function sortOrdersByWantedTime<Order extends TimedOrder>(orders: readonly Order[]): Order[] {
  const getTime = ({ wantedTime }: Order) => parseISO(wantedTime ?? '').getTime();
  return [...orders].sort((a, b) => getTime(b) - getTime(a) || 0);
}
