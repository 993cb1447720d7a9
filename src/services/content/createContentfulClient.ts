import { fetchJson } from '@/services/outside/fetchJson';

import type { ContentClient } from './ContentClient';
import { type EntriesPage, readEntries } from './readEntries';

export interface ContentSettings {
  host: URL;
  space: string;
  environment: string;
  accessToken?: string;
}

/** Reads the published or, with the preview's host and token, the unpublished entries of a content space. */
export function createContentfulClient({ host, space, environment, accessToken }: ContentSettings): ContentClient {
  const headers = accessToken ? { authorization: `Bearer ${accessToken}` } : undefined;
  return {
    async getEntries(query) {
      const url = new URL(`spaces/${space}/environments/${environment}/entries`, host);
      for (const [name, value] of Object.entries(query)) {
        if (value !== undefined) url.searchParams.set(name, String(value));
      }
      return readEntries(await fetchJson<EntriesPage>(url, headers), query.include);
    },
  };
}
