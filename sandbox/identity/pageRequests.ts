/*
 * Serves the provider's own pages: sendCode mails a code, checkCode trades it for a cookie and
 * tokens, and signOut forgets the browser. The two sign-in steps share readFields, so both look
 * the code up under the same spelling of the address.
 */
import { BadRequest, readJson } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import { browserCookie } from './browserCookie.ts';
import type { Visit } from './Visit.ts';

async function readFields({ request }: Visit): Promise<{ email: string; code: string }> {
  const { email = '', code = '' } = (await readJson(request)) as Record<string, unknown>;
  // Whoever copies a code often takes a blank along.
  return { email: String(email).trim().toLowerCase(), code: String(code).replaceAll(/\s/g, '') };
}

/** What the provider's own pages ask for. */
export const pageRequests = {
  async sendCode(visit: Visit): Promise<void> {
    const { email } = await readFields(visit);
    if (!/^\S+@\S+\.\S+$/.test(email)) throw new BadRequest(400, 'Enter a valid email address.');
    visit.provider.sendCode(email);
    sendJson(visit.response, 200, {});
  },
  async checkCode(visit: Visit): Promise<void> {
    const { email, code } = await readFields(visit);
    if (!visit.provider.takeCode(email, code))
      throw new BadRequest(403, 'That isn’t the code, or not any more. Check it, or ask for a new one.');
    // Has to precede sendJson, because a cookie can't be added once the headers are sent. The
    // cookie's secret and the refresh token are two separate sign-ins.
    browserCookie.write(visit, visit.provider.signIn(email));
    sendJson(visit.response, 200, { ...visit.provider.issueTokens(email), email });
  },
  signOut(visit: Visit): void {
    visit.provider.signOut(browserCookie.read(visit));
    sendJson(visit.response, 200, {});
  },
};
