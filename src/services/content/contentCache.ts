import { createMMKV } from 'react-native-mmkv';

import { attempt } from '@/device/attempt';

import type { ContentEntry } from './ContentClient';

interface StoredAnswer {
  expiresAt: number;
  entries: ContentEntry[];
}

const store = createMMKV({ id: 'content-cache' });

/** What was read or written since the start: long answers are taken apart once. */
const open = new Map<string, StoredAnswer>();

/** A stored text begins with the time when it runs out, so that nothing more of it is read to tell its age. */
function readStore(key: string): StoredAnswer | undefined {
  try {
    const text = store.getString(key) ?? '';
    const expiresAt = Number.parseInt(text, 10);
    if (!(expiresAt > Date.now())) return undefined;
    return { expiresAt, entries: JSON.parse(text.slice(text.indexOf(' '))) };
  } catch {
    return undefined;
  }
}

/** The content service's answers on the device, each for as long as its reader said. */
export const contentCache = {
  /** An answer that would last longer than the reader allows was stored while the clock was ahead: it is too old. */
  read(key: string, lifetimeMs: number): ContentEntry[] | undefined {
    const answer = open.get(key) ?? readStore(key);
    const timeLeft = answer ? answer.expiresAt - Date.now() : 0;
    if (!answer || timeLeft <= 0 || timeLeft > lifetimeMs) return undefined;
    open.set(key, answer);
    return answer.entries;
  },
  write(key: string, entries: ContentEntry[], lifetimeMs: number): void {
    const expiresAt = Date.now() + lifetimeMs;
    open.set(key, { expiresAt, entries });
    attempt('Storing content', () => store.set(key, `${expiresAt} ${JSON.stringify(entries)}`));
  },
  removeExpired(): void {
    for (const key of store.getAllKeys()) {
      if (!(Number.parseInt(store.getString(key) ?? '', 10) > Date.now())) store.remove(key);
    }
  },
  clear(): void {
    open.clear();
    store.clearAll();
  },
};

attempt('Removing old content', contentCache.removeExpired);

/** Content that made the app crash must not do so again after the restart. */
export function removeContentfulCache(): void {
  contentCache.clear();
}
