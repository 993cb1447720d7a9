import { checkIfAccessTokenHasExpired } from '@/services/identity/tokenExpiry';

/** Filling the join form takes a while: a token that would not last until the account is made is renewed first. */
export function checkIfNeedToRefreshTokens(accessToken?: string): boolean {
  return !accessToken || checkIfAccessTokenHasExpired({ accessToken, safeGuardMinutes: 5 });
}
