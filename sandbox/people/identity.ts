import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

/** Made anew at every start, so a token of an earlier run is refused like a forged one. */
const key = randomBytes(32);
const header = encode({ alg: 'HS256', typ: 'JWT' });

function encode(value: unknown): string {
  return Buffer.from(JSON.stringify(value)).toString('base64url');
}

function sign(content: string): string {
  return createHmac('sha256', key).update(content).digest('base64url');
}

/** Issues the identity provider's access token. The app reads its expiry; this server trusts its address. */
export function issueIdentityToken(email: string, expiresAt: Date): string {
  const content = `${header}.${encode({ email, exp: Math.floor(expiresAt.getTime() / 1000) })}`;
  return `${content}.${sign(content)}`;
}

/** Returns the e-mail address in the token; null when the token is unsigned, altered or expired. */
export function readIdentityToken(token: string, now: Date): string | null {
  const [head, payload, signature, ...rest] = token.split('.');
  if (!head || !payload || !signature || rest.length > 0) return null;
  const given = Buffer.from(signature);
  const expected = Buffer.from(sign(`${head}.${payload}`));
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null;
  const { email, exp } = JSON.parse(Buffer.from(payload, 'base64url').toString()) as { email: string; exp: number };
  return exp * 1000 > now.getTime() ? email : null;
}
