import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/useContentfulContentTypeEntry';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

interface Options {
  /** In cents. */
  restaurantDeliveryFee?: number | null;
  /** For menus that don't show it: there is none, and nothing is asked for. */
  pause?: boolean;
}

/** What a guest pays for a delivery, and to whom, in the words of the content service or in our own. */
export function useDeliveryDisclosure({ restaurantDeliveryFee, pause = false }: Options) {
  const { formatMessage, formatNumber } = useIntl();
  const isEnabled = useFeatureFlag('DEZO-2359-delivery-fee-disclosure-banner') && !pause;
  const { data, fetching } = useContentfulContentTypeEntry<{ menuPageDisclosure?: string }>({
    contentType: 'deliveryTipDisclosure',
    pause: !isEnabled,
  });

  const ownText = formatMessage({
    id: 'Pq9+A4',
    defaultMessage:
      'Thanks for choosing delivery. [locationDeliveryFee] goes directly to our delivery partner. No service fee. Tips are separate + optional.',
  });
  const fee = formatNumber((restaurantDeliveryFee ?? 0) / 100, { style: 'currency', currency: 'USD' });
  const text = (data?.fields.menuPageDisclosure || ownText).replaceAll('[locationDeliveryFee]', () =>
    fee.replace('.00', ''),
  );
  return { isFetching: fetching, deliveryDisclosure: isEnabled ? text : undefined };
}
