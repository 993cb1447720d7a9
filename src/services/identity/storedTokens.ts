import { noop } from '@/common/functions/functions';

import { config } from './config';
import { secureStorage } from './secureStorage';

/** What secure storage holds, or will hold once the writes under way are done: no reader has to wait for them. */
const known = new Map<string, Promise<string | null>>();

let lastWrite: Promise<void> = Promise.resolve();

export const storedSecrets = {
  read(key: string): Promise<string | null> {
    // A phone's store can fail for a moment. Without the session's token its customer would be signed out.
    const secret = known.get(key) ?? secureStorage.read(key).catch(() => secureStorage.read(key));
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

/** The embedded flow's access token is for one request only and is never stored. */
export async function storeEmbeddedFlowTokens({ refreshToken }: Pick<Tokens, 'refreshToken'>): Promise<void> {
  if (refreshToken) await storedSecrets.write(config.embeddedFlowRefreshTokenStorageKey, refreshToken);
}

export interface Tokens {
  accessToken?: string | null;
  refreshToken?: string | null;
}

/** A token that is missing leaves the stored one in place. Requests made from now on carry the new ones. */
export async function storeHybridFlowTokens({ accessToken, refreshToken }: Tokens): Promise<void> {
  await Promise.all([
    accessToken && storedSecrets.write(config.hybridFlowAccessTokenStorageKey, accessToken),
    refreshToken && storedSecrets.write(config.hybridFlowRefreshTokenStorageKey, refreshToken),
  ]);
}

/** Forgets who signed in at the identity provider: requests made from now on carry none of its tokens. */
export async function removeTokens(): Promise<void> {
  await Promise.all([
    storedSecrets.write(config.hybridFlowAccessTokenStorageKey, null),
    storedSecrets.write(config.hybridFlowRefreshTokenStorageKey, null),
    storedSecrets.write(config.embeddedFlowRefreshTokenStorageKey, null),
  ]);
}
