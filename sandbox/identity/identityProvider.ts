import { createHash, randomInt, randomUUID } from 'node:crypto';

import { addMinutes } from 'date-fns';

import type { Clock } from '../clock.ts';
import { issueIdentityToken, readIdentityToken } from '../people/identity.ts';

/** Identifies the app that asks for a sign-in. It has to show the same again to exchange the code for tokens. */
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

/** Identifies people by their e-mail address: who can read the code that was sent there, is signed in. */
export class IdentityProvider {
  readonly #clock: Clock;
  readonly #mailedCodes = new Map<string, { code: string; end: Date }>();
  readonly #grants = new Map<string, AppRequest & { email: string; end: Date }>();
  /** The e-mail addresses that are signed in, by the secret that the browser or app holds. */
  readonly #signIns = new Map<string, string>();

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  /** The last code that each e-mail address was sent. */
  get codes(): Record<string, string> {
    return Object.fromEntries([...this.#mailedCodes].map(([email, { code }]) => [email, code]));
  }

  sendCode(email: string): void {
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    this.#mailedCodes.set(email, { code, end: addMinutes(this.#clock.now(), 20) });
    console.log(`The code for ${email} is ${code}.`);
  }

  /** Returns whether the code is right. A code works for one sign-in only. */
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

  /** Issues the authorization code that carries a sign-in from the browser to the app. */
  grant(email: string, request: AppRequest): string {
    const code = randomUUID();
    this.#grants.set(code, { ...request, email, end: addMinutes(this.#clock.now(), 5) });
    return code;
  }

  /** Returns the e-mail address behind a code. A stranger who has seen the code lacks the code verifier. */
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
