import { BadRequest } from '../http/readJson.ts';
import { findProduct } from '../kitchen/menuProduct.ts';
import { findRestaurant } from '../restaurants/findRestaurant.ts';
import type { Sandbox } from '../server.ts';
import { createWorld } from '../world.ts';
import type { ControlOrder } from './readControlOrder.ts';

export function carryOut(order: ControlOrder, sandbox: Sandbox): void {
  const { reset, clock, advanceMinutes, holdUpMinutes, rule, signIn, close, sellOut, scan, appVersion } = order;
  const { push, inAppMessage, answerOtherwise } = order;
  const world = reset ? createWorld() : sandbox.world;
  if (signIn && !world.people.checkIfKnown(signIn.customer)) {
    throw new BadRequest(400, `There is no customer "${signIn.customer}".`);
  }
  const closed = close === undefined ? undefined : findRestaurant(world.restaurants, close);
  const soldOut = sellOut === undefined ? undefined : findProduct(world.restaurants, sellOut)?.product;
  if (close !== undefined && !closed) throw new BadRequest(400, `There is no restaurant "${close}".`);
  if (sellOut !== undefined && !soldOut) throw new BadRequest(400, `There is no dish "${sellOut}".`);
  // A wrong scan throws here, before the order has changed anything.
  if (scan) world.till.scan(scan);
  sandbox.world = world;
  if (closed) closed.closedReason = 'We had to close early today.';
  if (soldOut) soldOut.outOfStock = true;
  if (reset) sandbox.rules.clear();
  if (clock !== undefined) world.clock.set(clock);
  if (advanceMinutes !== undefined) world.clock.advance(advanceMinutes);
  if (holdUpMinutes !== undefined) world.orders.holdUp(holdUpMinutes);
  if (rule) sandbox.rules.add(rule);
  if (answerOtherwise) sandbox.rules.answersOtherwise = true;
  if (signIn) world.people.signInAs(signIn.csrf, signIn.customer);
  if (appVersion !== undefined) world.newestAppVersion = appVersion;
  if (push) {
    const { customerId, ...message } = push;
    world.messaging.send(message, customerId);
  }
  if (inAppMessage) {
    const { customerId, ...message } = inAppMessage;
    world.messaging.send({ ...message, isInApp: true }, customerId);
  }
}
