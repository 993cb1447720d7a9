import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';

import { BadRequest } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import { answerHeroPicture } from './answerHeroPicture.ts';
import { dishStories } from './dishStories.ts';
import { answerFilm } from './films.ts';

/** An entry as written in `entries/<content type>.json`. The entries that it links to stand inside it. */
interface Entry {
  tags?: string[];
  fields: Record<string, unknown>;
}

/** The file is read for each request, so that a developer who edits it sees the change at the next start of the app. */
async function readOwnFile(path: string): Promise<string | undefined> {
  try {
    return await readFile(`sandbox/content/${path}`, 'utf8');
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw error;
  }
}

async function readEntries(contentType: string, origin: string): Promise<Entry[]> {
  const text =
    contentType === 'productDetails' ? JSON.stringify(dishStories) : await readOwnFile(`entries/${contentType}.json`);
  if (!text) return [];
  // The files name the sandbox's pictures by path alone. This adds the server's address.
  return JSON.parse(text, (key, value) =>
    key === 'url' && /^\/(content|pictures)\//.test(value) ? origin + value : value,
  );
}

function checkIfAskedFor({ tags = [], fields }: Entry, search: URLSearchParams): boolean {
  const wantedTags = search.get('metadata.tags.sys.id[in]')?.split(',');
  if (wantedTags && !wantedTags.some((tag) => tags.includes(tag))) return false;
  return [...search]
    .filter(([name]) => name.startsWith('fields.'))
    .every(([name, value]) => String(fields[name.slice('fields.'.length)]) === value);
}

/**
 * Plays the content service. It answers `/content/spaces/<any>/environments/<any>/entries?content_type=<type>` with the
 * newest entry first, and serves `/content/pictures/<name>.svg`, the large pictures and the films of dishes.
 */
export async function answerContent(url: URL, response: ServerResponse): Promise<void> {
  if ((await answerHeroPicture(url, response)) || (await answerFilm(url, response))) return;
  const [, picture] = /^\/content\/pictures\/([\w-]+\.svg)$/.exec(url.pathname) ?? [];
  const drawing = picture && (await readOwnFile(`pictures/${picture}`));
  if (drawing) {
    response.writeHead(200, { 'content-type': 'image/svg+xml' }).end(drawing);
    return;
  }

  const contentType = url.searchParams.get('content_type') ?? '';
  if (!url.pathname.endsWith('/entries') || !/^\w+$/.test(contentType)) {
    throw new BadRequest(404, 'There is no such content.');
  }
  const entries = (await readEntries(contentType, url.origin)).filter((entry) =>
    checkIfAskedFor(entry, url.searchParams),
  );
  const items = entries
    .slice(0, Number(url.searchParams.get('limit') ?? 100))
    .map(({ fields }, index) => ({ sys: { type: 'Entry', id: `${contentType}-${index}` }, fields }));
  sendJson(response, 200, { total: entries.length, items });
}
