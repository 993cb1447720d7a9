import type { IncomingMessage, ServerResponse } from 'node:http';

import { BadRequest, readJson } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import type { Sandbox } from '../server.ts';
import { createWorld } from '../world.ts';
import { type ControlOrder, readControlOrder } from './readControlOrder.ts';

function carryOut(order: ControlOrder, sandbox: Sandbox): void {
  if (order.reset) {
    sandbox.world = createWorld();
    sandbox.rules.clear();
  }
  if (order.clock !== undefined) sandbox.world.clock.set(order.clock);
  if (order.advanceMinutes !== undefined) sandbox.world.clock.advance(order.advanceMinutes);
  if (order.rule) sandbox.rules.add(order.rule);
  if (order.signIn) {
    const { csrf, customer } = order.signIn;
    if (!sandbox.world.people.signInAs(csrf, customer))
      throw new BadRequest(400, `There is no customer "${customer}".`);
  }
}

/** GET tells the state, POST changes it; sandbox/README.md lists the orders. */
export async function answerControl(
  request: IncomingMessage,
  response: ServerResponse,
  sandbox: Sandbox,
): Promise<void> {
  if (request.method === 'POST') carryOut(readControlOrder(await readJson(request)), sandbox);
  sendJson(response, 200, { now: sandbox.world.clock.now().toISOString(), rules: sandbox.rules.all });
}
