import { createMMKV } from 'react-native-mmkv';

import { attempt } from '@/device/attempt';

import type { ContentEntry } from './ContentClient';

interface StoredAnswer {
  expiresAt: number;
  entries: ContentEntry[];
}

const store = createMMKV({ id: 'content-cache' });

/** The answers that were read or written since the start. Parsing a long one again would take time. */
const open = new Map<string, StoredAnswer>();

/** A stored text begins with the time at which it expires, so that an old one needn't be parsed. */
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

/** Stores the content service's answers on the device, each for as long as its reader allows. */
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

/** Deletes all stored content. If it made the app crash, it must not do so again after the restart. */
export function removeContentfulCache(): void {
  contentCache.clear();
}
