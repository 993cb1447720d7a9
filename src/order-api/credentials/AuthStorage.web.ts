import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

const CSRF_KEY = 'csrf-token';

/** As on a phone, but read anew each time: another window may have renewed it. */
export const AuthStorage = {
  getToken: async (): Promise<string | null> => getStoredText(CSRF_KEY),
  setToken: async (token: string): Promise<void> => setStoredText(CSRF_KEY, token),
  deleteToken: async (): Promise<void> => removeStoredText(CSRF_KEY),
};
