import type { EntriesQuery } from '@/services/content/ContentClient';

export interface EntriesQueryOptions {
  contentType: string;
  /** The newest entry comes first: the one that was changed last, or the one that was made last. */
  order?: 'updated-at' | 'created-at';
  limit?: number;
  /** How many links deep the entries are read. */
  include?: number;
  /** Entries with one of these tags. */
  tags?: readonly string[];
  /** Filters by field, such as `{ 'fields.id': … }`. */
  searchParams?: Readonly<Record<string, string | number | boolean>>;
}

export function getEntriesQuery({
  contentType,
  order = 'updated-at',
  limit,
  include,
  tags = [],
  searchParams,
}: EntriesQueryOptions): EntriesQuery {
  return {
    content_type: contentType,
    include,
    limit,
    order: order === 'updated-at' ? '-sys.updatedAt' : '-sys.createdAt',
    ...(tags.length > 0 && { 'metadata.tags.sys.id[in]': tags.join(',') }),
    ...searchParams,
  };
}
