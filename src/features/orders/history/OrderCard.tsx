import { useState } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { useFormatPrice } from '@/common/money/useFormatPrice';
import { capitalizeFirstLetter } from '@/common/text/text';
import { useLineItemsNames } from '@/domain/orders/lineItemTexts';
import type { HistoryOrder } from '@/domain/orders/orderHistory';
import { useOrderCancelationStatusQuery } from '@/features/order-status/cancellation/OrderCancellation.generated';
import {
  OrderCancellationModal,
  useOrderCancellationModal,
} from '@/features/order-status/cancellation/OrderCancellationModal';
import { useIsCancellationUnsettled } from '@/features/order-status/cancellation/useCancelOrderV2';
import { Button } from '@/plinth/buttons';
import { Card } from '@/plinth/cards';
import { CloudinaryImage } from '@/plinth/images';
import { BodyText } from '@/plinth/text';
import { OPACITY, theme, useResponsive } from '@/plinth/theme';

const messages = {
  title: { id: 'orderCardTitle', defaultMessage: '{wanted_time, date, short} · {order_type}' },
  open: { id: 'orderCardPressableA11yLabel', defaultMessage: 'Open the {order_id} order status screen.' },
  cancelOrder: { id: 'orderCard.cancelOrder', defaultMessage: 'Cancel order' },
  orderCanceled: { id: 'orderCard.orderCanceled', defaultMessage: 'Canceled ·' },
};

/** How the guest got the order, in a word. */
export function getOrderChannel({ orderSource, orderType, restaurant }: HistoryOrder): string {
  if (orderSource === 'KIOSK') return 'kiosk';
  return restaurant.isOutpost ? 'outpost' : orderType.toLowerCase().replaceAll('_', '-');
}

interface OrderCardProps {
  order: HistoryOrder;
  onPress: () => void;
  onOrderCancellationSuccess: (orderId: string) => void;
}

/** A summary of one order. It has a cancel button until the kitchen begins. */
export function OrderCard({ order, onPress, onOrderCancellationSuccess }: OrderCardProps) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { isXS } = useResponsive().currentBreakpoint;
  const { isOrderCancellationModalVisible, showOrderCancellationModal, hideOrderCancellationModal } =
    useOrderCancellationModal();
  const [isBeingCanceled, setIsBeingCanceled] = useState(false);
  const description = useLineItemsNames(order.lineItems);

  const { id, wantedTime, restaurant, deliveryOrderDetail, total, asset } = order;
  // The kitchen may have accepted a cancellation after the list was loaded. The cache knows that.
  const [{ data }] = useOrderCancelationStatusQuery({ variables: { id }, requestPolicy: 'cache-only' });
  const status = data?.orderStatus;
  const isCanceledSince = status?.__typename === 'OrderStatus' && status.canceledStatus === 'CANCELED_SUCCESS';
  const isCanceled = order.isCanceled || isCanceledSince;
  // Below the open dialog, the button stays: the focus returns to it.
  const isUnsettled = useIsCancellationUnsettled(id) && !isOrderCancellationModalVisible;
  const canCancel = order.canCancel && !isCanceledSince;
  const channel = getOrderChannel(order);
  const addressName = channel === 'delivery' && deliveryOrderDetail?.address?.name;
  const date = wantedTime ? ignoreTimezone(wantedTime) : undefined;
  const orderType = capitalizeFirstLetter(channel);
  const title = date ? formatMessage(messages.title, { wanted_time: date, order_type: orderType }) : orderType;
  const lines = isXS ? (['14'] as const) : (['16'] as const);
  return (
    <Card
      hasHoverState
      backgroundColor={OPACITY.DARK_KALE.ALMOST_TRANSPARENT}
      backgroundColorHover={OPACITY.DARK_KALE.LIGHTEST}
      style={styles.card}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={formatMessage(messages.open, { order_id: id })}
        onPress={() => onPress()}
        style={styles.pressLayer}
      />
      <View style={styles.content}>
        <View style={styles.picture}>
          {asset?.url && (
            <CloudinaryImage
              baseUrl={asset.url}
              config={[{ crop: 'crop', width: 0.5, height: 0.6 }, { width: PICTURE_SIZE }]}
              // The picture needs no text, because the dishes' names are beside it.
              alt=""
              style={styles.picture}
            />
          )}
        </View>
        <View style={styles.column}>
          <View style={styles.texts}>
            <BodyText bold sizeMatch={['16']}>
              {title}
            </BodyText>
            <BodyText sizeMatch={lines}>{addressName ? capitalizeFirstLetter(addressName) : restaurant.name}</BodyText>
            <BodyText sizeMatch={lines} numberOfLines={2}>
              {description}
            </BodyText>
            <BodyText sizeMatch={lines}>
              {isCanceled && !canCancel && (
                <BodyText bold sizeMatch={lines}>
                  {formatMessage(messages.orderCanceled)}{' '}
                </BodyText>
              )}
              {formatPrice(total)}
            </BodyText>
          </View>
          {canCancel && !isBeingCanceled && !isUnsettled && (
            <Button size="small" palette="secondary" onPress={showOrderCancellationModal}>
              {formatMessage(messages.cancelOrder)}
            </Button>
          )}
        </View>
      </View>
      <OrderCancellationModal
        isVisible={isOrderCancellationModalVisible}
        orderId={id}
        restaurantId={restaurant.id}
        onSuccess={onOrderCancellationSuccess}
        onAsyncCancelation={() => setIsBeingCanceled(true)}
        onOutcomeUnknown={() => setIsBeingCanceled(false)}
        onRequestClose={hideOrderCancellationModal}
      />
    </Card>
  );
}

const PICTURE_SIZE = 118;

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  pressLayer: StyleSheet.absoluteFill,
  // A press outside the button has to reach the layer below, which opens the order.
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[4],
    padding: theme.spacing[4],
    pointerEvents: 'box-none',
  },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, pointerEvents: 'none' },
  column: { flex: 1, alignItems: 'flex-start', gap: theme.spacing[3], pointerEvents: 'box-none' },
  texts: { gap: theme.spacing[1], pointerEvents: 'none' },
});
