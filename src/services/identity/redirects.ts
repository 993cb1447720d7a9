import { getLinkingURL } from 'expo-linking';

import { noop } from '@/common/functions/functions';
import { fetchJson } from '@/services/outside/requests';

import { type BrowserInteraction, browserInteraction } from './browserInteraction';
import { config } from './config';
import { requestTokens } from './requestTokens';
import { storedSecrets } from './storedTokens';

/** Handles the response that opened the app; undefined when its sign-in has ended, or didn't start here. */
export async function handleRedirect(): Promise<AccountData | undefined> {
  const url = getLinkingURL();
  const interaction = await browserInteraction.read();
  return url && interaction ? completeAuthentication(url, interaction) : undefined;
}

interface SystemPath {
  path: string;
  /** Whether the address has started the app. */
  initial: boolean;
}

/** Keeps the router from opening the provider's response to a running app. The sign-in itself waits for it. */
export function redirectSystemPath({ path, initial }: SystemPath): string {
  return !initial && isProviderResponse(path) ? '' : path;
}

/** Whether an address is the identity provider's response to a sign-in, and not a link to the sign-in screen. */
function isProviderResponse(url: string): boolean {
  return url.startsWith(config.redirectUri) && /[?&](code|error)=/.test(url);
}

/** Whether the identity provider's response has opened the app, because the phone had ended it meanwhile. */
export function checkIfShouldHandleRedirectResponse(): boolean {
  return isProviderResponse(getLinkingURL() ?? '');
}

/** The person whom the identity provider has signed in, with their tokens. */
export interface AccountData {
  apiAccessToken: string;
  apiRefreshToken: string;
  email: string;
}

/** Exchanges the provider's response to a sign-in, an address of the app with a code, for the person's tokens. */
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
