import { type Href, usePathname } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Linking } from 'react-native';
import { useClient } from 'urql';

import { getCurrentUrl } from '@/device/links/getCurrentUrl';
import { useAppState } from '@/device/useAppState';
import { getCartQueue } from '@/domain/cart/cartQueue';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import {
  useNavigateAfterRedirect,
  useRedirectAfterAuthStateChange,
} from '@/domain/navigation/useRedirectAfterAuthStateChange';
import { useCustomerData, useIsLoggedIn } from '@/domain/session/authState';
import { CartDocument } from '@/order-api/documents/Cart.generated';
import { readCache } from '@/order-api/requests';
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
  getSentGiftCard,
  isOrderPaymentStatePending,
  type OrderTypeValue,
  OrderTypeValues,
  type PendingPayment,
} from './pendingPayment';

const getGiftCardCheckout = (assetId = ''): Href => `/gift/checkout/${encodeURIComponent(assetId)}`;

/** Gives the screen that shows the outcome of a payment. */
const getScreen = ({ orderType, giftCardAssetId }: PendingPayment): Href =>
  orderType === OrderTypeValues.TureenOrder ? '/bag' : getGiftCardCheckout(giftCardAssetId);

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
  const navigate = useNavigateAfterRedirect();
  const isLoggedIn = useIsLoggedIn();
  const customerId = useCustomerData()?.id;
  const isForOrders = useFeatureFlag('DEZO-4828-order-payment-state-polling-enabled');
  const isForGiftCards = useFeatureFlag('DEZO-4828-gift-card-payment-state-polling-enabled');
  const config = useFeatureFlag('DEZO-4828-order-payment-state-config');
  const lastNews = useRef('');

  /** Tells whether the payment's screen has news, also when the guest has seen it. */
  const lead = useEffectEvent((pending: PendingPayment, state: PaymentState): boolean => {
    const { paymentIntentId, paymentStateStatus } = state;
    const news = `${paymentIntentId ?? pending.orderId} ${paymentStateStatus}`;
    const isStillPending = getLocalStorageOrderId(pending.orderType).orderId === pending.orderId;
    const { paymentStateExpirationTolerance: tolerance } = getOrderPaymentStateConfig(config);
    if (!isLoggedIn || !isStillPending || !checkIfThereIsNews(state, tolerance)) return false;
    if (news !== lastNews.current) navigate(getScreen(pending));
    lastNews.current = news;
    return true;
  });

  const checkPayment = async (pending: PendingPayment): Promise<boolean> => {
    if (!pending.orderId) return false;
    // The bag is waiting for it, and says so.
    if (checkIfOrderMayCome(pending.orderId, customerId)) {
      return lead(pending, { paymentStateStatus: OrderPaymentStatus.Approved });
    }
    // When the request fails, the app asks again the next time that it comes to the front.
    const state = await askForPaymentState(client, OrderPaymentStateDocument, pending).catch(() => undefined);
    return state !== undefined && lead(pending, state);
  };

  /** Looks at the bag's payment first, and then at that of a gift card. Tells whether one of them has news. */
  const check = useEffectEvent(async (): Promise<boolean> => {
    if (!isLoggedIn || !(isForOrders || isForGiftCards)) return false;
    return (
      (await checkPayment(getLocalStorageOrderId(OrderTypeValues.TureenOrder))) ||
      (await checkPayment(getLocalStorageOrderId(OrderTypeValues.GiftCardOrder)))
    );
  });

  /** The checkout finds out whether the card was bought. */
  const leadToSentGiftCard = useEffectEvent(() => {
    const sent = isLoggedIn && customerId ? getSentGiftCard(customerId) : undefined;
    if (sent?.assetId && !sent.isTold) navigate(getGiftCardCheckout(sent.assetId));
  });

  useAppState({ onVisible: () => void check() });
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a sign-in, the app must ask again
  useEffect(() => {
    check().then((hasNews) => hasNews || leadToSentGiftCard());
  }, [isLoggedIn]);
}

/**
 * From inside another app, guests may pay on a page that then opens their usual browser. That one has no note of the
 * payment, and would ask them to buy again. So this leads them to what they have bought, if need be after a sign-in.
 */
export function useReturnToOtherBrowser(): void {
  const client = useClient();
  const pathname = usePathname();
  const isLoggedIn = useIsLoggedIn();
  const redirect = useRedirectAfterAuthStateChange();

  const leadOn = useEffectEvent((page: string, purchases: string, hasFailed: boolean) => {
    // The guest may have gone on while the bag was read.
    if (pathname !== page) return;
    const target = hasFailed ? page : purchases;
    if (!isLoggedIn) redirect(`/join-or-sign-in?redirect=${encodeURIComponent(target)}`);
    else if (!hasFailed) redirect(target);
  });

  const begin = useEffectEvent(async () => {
    const url = getCurrentUrl();
    const hasFailed = url.includes('redirect_status=failed');
    const checkIfForeign = (orderType: OrderTypeValue) =>
      checkIfPaymentReturn(url) && !getLocalStorageOrderId(orderType).orderId;

    if (pathname.startsWith('/gift/checkout/') && checkIfForeign(OrderTypeValues.GiftCardOrder)) {
      leadOn(pathname, '/account/gift-cards', hasFailed);
    }
    if (pathname === '/bag' && checkIfForeign(OrderTypeValues.TureenOrder)) {
      // The browser's history keeps the address, and may open it while the next lunch is in the bag.
      const isKnown = await getCartQueue(client).whenKnown();
      const cart = (await readCache(client, CartDocument))?.cart;
      if (isKnown && !cart?.lineItems.length) leadOn(pathname, '/', hasFailed);
    }
  });
  useEffect(() => void begin(), []);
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
