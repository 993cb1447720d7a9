import { config } from './config';
import { storedSecrets } from './storedSecrets';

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
