import type { ServerResponse } from 'node:http';

import { addMinutes } from 'date-fns';

import type { Clock } from '../clock.ts';
import type { Rules } from '../control/rules.ts';
import { BadRequest } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import { newCsrfToken } from '../people/csrfToken.ts';

const minutesGood = 5;

/** Stands before the order API. Callers without a token pass; a caller with an unknown token is challenged. */
export class Firewall {
  readonly #clock: Clock;
  readonly #tokens = new Map<string, Date>();

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  issueToken(): string {
    const token = newCsrfToken();
    this.#tokens.set(token, addMinutes(this.#clock.now(), minutesGood));
    return token;
  }

  checkIfWelcome(token: string): boolean {
    const end = this.#tokens.get(token);
    return token === '' || (end !== undefined && end > this.#clock.now());
  }
}

/** Asks the caller for a new token, in place of the order API's answer. */
export function sendChallenge(response: ServerResponse): void {
  const name = 'x-amzn-waf-action';
  response.writeHead(202, { [name]: 'challenge', 'access-control-expose-headers': name }).end();
}

/** Plays the firewall vendor's script, with the functions that it offers to a page. */
const script = `
const { origin } = new URL(document.currentScript.src);
window.AwsWafIntegration = {
  async getToken() {
    const response = await fetch(origin + '/firewall/token');
    if (!response.ok) throw new Error('The firewall gives no token.');
    return (await response.json()).token;
  },
};
`;

export async function answerFirewall(
  response: ServerResponse,
  { pathname }: URL,
  { world, rules }: { world: { firewall: Firewall }; rules: Rules },
): Promise<void> {
  if (await rules.take(pathname)) throw new BadRequest(400, 'Refused, on request.');
  if (pathname === '/firewall/token') return sendJson(response, 200, { token: world.firewall.issueToken() });
  if (pathname !== '/firewall/challenge.js') throw new BadRequest(404, 'The firewall has no such address.');
  response.writeHead(200, { 'content-type': 'text/javascript', 'cache-control': 'no-store' });
  response.end(script);
}
