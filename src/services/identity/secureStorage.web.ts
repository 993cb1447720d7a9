import { removeStoredText, setStoredText, storage } from '@/device/storage/storage';

/** A browser has no store for secrets: what it keeps for this site is the nearest thing. */
export const secureStorage = {
  async read(key: string): Promise<string | null> {
    // A failure is left to the caller, who would remember a secret that isn't there.
    return storage.getString(key) ?? null;
  },
  async write(key: string, text: string): Promise<void> {
    setStoredText(key, text);
  },
  async remove(key: string): Promise<void> {
    removeStoredText(key);
  },
};
