import { useIntl } from 'react-intl';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { ContentAsset } from '@/services/content/ContentClient';

import { useContentfulContentTypeEntry } from './contentEntries';

/** The brand's content for all screens. Without an entry, there is no icon. */
export function useGlobalContent(): { fields: { brandIcon?: ContentAsset }; fetching: boolean } {
  const { data, fetching } = useContentfulContentTypeEntry<{ brandIcon: ContentAsset }>({ contentType: 'global' });
  return { fields: { brandIcon: data?.fields.brandIcon }, fetching };
}

/** The trademark line; undefined when a flag switches it off. */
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
