import type { ContentAsset } from '@/services/content/ContentClient';

import { useContentfulContentTypeEntry } from './contentEntries';

/** What the brand shows everywhere. Without an entry there is no icon. */
export function useGlobalContent(): { fields: { brandIcon?: ContentAsset }; fetching: boolean } {
  const { data, fetching } = useContentfulContentTypeEntry<{ brandIcon: ContentAsset }>({ contentType: 'global' });
  return { fields: { brandIcon: data?.fields.brandIcon }, fetching };
}
