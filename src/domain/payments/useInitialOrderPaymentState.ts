import { type Href, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Linking } from 'react-native';
import { useClient } from 'urql';

import { useAppState } from '@/device/useAppState';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useCustomerData, useIsLoggedIn } from '@/domain/session/authState';
import { OrderPaymentStatus } from '@/order-api/schemaTypes.generated';
import { loadPaymentVendor } from '@/services/payments/loadPaymentVendor';
import { checkIfPaymentReturn } from '@/services/payments/returnUrls';

import { OrderPaymentStateDocument } from './PaymentState.generated';
import { askForPaymentState } from './paymentRequests';
import type { PaymentState } from './paymentStatePolling';
import {
  checkIfFailureWasAlreadyShown,
  checkIfOrderMayCome,
  getLocalStorageOrderId,
  getOrderPaymentStateConfig,
  isOrderPaymentStatePending,
  OrderTypeValues,
  type PendingPayment,
} from './pendingPayment';

/** Gives the screen that shows the outcome of a payment. */
const getScreen = ({ orderType, giftCardAssetId = '' }: PendingPayment): Href =>
  orderType === OrderTypeValues.TureenOrder ? '/bag' : `/gift/checkout/${encodeURIComponent(giftCardAssetId)}`;

function checkIfThereIsNews(state: PaymentState, tolerance: number): boolean {
  const { paymentStateStatus: status, paymentStateExpiration = Number.NaN, paymentIntentId } = state;
  if (status === OrderPaymentStatus.Fulfilled) return true;
  if (status === OrderPaymentStatus.Failed) return !checkIfFailureWasAlreadyShown(paymentIntentId);
  return isOrderPaymentStatePending(status, paymentStateExpiration, tolerance);
}

/**
 * When a guest comes back from paying outside the app, or starts the app during a payment, this opens the screen with
 * the outcome. It does so once for each state of the payment.
 */
export function useInitialOrderPaymentState(): void {
  const client = useClient();
  const router = useRouter();
  const isLoggedIn = useIsLoggedIn();
  const customerId = useCustomerData()?.id;
  const isForOrders = useFeatureFlag('DEZO-4828-order-payment-state-polling-enabled');
  const isForGiftCards = useFeatureFlag('DEZO-4828-gift-card-payment-state-polling-enabled');
  const config = useFeatureFlag('DEZO-4828-order-payment-state-config');
  const lastNews = useRef('');

  const lead = useEffectEvent((pending: PendingPayment, state: PaymentState) => {
    const { paymentIntentId, paymentStateStatus } = state;
    const news = `${paymentIntentId ?? pending.orderId} ${paymentStateStatus}`;
    const isStillPending = getLocalStorageOrderId().orderId === pending.orderId;
    const { paymentStateExpirationTolerance: tolerance } = getOrderPaymentStateConfig(config);
    if (!isLoggedIn || !isStillPending || news === lastNews.current || !checkIfThereIsNews(state, tolerance)) return;
    lastNews.current = news;
    router.navigate(getScreen(pending));
  });

  const check = useEffectEvent(async () => {
    const pending = getLocalStorageOrderId();
    if (!isLoggedIn || !pending.orderId || !(isForOrders || isForGiftCards)) return;
    // The bag is waiting for it, and says so.
    if (checkIfOrderMayCome(pending.orderId, customerId)) {
      return lead(pending, { paymentStateStatus: OrderPaymentStatus.Approved });
    }
    try {
      const state = await askForPaymentState(client, OrderPaymentStateDocument, pending);
      if (state) lead(pending, state);
    } catch {
      // When the request fails, the app asks again the next time that it comes to the front.
    }
  });

  useAppState({ onVisible: () => check() });
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a sign-in, the app must ask again
  useEffect(() => {
    check();
  }, [isLoggedIn]);
}

/** Passes the address with which a guest comes back from a payment to the vendor's SDK, which waits for it. */
export function useStripeDeepLink(): void {
  useEffect(() => {
    const subscription = Linking.addEventListener('url', async ({ url }) => {
      if (!checkIfPaymentReturn(url)) return;
      const vendor = await loadPaymentVendor();
      await vendor.takeReturnUrl(url);
    });
    return () => subscription.remove();
  }, []);
}
