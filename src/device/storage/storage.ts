import { createMMKV, useMMKVString } from 'react-native-mmkv';

import { attempt } from '../attempt';

/** The device's key-value storage: it survives a restart, and reads and writes at once. */
export const storage = createMMKV({ id: 'ostrel-order' });

export function getStoredText(key: string): string | null {
  return storage.getString(key) ?? null;
}

/** A full storage loses the text, not the caller's work. */
export function setStoredText(key: string, text: string): void {
  attempt(`Storing "${key}"`, () => storage.set(key, text));
}

export function removeStoredText(key: string): void {
  storage.remove(key);
}

type StoredText = [value: string | null, setValue: (text: string) => void, refetch: () => Promise<string | null>];

/** The text stored under a key, null when there is none. It follows every write, whoever makes it. */
export function useAsyncStorage(key: string): StoredText {
  const [value = null] = useMMKVString(key, storage);
  return [value, (text) => setStoredText(key, text), async () => getStoredText(key)];
}
