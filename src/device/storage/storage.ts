import { useSyncExternalStore } from 'react';
import { Platform } from 'react-native';
import { createMMKV } from 'react-native-mmkv';

import { logger } from '@/common/logger/logger';

import { attempt } from '../attempt';

/** The device's key-value storage: it survives a restart, and reads and writes at once. */
export const storage = createMMKV({ id: 'ostrel-order' });

/** Reads a stored text. One that the device can't read counts as missing until the next read. */
export function getStoredText(key: string): string | null {
  try {
    return storage.getString(key) ?? null;
  } catch (error) {
    logger.warn(`Reading "${key}" failed`, error);
    return null;
  }
}

/** Stores a text. When the storage is full, the text is lost, but the caller can go on. */
export function setStoredText(key: string, text: string): void {
  attempt(`Storing "${key}"`, () => storage.set(key, text));
}

export function removeStoredText(key: string): void {
  attempt(`Removing "${key}"`, () => storage.remove(key));
}

/** Tells when another window of the browser changes a stored text. On a phone, the app has one window. */
export function onStoredElsewhere(key: string, listener: () => void): void {
  if (Platform.OS !== 'web') return;
  window.addEventListener('storage', (event) => {
    if (event.key?.endsWith(`\\${key}`)) listener();
  });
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
