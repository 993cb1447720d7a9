import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useInStoreOrders } from '@/domain/orders/inStoreOrders';
import { useReorderPlace } from '@/domain/reorder/one-dish/useReorderPlace';
import { useReorderOrders } from '@/domain/reorder/past-dishes/pastDishes';
import { useNavigateToLastInteractedStore } from '@/domain/store/useNavigateToLastInteractedStore';
import { ListFailure, ListNotice, OrderGroup, SeeMoreButton } from '@/features/reorder/dishes/DishList';
import { OrderLineItem } from '@/features/reorder/dishes/OrderLineItem';
import { ReorderOrderLineItem } from '@/features/reorder/dishes/ReorderLineItem';
import { Button } from '@/plinth/buttons';
import { IllusEmployeeBag } from '@/plinth/illustrations';
import { LoadingPlaceholder } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';

import { useOpenOrderStatus } from './OrderHistory';

const messages = {
  title: { id: 'wWnJkL', defaultMessage: 'No history' },
  subtitle: { id: 'NBvCLA', defaultMessage: 'You will see your order history here.' },
  cta: { id: 'qKDG9J', defaultMessage: 'Order now' },
  emptyIllustrationAlt: { id: 'heKt2L', defaultMessage: 'A person holding an Ostrel bag' },
  seeMore: { id: 'SOY5FZ', defaultMessage: 'See more' },
};

/** The customer's orders from the app, dish by dish, so that each can be ordered again. */
export function DigitalOrders() {
  const place = useReorderPlace();
  const { orders, mostRecentOrder, ...pager } = useReorderOrders(place);
  return (
    <DishHistory orders={orders} pager={pager}>
      {({ lineItems }) =>
        lineItems.map((lineItem) => (
          <ReorderOrderLineItem
            key={lineItem.id}
            lineItem={lineItem}
            location="order-history"
            mostRecentOrder={mostRecentOrder}
            targetRestaurant={place.targetRestaurant}
          />
        ))
      }
    </DishHistory>
  );
}

/** The customer's orders at the restaurants' tills. The app can't order those dishes again. */
export function InStoreOrders() {
  const { orders, ...pager } = useInStoreOrders();
  return (
    <DishHistory orders={orders} pager={pager}>
      {({ lineItems }) => lineItems.map((lineItem) => <OrderLineItem key={lineItem.id} lineItem={lineItem} />)}
    </DishHistory>
  );
}

interface ListedOrder {
  id: string;
  wantedTime: string | null;
  restaurant: { name: string };
  deliveryOrderDetail?: { address: { name: string | null } | null } | null;
}

interface DishHistoryProps<Order> {
  orders: readonly Order[];
  pager: Pick<
    ReturnType<typeof useInStoreOrders>,
    'isFetchingInitial' | 'isFetchingMore' | 'canFetchMore' | 'hasFailed' | 'fetchInitial' | 'fetchMore'
  >;
  /** Draws the dishes of an order. */
  children: (order: Order) => ReactNode;
}

function DishHistory<Order extends ListedOrder>({ orders, pager, children }: DishHistoryProps<Order>) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const openOrderStatus = useOpenOrderStatus();
  const openMenu = useNavigateToLastInteractedStore();

  if (pager.isFetchingInitial) {
    return <LoadingPlaceholder palette="cream" rows={5} rowHeight={180} style={styles.placeholder} />;
  }
  if (orders.length === 0 && pager.hasFailed) return <ListFailure onRetry={pager.fetchInitial} />;
  if (orders.length === 0) {
    return (
      <ListNotice
        illustration={IllusEmployeeBag}
        illustrationLabel={formatMessage(messages.emptyIllustrationAlt)}
        title={formatMessage(messages.title)}
        text={formatMessage(messages.subtitle)}
      >
        <Button size="large-wide" palette="kaleLightest" accessibilityRole="link" onPress={openMenu}>
          {formatMessage(messages.cta)}
        </Button>
      </ListNotice>
    );
  }
  return (
    <View style={[styles.list, !isXS && styles.frame]}>
      {orders.map((order) => (
        <OrderGroup
          key={order.id}
          date={order.wantedTime}
          location={order.deliveryOrderDetail?.address?.name || order.restaurant.name}
          onViewDetails={() => openOrderStatus(order.id)}
        >
          {children(order)}
        </OrderGroup>
      ))}
      <SeeMoreButton pager={pager} size="large-wide" palette="kale">
        {formatMessage(messages.seeMore)}
      </SeeMoreButton>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { padding: theme.spacing[4] },
  list: { paddingBottom: theme.spacing[6] },
  frame: { borderWidth: 1, borderColor: theme.colors.GRAY, borderRadius: theme.radius.large, overflow: 'hidden' },
});
