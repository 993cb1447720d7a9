import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

function markOf(key: string): string {
  return `${key}_IS_STORED`;
}

/**
 * The phone's own store for secrets. iOS keeps it when the app is deleted, so only what this installation has marked
 * as stored counts: a new one must not begin as the person who had the app before.
 */
export const secureStorage = {
  async read(key: string): Promise<string | null> {
    return getStoredText(markOf(key)) === null ? null : getItemAsync(key);
  },
  async write(key: string, text: string): Promise<void> {
    await setItemAsync(key, text);
    setStoredText(markOf(key), 'true');
  },
  async remove(key: string): Promise<void> {
    removeStoredText(markOf(key));
    await deleteItemAsync(key);
  },
};
