import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { usePaginatedOrdersWithMachine } from '@/domain/orders/orderHistory';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { ListFailure, ListNotice, SeeMoreButton } from '@/features/reorder/dishes/DishList';
import { IllusEmployeeBag } from '@/plinth/illustrations';
import { LoadingPlaceholder } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

import { OrderCard } from './OrderCard';

const messages = {
  ordersList: { id: 'sXTKAH', defaultMessage: 'Orders list' },
  loadMore: { id: 'J5GISy', defaultMessage: 'See more orders' },
  emptyIllustrationAlt: { id: 'heKt2L', defaultMessage: 'A person holding an Ostrel bag' },
  empty: { id: 'McMG60', defaultMessage: 'Once you place an order your history will appear here' },
};

/** Gives a function that leads to the page of an order. */
export function useOpenOrderStatus(): (orderId: string) => void {
  const router = useRouter();
  const { track } = useTelemetry();
  return (orderId) => {
    router.navigate(`/order-status/${orderId}`);
    track('order_status.view', { entryPoint: 'account.orders' });
  };
}

/** All orders of the customer, one card each. */
export function OrderHistory() {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const openOrderStatus = useOpenOrderStatus();
  const { orders, updateCancelledOrder, ...pager } = usePaginatedOrdersWithMachine();
  const gap = match([theme.spacing[4], theme.spacing[6]]);

  if (pager.isFetchingInitial) return <LoadingPlaceholder palette="cream" rows={5} rowHeight={170} gridGap={gap} />;
  if (orders.length === 0 && pager.hasFailed) return <ListFailure onRetry={pager.fetchInitial} />;
  if (orders.length === 0) {
    return (
      <ListNotice
        illustration={IllusEmployeeBag}
        illustrationLabel={formatMessage(messages.emptyIllustrationAlt)}
        text={formatMessage(messages.empty)}
      />
    );
  }
  return (
    <>
      <VStack gap={gap} accessibilityLabel={formatMessage(messages.ordersList)}>
        {orders.map((order) => (
          <OrderCard
            key={order.id}
            order={order}
            onPress={() => openOrderStatus(order.id)}
            onOrderCancellationSuccess={updateCancelledOrder}
          />
        ))}
      </VStack>
      <SeeMoreButton pager={pager} palette="secondary" style={styles.more}>
        {formatMessage(messages.loadMore)}
      </SeeMoreButton>
    </>
  );
}

const styles = StyleSheet.create({ more: { marginVertical: theme.spacing[6] } });
