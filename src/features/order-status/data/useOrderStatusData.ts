import { useIsFocused, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useClient } from 'urql';

import { useAppState } from '@/device/useAppState';
import { useNow } from '@/device/useNow';
import { InFlightDeliveryOrderDocument } from '@/domain/cart/InFlightDeliveryOrder.generated';
import type { CurrentCustomer } from '@/domain/customer/customer';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useUserLocation } from '@/domain/locations/useUserLocation';
import { useInStoreOrderLastPendingFeedbackQuery } from '@/domain/orders/inStorePendingFeedback.generated';
import { useMomoSurveyUrl } from '@/domain/orders/orderSurvey';
import {
  checkIfExpiredOrder,
  checkIfLateOrder,
  checkIfPastOrder,
  checkIfPendingOrder,
} from '@/order-api/order-status/orderStatus';
import { askNetworkInTime } from '@/order-api/requests';
import { useHasBeen } from '@/ui/page/useHasBeen';

import { useOrderHealthKit } from '../OrderToHealthKit';
import {
  useCanCancelOrderV2Query,
  useOrderStatusHasEarnedLoyaltyPointsQuery,
  useOrderStatusInfoQuery,
  useOrderStatusQuery,
} from './OrderStatus.generated';
import { describeOrder, type OrderFacts } from './orderFacts';
import { useOrderStatusPolling } from './useOrderStatusPolling';

/**
 * The order that the route names. It is fetched again whenever the screen gets focus. The earlier data stays on the
 * screen meanwhile, and also when the request fails.
 */
export function useOrderStatusRequest() {
  const { orderId = '' } = useLocalSearchParams<{ orderId: string }>();
  const isFocused = useIsFocused();
  const hasInStoreOrders = useFeatureFlag('DEZO-4174-in-store-loyalty-orders-enabled');
  const options = { variables: { id: orderId }, requestPolicy: 'cache-and-network' } as const;
  const [appOrder, readAppOrder] = useOrderStatusQuery({ ...options, pause: !isFocused || hasInStoreOrders });
  const [anyOrder, readAnyOrder] = useOrderStatusInfoQuery({ ...options, pause: !isFocused || !hasInStoreOrders });
  const { data, error, fetching, stale } = hasInStoreOrders ? anyOrder : appOrder;

  const isWaiting = fetching || stale || (!data && !error);
  const hasAnswered = useHasBeen(!isWaiting);

  const [lastData, setLastData] = useState<typeof data>();
  const shownData = data && describeOrder(data) ? data : lastData;
  if (shownData !== lastData) setLastData(shownData);
  const order = shownData && describeOrder(shownData);

  const read = hasInStoreOrders ? readAnyOrder : readAppOrder;
  const client = useClient();
  useReadAtTheEnd(order, () => {
    read({ requestPolicy: 'network-only' });
    // A delivery that has arrived no longer prevents another one. The cache has to learn that.
    void askNetworkInTime(client, InFlightDeliveryOrderDocument);
  });

  return {
    orderId,
    order,
    /** Until the first answer arrives, the page shows nothing from the cache, as old data would only flash up. */
    isFetching: !hasAnswered || (!order && isWaiting),
    /** After an error, the app can't tell whether the order exists, so it isn't called invalid. */
    isInvalidOrderStatus: hasAnswered && !order && !isWaiting && !error,
    retry: () => read({ requestPolicy: 'network-only' }),
  };
}

/** Reads the whole order again when it has ended, since the polls leave out a refund or the rating. */
function useReadAtTheEnd(order: OrderFacts | undefined, read: () => void): void {
  const isUnderWay = checkIfPendingOrder(order?.orderStatus);
  const wasUnderWay = useRef(false);
  const readOnce = useEffectEvent(read);
  useEffect(() => {
    if (wasUnderWay.current && !isUnderWay) readOnce();
    wasUnderWay.current = isUnderWay;
  }, [isUnderWay]);
}

interface CancelableOrder {
  orderId: string;
  restaurantId?: string;
  orderWantedTime?: string;
}

/** Whether the customer may still cancel an order. A failed question counts as no. */
export function useCanCancelOrder(isLoggedIn: boolean, customerId = '', order?: CancelableOrder) {
  const { orderId = '', restaurantId = '', orderWantedTime: wantedTime = '' } = order ?? {};
  const isKnown = Boolean(orderId && restaurantId && wantedTime);
  // This is asked again at each visit, but not in between: the dialog must not vanish under the guest's finger.
  const isFocused = useIsFocused();
  const [{ data }, refetch] = useCanCancelOrderV2Query({
    variables: { input: [{ customerId, orderId, restaurantId, wantedTime, origin: 'customer' }] },
    requestPolicy: 'network-only',
    pause: !isFocused || !isLoggedIn || !customerId || !isKnown,
  });
  const answer = data?.canCancelV2?.[0];
  return {
    canCancel: answer?.__typename === 'CanCancel' && answer.canCancel,
    refetchCanCancelStatus: () => refetch({ requestPolicy: 'network-only' }),
  };
}

/** Whether an order has brought points. */
export function useHasEarnedLoyaltyPoints(enabled: boolean, orderId = '', skip = false): boolean {
  const pause = !enabled || !orderId || skip;
  const [{ data }] = useOrderStatusHasEarnedLoyaltyPointsQuery({ variables: { id: orderId }, pause });
  const status = pause ? undefined : data?.orderStatus;
  return status?.__typename === 'OrderStatus' && Boolean(status.order?.hasEarnedLoyaltyPoints);
}

/** After this time, the points are in the account. The cache would still say that they are on their way. */
const POINTS_DELAY_HOURS = 24;

interface Viewer {
  isLoggedIn: boolean;
  customer: CurrentCustomer;
}

/** The data for the page of a known order, kept up to date. */
export function useOrderStatusData(order: OrderFacts, { isLoggedIn, customer }: Viewer) {
  const { orderId, orderType, orderStatus, isInStoreOrder, isPendingFeedback, courierDetails } = order;
  // An order becomes late without any new answer.
  const now = useNow(useAppState() === 'active', 30_000);
  const polling = useOrderStatusPolling({ orderId, orderType, orderStatus });
  const { canCancel, refetchCanCancelStatus } = useCanCancelOrder(isLoggedIn, customer.id, order);
  const isMetByCustomer = orderType === 'pickup' || orderType === 'in-store';
  const { geolocation } = useUserLocation({ pollingInterval: 60_000, pause: !isMetByCustomer });
  // `useCachedInStoreOrderPendingFeedback` reads this answer from the cache.
  useInStoreOrderLastPendingFeedbackQuery({
    requestPolicy: 'network-only',
    pause: !isInStoreOrder || !isPendingFeedback,
  });

  const momoSurveyUrl = useMomoSurveyUrl(isLoggedIn ? customer : undefined, {
    orderId,
    orderType,
    orderTime: order.orderWantedTime,
    restaurantEntityId: order.restaurantEntityId,
  });
  const progress = {
    order: {
      wantedTime: order.orderWantedTime,
      deliveryOrderDetail: { estimatedDeliveryTime: order.deliveryEstimatedTime },
      restaurant: { utcOffset: order.utcOffset },
    },
    flattenedOrderStatus: orderStatus,
    now,
  };
  const arePointsThere = checkIfExpiredOrder({ order: progress.order, hoursInThePast: POINTS_DELAY_HOURS, now });

  return {
    isLate: checkIfLateOrder(progress),
    isPast: checkIfPastOrder(progress),
    // `canCancel` may be from before the kitchen began, so it doesn't count once the order is over.
    canCancel: canCancel && checkIfPendingOrder(orderStatus),
    momoSurveyUrl,
    ...useOrderHealthKit(order),
    hasEarnedLoyaltyPoints: useHasEarnedLoyaltyPoints(true, orderId, orderStatus === 'failed' || arePointsThere),
    customerLatitude: geolocation?.latitude,
    customerLongitude: geolocation?.longitude,
    courierName: courierDetails?.name ?? undefined,
    courierPhone: courierDetails?.phone ?? undefined,
    courierLatitude: courierDetails?.latitude ?? undefined,
    courierLongitude: courierDetails?.longitude ?? undefined,
    refetchOrderStatus() {
      refetchCanCancelStatus();
      polling.refetchOrderStatus();
    },
  };
}
