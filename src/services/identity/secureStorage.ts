import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

function markOf(key: string): string {
  return `${key}_IS_STORED`;
}

/**
 * The phone's own storage for secrets. An iPhone keeps it when the app is deleted. So only secrets that this
 * installation has marked as stored count: a new installation must not start with the last customer's sign-in.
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
