import { noop } from '@/common/functions/noop';
import { fetchJson } from '@/services/outside/fetchJson';

import { type BrowserInteraction, browserInteraction } from './browserInteraction';
import { config } from './config';
import { requestTokens } from './requestTokens';
import { storedSecrets } from './storedSecrets';

/** Whom the identity provider vouches for, and by which tokens. */
export interface AccountData {
  apiAccessToken: string;
  apiRefreshToken: string;
  email: string;
}

/** Turns the provider's response to a sign-in, an address of the app with a code, into what the code stands for. */
export async function completeAuthentication(
  responseUrl: string,
  { state, codeVerifier }: BrowserInteraction,
): Promise<AccountData> {
  browserInteraction.end();
  const response = new URL(responseUrl).searchParams;
  const code = response.get('code');
  if (!code || response.get('state') !== state) throw new Error('Failed to fetch an authorization code');
  storedSecrets.write(config.hybridFlowHasActiveAccountStorageKey, 'true').catch(noop);

  const { accessToken, refreshToken } = await requestTokens({
    grant_type: 'authorization_code',
    redirect_uri: config.redirectUri,
    code,
    code_verifier: codeVerifier,
  });
  if (!refreshToken) throw new Error('Failed to fetch access tokens');

  const { email } = await fetchJson<{ email?: string }>(new URL(config.discovery.userInfoEndpoint), {
    Authorization: `Bearer ${accessToken}`,
  });
  if (!email) throw new Error("Failed to fetch user's email");
  return { apiAccessToken: accessToken, apiRefreshToken: refreshToken, email };
}
