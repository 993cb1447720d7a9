import { logger } from '@/common/logger/logger';
import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

const CSRF_KEY = 'csrf-token';
const log = logger.extend('AUTH_STORAGE');

/** The session's CSRF token. It is written at once: a request made right after `setToken` carries the new one. */
export const AuthStorage = {
  async getToken(): Promise<string | null> {
    log.debug('AuthStorage.getToken');
    return getStoredText(CSRF_KEY);
  },
  async setToken(token: string): Promise<void> {
    log.debug('AuthStorage.setToken');
    setStoredText(CSRF_KEY, token);
  },
  async deleteToken(): Promise<void> {
    log.debug('AuthStorage.deleteToken');
    removeStoredText(CSRF_KEY);
  },
};
