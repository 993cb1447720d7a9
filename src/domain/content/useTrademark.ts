import { useIntl } from 'react-intl';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

import { useContentfulContentTypeEntry } from './contentEntries';

/** The trademark line; nothing when it is switched off. */
export function useTrademark(): string | undefined {
  const { formatMessage } = useIntl();
  const isEnabled = useFeatureFlag('dezo-4044-enable-trademark');
  const { data } = useContentfulContentTypeEntry<{ trademark: string }>({ contentType: 'organizationLinksFooter' });
  if (!isEnabled) return undefined;
  return (
    data?.fields.trademark ||
    formatMessage({ id: 'KR6QJV', defaultMessage: 'Ostrel™ and DI Roruvud™ are trademarks of Ostrel.' })
  );
}
