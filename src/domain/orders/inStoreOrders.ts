import { useClient } from 'urql';

import { createPagerMachine } from '@/domain/lists/pagerMachine';
import { usePager } from '@/domain/lists/usePager';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';

import {
  InStoreOrdersDocument,
  type InStoreOrdersQuery,
  type InStoreOrdersQueryVariables,
} from './InStoreOrders.generated';
import { checkIfMoreOrders, sortOrdersByWantedTime } from './orderPages';

type InStoreOrder = NonNullable<InStoreOrdersQuery['inStoreLoyaltyOrders']>['inStoreOrders'][number];

/** Converts an order from a restaurant's till to the form of the app's orders. It may hold the same dish twice. */
export function mapToOrder({ id, wantedTime, restaurant, lineItems }: InStoreOrder) {
  return {
    id,
    wantedTime,
    restaurant: { id: restaurant.entityId, name: restaurant.name, slug: '' },
    lineItems: lineItems.map(({ brinkId, name, isCustom, isCustomProduct, asset }, index) => ({
      id: `${brinkId}-${index}`,
      isCustom,
      product: { id: brinkId, name, isCustom: isCustomProduct, asset: asset?.url ? { url: asset.url } : null },
    })),
  };
}

const inStoreOrdersMachine = createPagerMachine<ReturnType<typeof mapToOrder>>({ sort: sortOrdersByWantedTime });

const PAGE_SIZE = 10;

/** The customer's orders at the restaurants' tills. */
export function useInStoreOrders() {
  const client = useClient();

  const load = async (page: number) => {
    const input = { take: PAGE_SIZE, page: page + 1 };
    const { data, error } = await client
      .query<InStoreOrdersQuery, InStoreOrdersQueryVariables>(
        InStoreOrdersDocument,
        { input },
        { requestPolicy: 'network-only' },
      )
      .toPromise();
    const answer = data?.inStoreLoyaltyOrders;
    if (checkIfUnanswered(error) || answer?.__typename !== 'InStoreOrdersResponse')
      throw error ?? new Error('The orders did not come.');
    const hasMore = checkIfMoreOrders(answer.pagination, input, error);
    return { items: answer.inStoreOrders.map(mapToOrder), hasMore };
  };

  const { items, ...pager } = usePager(inStoreOrdersMachine, { load });
  return { ...pager, orders: items };
}
