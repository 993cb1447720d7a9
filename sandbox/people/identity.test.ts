/*
 * Checks that an identity token yields its e-mail address only while it is unaltered and
 * unexpired. The tampered cases reuse parts of genuine tokens: one puts a signature under another
 * payload, the other declares no algorithm and leaves the signature empty.
 */
import { issueIdentityToken, readIdentityToken } from './identity.ts';

const now = new Date('2026-03-04T17:00:00Z');
/**
 * Serves as the expiry and as the reading time of the second case, so a token must already fail at
 * the exact moment it expires.
 */
const inAnHour = new Date('2026-03-04T18:00:00Z');
const token = issueIdentityToken('new@example.com', inAnHour);
const [header, payload, signature] = token.split('.');
const [, otherPayload] = issueIdentityToken('regular@example.com', inAnHour).split('.');
const unsignedHeader = Buffer.from('{"alg":"none","typ":"JWT"}').toString('base64url');

test.each([
  ['a valid token', token, now, 'new@example.com'],
  ['an expired one', token, inAnHour, null],
  ['one with another payload', `${header}.${otherPayload}.${signature}`, now, null],
  ['one without a signature', `${unsignedHeader}.${payload}.`, now, null],
  ['another text', 'regular@example.com', now, null],
  ['no token', '', now, null],
])('%s', (_, text, at, email) => {
  expect(readIdentityToken(text, at)).toBe(email);
});
