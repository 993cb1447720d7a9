import { getEnvVars } from '@/common/settings/getEnvVars';
import { fetchJson, getSandboxUrl } from '@/services/outside/requests';

import type { ContentClient, ContentEntry } from './ContentClient';

const {
  CONTENTFUL_OSTREL_SPACE_ID: space,
  CONTENTFUL_CONTENT_DELIVERY_API_ACCESS_TOKEN: deliveryToken,
  CONTENTFUL_CONTENT_PREVIEW_API_ACCESS_TOKEN: previewToken,
  CONTENTFUL_ENVIRONMENT: environment = 'development',
} = getEnvVars();

/** When no content space is set, the sandbox plays the content service. */
function openClient(host: string, accessToken: string | undefined): ContentClient {
  return space
    ? createContentfulClient({ host: new URL(host), space, environment, accessToken })
    : createContentfulClient({ host: getSandboxUrl('/content/'), space: 'sandbox', environment });
}

/** Clients for the published content, and for the unpublished content that editors preview. */
export const contentClients = {
  delivery: openClient('https://cdn.contentful.com', deliveryToken),
  preview: openClient('https://preview.contentful.com', previewToken),
};

/** Late content is still of use: for the next visit, or for a screen that is empty without it. */
const PATIENCE_MS = 30_000;

interface ContentSettings {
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
      return readEntries(await fetchJson<EntriesPage>(url, headers, PATIENCE_MS), query.include);
    },
  };
}

interface Sys {
  id: string;
  type: string;
  linkType?: string;
}

interface Item {
  sys: Sys;
  fields?: object;
}

/** A page of entries. Their linked entries are beside them, each only once. */
interface EntriesPage {
  items?: Item[];
  includes?: Partial<Record<string, Item[]>>;
}

const nameOf = (type: string | undefined, id: string) => `${type} ${id}`;

function getLink(value: object): Sys | undefined {
  const { sys } = value as { sys?: Sys };
  return sys?.type === 'Link' ? sys : undefined;
}

/**
 * Puts linked entries in the place of their links, down to the given depth, as entries may link to each other in a
 * circle. A link to a missing entry, such as an unpublished one, is left out. So is what is null, as the screens' own
 * texts and empty lists only replace what is missing.
 */
export function readEntries({ items = [], includes = {} }: EntriesPage, depth = 1): ContentEntry[] {
  const known = [...items, ...Object.values(includes).flatMap((linked = []) => linked)];
  const itemsByName = new Map(known.map((item) => [nameOf(item.sys.type, item.sys.id), item]));

  function read(value: unknown, linksLeft: number): unknown {
    if (typeof value !== 'object' || value === null) return value;
    if (Array.isArray(value)) return value.map((each) => read(each, linksLeft)).filter((each) => each != null);
    const link = getLink(value);
    if (!link) return readFields(value, linksLeft);
    const target = itemsByName.get(nameOf(link.linkType, link.id));
    return target && linksLeft > 0 ? { fields: readFields(target.fields, linksLeft - 1) } : undefined;
  }

  function readFields(fields: object = {}, linksLeft: number): Record<string, unknown> {
    const known = Object.entries(fields).map(([name, value]) => [name, read(value, linksLeft)]);
    return Object.fromEntries(known.filter(([, value]) => value != null));
  }

  return items.map(({ fields }) => ({ fields: readFields(fields, depth) }));
}
