import { useIntl } from 'react-intl';

import { formatDollars, formatPrice } from '@/common/money/useFormatPrice';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';

import type { PreparedCart } from './preparedCart';

const messages = {
  viewMenuCta: { id: '0O+5An', defaultMessage: 'Menu' },
  viewMenuA11y: { id: 'u0iU3L', defaultMessage: 'View menu' },
  continueToCheckoutCta: { id: 'ayzEP2', defaultMessage: 'Continue to checkout' },
  placeOrderCta: { id: 'npU+oR', defaultMessage: 'Place order' },

  orderPlaybackTitle: { id: 'MVJL84', defaultMessage: 'Review your order' },
  orderPlaybackTitleNonCard: { id: 'VnolV2', defaultMessage: 'Confirm your payment now' },
  orderPlaybackFooterTitle: { id: 'u4d4Rb', defaultMessage: 'Something looks wrong?' },
  orderPlaybackFooterLoading: { id: 'UfS7vQ', defaultMessage: 'Placing your order now' },
  orderPlaybackFooterLoadingNonCard: { id: 'nDnMny', defaultMessage: 'Waiting for payment...' },
  orderPlaybackFooterCta: { id: 'niAqW3', defaultMessage: 'Go back' },

  deliveryDisclosure: {
    id: '8VBfLb',
    defaultMessage:
      'Delivery has a {minimum} minimum and includes higher menu prices and a {fee} delivery fee that goes directly to our delivery partner.',
  },
  outpostDisclosure: { id: 'UF1GaF', defaultMessage: 'Higher menu prices apply for Outpost.' },

  loadingTitle: { id: 'mrxmPi', defaultMessage: 'Preparing your bag...' },
  postRedirectTitle: { id: 'MJxBrP', defaultMessage: 'Waiting for payment confirmation...' },
  postRedirectDelayedTitle: { id: 'Y0hQhN', defaultMessage: 'Waiting for payment confirmation...' },
  postRedirectDelayedBody: {
    id: 'XvOfKJ',
    defaultMessage: 'This is taking longer than expected. You might have to confirm the payment again.',
  },
  postRedirectDelayedCta: { id: 'cjNPxd', defaultMessage: 'Continue to checkout' },

  timeslotUnavailableWarning: {
    id: '1V+PiP',
    defaultMessage:
      'We’ve adjusted your pickup time to {current} (previously {previous}) to give the store enough time to prepare your order.',
  },
  timeslotUnavailableWarningContinueCta: { id: 'KJm3Kj', defaultMessage: 'Continue placing order' },
  timeslotUnavailableWarningBackCta: { id: 'aWYp8b', defaultMessage: 'Select a different time' },
  nextDayOrderWarningRegular: {
    id: 'K2dsGA',
    defaultMessage:
      'Heads up - Unfortunately, the store is closing and orders can’t be placed for today. Please select a future date or time to continue.',
  },
  nextDayOrderWarningOutpost: {
    id: 'l039p0',
    defaultMessage:
      'This outpost is no longer accepting new orders today. Order ahead or pick up/deliver from another location.',
  },
};

/** The brand's texts contain these tokens. Our defaults keep them, too, so that callers fill in both the same way. */
const tokens = { minimum: '{minimum}', fee: '{fee}', current: '{current}', previous: '{previous}' };

type Key = keyof typeof messages;

interface OtherTexts {
  postRedirectBody: string;
  /** The text for a reward. Callers replace `{expiration}` by the date. */
  rewardExpirationDate: string;
  /** Replaces `deliveryDisclosure`, whose texts have no tokens. */
  deliveryDisclosureV2: string;
}

export type BagContent = Record<Key | 'postRedirectBody', string> & Partial<Pick<OtherTexts, 'rewardExpirationDate'>>;

/** The texts of the bag and the checkout: the brand's own, and our default for each missing one. */
export function useBagContent(): BagContent {
  const { formatMessage } = useIntl();
  const { data } = useContentfulContentTypeEntry<Record<Key, string> & OtherTexts>({ contentType: 'bag' });
  const { deliveryDisclosureV2, rewardExpirationDate, postRedirectBody, ...fields } = data?.fields ?? {};
  const written = { ...fields, deliveryDisclosure: deliveryDisclosureV2 };

  const keys = Object.keys(messages) as Key[];
  const texts = keys.map((key) => [key, written[key] ?? formatMessage(messages[key], tokens)]);
  return {
    ...(Object.fromEntries(texts) as Record<Key, string>),
    postRedirectBody: postRedirectBody ?? '',
    rewardExpirationDate: rewardExpirationDate ?? undefined,
  };
}

interface Disclosures
  extends Pick<
    PreparedCart,
    | 'orderChannel'
    | 'showDeliveryFeeDisclosure'
    | 'showDeliveryPriceDifferenciationDisclosure'
    | 'showOutpostPriceDifferenciationDisclosure'
    | 'deliveryMinSubtotal'
    | 'deliveryFee'
  > {
  /** The text may contain "{minimum}" and "{fee}". */
  deliveryDisclosure: string;
  outpostDisclosure: string;
}

/** The text that tells the guest about prices that differ from those in the restaurant. */
export function useBagDisclosure(cart: Disclosures): string | undefined {
  const intl = useIntl();
  const format = (cents: number) => (cents % 100 === 0 ? formatDollars(intl, cents) : formatPrice(intl, cents));

  const hasDeliveryPrices = cart.showDeliveryPriceDifferenciationDisclosure && cart.showDeliveryFeeDisclosure;
  if (cart.orderChannel === 'delivery' && hasDeliveryPrices) {
    return cart.deliveryDisclosure
      .replaceAll('{minimum}', () => format(cart.deliveryMinSubtotal))
      .replaceAll('{fee}', () => format(cart.deliveryFee));
  }
  const hasOutpostPrices = cart.orderChannel === 'outpost' && cart.showOutpostPriceDifferenciationDisclosure;
  return hasOutpostPrices ? cart.outpostDisclosure : undefined;
}
