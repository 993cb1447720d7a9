import { useContentfulContentTypeEntries } from './useContentfulContentTypeEntries';
import type { EntriesOptions } from './useContentfulContentTypeEntriesFactory';

/** The newest entry of a content type. */
export function useContentfulContentTypeEntry<Fields>(options: Omit<EntriesOptions, 'limit'>) {
  const { data, ...state } = useContentfulContentTypeEntries<Fields>({ ...options, limit: 1 });
  return { data: data?.[0], ...state };
}
