import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

/** A browser has no store for secrets: what it keeps for this site is the nearest thing. */
export const secureStorage = {
  async read(key: string): Promise<string | null> {
    return getStoredText(key);
  },
  async write(key: string, text: string): Promise<void> {
    setStoredText(key, text);
  },
  async remove(key: string): Promise<void> {
    removeStoredText(key);
  },
};
