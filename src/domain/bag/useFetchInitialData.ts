import { type MessageDescriptor, useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { noop } from '@/common/functions/functions';
import { useCheckIfMounted } from '@/device/useCheckIfStillHere';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { fetchDefaultPaymentMethod, fetchPaymentMethods } from '@/domain/payments/savedPaymentMethods';
import { useIsLoggedIn } from '@/domain/session/authState';
import { askAnew, LONGEST_READ_MS } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { SIDE_PATIENCE_MS } from './askApi';
import { BagPaymentInfoDocument, type BagPaymentInfoQuery } from './BagCustomer.generated';
import { fetchCart } from './bagCart';
import { fetchTelemetryData } from './bagTracking';
import { fetchCredits, useGiftCards } from './credits';
import type { InitialBagData, PaymentData, SideData } from './ordering/OrderingMachineContext';
import { fetchLoyaltyData } from './rewards';
import { getTips } from './tips';
import { fetchUpsellItems } from './upsells';

/** Reads the customer's details for a payment form. It also works without them, so only a lost answer is a failure. */
async function fetchBagPaymentInfo(client: Client) {
  const question = { limitMs: LONGEST_READ_MS };
  const { data, error } = await askAnew<BagPaymentInfoQuery>(client, BagPaymentInfoDocument, question);
  if (error?.networkError) throw error;
  const info = error ? null : data?.customerPaymentInfo;
  return {
    stripeCustomerId: info?.id ?? '',
    stripeCustomerKey: info?.paymentEphemeralKey ?? '',
    stripeSession: info?.paymentSessionId ?? '',
  };
}

/**
 * Gives a function that reads all data of the bag. Only the cart is required: without it, the function fails and shows
 * a notice. All other data gets a few seconds more. `onSideData` is called with data for which the bag doesn't wait.
 */
export function useFetchInitialData(onSideData: (data: SideData) => void) {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  const isLoggedIn = useIsLoggedIn();
  const dynamicTips = useFeatureFlag('DEZO-1191-permanent-dynamic-tip-values');
  const tippedRestaurants = useFeatureFlag('DEZO-1149-short-target-tipping-by-location-enabled');
  const placementVariation = useFeatureFlag('dezo-5394-order-upsell-placement-experiment');
  const { fetchGiftCardBalance } = useGiftCards();
  const checkIfOpen = useCheckIfMounted();

  async function readPaymentData(): Promise<PaymentData> {
    const [paymentMethods, defaultPaymentMethodId, availableCredit, info] = await Promise.all([
      fetchPaymentMethods(client),
      fetchDefaultPaymentMethod(client),
      fetchCredits(client),
      fetchBagPaymentInfo(client),
    ]);
    const hasDefaultPaymentMethodCard = paymentMethods.some(({ id }) => id === defaultPaymentMethodId);
    return { paymentMethods, defaultPaymentMethodId, hasDefaultPaymentMethodCard, availableCredit, ...info };
  }

  function readSideData(): Promise<unknown> {
    const reads = [
      fetchTelemetryData(client),
      fetchLoyaltyData(client),
      fetchGiftCardBalance().then((giftCardBalance) => (giftCardBalance === undefined ? {} : { giftCardBalance })),
    ];
    // A read that fails is ignored: the bag keeps the data that it has.
    return Promise.all(reads.map((read) => read.then(onSideData, noop)));
  }

  async function fetchBag(): Promise<InitialBagData> {
    const cartRead = fetchCart(client);
    const pause = () => new Promise<undefined>((end) => setTimeout(end, SIDE_PATIENCE_MS, undefined));
    const patience = cartRead.then(pause, () => undefined);
    const getInTime = <Data>(read: Promise<Data>) => Promise.race([read, patience]).catch(() => undefined);
    const payment = isLoggedIn ? getInTime(readPaymentData()) : undefined;
    const sides = isLoggedIn ? getInTime(readSideData()) : undefined;
    const cart = await cartRead;
    const upsellItems = await getInTime(fetchUpsellItems(client, cart, placementVariation));
    await sides;
    return {
      cart,
      ...(isLoggedIn ? getTips(cart, { dynamicTips, tippedRestaurants }) : { selectedTip: 0, availableTips: [] }),
      upsellItems: upsellItems ?? [],
      payment: await payment,
    };
  }

  /** Shows the notice when the data doesn't come, unless the guest has left the bag. The next try removes it. */
  async function readOrTell<Data>(read: () => Promise<Data>, id: string, text: MessageDescriptor): Promise<Data> {
    remove(id);
    try {
      return await read();
    } catch (error) {
      if (checkIfOpen()) push({ id, palette: 'caution', text: formatMessage(text) }, true);
      throw error;
    }
  }

  return {
    fetchInitialData: (): Promise<InitialBagData> =>
      readOrTell(fetchBag, 'bag-load-failure-banner', {
        id: 'bag.loadFailureNotice',
        defaultMessage: 'We could not load your bag. Please check your connection and try again.',
      }),

    /** Asks anew: the first question may be stuck or have failed, or its answer is older than a redeemed gift card. */
    fetchPaymentData: (): Promise<PaymentData> =>
      readOrTell(readPaymentData, 'bag-checkout-failure-banner', {
        id: 'bag.checkoutFailureNotice',
        defaultMessage: 'We could not open the checkout. Please try again in a moment.',
      }),
  };
}

interface OrderPlaybackConfig {
  playbackHeaderFadeDuration: number;
  playbackBodyFadeDuration: number;
  playbackTimerDuration: number;
  /** These three settings are used only when all of them are there. */
  orderSubmissionDelay: number;
}

/** Reads how long the guest can still cancel after "Place order", in ms. */
export function getOrderPlaybackConfig(config: Readonly<Record<string, unknown>> = {}): OrderPlaybackConfig {
  const read = (name: string, usual: number) => {
    const value = config[name];
    return typeof value === 'number' ? value : usual;
  };
  const playbackHeaderFadeDuration = read('playbackHeaderFadeDuration', 1000);
  const playbackBodyFadeDuration = read('playbackBodyFadeDuration', 1000);
  const playbackTimerDuration = read('playbackTimerDuration', 3000);
  const orderSubmissionDelay = playbackHeaderFadeDuration + playbackBodyFadeDuration + playbackTimerDuration;
  return { playbackHeaderFadeDuration, playbackBodyFadeDuration, playbackTimerDuration, orderSubmissionDelay };
}
