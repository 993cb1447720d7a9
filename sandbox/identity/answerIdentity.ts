import type { IncomingMessage, ServerResponse } from 'node:http';

import type { Rules } from '../control/rules.ts';
import { BadRequest } from '../http/readJson.ts';
import { appRequests } from './appRequests.ts';
import type { IdentityProvider } from './identityProvider.ts';
import { pageRequests } from './pageRequests.ts';
import { sendPage } from './sendPage.ts';
import type { Visit } from './Visit.ts';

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

/** Plays the identity provider. A rule whose operation is a path makes that path slow, silent or refusing. */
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
