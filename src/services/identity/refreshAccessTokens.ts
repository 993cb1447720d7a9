import { config } from './config';
import { requestTokens } from './requestTokens';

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
