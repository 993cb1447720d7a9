import { config } from './config';
import type { Tokens } from './storedTokens';
import { compareClocks } from './tokenExpiry';

interface TokenAnswer {
  access_token?: string;
  refresh_token?: string;
  expires_in?: number;
  error?: string;
}

/** Requests to the order API wait for a token: a provider that doesn't answer must not hold them up for long. */
const PATIENCE_MS = 10_000;

/** Asks the identity provider for tokens. The grant names the code or token that is exchanged for them. */
export async function requestTokens(grant: Record<string, string>): Promise<Tokens & { accessToken: string }> {
  const response = await fetch(config.discovery.tokenEndpoint, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', Accept: 'application/json' },
    body: new URLSearchParams({ client_id: config.clientId, ...grant }).toString(),
    signal: AbortSignal.timeout(PATIENCE_MS),
  });
  const answer: TokenAnswer = await response.json();
  if (!response.ok || !answer.access_token) {
    throw new Error(`Failed to fetch access tokens: ${response.status} ${answer.error ?? ''}`);
  }
  compareClocks(answer.access_token, answer.expires_in);
  return { accessToken: answer.access_token, refreshToken: answer.refresh_token };
}
