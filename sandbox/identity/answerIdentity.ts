import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname } from 'node:path';
import { text } from 'node:stream/consumers';

import type { Rules } from '../control/rules.ts';
import { BadRequest, readJson } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import type { IdentityProvider } from './identityProvider.ts';
import { isAppAddress } from './isAppAddress.ts';

/** One request to the identity provider. */
interface Visit {
  request: IncomingMessage;
  response: ServerResponse;
  url: URL;
  provider: IdentityProvider;
}

const cookieName = 'signed-in';

/** The cookie holds a secret by which the provider recognises a browser. */
const browserCookie = {
  read({ request }: Visit): string {
    return new RegExp(`\\b${cookieName}=([\\w-]+)`).exec(request.headers.cookie ?? '')?.[1] ?? '';
  },
  write({ response }: Visit, secret: string): void {
    response.setHeader('set-cookie', `${cookieName}=${secret}; Path=/identity; HttpOnly; SameSite=Lax`);
  },
};

const fileTypes: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.ttf': 'font/ttf',
};

/**
 * Sends a file of the provider's pages, or one of the app's typefaces, which they use. Only the app may frame these
 * pages, since they hand tokens to the page around them.
 */
async function sendPage({ request, response, url }: Visit, file: string): Promise<void> {
  const { referer = '' } = request.headers;
  const type = extname(file);
  const folder = type === '.ttf' ? 'node_modules/@expo-google-fonts' : 'sandbox/identity/pages';
  const content = await readFile(`${folder}/${file}`);
  response.writeHead(200, {
    'content-type': fileTypes[type],
    'cache-control': 'no-store',
    'content-security-policy': `frame-ancestors ${isAppAddress(referer, url) ? new URL(referer).origin : "'none'"}`,
  });
  response.end(content);
}

/** Redirects the browser, but only to the app, as the address may hold a code. */
function redirectToApp({ response, url }: Visit, address: string): void {
  if (!isAppAddress(address, url)) throw new BadRequest(400, 'This address is not the app’s.');
  response.writeHead(302, { location: address }).end();
}

/** The requests that the app sends, by the standards OAuth 2.0 with PKCE and OpenID Connect. */
const appRequests = {
  /** Shows the sign-in page. When the customer has signed in, the page calls this address again. */
  async authorize(visit: Visit): Promise<void> {
    const { searchParams } = visit.url;
    const ask = (name: string) => searchParams.get(name) ?? '';
    const redirectUri = ask('redirect_uri');
    if (ask('response_type') !== 'code' || ask('code_challenge_method') !== 'S256') {
      throw new BadRequest(400, 'This provider gives codes only, for a challenge made with S256.');
    }
    const email = ask('prompt') !== 'login' && visit.provider.emailOf(browserCookie.read(visit));
    if (!email) return sendPage(visit, 'signIn.html');
    const request = { clientId: ask('client_id'), redirectUri, codeChallenge: ask('code_challenge') };
    const code = visit.provider.grant(email, request);
    redirectToApp(visit, `${redirectUri}?${new URLSearchParams({ code, state: ask('state') })}`);
  },
  async token({ request, response, provider }: Visit): Promise<void> {
    const isShort = Number(request.headers['content-length']) < 10_000;
    if (!isShort) throw new BadRequest(413, 'Tell the length of the form; it is short.');
    const form = new URLSearchParams(await text(request));
    const ask = (name: string) => form.get(name) ?? '';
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
    visit.provider.signOut(browserCookie.read(visit));
    redirectToApp(visit, returnAddress);
  },
};

async function readFields({ request }: Visit): Promise<{ email: string; code: string }> {
  const { email = '', code = '' } = (await readJson(request)) as Record<string, unknown>;
  // A person who copies a code often copies a blank with it.
  return { email: String(email).trim().toLowerCase(), code: String(code).replaceAll(/\s/g, '') };
}

/** The requests that the provider's own pages send. */
const pageRequests = {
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
    browserCookie.write(visit, visit.provider.signIn(email));
    sendJson(visit.response, 200, { ...visit.provider.issueTokens(email), email });
  },
  signOut(visit: Visit): void {
    visit.provider.signOut(browserCookie.read(visit));
    sendJson(visit.response, 200, {});
  },
};

const policy = '/identity/sign-in';

const answers: Readonly<Record<string, (visit: Visit) => void | Promise<void>>> = {
  [`${policy}/oauth2/v2.0/authorize`]: appRequests.authorize,
  [`${policy}/oauth2/v2.0/token`]: appRequests.token,
  [`${policy}/oauth2/v2.0/logout`]: appRequests.logout,
  [`${policy}/openid/v2.0/userinfo`]: appRequests.userInfo,
  '/identity/embedded': (visit) => sendPage(visit, 'signIn.html'),
  '/identity/embedded/logout': (visit) => sendPage(visit, 'signOut.html'),
  '/identity/send-code': pageRequests.sendCode,
  '/identity/check-code': pageRequests.checkCode,
  '/identity/sign-out': pageRequests.signOut,
};

interface Sandbox {
  world: { identityProvider: IdentityProvider };
  rules: Rules;
}

/** Plays the identity provider. A rule that names a path as its operation makes that path slow, silent or refusing. */
export async function answerIdentity(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  { world, rules }: Sandbox,
): Promise<void> {
  if (await rules.take(url.pathname)) throw new BadRequest(400, 'Refused, on request.');
  const visit = { request, response, url, provider: world.identityProvider };
  const file = /^\/identity\/(?:pages|fonts)\/([\w/-]+\.(?:css|js|ttf))$/.exec(url.pathname)?.[1];
  const answer = file ? () => sendPage(visit, file) : answers[url.pathname];
  if (!answer) throw new BadRequest(404, 'The identity provider has no such page.');
  await answer(visit);
}
