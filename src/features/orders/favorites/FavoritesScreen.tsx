import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { type Favorite, usePaginatedFavorites } from '@/domain/orders/favorites';
import { useReorderLineItem } from '@/domain/reorder/starts/useReorderLineItem';
import {
  AccountFavoritesLoading,
  AccountScreenContainer,
  AccountScreenSection,
  AccountScreenTitle,
} from '@/features/account/AccountPage';
import { ListFailure, ListNotice, SeeMoreButton } from '@/features/reorder/dishes/DishList';
import { IllusEmployeeBag } from '@/plinth/illustrations';
import { HStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

import { SharedLineItem } from '../shared-dish/SharedLineItem';

const messages = {
  title: { id: 'bwRrdp', defaultMessage: 'Favorites' },
  seeMore: { id: 'Owkofp', defaultMessage: 'See more favorites' },
  emptyPicture: { id: 'RMBFUL', defaultMessage: 'Ostrel customer with a bag' },
  empty: { id: '0Quxvo', defaultMessage: 'Once you favorite a product your favorites will appear here' },
};

/** The customer's favorite dishes. */
export function FavoritesScreen() {
  const { formatMessage } = useIntl();
  const selector = useA11ySelector(A11Y_SELECTORS.ACCOUNT.FAVORITES.CONTAINER);
  return (
    <AccountScreenContainer screen="favorites" {...selector.props}>
      <AccountScreenTitle title={formatMessage(messages.title)} />
      <AccountScreenSection>
        <FavoritesScreenContent />
      </AccountScreenSection>
    </AccountScreenContainer>
  );
}

function FavoritesScreenContent() {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const { favorites, toggleFavorite, isFetchingInitial, ...pager } = usePaginatedFavorites();
  // A dish for a delivery is refused while another is on its way. The dishes read from the cache whether one is.
  useDeliveryOrderInFlight();
  if (isFetchingInitial) return <AccountFavoritesLoading />;
  if (favorites.length === 0 && pager.hasFailed) return <ListFailure onRetry={pager.fetchInitial} />;
  if (favorites.length === 0) {
    return (
      <ListNotice
        illustration={IllusEmployeeBag}
        illustrationLabel={formatMessage(messages.emptyPicture)}
        text={formatMessage(messages.empty)}
      />
    );
  }
  return (
    <>
      <HStack itemsPerRow={match([1, 1, 2])}>
        {favorites.map((favorite) => (
          <ConnectedFavorite key={favorite.id} favorite={favorite} toggleFavorite={toggleFavorite} />
        ))}
      </HStack>
      <SeeMoreButton pager={pager} palette="secondary" testID="account.favorites.load-more" style={styles.more}>
        {formatMessage(messages.seeMore)}
      </SeeMoreButton>
    </>
  );
}

interface ConnectedFavoriteProps {
  favorite: Favorite;
  toggleFavorite: (favorite: Favorite) => void;
}

function ConnectedFavorite({ favorite, toggleFavorite }: ConnectedFavoriteProps) {
  const { reorder, isStartingReorder } = useReorderLineItem(favorite);
  return (
    <SharedLineItem
      lineItem={favorite}
      isStartingReorder={isStartingReorder}
      onAddToBag={reorder}
      onFavorite={() => toggleFavorite(favorite)}
    />
  );
}

const styles = StyleSheet.create({ more: { marginVertical: theme.spacing[6] } });
