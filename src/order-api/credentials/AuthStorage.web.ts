import { logger } from '@/common/logger/logger';
import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

import { getSendable } from './getSendable';

const CSRF_KEY = 'csrf-token';

/** It never writes the token itself. */
const log = logger.extend('AUTH_STORAGE');

/** The session's CSRF token, as on a phone. It is read each time, since another window may have renewed it. */
export const AuthStorage = {
  async getToken(): Promise<string | null> {
    log.debug('AuthStorage.getToken');
    return getSendable(getStoredText(CSRF_KEY));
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
