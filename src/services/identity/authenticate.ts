import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync } from 'expo-crypto';

import { type BrowserInteraction, browserInteraction } from './browserInteraction';
import { config } from './config';
import { endProviderSession } from './endProviderSession';
import { openBrowserSession } from './openBrowserSession';
import { type AccountData, completeAuthentication } from './redirects';
import { storedSecrets } from './storedTokens';

interface Options {
  /** Signs in without the accounts that the browser remembers, or makes the provider ask for the account again. */
  shouldPreferEphemeralSession?: boolean;
}

/** Has a person sign in, or join, on the identity provider's pages in the browser. */
export async function authenticate({ shouldPreferEphemeralSession = false }: Options = {}): Promise<AccountData> {
  const mayBeRemembered = !shouldPreferEphemeralSession;
  if (mayBeRemembered && (await storedSecrets.read(config.hybridFlowHasActiveAccountStorageKey))) {
    const { type } = await endProviderSession(config.redirectUri);
    if (type === 'cancel') throw new Error('User canceled stale session removal process');
  }

  const interaction = browserInteraction.begin();
  const url = await getAuthorizationUrl(interaction, { isAskedAnew: shouldPreferEphemeralSession });
  const result = await openBrowserSession(url, config.redirectUri, {
    preferEphemeralSession: shouldPreferEphemeralSession,
  });
  if (result.type === 'cancel') throw new Error('User has canceled auth flow');
  if (result.type !== 'success' || !result.url) throw new Error('Failed to fetch an authorization code');
  return completeAuthentication(result.url, interaction);
}

interface getAuthorizationUrlOptions {
  /** Whether the provider asks for the account even when the browser remembers one. */
  isAskedAnew: boolean;
}

/** The address of the provider's sign-in page. It sends the app a code, which works only with the code verifier. */
async function getAuthorizationUrl(
  { state, codeVerifier }: BrowserInteraction,
  { isAskedAnew }: getAuthorizationUrlOptions,
): Promise<string> {
  const challenge = await digestStringAsync(CryptoDigestAlgorithm.SHA256, codeVerifier, {
    encoding: CryptoEncoding.BASE64,
  });
  const query = new URLSearchParams({
    client_id: config.clientId,
    response_type: 'code',
    redirect_uri: config.redirectUri,
    scope: config.scopes.apiLoginRequest.scopes.join(' '),
    state,
    code_challenge: challenge.replaceAll('+', '-').replaceAll('/', '_').replace('=', ''),
    code_challenge_method: 'S256',
    ...(isAskedAnew && { prompt: 'login' }),
  });
  return `${config.discovery.authorizationEndpoint}?${query}`;
}
