import { BadRequest } from '../http/readJson.ts';
import type { Sandbox } from '../server.ts';
import { createWorld } from '../world.ts';
import type { ControlOrder } from './readControlOrder.ts';

export function carryOut({ reset, clock, advanceMinutes, rule, signIn }: ControlOrder, sandbox: Sandbox): void {
  const world = reset ? createWorld() : sandbox.world;
  if (signIn && !world.people.checkIfKnown(signIn.customer)) {
    throw new BadRequest(400, `There is no customer "${signIn.customer}".`);
  }
  sandbox.world = world;
  if (reset) sandbox.rules.clear();
  if (clock !== undefined) world.clock.set(clock);
  if (advanceMinutes !== undefined) world.clock.advance(advanceMinutes);
  if (rule) sandbox.rules.add(rule);
  if (signIn) world.people.signInAs(signIn.csrf, signIn.customer);
}
