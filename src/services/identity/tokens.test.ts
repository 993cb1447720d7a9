/*
 * Checks how tokens are stored, renewed and handed out, with a mock in place of fetch as the
 * identity provider. A test stores tokens, sets the provider's next answer, asks for a token and
 * compares what comes back. Stored tokens and the mock's answers would carry over to the next
 * test, so both are emptied before each one. Some tests also move a fake clock, because expiry,
 * the wait for an answer and the pause after a failure depend on time.
 */
import { config } from './config';
import { getHybridFlowApiAccessToken, refreshHybridFlowApiAccessToken } from './refreshTokens';
import { secureStorage } from './secureStorage';
import { removeTokens, storedSecrets, storeHybridFlowTokens } from './storedTokens';

/** An access token in the provider's format. Only its expiry matters here. */
function tokenFor(minutes: number, person = 'Ann'): string {
  // The exp claim is in whole seconds, which readExpiry multiplies by 1000. The odd characters in
  // the name matter: after "Ann ", the bytes of "ÿ?" become "w78_" in base64url. Unless "_" is
  // turned back into "/", atob throws and the token counts as expired.
  const claims = { exp: Math.floor(Date.now() / 1000) + minutes * 60, name: `${person} ÿ?>` };
  const base64 = Buffer.from(JSON.stringify(claims)).toString('base64url');
  // Only the middle part is decoded for the expiry, so the other two can be plain words.
  return `header.${base64}.signature`;
}

const provider = jest.fn();

function answer(tokens: object, status = 200) {
  return { ok: status === 200, status, json: async () => tokens };
}

beforeEach(async () => {
  await removeTokens();
  // Also drops implementations that a test left behind, and sets the count of calls back to zero.
  provider.mockReset();
  globalThis.fetch = provider;
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('gives nothing, and asks for nothing, without a stored sign-in', async () => {
  // The access token is good for an hour, yet the result is undefined: without a refresh token,
  // nobody counts as signed in.
  await storeHybridFlowTokens({ accessToken: tokenFor(60) });
  expect(await refreshHybridFlowApiAccessToken()).toBeUndefined();
  expect(provider).not.toHaveBeenCalled();
});

it('renews a token that expires within 5 minutes, and keeps both new ones', async () => {
  // Six and four minutes lie on either side of the limit of five, so the first token is returned
  // without a request and the second leads to one.
  const good = tokenFor(6);
  await storeHybridFlowTokens({ accessToken: good, refreshToken: 'first' });
  expect(await refreshHybridFlowApiAccessToken()).toBe(good);
  expect(provider).not.toHaveBeenCalled();

  // Leaves out the refresh token, so 'first' must survive this call. The request below proves that
  // it did.
  await storeHybridFlowTokens({ accessToken: tokenFor(4) });
  const renewed = tokenFor(60);
  provider.mockResolvedValueOnce(answer({ access_token: renewed, refresh_token: 'second' }));
  expect(await refreshHybridFlowApiAccessToken()).toBe(renewed);
  const [address, request] = provider.mock.calls[0];
  expect(address).toBe(config.discovery.tokenEndpoint);
  expect(Object.fromEntries(new URLSearchParams(request.body))).toMatchObject({
    grant_type: 'refresh_token',
    refresh_token: 'first',
  });
  expect(await secureStorage.read(config.hybridFlowRefreshTokenStorageKey)).toBe('second');
  expect(await secureStorage.read(config.hybridFlowAccessTokenStorageKey)).toBe(renewed);
});

it.each([
  ['is out of reach', () => Promise.reject(new Error('Network request failed'))],
  ['refuses', async () => answer({ error: 'invalid_grant' }, 400)],
])('keeps the stored tokens when the provider %s, and uses the old one while it is good', async (_, respond) => {
  provider.mockImplementation(respond);
  // Three minutes are few enough to try a renewal, but the token still works, so it is the
  // fallback when that fails.
  const old = tokenFor(3);
  await storeHybridFlowTokens({ accessToken: old, refreshToken: 'first' });
  expect(await refreshHybridFlowApiAccessToken()).toBe(old);

  // An expired token is no fallback. The result is then null, unlike the undefined of a missing
  // sign-in, and the token stays in storage.
  const expired = tokenFor(-1);
  await storeHybridFlowTokens({ accessToken: expired });
  expect(await refreshHybridFlowApiAccessToken()).toBeNull();
  expect(await getHybridFlowApiAccessToken()).toBe(expired);
});

it('waits a few seconds for a silent provider, and takes its late tokens for the next requests', async () => {
  jest.useFakeTimers();
  // Skips the pause after a failed renewal.
  jest.advanceTimersByTime(60_000);
  let answerLate = (_: object) => {};
  // The promise stays open until answerLate is called. Its executor runs at once, so answerLate is
  // already the real resolver on the next line.
  provider.mockReturnValue(new Promise((resolve) => (answerLate = resolve)));
  const old = tokenFor(3);
  const renewed = tokenFor(60);
  await storeHybridFlowTokens({ accessToken: old, refreshToken: 'first' });

  // Not awaited yet: the wait ends only when the fake clock moves, so awaiting here would hang.
  const token = refreshHybridFlowApiAccessToken();
  await jest.advanceTimersByTimeAsync(4_000);
  expect(await token).toBe(old);
  // The clock stands still here, so a second request must get the old token without a wait of its
  // own. The single call counted below shows that it asks for nothing either.
  expect(await refreshHybridFlowApiAccessToken()).toBe(old);
  answerLate(answer({ access_token: renewed }));
  await jest.advanceTimersByTimeAsync(1);
  expect(await refreshHybridFlowApiAccessToken()).toBe(renewed);
  expect(provider).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

it('keeps a new token while the clock is hours ahead, and renews it in time once the clock is set right', async () => {
  jest.useFakeTimers();
  const hour = 60 * 60_000;
  const provide = (accessToken: string) =>
    provider.mockResolvedValueOnce(answer({ access_token: accessToken, expires_in: 3600 }));
  const first = tokenFor(60);
  const now = Date.now();
  // The device is now two hours ahead. The first token expires at now + 1 h and is valid for 1 h,
  // so the clock error comes out as 1 h - 1 h - 2 h = -2 h.
  jest.setSystemTime(now + 2 * hour);
  await storeHybridFlowTokens({ refreshToken: 'first' });
  provide(first);
  expect(await refreshHybridFlowApiAccessToken()).toBe(first);
  // By the provider's clock, 0.9 hours or 54 minutes have passed. Six minutes remain, just more
  // than the limit of five.
  jest.setSystemTime(now + 2.9 * hour);
  expect(await refreshHybridFlowApiAccessToken()).toBe(first);
  expect(provider).toHaveBeenCalledTimes(1);

  // This is earlier than the moment of the measurement, so the clock error is dropped. The first
  // token expires at this very time and has to be renewed.
  jest.setSystemTime(now + hour);
  const second = tokenFor(60);
  provide(second);
  expect(await refreshHybridFlowApiAccessToken()).toBe(second);
  jest.useRealTimers();
});

it('never gives the tokens of a customer who signed out or was replaced while they were renewed', async () => {
  await storeHybridFlowTokens({ accessToken: tokenFor(-1), refreshToken: 'of Ann' });
  // The name keeps this token different from one made for Ann in the same second.
  const ofBea = tokenFor(60, 'Bea');
  provider.mockImplementationOnce(async () => {
    removeTokens();
    return answer({ access_token: tokenFor(60, 'Ann'), refresh_token: 'of Ann, again' });
  });
  expect(await refreshHybridFlowApiAccessToken()).toBeUndefined();

  await storeHybridFlowTokens({ accessToken: tokenFor(-1), refreshToken: 'of Ann' });
  // Here the renewal for Ann fails after Bea has signed in. The result must be Bea's token, not
  // null.
  provider.mockImplementationOnce(() => {
    storeHybridFlowTokens({ accessToken: ofBea, refreshToken: 'of Bea' });
    return Promise.reject(new Error('Network request failed'));
  });
  expect(await refreshHybridFlowApiAccessToken()).toBe(ofBea);
});

it('reads once more what could not be read', async () => {
  await secureStorage.write('TOKEN', 'kept');
  // Only the first read fails. After it, the spy passes calls on to the real storage.
  jest.spyOn(secureStorage, 'read').mockRejectedValueOnce(new Error('Could not decrypt'));
  expect(await storedSecrets.read('TOKEN')).toBe('kept');
});

it('carries new tokens at once, before they are stored', async () => {
  let finishWriting = () => {};
  jest.spyOn(secureStorage, 'write').mockReturnValue(new Promise((resolve) => (finishWriting = resolve)));
  const accessToken = tokenFor(60);
  // Awaiting this here would never end, because the write finishes only when finishWriting is
  // called.
  const stored = storeHybridFlowTokens({ accessToken, refreshToken: 'first' });
  expect(await refreshHybridFlowApiAccessToken()).toBe(accessToken);
  finishWriting();
  jest.restoreAllMocks();
  await stored;
});
