import { logger } from '@/common/logger/logger';
import { settleWithin } from '@/services/outside/requests';

import { config } from './config';
import { requestTokens } from './requestTokens';
import { storedSecrets, storeHybridFlowTokens } from './storedTokens';
import { checkIfAccessTokenHasExpired } from './tokenExpiry';

/** The request header that tells the order API who signs in, as the identity provider's bare access token. */
export const AZURE_API_ACCESS_TOKEN_HEADER = 'ApiAuthorizationToken';

const log = logger.extend('REFRESH API ACCESS TOKENS');

function fail(error: unknown): null {
  log.error('No new access token', error);
  return null;
}

/** Requests wait for a renewal no longer; it may still come to its end, for the next ones. */
const PATIENCE_MS = 4_000;

/** While the old token is good, a provider that failed or was silent is not waited for at every request. */
const PAUSE_MS = 30_000;

let lastFailure = Number.NEGATIVE_INFINITY;

/**
 * The access token for the next request to the order API, renewed when it is about to expire. Nothing when nobody
 * signed in through the browser flow; null when there is no good token to be had. It never rejects.
 */
export async function refreshHybridFlowApiAccessToken(): Promise<string | null | undefined> {
  try {
    const refreshToken = await storedSecrets.read(config.hybridFlowRefreshTokenStorageKey);
    if (!refreshToken) return undefined;
    const old = await getHybridFlowApiAccessToken();
    const hasPaused = Date.now() - lastFailure > PAUSE_MS;
    if (checkIfGood(old, 5) || (checkIfGood(old) && !hasPaused)) return old;

    await settleWithin(PATIENCE_MS, renewStoredTokens(refreshToken));
    // Somebody may have signed out or in meanwhile: theirs is the token that counts.
    if (!(await storedSecrets.read(config.hybridFlowRefreshTokenStorageKey))) return undefined;
    const accessToken = await getHybridFlowApiAccessToken();
    if (accessToken === old) lastFailure = Date.now();
    // A provider out of reach signs nobody out as long as the old token is good.
    return checkIfGood(accessToken) ? accessToken : null;
  } catch (error) {
    return fail(error);
  }
}

async function renewStoredTokens(refreshToken: string): Promise<void> {
  const renewed = await refreshAccessTokens(refreshToken).catch(fail);
  // Whoever signed out or in meanwhile must not get the previous person's tokens back.
  const isSamePerson = (await storedSecrets.read(config.hybridFlowRefreshTokenStorageKey)) === refreshToken;
  if (!renewed || !isSamePerson) return;
  await storeHybridFlowTokens({ accessToken: renewed.apiAccessToken, refreshToken: renewed.apiRefreshToken });
}

function checkIfGood(accessToken: string | undefined, safeGuardMinutes = 0): accessToken is string {
  return accessToken !== undefined && !checkIfAccessTokenHasExpired({ accessToken, safeGuardMinutes });
}

export async function getHybridFlowApiAccessToken(): Promise<string | undefined> {
  return (await storedSecrets.read(config.hybridFlowAccessTokenStorageKey)) ?? undefined;
}

interface RefreshedTokens {
  apiAccessToken: string;
  /** Only when the provider replaces the old one. */
  apiRefreshToken?: string | null;
}

export async function refreshAccessTokens(refreshToken: string): Promise<RefreshedTokens> {
  const tokens = await requestTokens({
    grant_type: 'refresh_token',
    refresh_token: refreshToken,
    scope: config.scopes.apiLoginRequest.scopes.join(' '),
  });
  return { apiAccessToken: tokens.accessToken, apiRefreshToken: tokens.refreshToken };
}
