import { CryptoDigestAlgorithm, CryptoEncoding, digestStringAsync } from 'expo-crypto';

import type { BrowserInteraction } from './browserInteraction';
import { config } from './config';

interface Options {
  /** Whether to ask who it is even when the browser still knows somebody. */
  isAskedAnew: boolean;
}

/** The provider's page that asks a person to sign in and sends the app a code, of use only with the code verifier. */
export async function getAuthorizationUrl(
  { state, codeVerifier }: BrowserInteraction,
  { isAskedAnew }: Options,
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
