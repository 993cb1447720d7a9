import { useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { SavedCard } from '@/domain/payments/paymentRules';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { askApi } from './askApi';
import { BagPaymentInfoDocument, type BagPaymentInfoQuery } from './BagCustomer.generated';
import { fetchCart } from './bagCart';
import { fetchTelemetryData } from './bagTracking';
import { fetchCredits, useGiftCards } from './credits';
import { type InitialBagData, noCustomer } from './ordering/OrderingMachineContext';
import { fetchLoyaltyData } from './rewards';
import { getTips } from './tips';
import { fetchUpsellItems } from './upsells';

/** What a payment form has to know of the customer. */
async function fetchBagPaymentInfo(client: Client) {
  const { customerPaymentInfo: info } = await askApi<BagPaymentInfoQuery>(client, BagPaymentInfoDocument);
  return {
    stripeCustomerId: info?.id ?? '',
    stripeCustomerKey: info?.paymentEphemeralKey ?? '',
    stripeSession: info?.paymentSessionId ?? '',
  };
}

interface SavedCards {
  fetchPaymentMethods: () => Promise<readonly SavedCard[]>;
  fetchDefaultPaymentMethod: () => Promise<string | undefined>;
}

/** Gives what reads all that the bag shows. It fails, with a notice, when there is no telling what is in the bag. */
export function useFetchInitialData({ fetchPaymentMethods, fetchDefaultPaymentMethod }: SavedCards) {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const isLoggedIn = useIsLoggedIn();
  const dynamicTips = useFeatureFlag('DEZO-1191-permanent-dynamic-tip-values');
  const tippedRestaurants = useFeatureFlag('DEZO-1149-short-target-tipping-by-location-enabled');
  const placementVariation = useFeatureFlag('dezo-5394-order-upsell-placement-experiment');
  const { fetchGiftCardBalance } = useGiftCards();

  async function fetchForGuest(): Promise<InitialBagData> {
    const cart = await fetchCart(client);
    return {
      ...noCustomer,
      cart,
      paymentMethods: [],
      hasDefaultPaymentMethodCard: false,
      selectedTip: 0,
      availableTips: [],
      availablePoints: 0,
      availableCredit: 0,
      giftCardBalance: 0,
      stripeCustomerId: '',
      stripeCustomerKey: '',
      stripeSession: '',
      upsellItems: await fetchUpsellItems(client, cart, placementVariation),
    };
  }

  async function fetchForCustomer(): Promise<InitialBagData> {
    const [cart, paymentMethods, defaultPaymentMethodId, availableCredit, giftCardBalance, customer, loyalty, payment] =
      await Promise.all([
        fetchCart(client),
        fetchPaymentMethods(),
        fetchDefaultPaymentMethod(),
        fetchCredits(client),
        fetchGiftCardBalance(),
        fetchTelemetryData(client),
        fetchLoyaltyData(client),
        fetchBagPaymentInfo(client),
      ]);
    return {
      cart,
      paymentMethods,
      defaultPaymentMethodId,
      hasDefaultPaymentMethodCard: paymentMethods.some(({ id }) => id === defaultPaymentMethodId),
      availableCredit,
      giftCardBalance,
      upsellItems: await fetchUpsellItems(client, cart, placementVariation),
      ...getTips(cart, { dynamicTips, tippedRestaurants }),
      ...payment,
      ...loyalty,
      ...customer,
    };
  }

  async function fetchInitialData(): Promise<InitialBagData> {
    const load = isLoggedIn ? fetchForCustomer : fetchForGuest;
    try {
      return await load();
    } catch (error) {
      const text = {
        id: 'bag.loadFailureNotice',
        defaultMessage: 'We could not load your bag. Please check your connection and try again.',
      };
      push({ id: 'bag-load-failure-banner', palette: 'caution', text: formatMessage(text) }, true);
      throw error;
    }
  }

  return { fetchInitialData };
}

interface OrderPlaybackConfig {
  playbackHeaderFadeDuration: number;
  playbackBodyFadeDuration: number;
  playbackTimerDuration: number;
  /** All three together. */
  orderSubmissionDelay: number;
}

/** How long the guest can think again after "Place order", in ms. */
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
