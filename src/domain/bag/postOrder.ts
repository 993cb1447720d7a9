import { formatISO } from 'date-fns/formatISO';
import { useRouter } from 'expo-router';
import type { Client } from 'urql';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import { usePlacedOrdersCounter } from '@/domain/app-state/placedOrdersCounter';
import { getCartQueue } from '@/domain/cart/cartQueue';
import { getCartLineItemsCount } from '@/domain/cart/cartRules';
import { InFlightDeliveryOrderDocument } from '@/domain/cart/InFlightDeliveryOrder.generated';
import { useOrderFeedbackNotifications } from '@/domain/notifications/orderFeedbackNotifications';
import {
  useNotificationType,
  useOrderStatusLiveActivity,
  useOrderStatusNotificationPreferences,
} from '@/domain/notifications/orderStatusNotifications';
import { useInAppReview, useLocalOrderHistory } from '@/domain/orders/useInAppReview';
import { useAppsFlyer } from '@/domain/telemetry/useAppsFlyerInitialization';
import { LastOrderDateDocument } from '@/order-api/documents/LastOrderDate.generated';
import { checkIfNone } from '@/order-api/errors/errorChecks';
import { askAnew, askNetworkInTime, LONGEST_READ_MS } from '@/order-api/requests';
import { NotificationType } from '@/order-api/schemaTypes.generated';
import { useSnapPixel } from '@/services/advertising/snapPixel';
import { formatBagForAnalytics, formatCustomerPersonalInfo } from '@/services/analytics/analyticsFormats';
import { googleAnalytics } from '@/services/analytics/googleAnalytics';
import { trackRadarOrderPlaced } from '@/services/geofencing/radar';

import { BagPostOrderDocument, type BagPostOrderQuery } from './BagPostOrder.generated';
import { describeBuyer, getOrderValue } from './bagTracking';
import type { OrderingMachineContext } from './ordering/OrderingMachineContext';
import type { PlacedOrder } from './ordering/orderingSetup';
import { type PreparedCart, prepareCart } from './preparedCart';
import { adjustWantedTime } from './wantedTimes';

/** Reads the placed order, and empties the cached cart, so that the guest can't order it again. */
export async function fetchStatePostOrder(
  client: Client,
  { orderId }: { orderId: string },
): Promise<{ order: PlacedOrder; cart: PreparedCart }> {
  if (!orderId) throw new Error('Order ID is required');
  try {
    const question = { variables: { id: orderId }, limitMs: LONGEST_READ_MS };
    const { data, error } = await askAnew<BagPostOrderQuery>(client, BagPostOrderDocument, question);
    if (error && !checkIfNone(error, 'cart')) throw error;
    const orderStatus = data?.orderStatus;
    if (orderStatus?.__typename === 'InvalidOrder') throw new Error('Invalid order');
    const order = orderStatus?.__typename === 'OrderStatus' ? orderStatus.order : undefined;
    if (!order) throw new Error('Order not found');

    // It may be a delivery, which keeps the guest from ordering another.
    void askNetworkInTime(client, InFlightDeliveryOrderDocument);
    const latest = { input: { page: 1, take: 1 } };
    await client.query(LastOrderDateDocument, latest, { requestPolicy: 'network-only' });
    return { order, cart: prepareCart(order) };
  } catch (error) {
    getCartQueue(client).refresh();
    throw error;
  }
}

/** Gives a function that sets up the customer's notifications about the order. */
export function usePostOrderNotifications() {
  const { isPushSubscribed } = useOrderStatusNotificationPreferences({ requestPolicy: 'cache-first' });
  const { scheduleOrderFeedbackNotification } = useOrderFeedbackNotifications();
  const { startOrderStatusLiveActivity } = useOrderStatusLiveActivity();
  const getNotificationType = useNotificationType();

  return {
    handlePostOrderNotifications({ orderId = '', wantedTime, cart }: OrderingMachineContext): void {
      const { orderChannel, locationName, canTrackOrderStatus } = cart;
      const time = adjustWantedTime(wantedTime);
      const adjustedTime = time ? formatISO(time) : '';
      if (isPushSubscribed) scheduleOrderFeedbackNotification({ orderId, wantedTime: adjustedTime });

      const { notificationType } = getNotificationType({ wantedTime: wantedTime?.time ?? '', canTrackOrderStatus });
      if (notificationType === NotificationType.LiveActivity) {
        startOrderStatusLiveActivity({
          orderId,
          orderChannel,
          canTrackOrderStatus,
          locationName: locationName || 'Ostrel',
          wantedTime: adjustedTime,
        });
      }
    },
  };
}

/** Describes the order with the names that the outside services share. Amounts are in dollars. */
export function describePurchase(context: OrderingMachineContext) {
  const { cart, orderId = '' } = context;
  return {
    orderValue: getOrderValue(context),
    products: cart.lineItems.map(({ product, quantity, perItemCost }) => ({
      id: product.id,
      name: product.name,
      quantity,
      cost: convertPriceToFloat(perItemCost),
    })),
    productIds: cart.lineItems.map(({ product }) => product.id).join(),
    bagCount: getCartLineItemsCount(cart.lineItems),
    restaurantId: cart.restaurantId,
    restaurantName: cart.locationName,
    orderId,
    orderType: cart.orderChannel,
    ...describeBuyer(context),
  };
}

/** Gives a function that reports the purchase to the advertising services. */
export function usePostOrderTracking() {
  const { trackPurchase } = useSnapPixel();
  const { logPurchaseEvent } = useAppsFlyer();
  const { checkIfInLocalOrderHistory } = useLocalOrderHistory();

  return {
    handlePostOrderTracking(context: OrderingMachineContext): void {
      const purchase = describePurchase(context);
      const { orderId, orderType, orderValue, productIds, bagCount } = purchase;
      // Another window has reported this order.
      if (checkIfInLocalOrderHistory(orderId)) return;
      trackPurchase({
        priceInDollars: orderValue,
        orderId,
        productIds: purchase.products.map(({ id }) => id),
        lineItemsQuantity: purchase.products.length,
      });
      googleAnalytics.track({
        event: 'purchase',
        userId: context.customer.customerId,
        transaction_id: orderId,
        new_customer: context.customer.isNewCustomer,
        ...formatBagForAnalytics(purchase),
        ...formatCustomerPersonalInfo(purchase),
      });
      logPurchaseEvent({ orderId, orderValue, orderType, bagCount, productIds });
      trackRadarOrderPlaced(orderId, orderType, orderValue);
    },
  };
}

/** Gives a function that saves the order in this phone's own history. */
export function usePostOrderHistory() {
  const { addToLocalOrderHistory } = useLocalOrderHistory();
  const { incrementPlacedOrdersCounter } = usePlacedOrdersCounter();
  return {
    handlePostOrderHistory({ orderId }: OrderingMachineContext): void {
      if (!orderId) return;
      addToLocalOrderHistory({ orderId });
      incrementPlacedOrdersCounter();
    },
  };
}

export function usePostOrderAppReview() {
  return { handlePostOrderAppReview: useInAppReview() };
}

export function useNavigatePostOrder() {
  const router = useRouter();
  return { navigatePostOrder: () => router.dismissTo('/') };
}
