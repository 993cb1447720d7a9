/** Content that the brand edits without a release. Any field may be missing: each reader has its own text for it. */
export interface ContentEntry<Fields = Record<string, unknown>> {
  fields: Partial<Fields>;
}

/** A linked picture or film. */
export type ContentAsset = ContentEntry<{
  title: string;
  description: string;
  /** The address may lack its scheme. */
  file: { url?: string };
}>;

/** A query, with the content service's own parameters. */
export interface EntriesQuery {
  content_type: string;
  /** How many links deep the entries are read. */
  include?: number;
  limit?: number;
  order?: '-sys.updatedAt' | '-sys.createdAt';
  /** Ids, joined by commas. */
  'metadata.tags.sys.id[in]'?: string;
  /** A filter, such as `fields.id`. */
  [filter: string]: string | number | boolean | undefined;
}

export interface ContentClient {
  getEntries(query: EntriesQuery): Promise<ContentEntry[]>;
}
