import { logger } from '@/common/logger/logger';

import { checkIfAccessTokenHasExpired } from './checkIfAccessTokenHasExpired';
import { config } from './config';
import { getHybridFlowApiAccessToken } from './getHybridFlowApiAccessToken';
import { refreshAccessTokens } from './refreshAccessTokens';
import { storedSecrets } from './storedSecrets';
import { storeHybridFlowTokens } from './storeHybridFlowTokens';

const log = logger.extend('REFRESH API ACCESS TOKENS');

function fail(error: unknown): null {
  log.error('No new access token', error);
  return null;
}

/**
 * The access token for the next request to the order API, renewed when it is about to expire. Nothing when nobody
 * signed in through the browser flow; null when there is no good token to be had. It never rejects.
 */
export async function refreshHybridFlowApiAccessToken(): Promise<string | null | undefined> {
  try {
    const refreshToken = await storedSecrets.read(config.hybridFlowRefreshTokenStorageKey);
    if (!refreshToken) return undefined;
    const accessToken = await getHybridFlowApiAccessToken();
    const isGoodFor = (safeGuardMinutes: number) =>
      accessToken !== undefined && !checkIfAccessTokenHasExpired({ accessToken, safeGuardMinutes });
    if (isGoodFor(5)) return accessToken;

    const renewed = await refreshAccessTokens(refreshToken).catch(fail);
    // Whoever signed out or in meanwhile must not get the previous person's tokens back.
    const isSamePerson = (await storedSecrets.read(config.hybridFlowRefreshTokenStorageKey)) === refreshToken;
    if (!isSamePerson) return await refreshHybridFlowApiAccessToken();
    // A provider out of reach signs nobody out as long as the old token is good.
    if (!renewed) return isGoodFor(0) ? accessToken : null;

    await storeHybridFlowTokens({ accessToken: renewed.apiAccessToken, refreshToken: renewed.apiRefreshToken });
    return renewed.apiAccessToken;
  } catch (error) {
    return fail(error);
  }
}
