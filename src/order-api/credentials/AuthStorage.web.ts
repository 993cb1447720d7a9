import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

const CSRF_KEY = 'csrf-token';

/** A token that the browser couldn't store, and the old text that is still in the storage. */
let unstored: { token: string; found: string | null } | undefined;

/** The session's CSRF token, as on a phone. It is read each time, since another window may have renewed it. */
export const AuthStorage = {
  getToken: async (): Promise<string | null> => {
    const found = getStoredText(CSRF_KEY);
    return unstored && unstored.found === found ? unstored.token : found;
  },
  setToken: async (token: string): Promise<void> => {
    setStoredText(CSRF_KEY, token);
    const found = getStoredText(CSRF_KEY);
    unstored = found === token ? undefined : { token, found };
  },
  deleteToken: async (): Promise<void> => {
    unstored = undefined;
    removeStoredText(CSRF_KEY);
  },
};
