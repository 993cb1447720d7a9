import { noop } from '@/common/functions/functions';

import { config } from './config';
import { secureStorage } from './secureStorage';

/** The secure storage's content, including writes that are still running. So readers don't have to wait for them. */
const known = new Map<string, Promise<string | null>>();

let lastWrite: Promise<void> = Promise.resolve();

export const storedSecrets = {
  read(key: string): Promise<string | null> {
    // A phone's storage can fail for a moment. Without the session's token, the customer would be signed out.
    const secret = known.get(key) ?? secureStorage.read(key).catch(() => secureStorage.read(key));
    known.set(key, secret);
    secret.catch(() => {
      if (known.get(key) === secret) known.delete(key);
    });
    return secret;
  },
  /** Writes a secret; null removes it. The next read already returns it. The promise resolves when it is stored. */
  write(key: string, secret: string | null): Promise<void> {
    known.set(key, Promise.resolve(secret));
    const write = lastWrite.then(() =>
      secret === null ? secureStorage.remove(key) : secureStorage.write(key, secret),
    );
    lastWrite = write.catch(noop);
    return write;
  },
};

/** Stores the embedded sign-in's refresh token. Its access token is for a single request, and is never stored. */
export async function storeEmbeddedFlowTokens({ refreshToken }: Pick<Tokens, 'refreshToken'>): Promise<void> {
  if (refreshToken) await storedSecrets.write(config.embeddedFlowRefreshTokenStorageKey, refreshToken);
}

export interface Tokens {
  accessToken?: string | null;
  refreshToken?: string | null;
}

/** Stores new tokens, which the next requests already use. When one is missing, the stored one stays. */
export async function storeHybridFlowTokens({ accessToken, refreshToken }: Tokens): Promise<void> {
  await Promise.all([
    accessToken && storedSecrets.write(config.hybridFlowAccessTokenStorageKey, accessToken),
    refreshToken && storedSecrets.write(config.hybridFlowRefreshTokenStorageKey, refreshToken),
  ]);
}

/** Deletes the identity provider's tokens. The next requests are already sent without them. */
export async function removeTokens(): Promise<void> {
  await Promise.all([
    storedSecrets.write(config.hybridFlowAccessTokenStorageKey, null),
    storedSecrets.write(config.hybridFlowRefreshTokenStorageKey, null),
    storedSecrets.write(config.embeddedFlowRefreshTokenStorageKey, null),
  ]);
}
