import { useMMKVString } from 'react-native-mmkv';

import { getStoredText } from './getStoredText';
import { setStoredText } from './setStoredText';
import { storage } from './storage';

type StoredText = [value: string | null, setValue: (text: string) => void, refetch: () => Promise<string | null>];

/** The text stored under a key, null when there is none. It follows every write, whoever makes it. */
export function useAsyncStorage(key: string): StoredText {
  const [value = null] = useMMKVString(key, storage);
  return [value, (text) => setStoredText(key, text), async () => getStoredText(key)];
}
