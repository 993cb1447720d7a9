/*
 * Answers the app's OAuth requests. A browser that the provider knows by its cookie gets a
 * short-lived code from authorize, token exchanges that code or a refresh token for new tokens,
 * and userInfo reads an access token back into an address. The codes and sign-ins between these
 * requests live in visit.provider, not here. Both redirects go through redirectToApp, which
 * refuses an address outside the app.
 */
import { text } from 'node:stream/consumers';

import { BadRequest } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import { browserCookie } from './browserCookie.ts';
import { isAppAddress } from './isAppAddress.ts';
import { sendPage } from './sendPage.ts';
import type { Visit } from './Visit.ts';

/** Sends the browser on, but only to the app: the address may hold a code. */
function redirectToApp({ response, url }: Visit, address: string): void {
  if (!isAppAddress(address, url)) throw new BadRequest(400, 'This address is not the app’s.');
  response.writeHead(302, { location: address }).end();
}

/** What the app asks for, by the standards OAuth 2.0 with PKCE and OpenID Connect. */
export const appRequests = {
  /** Shows the sign-in page, which comes back here when somebody has signed in. */
  async authorize(visit: Visit): Promise<void> {
    const { searchParams } = visit.url;
    const ask = (name: string) => searchParams.get(name) ?? '';
    const redirectUri = ask('redirect_uri');
    if (ask('response_type') !== 'code' || ask('code_challenge_method') !== 'S256') {
      throw new BadRequest(400, 'This provider gives codes only, for a challenge made with S256.');
    }
    // With prompt=login this is false without a look at the cookie, so even a known browser gets
    // the sign-in page.
    const email = ask('prompt') !== 'login' && visit.provider.emailOf(browserCookie.read(visit));
    if (!email) return sendPage(visit, 'signIn.html');
    // The provider keeps these with the code: redeem compares the first two and hashes the
    // verifier to match the challenge.
    const request = { clientId: ask('client_id'), redirectUri, codeChallenge: ask('code_challenge') };
    const code = visit.provider.grant(email, request);
    redirectToApp(visit, `${redirectUri}?${new URLSearchParams({ code, state: ask('state') })}`);
  },
  async token({ request, response, provider }: Visit): Promise<void> {
    // Without a content-length this is NaN < 10_000, which is false, so the form is refused before
    // text() reads it into memory.
    const isShort = Number(request.headers['content-length']) < 10_000;
    if (!isShort) throw new BadRequest(413, 'Tell the length of the form; it is short.');
    const form = new URLSearchParams(await text(request));
    const ask = (name: string) => form.get(name) ?? '';
    // A refresh token is a sign-in secret and stays valid after use, whereas redeem deletes the
    // code even when the exchange fails.
    const email =
      ask('grant_type') === 'refresh_token'
        ? provider.emailOf(ask('refresh_token'))
        : provider.redeem({
            code: ask('code'),
            codeVerifier: ask('code_verifier'),
            clientId: ask('client_id'),
            redirectUri: ask('redirect_uri'),
          });
    if (email) sendJson(response, 200, provider.issueTokens(email));
    else sendJson(response, 400, { error: 'invalid_grant' });
  },
  userInfo({ request, response, provider }: Visit): void {
    const email = provider.emailOfToken(request.headers.authorization?.replace('Bearer ', '') ?? '');
    if (email) sendJson(response, 200, { sub: email, email });
    else sendJson(response, 401, { error: 'invalid_token' });
  },
  logout(visit: Visit): void {
    const returnAddress = visit.url.searchParams.get('post_logout_redirect_uri') ?? '';
    // Comes before the address check, so a refused return address still leaves the browser signed
    // out.
    visit.provider.signOut(browserCookie.read(visit));
    redirectToApp(visit, returnAddress);
  },
};
