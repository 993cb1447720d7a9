/*
 * Runs the sandbox's HTTP server, which picks a handler by the path of a request and turns thrown
 * errors into answers. The handlers work on one shared sandbox object that holds the world and the
 * rules. A request passes the address check and allowCaller before it reaches a handler, and
 * whatever fails on the way ends in the single catch of the server callback. Besides the requests,
 * a timer moves payments and gift card mails along.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';

import { answerChat } from './chat/answerChat.ts';
import { answerContent } from './content/answerContent.ts';
import { answerControl } from './control/control.ts';
import { DroppedConnection, GatewayTimeOut, Rules, ServerFailure } from './control/rules.ts';
import { answerFirewall, sendChallenge } from './firewall/firewall.ts';
import { allowCaller } from './http/allowCaller.ts';
import { BadRequest, readJson } from './http/readJson.ts';
import { sendJson } from './http/sendJson.ts';
import { answerIdentity } from './identity/answerIdentity.ts';
import { answerMap } from './maps/answerMap.ts';
import { answerMessaging } from './messaging/answerMessaging.ts';
import { executeApiRequest, readApiRequest } from './order-api/execute.ts';
import { answerPayments } from './payments/answerPayments.ts';
import { answerPicture } from './pictures/answerPicture.ts';
import { answerPlaces } from './places/answerPlaces.ts';
import { createWorld, type World } from './world.ts';

export interface Sandbox {
  world: World;
  rules: Rules;
}

/**
 * Code here reads the world from this object each time and doesn't keep a reference. A new world
 * put in its place therefore counts from the next read on, for requests and for the timer.
 */
const sandbox: Sandbox = { world: createWorld(), rules: new Rules() };

/**
 * Node stores header names in lower case, so the name has to be passed that way. A missing header
 * gives an empty string, and of a repeated one that arrives as a list, the first value counts.
 */
function header(request: IncomingMessage, name: string): string {
  const value = request.headers[name];
  return (Array.isArray(value) ? value[0] : value) ?? '';
}

async function answerOrderApi(request: IncomingMessage, response: ServerResponse): Promise<void> {
  if (request.method !== 'POST') throw new BadRequest(405, 'Send GraphQL requests with POST.');
  // The firewall comes before the body is read, so a caller without a valid token gets the
  // challenge even if the request itself is malformed.
  const isWelcome = sandbox.world.firewall.checkIfWelcome(header(request, 'x-aws-waf-token'));
  if (!isWelcome) return sendChallenge(response);
  const apiRequest = readApiRequest(await readJson(request));
  // A string is the reason why the body isn't a usable request; anything else is the parsed
  // request.
  if (typeof apiRequest === 'string') throw new BadRequest(400, apiRequest);
  // Taken after the wait for the body, so that the session and the execution use the same, current
  // world.
  const { world, rules } = sandbox;
  const result = await executeApiRequest(
    apiRequest,
    {
      world,
      session: world.people.sessionFor(header(request, 'x-csrf-token')),
      identityToken: header(request, 'apiauthorizationtoken'),
      origin: `http://${header(request, 'host')}`,
    },
    rules,
  );
  sendJson(response, 200, result);
}

async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const url = URL.parse(request.url ?? '/', `http://${header(request, 'host') || 'sandbox'}`);
  if (!url) throw new BadRequest(400, 'This is no address.');
  const { pathname, searchParams } = url;
  // Nothing more is written after a false, so allowCaller has to finish the response itself in
  // that case.
  if (!allowCaller(request, response)) return;
  // Prefixes end with a slash, so "/pictures" alone falls through to the 404. Handlers that return
  // a promise must be awaited here, or their errors would miss the catch below.
  if (pathname === '/graphql') await answerOrderApi(request, response);
  else if (pathname === '/control') await answerControl(request, response, sandbox);
  else if (pathname.startsWith('/pictures/')) await answerPicture(pathname, searchParams, response);
  else if (pathname.startsWith('/content/')) await answerContent(url, response);
  else if (pathname.startsWith('/maps/')) answerMap(url, response);
  else if (pathname.startsWith('/places/')) answerPlaces(url, response);
  else if (pathname.startsWith('/firewall/')) await answerFirewall(response, url, sandbox);
  else if (pathname.startsWith('/payments/')) await answerPayments(request, response, url, sandbox);
  else if (pathname.startsWith('/chat/')) await answerChat(request, response, url, sandbox);
  else if (pathname.startsWith('/messaging/')) answerMessaging(request, response, url, sandbox.world);
  else if (pathname === '/updates/latest') sendJson(response, 200, { version: sandbox.world.newestAppVersion });
  else if (pathname.startsWith('/identity/')) await answerIdentity(request, response, url, sandbox);
  else throw new BadRequest(404, 'Nothing here. Try /graphql, /control or /pictures/product/<slug>.webp.');
}

/** The answer begins first, as a browser that has received nothing may send the request again by itself. */
function dropConnection(response: ServerResponse): void {
  // Destroying waits for the callback of the write; done at once, it could discard the byte before
  // it leaves.
  response.write(' ', () => response.destroy());
}

const server = createServer((request, response) => {
  answer(request, response).catch((error: unknown) => {
    if (error instanceof DroppedConnection) dropConnection(response);
    else if (error instanceof GatewayTimeOut) sendJson(response, 504, { errors: [{ message: 'Request timed out' }] });
    else if (error instanceof BadRequest) sendJson(response, error.status, { errors: [{ message: error.message }] });
    else {
      // A ServerFailure gets the same 500 as an unexpected error but isn't logged, which keeps the
      // console for real surprises.
      if (!(error instanceof ServerFailure)) console.error(error);
      sendJson(response, 500, { errors: [{ message: 'The sandbox failed.' }] });
    }
  });
});

/** Gift cards are mailed at the hour that their buyers chose, also when no request comes in. */
setInterval(() => {
  sandbox.world.payments.settle();
  sandbox.world.giftCards.sendMails();
}, 1000);

/**
 * The default applies only if the variable is missing. A value of 0 is kept, since ?? doesn't
 * replace it.
 */
const port = Number(process.env.SANDBOX_PORT ?? 4001);
// Without this listener, Node would throw the error event as an uncaught exception, with a stack
// trace instead of the hint about the port.
server.on('error', (error: NodeJS.ErrnoException) => {
  const taken = error.code === 'EADDRINUSE';
  console.error(taken ? `Port ${port} is taken. Set SANDBOX_PORT to a free one.` : error.message);
  process.exit(1);
});
server.listen(port, () => {
  const address = server.address();
  // With port 0, the system chooses a free port.
  console.log(`The sandbox answers on port ${typeof address === 'object' ? address?.port : port}.`);
});
