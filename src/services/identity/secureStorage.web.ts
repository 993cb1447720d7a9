import { removeStoredText, setStoredText, storage } from '@/device/storage/storage';

/** A browser has no storage for secrets, so the site's usual storage is used. */
export const secureStorage = {
  async read(key: string): Promise<string | null> {
    // A failure is thrown, and not taken for a missing secret, which the caller would remember.
    return storage.getString(key) ?? null;
  },
  async write(key: string, text: string): Promise<void> {
    setStoredText(key, text);
  },
  async remove(key: string): Promise<void> {
    removeStoredText(key);
  },
};
