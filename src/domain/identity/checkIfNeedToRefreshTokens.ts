import { checkIfAccessTokenHasExpired } from '@/services/identity/tokenExpiry';

/** Whether to renew the token first. It must last until the customer has filled in the join form. */
export function checkIfNeedToRefreshTokens(accessToken?: string): boolean {
  return !accessToken || checkIfAccessTokenHasExpired({ accessToken, safeGuardMinutes: 5 });
}
