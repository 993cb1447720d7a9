import { useClient } from 'urql';

import { createPagerMachine } from '@/domain/lists/pagerMachine';
import { usePager } from '@/domain/lists/usePager';
import { useFavoriteLineItem, waitForHearts } from '@/domain/orders/lineItemActions';
import { readFavorites, readOrdersPage, sortOrdersByWantedTime } from '@/domain/orders/orderPages';

import type { ReorderPlace } from '../one-dish/useReorderPlace';
import {
  OrdersV2ForReorderDocument,
  type OrdersV2ForReorderQuery,
  OrdersV2ForReorderV2Document,
  type OrdersV2ForReorderV2Query,
  ReorderFavoritesDocument,
  type ReorderFavoritesQuery,
  ReorderFavoritesV2Document,
  type ReorderFavoritesV2Query,
  type ReorderOrderFragment,
} from './PastDishes.generated';

interface Availability {
  /** Defined only when the app has asked for a restaurant. */
  canReorderAtRestaurant?: boolean | null;
  isCustom?: boolean | null;
}

export type ReorderLineItem = ReorderOrderFragment['lineItems'][number] & Availability;

/** A past order whose dishes tell whether they are available now, at this place. */
export type ReorderOrder = Omit<ReorderOrderFragment, 'lineItems'> & { lineItems: readonly ReorderLineItem[] };

export type ReorderFavorite = NonNullable<ReorderFavoritesQuery['favoritedLineItems']>[number] & Availability;

const PAGE_SIZE = 10;
const fresh = { requestPolicy: 'network-only' } as const;

/** Each restaurant has other dishes, so its list starts again. */
const getListSource = ({ isPending, restaurantId }: ReorderPlace) => (isPending ? null : `${restaurantId}`);

const ordersMachine = createPagerMachine<ReorderOrder>({ sort: sortOrdersByWantedTime });

/** The customer's past orders, newest first, for having their dishes again. */
export function useReorderOrders(place: ReorderPlace) {
  const client = useClient();
  const { restaurantId } = place;

  const load = async (page: number) => {
    const input = { take: PAGE_SIZE, page: page + 1 };
    const answer = restaurantId
      ? client.query<OrdersV2ForReorderV2Query>(OrdersV2ForReorderV2Document, { input, restaurantId }, fresh)
      : client.query<OrdersV2ForReorderQuery>(OrdersV2ForReorderDocument, { input }, fresh);
    return readOrdersPage<ReorderOrder>(await answer.toPromise(), input);
  };

  const { items, ...pager } = usePager(ordersMachine, { load, source: getListSource(place) });
  return { ...pager, orders: items, mostRecentOrder: items[0] };
}

const favoritesMachine = createPagerMachine<ReorderFavorite>({
  checkIfGone: ({ favorited }) => !favorited,
  pageSize: PAGE_SIZE,
});

/** The customer's favorites, newest first. A dish whose heart was removed stays in the list until the next visit. */
export function useReorderFavorites(place: ReorderPlace) {
  const client = useClient();
  const { isFavoringLineItem, handleFavoriteLineItem } = useFavoriteLineItem();
  const { restaurantId } = place;

  const load = async (page: number) => {
    await waitForHearts(client);
    const input = { page };
    const answer = await (restaurantId
      ? client.query<ReorderFavoritesV2Query>(ReorderFavoritesV2Document, { input, restaurantId }, fresh)
      : client.query<ReorderFavoritesQuery>(ReorderFavoritesDocument, { input }, fresh)
    ).toPromise();
    const items = readFavorites<ReorderFavorite>(answer);
    return { items, hasMore: items.length === PAGE_SIZE };
  };

  const { items, ...pager } = usePager(favoritesMachine, { load, source: getListSource(place) });
  return {
    ...pager,
    favorites: items,
    isTogglingFavoriteState: isFavoringLineItem,
    async toggleFavoriteLineItem(lineItemId: string, productId: string, favorited: boolean): Promise<void> {
      const isDone = await handleFavoriteLineItem({ lineItemId, productId, favorited });
      if (isDone) pager.changeItem(lineItemId, { favorited });
    },
  };
}
