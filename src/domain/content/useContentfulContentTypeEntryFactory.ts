import { useContentfulContentTypeEntriesFactory } from './useContentfulContentTypeEntriesFactory';

type FactoryOptions = Parameters<typeof useContentfulContentTypeEntriesFactory>[0];

/** The newest of the entries that the caller's client finds. */
export function useContentfulContentTypeEntryFactory<Fields>(options: FactoryOptions) {
  const { data, ...state } = useContentfulContentTypeEntriesFactory<Fields>({ ...options, limit: 1 });
  return { data: data?.[0], ...state };
}
