import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

/** A card of the introduction to group orders. */
export type GroupOrderIntroCardEntry = ContentEntry<{
  badge: string;
  title: string;
  text: string;
  image: ContentAsset;
}>;

interface GroupOrderingFields {
  entryPointCtaLabel: string;
  introModalNextButtonLabel: string;
  introModalCancelButtonLabel: string;
  introModalStartOrderButtonLabel: string;
  introModalSlides: GroupOrderIntroCardEntry[];
}

export type GroupOrderingContent = Omit<GroupOrderingFields, 'introModalSlides'> & {
  introCards: GroupOrderIntroCardEntry[];
};

interface Options {
  pause?: boolean;
}

const noCards: GroupOrderIntroCardEntry[] = [];

/** The brand's texts about group orders, and our default for each missing one. */
export function useGroupOrderingContent({ pause = false }: Options = {}) {
  const { formatMessage } = useIntl();
  const isEnabled = useFeatureFlag('DEZO-5355-order-group-ordering-enabled');
  const { data, fetching } = useContentfulContentTypeEntry<GroupOrderingFields>({
    contentType: 'orderGroupOrdering',
    // This also loads the cards and their pictures.
    include: 2,
    pause: pause || !isEnabled,
  });
  const fields = isEnabled ? data?.fields : undefined;
  const mappedContent: GroupOrderingContent = {
    entryPointCtaLabel:
      fields?.entryPointCtaLabel ??
      formatMessage({ id: 'group-ordering.entryPoint', defaultMessage: 'Start group order' }),
    introModalNextButtonLabel:
      fields?.introModalNextButtonLabel ?? formatMessage({ id: 'group-ordering.intro.next', defaultMessage: 'Next' }),
    introModalCancelButtonLabel:
      fields?.introModalCancelButtonLabel ??
      formatMessage({ id: 'group-ordering.intro.cancel', defaultMessage: 'Cancel' }),
    introModalStartOrderButtonLabel:
      fields?.introModalStartOrderButtonLabel ??
      formatMessage({ id: 'group-ordering.intro.start', defaultMessage: 'Start group order' }),
    introCards: fields?.introModalSlides ?? noCards,
  };
  return { isFetching: fetching, mappedContent };
}
