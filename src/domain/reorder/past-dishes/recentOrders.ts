import { useClient } from 'urql';

import { createPagerMachine } from '@/domain/lists/pagerMachine';
import { usePager } from '@/domain/lists/usePager';
import { readOrdersPage, sortOrdersByWantedTime } from '@/domain/orders/orderPages';

import type { ReorderPlace } from '../one-dish/useReorderPlace';
import {
  OrdersV2ForReorderRailDocument,
  type OrdersV2ForReorderRailQuery,
  OrdersV2ForReorderRailV2Document,
  type OrdersV2ForReorderRailV2Query,
  type RecentOrderFragment,
} from './RecentOrders.generated';

type RecentLineItem = RecentOrderFragment['lineItems'][number] & { canReorderAtRestaurant?: boolean };
type RecentOrder = Omit<RecentOrderFragment, 'lineItems'> & { lineItems: readonly RecentLineItem[] };

const recentOrdersMachine = createPagerMachine<RecentOrder>({ sort: sortOrdersByWantedTime });

const COUNT = 4;

/** The dishes of the customer's latest orders, for the home screen. New orders are added at each visit. */
export function useRecentOrders({ isPending, restaurantId }: ReorderPlace) {
  const client = useClient();

  const load = async (page: number) => {
    const input = { take: COUNT, page: page + 1 };
    const policy = { requestPolicy: 'network-only' } as const;
    const answer = restaurantId
      ? client.query<OrdersV2ForReorderRailV2Query>(OrdersV2ForReorderRailV2Document, { input, restaurantId }, policy)
      : client.query<OrdersV2ForReorderRailQuery>(OrdersV2ForReorderRailDocument, { input }, policy);
    return readOrdersPage<RecentOrder>(await answer.toPromise(), input);
  };

  const source = isPending ? null : `${restaurantId}`;
  const { items, isFetchingInitial } = usePager(recentOrdersMachine, { load, source, onReturn: 'refetch' });
  return {
    mostRecentOrder: items[0],
    mostRecentLineItems: items
      .flatMap((order) => order.lineItems.map((lineItem) => ({ ...lineItem, order })))
      .slice(0, COUNT),
    isFetchingInitial,
  };
}
