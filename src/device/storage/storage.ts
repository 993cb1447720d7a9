import { useSyncExternalStore } from 'react';
import { createMMKV } from 'react-native-mmkv';

import { logger } from '@/common/logger/logger';

import { attempt } from '../attempt';

/** The device's key-value storage: it survives a restart, and reads and writes at once. */
export const storage = createMMKV({ id: 'ostrel-order' });

/** Texts that the device didn't store. Each counts until another window stores a text under its key. */
const unstored = new Map<string, { text: string; found?: string }>();

function readDevice(key: string): string | undefined {
  try {
    return storage.getString(key);
  } catch (error) {
    logger.warn(`Reading "${key}" failed`, error);
    return undefined;
  }
}

/** Reads a stored text. One that the device can't read counts as missing until the next read. */
export function getStoredText(key: string): string | null {
  const found = readDevice(key);
  const kept = unstored.get(key);
  return (kept && kept.found === found ? kept.text : found) ?? null;
}

/** The keys of all stored texts; none when the device can't list them. */
export function getStoredKeys(): string[] {
  try {
    return storage.getAllKeys();
  } catch {
    return [];
  }
}

/** Reads a record that was stored as JSON. A damaged text counts as missing. */
export function getStoredRecord<Kind extends object>(key: string): Kind | undefined {
  try {
    const value: unknown = JSON.parse(getStoredText(key) ?? 'null');
    return typeof value === 'object' && value !== null ? (value as Kind) : undefined;
  } catch {
    return undefined;
  }
}

/** Stores a text. When the device refuses it, the text is lost as the app closes, but until then it can be read. */
export function setStoredText(key: string, text: string): void {
  unstored.delete(key);
  attempt(`Storing "${key}"`, () => {
    try {
      storage.set(key, text);
    } catch (error) {
      unstored.set(key, { text, found: readDevice(key) });
      throw error;
    }
  });
}

export function removeStoredText(key: string): void {
  unstored.delete(key);
  attempt(`Removing "${key}"`, () => storage.remove(key));
}

type StoredText = [value: string | null, setValue: (text: string) => void, refetch: () => Promise<string | null>];

/** The text stored under a key; null when there is none. It changes with every write, also by other callers. */
export function useAsyncStorage(key: string): StoredText {
  const follow = (onChange: () => void) => {
    const listener = storage.addOnValueChangedListener((changedKey) => changedKey === key && onChange());
    return () => listener.remove();
  };
  const value = useSyncExternalStore(follow, () => getStoredText(key));
  return [value, (text) => setStoredText(key, text), async () => getStoredText(key)];
}
