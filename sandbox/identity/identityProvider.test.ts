/*
 * Checks the provider's three time limits and its single-use codes without a server. Every test
 * gets a fresh provider on its own clock, and moves that clock by minutes instead of waiting.
 */
import { Clock } from '../clock.ts';
import { IdentityProvider } from './identityProvider.ts';

/** A code verifier with its challenge, from the standard's own example. */
const codeVerifier = 'dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk';
const codeChallenge = 'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM';
const app = { clientId: 'order-app', redirectUri: 'ostrel-order://join-or-sign-in' };

let clock: Clock;
let provider: IdentityProvider;

beforeEach(() => {
  // Keeps sendCode, which logs the code, from filling the test output.
  jest.spyOn(console, 'log').mockImplementation();
  clock = new Clock();
  provider = new IdentityProvider(clock);
});
afterEach(() => jest.restoreAllMocks());

it('takes the code that it sent last, once and in time', () => {
  provider.sendCode('ann@example.com');
  const { 'ann@example.com': code = '' } = provider.codes;
  expect(provider.takeCode('bea@example.com', code)).toBe(false);
  // Wrong tries don't use the code up: takeCode deletes it only once address, code and time all
  // fit, so the next line still succeeds.
  expect(provider.takeCode('ann@example.com', `${code}0`)).toBe(false);
  expect(provider.takeCode('ann@example.com', code)).toBe(true);
  expect(provider.takeCode('ann@example.com', code)).toBe(false);

  provider.sendCode('ann@example.com');
  // One minute past the 20 that a mailed code lasts.
  clock.advance(21);
  expect(provider.takeCode('ann@example.com', provider.codes['ann@example.com'] ?? '')).toBe(false);
});

it.each([
  ['the app that asked for it', {}, 0, 'ann@example.com'],
  ['nobody who only saw the code', { codeVerifier: 'guess' }, 0, undefined],
  ['no other app', { clientId: 'other-app' }, 0, undefined],
  ['nobody who comes late', {}, 6, undefined],
])('gives a sign-in to %s', (_, change, minutes, email) => {
  const code = provider.grant('ann@example.com', { ...app, codeChallenge });
  clock.advance(minutes);
  // The change is spread last, so it replaces the right value. In the last row, 6 minutes exceed
  // the 5 that a grant lasts.
  expect(provider.redeem({ ...app, code, codeVerifier, ...change })).toBe(email);
  // The right details fail too, since the first attempt deleted the code whatever its result.
  expect(provider.redeem({ ...app, code, codeVerifier })).toBeUndefined();
});

it('vouches for a person for an hour, and again with the refresh token', () => {
  const { access_token, refresh_token } = provider.issueTokens('ann@example.com');
  expect(provider.emailOfToken(access_token)).toBe('ann@example.com');
  clock.advance(61);
  expect(provider.emailOfToken(access_token)).toBeNull();
  // The refresh token has no end date, so it outlives the access token's 60 minutes.
  expect(provider.emailOf(refresh_token)).toBe('ann@example.com');
});
