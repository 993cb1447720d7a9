import { createHash, randomInt, randomUUID } from 'node:crypto';

import { addMinutes } from 'date-fns';

import type { Clock } from '../clock.ts';
import { issueIdentityToken, readIdentityToken } from '../people/identity.ts';

/** What the app that asked for a sign-in shows again when it exchanges its authorization code for tokens. */
interface AppRequest {
  clientId: string;
  redirectUri: string;
  codeChallenge: string;
}

interface Exchange extends Omit<AppRequest, 'codeChallenge'> {
  code: string;
  codeVerifier: string;
}

const tokenMinutes = 60;

/** Knows people by their e-mail address alone, and vouches for whoever reads the mail that goes there. */
export class IdentityProvider {
  readonly #clock: Clock;
  readonly #mailedCodes = new Map<string, { code: string; end: Date }>();
  readonly #grants = new Map<string, AppRequest & { email: string; end: Date }>();
  /** Who is signed in, by the secret that a browser or an app holds. */
  readonly #signIns = new Map<string, string>();

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  /** The code that each address was sent last. */
  get codes(): Record<string, string> {
    return Object.fromEntries([...this.#mailedCodes].map(([email, { code }]) => [email, code]));
  }

  sendCode(email: string): void {
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    this.#mailedCodes.set(email, { code, end: addMinutes(this.#clock.now(), 20) });
    console.log(`The code for ${email} is ${code}.`);
  }

  /** Whether it is the right one. It is good for one sign-in. */
  takeCode(email: string, code: string): boolean {
    const mailed = this.#mailedCodes.get(email);
    return mailed?.code === code && mailed.end > this.#clock.now() && this.#mailedCodes.delete(email);
  }

  signIn(email: string): string {
    const secret = randomUUID();
    this.#signIns.set(secret, email);
    return secret;
  }

  emailOf(secret: string): string | undefined {
    return this.#signIns.get(secret);
  }

  signOut(secret: string): void {
    this.#signIns.delete(secret);
  }

  /** The authorization code that takes a sign-in from the browser to the app. */
  grant(email: string, request: AppRequest): string {
    const code = randomUUID();
    this.#grants.set(code, { ...request, email, end: addMinutes(this.#clock.now(), 5) });
    return code;
  }

  /** Whom the authorization code stands for. Whoever else has seen it doesn't know the challenge's verifier. */
  redeem({ code, codeVerifier, clientId, redirectUri }: Exchange): string | undefined {
    const grant = this.#grants.get(code);
    this.#grants.delete(code);
    const isSameApp = grant?.clientId === clientId && grant.redirectUri === redirectUri;
    const challenge = createHash('sha256').update(codeVerifier).digest('base64url');
    return isSameApp && grant.codeChallenge === challenge && grant.end > this.#clock.now() ? grant.email : undefined;
  }

  issueTokens(email: string) {
    return {
      token_type: 'Bearer',
      expires_in: tokenMinutes * 60,
      access_token: issueIdentityToken(email, addMinutes(this.#clock.now(), tokenMinutes)),
      refresh_token: this.signIn(email),
    };
  }

  emailOfToken(accessToken: string): string | null {
    return readIdentityToken(accessToken, this.#clock.now());
  }
}
