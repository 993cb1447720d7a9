import { attempt } from '@/device/attempt';
import { storedSecrets } from '@/services/identity/storedTokens';

const CSRF_KEY = 'csrf-token';

async function write(token: string | null): Promise<void> {
  await attempt('Storing the session', () => storedSecrets.write(CSRF_KEY, token));
}

/** The session's CSRF token. It counts at once: a request made right after `setToken` carries the new one. */
export const AuthStorage = {
  getToken: (): Promise<string | null> => storedSecrets.read(CSRF_KEY),
  setToken: (token: string): Promise<void> => write(token),
  deleteToken: (): Promise<void> => write(null),
};
