import type { IncomingMessage, ServerResponse } from 'node:http';

import { readJson } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import type { Sandbox } from '../server.ts';
import { carryOut } from './carryOut.ts';
import { readControlOrder } from './readControlOrder.ts';

/** GET tells the state, POST changes it; sandbox/README.md lists the orders. */
export async function answerControl(
  request: IncomingMessage,
  response: ServerResponse,
  sandbox: Sandbox,
): Promise<void> {
  if (request.method === 'POST') carryOut(readControlOrder(await readJson(request)), sandbox);
  const { clock, giftCards, identityProvider, orders, payments, till } = sandbox.world;
  sendJson(response, 200, {
    now: clock.now().toISOString(),
    rules: sandbox.rules.all,
    signInCodes: identityProvider.codes,
    paymentIntents: payments.list(),
    charges: payments.charges,
    orders: orders.list(),
    giftCardMails: giftCards.mails,
    registerCodes: till.codes,
  });
}
