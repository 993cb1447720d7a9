import type { RefObject } from 'react';
import { useClient } from 'urql';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { usePostOrderPurchaseModal } from '@/domain/loyalty/postPurchaseModalMachine';
import { getLocalStorageOrderId } from '@/domain/payments/pendingPayment';
import { useIsLoggedIn } from '@/domain/session/authState';

import { fetchBagCartPolling, fetchWantedTimes, useUpdateLineItem } from './bagCart';
import { useChangeChannelOrLocation, useRequestLogin } from './bagNavigation';
import { useBagTracking } from './bagTracking';
import { useGiftCards, usePromoCode } from './credits';
import type { OrderingActor } from './ordering/orderingMachine';
import type { OrderingOperations } from './ordering/orderingSetup';
import { type FollowedPayment, type OrderingActions, useOrderingMachine } from './ordering/useOrderingMachine';
import {
  fetchStatePostOrder,
  useNavigatePostOrder,
  usePostOrderAppReview,
  usePostOrderHistory,
  usePostOrderNotifications,
  usePostOrderTracking,
} from './postOrder';
import { fetchRewards, useRewards } from './rewards';
import { useAddUpsellToBag } from './upsells';
import { useFetchInitialData } from './useFetchInitialData';

/** What the bag needs from the payments. */
export interface BagPayments extends Pick<OrderingOperations, 'submitOrder'> {
  payment: FollowedPayment;
  /** Receives the running machine, so that the payments can send it events. */
  orderingActorRef: RefObject<OrderingActor | null>;
}

interface Options {
  /** How long the guest can still cancel after "Place order", in ms. */
  orderSubmissionDelay: number;
  payments: BagPayments;
}

/** The bag with everything that it needs, for as long as its screen is open. */
export function useOrderState({ orderSubmissionDelay, payments }: Options) {
  const client = useClient();
  const isLoggedIn = useIsLoggedIn();
  const isPaymentStatePollingEnabled = useFeatureFlag('DEZO-4828-order-payment-state-polling-enabled');
  const bagCartPollingInterval = useFeatureFlag('DEZO-5406-order-cart-polling-interval');

  const operations: OrderingOperations = {
    ...useFetchInitialData((data) => payments.orderingActorRef.current?.send({ type: 'ASSIGN_SIDE_DATA', data })),
    ...useUpdateLineItem(),
    ...useAddUpsellToBag(),
    ...useRewards(),
    ...usePromoCode(),
    applyGiftCard: useGiftCards().applyGiftCard,
    submitOrder: payments.submitOrder,
    fetchBagCartPolling: () => fetchBagCartPolling(client),
    fetchWantedTimes: () => fetchWantedTimes(client),
    fetchRewards: () => fetchRewards(client),
    // The app may have been closed during the payment.
    fetchStatePostOrder: ({ orderId }) =>
      fetchStatePostOrder(client, { orderId: orderId || getLocalStorageOrderId().orderId }),
  };
  const actions: OrderingActions = {
    ...useChangeChannelOrLocation(),
    ...useRequestLogin(),
    ...usePostOrderPurchaseModal(),
    ...usePostOrderNotifications(),
    ...usePostOrderTracking(),
    ...usePostOrderHistory(),
    ...usePostOrderAppReview(),
    ...useNavigatePostOrder(),
  };

  return useOrderingMachine({
    isLoggedIn,
    isPaymentStatePollingEnabled,
    orderSubmissionDelay,
    bagCartPollingInterval,
    bagTracking: useBagTracking(),
    operations,
    actions,
    payment: payments.payment,
    orderingActorRef: payments.orderingActorRef,
  });
}
