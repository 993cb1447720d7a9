import { config } from './config';
import { storedSecrets } from './storedSecrets';
import type { Tokens } from './storeHybridFlowTokens';

/** The embedded flow's access token is for one request only and is never stored. */
export async function storeEmbeddedFlowTokens({ refreshToken }: Pick<Tokens, 'refreshToken'>): Promise<void> {
  if (refreshToken) await storedSecrets.write(config.embeddedFlowRefreshTokenStorageKey, refreshToken);
}
