import { useIntl } from 'react-intl';

import { getPlayMarketAppUrl } from '@/common/settings/getPlayMarketAppUrl';

import { useContentfulContentTypeEntry } from '@/domain/content/useContentfulContentTypeEntry';
import type { ContentAsset, ContentEntry } from '@/services/content/ContentClient';

type Fields = {
  headingText: string;
  bodyText: string;
  image: ContentAsset;
  cta: ContentEntry<{ title: string; playMarketUrl: string }>;
};

/** What the screen says. A text may be left empty on purpose; an address never is. */
export function useForceUpdateModeData() {
  const { formatMessage } = useIntl();
  const { data, fetching } = useContentfulContentTypeEntry<Fields>({ contentType: 'nativeAppForceAppUpdate' });
  const { headingText, bodyText, image, cta } = data?.fields ?? {};

  return {
    isLoadingContentfulData: fetching,
    heading: headingText ?? formatMessage({ id: 'Tm6F3P', defaultMessage: 'It’s time to upgrade' }),
    body:
      bodyText ??
      formatMessage({
        id: 'CxNphy',
        defaultMessage: 'Your app is outdated. Please upgrade to the last app version.',
      }),
    imageUrl: image?.fields.file?.url,
    ctaLabel: cta?.fields.title ?? formatMessage({ id: 'r8ySO0', defaultMessage: 'Upgrade now' }),
    storeUrl: cta?.fields.playMarketUrl || getPlayMarketAppUrl(),
  };
}
