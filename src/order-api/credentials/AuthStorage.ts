import { logger } from '@/common/logger/logger';
import { attempt } from '@/device/attempt';
import { storedSecrets } from '@/services/identity/storedTokens';

import { getSendable } from './getSendable';

const CSRF_KEY = 'csrf-token';

/** It never writes the token itself. */
const log = logger.extend('AUTH_STORAGE');

async function write(token: string | null): Promise<void> {
  await attempt('Storing the session', () => storedSecrets.write(CSRF_KEY, token));
}

/** The session's CSRF token. It counts at once: a request made right after `setToken` carries the new one. */
export const AuthStorage = {
  async getToken(): Promise<string | null> {
    log.debug('AuthStorage.getToken');
    return getSendable(await storedSecrets.read(CSRF_KEY));
  },
  setToken(token: string): Promise<void> {
    log.debug('AuthStorage.setToken');
    return write(token);
  },
  deleteToken(): Promise<void> {
    log.debug('AuthStorage.deleteToken');
    return write(null);
  },
};
