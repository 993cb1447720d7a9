import { useClient } from 'urql';

import { createPagerMachine } from '@/domain/lists/pagerMachine';
import { usePager } from '@/domain/lists/usePager';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';

import { FavoritesDocument, type FavoritesQuery, type FavoritesQueryVariables } from './Favorites.generated';
import { useFavoriteLineItem, waitForHearts } from './lineItemActions';

export type Favorite = NonNullable<FavoritesQuery['favoritedLineItems']>[number];

const PAGE_SIZE = 10;

const favoritesMachine = createPagerMachine<Favorite>({
  checkIfGone: ({ favorited }) => !favorited,
  pageSize: PAGE_SIZE,
});

/** The customer's favorites, the latest first. A removed dish stays in the list until the next visit. */
export function usePaginatedFavorites() {
  const client = useClient();
  const { handleFavoriteLineItem } = useFavoriteLineItem();

  const load = async (page: number) => {
    await waitForHearts(client);
    const { data, error } = await client
      .query<FavoritesQuery, FavoritesQueryVariables>(
        FavoritesDocument,
        { input: { page } },
        { requestPolicy: 'network-only' },
      )
      .toPromise();
    const items = data?.favoritedLineItems;
    if (checkIfUnanswered(error) || !items) throw error ?? new Error('The favorites did not come.');
    return { items, hasMore: items.length === PAGE_SIZE };
  };

  const { items, ...pager } = usePager(favoritesMachine, { load });
  return {
    ...pager,
    favorites: items,
    async toggleFavorite({ id, product, favorited }: Favorite): Promise<void> {
      const isDone = await handleFavoriteLineItem({ lineItemId: id, productId: product.id, favorited: !favorited });
      if (isDone) pager.changeItem(id, { favorited: !favorited });
    },
  };
}
