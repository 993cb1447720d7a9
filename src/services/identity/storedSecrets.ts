import { noop } from '@/common/functions/noop';

import { secureStorage } from './secureStorage';

/** What secure storage holds, or will hold once the writes under way are done: no reader has to wait for them. */
const known = new Map<string, Promise<string | null>>();
let lastWrite: Promise<void> = Promise.resolve();

export const storedSecrets = {
  read(key: string): Promise<string | null> {
    const secret = known.get(key) ?? secureStorage.read(key);
    known.set(key, secret);
    secret.catch(() => {
      if (known.get(key) === secret) known.delete(key);
    });
    return secret;
  },
  /** Null removes the secret. The next read already gives the new one; the promise tells when it is stored. */
  write(key: string, secret: string | null): Promise<void> {
    known.set(key, Promise.resolve(secret));
    const write = lastWrite.then(() =>
      secret === null ? secureStorage.remove(key) : secureStorage.write(key, secret),
    );
    lastWrite = write.catch(noop);
    return write;
  },
};
