import { createHash } from 'node:crypto';
import { getLinkingURL } from 'expo-linking';

import { authenticate } from './authenticate';
import { browserInteraction } from './browserInteraction';
import { config } from './config';
import { openBrowserSession } from './openBrowserSession';
import { checkIfShouldHandleRedirectResponse, handleRedirect, redirectSystemPath } from './redirects';
import { storedSecrets } from './storedTokens';

jest.mock('./openBrowserSession', () => ({ openBrowserSession: jest.fn() }));
jest.mock('expo-crypto', () => {
  const { createHash: hash, randomUUID } = jest.requireActual<typeof import('node:crypto')>('node:crypto');
  return {
    CryptoDigestAlgorithm: { SHA256: 'sha256' },
    CryptoEncoding: { BASE64: 'base64' },
    randomUUID,
    digestStringAsync: async (algorithm: string, text: string) => hash(algorithm).update(text).digest('base64'),
  };
});
jest.mock('expo-linking', () => ({
  createURL: (path: string) => `ostrel-order://${path}`,
  getLinkingURL: jest.fn(() => null),
}));

const ann = { apiAccessToken: 'access', apiRefreshToken: 'refresh', email: 'ann@example.com' };

const visit = jest.mocked(openBrowserSession);
const provider = jest.fn();
let tokens: object;
let userInfo: object;

/** The provider's answer to a sign-in, as an address of the app. */
function respondTo(url: string): string {
  return `${config.redirectUri}?code=secret&state=${new URL(url).searchParams.get('state')}`;
}

function readMark(): Promise<string | null> {
  return storedSecrets.read(config.hybridFlowHasActiveAccountStorageKey);
}

beforeEach(async () => {
  await storedSecrets.write(config.hybridFlowHasActiveAccountStorageKey, null);
  tokens = { access_token: 'access', refresh_token: 'refresh' };
  userInfo = { email: 'ann@example.com' };
  provider.mockReset().mockImplementation(async (address: string) => ({
    ok: true,
    json: async () => (address === config.discovery.tokenEndpoint ? tokens : userInfo),
  }));
  globalThis.fetch = provider;
  visit.mockReset().mockImplementation(async (url) => ({ type: 'success', url: respondTo(url) }));
});

it('exchanges the code for tokens, with the verifier that only this app has', async () => {
  expect(await authenticate()).toEqual(ann);

  const request = new URL(visit.mock.lastCall?.[0] ?? '').searchParams;
  const exchange = new URLSearchParams(provider.mock.calls[0]?.[1].body);
  const challenge = createHash('sha256').update(exchange.get('code_verifier') ?? '');
  expect(request.get('code_challenge')).toBe(challenge.digest('base64url'));
  expect(exchange.get('code')).toBe('secret');
  expect(provider.mock.calls[1]?.[1].headers).toEqual({ Authorization: 'Bearer access' });
  expect(await readMark()).toBe('true');
});

it.each([
  ['the person cancels', { type: 'cancel' }, 'User has canceled auth flow'],
  ['the browser is closed', { type: 'dismiss' }, 'Failed to fetch an authorization code'],
  [
    'somebody else’s response comes',
    { type: 'success', url: `${config.redirectUri}?code=theirs&state=theirs` },
    'Failed to fetch an authorization code',
  ],
])('fails, and asks for no tokens, when %s', async (_, result, message) => {
  visit.mockResolvedValue(result);
  await expect(authenticate()).rejects.toThrow(message);
  expect(provider).not.toHaveBeenCalled();
  expect(await readMark()).toBeNull();
});

it('fails without a refresh token, and without an e-mail address', async () => {
  userInfo = {};
  await expect(authenticate()).rejects.toThrow("Failed to fetch user's email");
  tokens = { access_token: 'access' };
  await expect(authenticate()).rejects.toThrow('Failed to fetch access tokens');
});

it.each([
  ['success', 2, null],
  ['dismiss', 2, 'true'],
  ['cancel', 1, 'true'],
])('has the browser forget an earlier person first; after "%s" it opens %i pages', async (type, pages, mark) => {
  await storedSecrets.write(config.hybridFlowHasActiveAccountStorageKey, 'true');
  visit.mockResolvedValueOnce({ type }).mockResolvedValueOnce({ type: 'cancel' });
  await expect(authenticate()).rejects.toThrow(/cancel/);
  expect(visit.mock.calls[0]?.[0]).toBe(
    `${config.discovery.endSessionEndpoint}?post_logout_redirect_uri=${config.redirectUri}`,
  );
  expect(visit).toHaveBeenCalledTimes(pages);
  expect(await readMark()).toBe(mark);
});

it('leaves an earlier person alone in a session of its own, and has the provider ask anew', async () => {
  await storedSecrets.write(config.hybridFlowHasActiveAccountStorageKey, 'true');
  await authenticate({ shouldPreferEphemeralSession: true });
  expect(visit).toHaveBeenCalledTimes(1);
  expect(new URL(visit.mock.lastCall?.[0] ?? '').searchParams.get('prompt')).toBe('login');
});

it('handles, once, a response that opens the app after the phone had ended it', async () => {
  expect(checkIfShouldHandleRedirectResponse()).toBe(false);
  const { state } = browserInteraction.begin();
  const path = `${config.redirectUri}?code=secret&state=${state}`;
  jest.mocked(getLinkingURL).mockReturnValue(path);

  expect(redirectSystemPath({ path, initial: true })).toBe(path);
  expect(checkIfShouldHandleRedirectResponse()).toBe(true);
  expect(await handleRedirect()).toEqual(ann);
  expect(await handleRedirect()).toBeUndefined();
});

it('has the router follow links to the sign-in, but no response that a running sign-in waits for', () => {
  const link = `${config.redirectUri}?redirect=/bag`;
  expect(redirectSystemPath({ path: link, initial: false })).toBe(link);
  expect(redirectSystemPath({ path: `${config.redirectUri}?error=access_denied`, initial: false })).toBe('');
});
