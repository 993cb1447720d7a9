import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useCart } from '@/domain/cart/useCart';
import { useOwnParams } from '@/domain/navigation/useOwnParams';
import { useReorderPlace } from '@/domain/reorder/one-dish/useReorderPlace';
import { useReorderFavorites, useReorderOrders } from '@/domain/reorder/past-dishes/pastDishes';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { ButtonBag } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { IllusEmployeeBag, IllusEmpty_2 } from '@/plinth/illustrations';
import { LoadingPlaceholder } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { Tabs } from '@/plinth/tabs';
import { DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { FloatingButtons, useFloatingBottomBarSpacing } from '@/ui/floating-buttons/FloatingButtons';
import { TransparentModal } from '@/ui/modal/TransparentModal';
import { Main } from '@/ui/page/PageWrapper';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { ListNotice, OrderGroup } from '../dishes/DishList';
import { ReorderOrderFavoriteLineItem, ReorderOrderLineItem } from '../dishes/ReorderLineItem';
import { EndlessList } from './EndlessList';

const messages = {
  headerTitle: { id: 'HWpliB', defaultMessage: 'Order again' },
  closeButtonA11yLabel: { id: 'G4tbWm', defaultMessage: 'Close' },
  tabOrdersLabel: { id: 'Fj9lb5', defaultMessage: 'Orders' },
  tabOrdersA11yLabel: { id: 'lm7hDF', defaultMessage: 'Open orders tab' },
  tabFavoritesLabel: { id: 'PHU5jN', defaultMessage: 'Favorites' },
  tabFavoritesA11yLabel: { id: 'yUCE1u', defaultMessage: 'Open favorites tab' },
  viewBagLabel: { id: '1SYVe8', defaultMessage: 'View bag' },
  ordersEmptyViewText: {
    id: 'wDf3av',
    defaultMessage: 'Once you place an order your recent orders will appear here',
  },
  ordersEmptyViewIllustrationAlt: { id: 'uF0W0O', defaultMessage: 'A person holding an Ostrel bag' },
  favoritesEmptyViewText: {
    id: 'pTHLN0',
    defaultMessage: 'Once you favorite a product your favorites will appear here',
  },
  favoritesEmptyViewIllustrationAlt: {
    id: 'aWDiSC',
    defaultMessage: 'A person standing below a tall plant with a missing fruit',
  },
};

const ordersTab = { id: 'order-again-tab-orders', panelId: 'order-again-tab-panel-orders' };
const favoritesTab = { id: 'order-again-tab-favorites', panelId: 'order-again-tab-panel-favorites' };

/** The screen with past dishes, which lies over the one from which the guest comes. */
export function ReorderModal() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { isXS } = useResponsive().currentBreakpoint;
  const { lineItemsCount } = useCart();
  const { floatingBottomBarSpacing } = useFloatingBottomBarSpacing();
  const margins = isXS
    ? { paddingBottom: Math.max(theme.spacing[10], floatingBottomBarSpacing) }
    : { paddingBottom: theme.spacing[8], paddingRight: theme.spacing[6] };
  const close = () => {
    if (router.canGoBack()) router.back();
    else router.dismissTo('/');
  };
  // On wider screens, only one dialog fits. So the bag replaces this one.
  const openBag = () => (isXS ? router.navigate('/bag') : router.replace('/bag'));
  return (
    <TransparentModal
      accessibilityLabel={formatMessage(messages.headerTitle)}
      size="small"
      dialogMaxHeight={844}
      mobileEdges={['top', 'right', 'left']}
      onClose={close}
    >
      <SignedInOnly withoutFooter>
        <OrderAgain onClose={close}>
          <FloatingButtons.Container style={margins}>
            <ButtonBag
              size="large"
              accessibilityLabel={`${formatMessage(messages.viewBagLabel)}, ${lineItemsCount}`}
              bagCount={lineItemsCount}
              onPress={openBag}
            >
              {formatMessage(messages.viewBagLabel)}
            </ButtonBag>
          </FloatingButtons.Container>
        </OrderAgain>
      </SignedInOnly>
    </TransparentModal>
  );
}

/** The same as a tab of the app. */
export function ReorderTab() {
  const { top } = useSafeAreaInsets();
  return (
    <SignedInOnly withoutFooter>
      <Main style={[styles.tab, { paddingTop: top }]}>
        <OrderAgain>
          <FloatingButtons.Container>
            <FloatingButtons.Bag showMessage={false} />
          </FloatingButtons.Container>
        </OrderAgain>
      </Main>
    </SignedInOnly>
  );
}

/** The customer's past orders and favorites. The bag button floats above them. */
function OrderAgain({ onClose, children }: { onClose?: () => void; children: ReactNode }) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const { track } = useTelemetry();
  const [activeTabId, setActiveTabId] = useState(ordersTab.id);
  const place = useReorderPlace(useOwnParams());
  const { orders, mostRecentOrder, ...ordersPager } = useReorderOrders(place);
  const { favorites, isTogglingFavoriteState, toggleFavoriteLineItem, ...favoritesPager } = useReorderFavorites(place);
  const destination = { mostRecentOrder, targetRestaurant: place.targetRestaurant };

  const openTab = (id: string) => {
    track(id === ordersTab.id ? 'reorder.orders.tab.tapped' : 'reorder.favorites.tab.tapped');
    setActiveTabId(id);
  };
  const tabs = [
    {
      ...ordersTab,
      label: formatMessage(messages.tabOrdersLabel),
      'aria-label': formatMessage(messages.tabOrdersA11yLabel),
    },
    {
      ...favoritesTab,
      label: formatMessage(messages.tabFavoritesLabel),
      'aria-label': formatMessage(messages.tabFavoritesA11yLabel),
    },
  ];
  return (
    <View style={styles.screen}>
      <View style={[styles.header, { paddingHorizontal: match([theme.spacing[4], theme.spacing[6]]) }]}>
        <DisplayText sizeMatch={['32']} role="heading" aria-level={1} style={styles.title}>
          {formatMessage(messages.headerTitle)}
        </DisplayText>
        {onClose && (
          <IconLink
            name="IconClose"
            palette="muted"
            width={theme.spacing[10]}
            height={theme.spacing[10]}
            accessibilityLabel={formatMessage(messages.closeButtonA11yLabel)}
            onPress={() => onClose()}
          />
        )}
      </View>
      <Tabs.Bar tabs={tabs} activeTabId={activeTabId} onChange={openTab} />

      <EndlessList
        tab={ordersTab}
        isActive={activeTabId === ordersTab.id}
        isEmpty={orders.length === 0}
        pager={ordersPager}
        placeholder={<ListPlaceholder rows={5} rowHeight={180} />}
        emptyView={
          <ListNotice
            illustration={IllusEmployeeBag}
            illustrationLabel={formatMessage(messages.ordersEmptyViewIllustrationAlt)}
            text={formatMessage(messages.ordersEmptyViewText)}
          />
        }
      >
        {orders.map((order) => (
          <OrderGroup
            key={order.id}
            date={order.wantedTime}
            location={order.deliveryOrderDetail?.address?.name || order.restaurant.name}
          >
            {order.lineItems.map((lineItem) => (
              <ReorderOrderLineItem key={lineItem.id} lineItem={lineItem} location="order-history" {...destination} />
            ))}
          </OrderGroup>
        ))}
      </EndlessList>
      <EndlessList
        tab={favoritesTab}
        isActive={activeTabId === favoritesTab.id}
        isEmpty={favorites.length === 0}
        pager={favoritesPager}
        placeholder={<ListPlaceholder rows={10} rowHeight={100} />}
        emptyView={
          <ListNotice
            illustration={IllusEmpty_2}
            illustrationLabel={formatMessage(messages.favoritesEmptyViewIllustrationAlt)}
            text={formatMessage(messages.favoritesEmptyViewText)}
          />
        }
      >
        <VStack gap={theme.spacing[6]} style={styles.favorites}>
          {favorites.map((favorite) => (
            <ReorderOrderFavoriteLineItem
              key={favorite.id}
              favoriteLineItem={favorite}
              isTogglingFavoriteState={isTogglingFavoriteState}
              toggleFavoriteLineItem={toggleFavoriteLineItem}
              {...destination}
            />
          ))}
        </VStack>
      </EndlessList>
      {children}
    </View>
  );
}

function ListPlaceholder(props: { rows: number; rowHeight: number }) {
  const { match } = useResponsive();
  const inset = { paddingHorizontal: match([theme.spacing[4], theme.spacing[6]]) };
  return <LoadingPlaceholder palette="cream" {...props} style={[styles.placeholder, inset]} />;
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  // The lists of the account have the same width.
  screen: { flex: 1, width: '100%', maxWidth: 744, alignSelf: 'center' },
  header: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[1], paddingVertical: theme.spacing[4] },
  title: { flex: 1 },
  favorites: { paddingVertical: theme.spacing[10] },
  placeholder: { paddingVertical: theme.spacing[10] },
});
