import { logger } from '@/common/logger/logger';
import { settleWithin } from '@/services/outside/requests';

import { config } from './config';
import { requestTokens } from './requestTokens';
import { storedSecrets, storeHybridFlowTokens } from './storedTokens';
import { checkIfAccessTokenHasExpired } from './tokenExpiry';

/** The request header with the identity provider's access token, which tells the order API who signs in. */
export const AZURE_API_ACCESS_TOKEN_HEADER = 'ApiAuthorizationToken';

const log = logger.extend('REFRESH API ACCESS TOKENS');

function fail(error: unknown): null {
  log.error('No new access token', error);
  return null;
}

/** How long requests wait for new tokens. A renewal that takes longer still serves later requests. */
const PATIENCE_MS = 4_000;

/** After a failed renewal, requests don't wait for another one during this time, if the old token is still valid. */
const PAUSE_MS = 30_000;

let lastFailure = Number.NEGATIVE_INFINITY;

/**
 * The access token for the next request to the order API, renewed when it is about to expire. Undefined when no
 * customer signed in through the browser; null when no valid token can be had. This never throws.
 */
export async function refreshHybridFlowApiAccessToken(): Promise<string | null | undefined> {
  try {
    const refreshToken = await storedSecrets.read(config.hybridFlowRefreshTokenStorageKey);
    if (!refreshToken) return undefined;
    const old = await getHybridFlowApiAccessToken();
    const hasPaused = Date.now() - lastFailure > PAUSE_MS;
    if (checkIfGood(old, 5) || (checkIfGood(old) && !hasPaused)) return old;

    await settleWithin(PATIENCE_MS, renewStoredTokens(refreshToken));
    // A customer may have signed out or in meanwhile, so the storage is read again.
    if (!(await storedSecrets.read(config.hybridFlowRefreshTokenStorageKey))) return undefined;
    const accessToken = await getHybridFlowApiAccessToken();
    if (accessToken === old) lastFailure = Date.now();
    // When the provider can't be reached, the old token serves while it is valid: the customer stays signed in.
    return checkIfGood(accessToken) ? accessToken : null;
  } catch (error) {
    return fail(error);
  }
}

async function renewStoredTokens(refreshToken: string): Promise<void> {
  const renewed = await refreshAccessTokens(refreshToken).catch(fail);
  // When another customer has signed in meanwhile, these tokens must not be stored.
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
