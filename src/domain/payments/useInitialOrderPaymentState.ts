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

/** The screen on which a payment is settled. */
const getScreen = ({ orderType, giftCardAssetId = '' }: PendingPayment): Href =>
  orderType === OrderTypeValues.TureenOrder ? '/bag' : `/gift/checkout/${encodeURIComponent(giftCardAssetId)}`;

function checkIfThereIsNews(state: PaymentState, tolerance: number): boolean {
  const { paymentStateStatus: status, paymentStateExpiration = Number.NaN, paymentIntentId } = state;
  if (status === OrderPaymentStatus.Fulfilled) return true;
  if (status === OrderPaymentStatus.Failed) return !checkIfFailureWasAlreadyShown(paymentIntentId);
  return isOrderPaymentStatePending(status, paymentStateExpiration, tolerance);
}

/**
 * Whoever comes back from a payment outside the app, or opens it again in the middle of one, is led to where it is
 * settled; once for each turn that it takes.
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
      // The next time that the app comes to the front it asks again.
    }
  });

  useAppState({ onVisible: () => check() });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in is a reason to ask
  useEffect(() => {
    check();
  }, [isLoggedIn]);
}

/** Hands the address by which a payment comes back to the vendor, which waits for it. */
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
