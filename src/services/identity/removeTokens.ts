import { config } from './config';
import { storedSecrets } from './storedSecrets';

/** Forgets who signed in at the identity provider: requests made from now on carry none of its tokens. */
export async function removeTokens(): Promise<void> {
  await Promise.all([
    storedSecrets.write(config.hybridFlowAccessTokenStorageKey, null),
    storedSecrets.write(config.hybridFlowRefreshTokenStorageKey, null),
    storedSecrets.write(config.embeddedFlowRefreshTokenStorageKey, null),
  ]);
}
