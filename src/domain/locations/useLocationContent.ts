/*
 * Gives the price disclosures for delivery and outpost from the content service, with a translated
 * default for each.
 */
import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';

const messages = {
  delivery: {
    id: 'eWC3pm',
    defaultMessage: 'Thanks for choosing delivery. Higher menu prices and delivery fee apply.',
  },
  outpost: { id: 'bPxb22', defaultMessage: 'Thanks for choosing outpost. Higher menu prices apply.' },
};

interface LocationFields {
  deliveryDisclosure?: string;
  outpostDisclosure?: string;
}

/** The brand's texts about prices that differ from those in the restaurants. */
export function useLocationContent() {
  const { formatMessage } = useIntl();
  // Each text falls back by itself: with only a delivery text in the entry, outpost shows its
  // default. The defaults also serve while there is no data, so views that shouldn't show them
  // early need isFetchingContent.
  const { data, fetching } = useContentfulContentTypeEntry<LocationFields>({ contentType: 'location' });
  return {
    isFetchingContent: fetching,
    deliveryDisclosure: data?.fields.deliveryDisclosure ?? formatMessage(messages.delivery),
    outpostDisclosure: data?.fields.outpostDisclosure ?? formatMessage(messages.outpost),
  };
}
