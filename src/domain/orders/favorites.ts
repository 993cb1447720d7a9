import { useClient } from 'urql';

import { createPagerMachine } from '@/domain/lists/pagerMachine';
import { usePager } from '@/domain/lists/usePager';

import { FavoritesDocument, type FavoritesQuery, type FavoritesQueryVariables } from './Favorites.generated';
import { useFavoriteLineItem, waitForHearts } from './lineItemActions';
import { readFavorites } from './orderPages';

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
    const answer = await client
      .query<FavoritesQuery, FavoritesQueryVariables>(
        FavoritesDocument,
        { input: { page } },
        { requestPolicy: 'network-only' },
      )
      .toPromise();
    const items = readFavorites<Favorite>(answer);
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
