import { createWorld } from '../world.ts';
import { carryOut } from './carryOut.ts';
import { readControlOrder } from './readControlOrder.ts';
import { Rules } from './rules.ts';

const csrf = '0'.repeat(32);

test('a reset, the clock and a sign-in in one order', () => {
  const sandbox = { world: createWorld(), rules: new Rules() };
  sandbox.rules.add({ operation: 'Cart', fail: 'network' });
  const order = { reset: true, clock: '2026-03-04T12:00:00-05:00', signIn: { csrf, customer: 'new' } };
  carryOut(readControlOrder(order), sandbox);
  expect(sandbox.rules.all).toEqual([]);
  expect(sandbox.world.clock.now().toISOString()).toMatch(/^2026-03-04T17:00/);
  expect(sandbox.world.people.sessionFor(csrf).customer?.firstName).toBe('Theo');
});

test.each([
  ['an unknown customer', { signIn: { csrf, customer: 'nobody' } }],
  ['a token that is none', { signIn: { csrf: 'token', customer: 'new' } }],
  ['a time that cannot be read', { clock: 'noon' }],
  ['a time beyond all calendars', { clock: '+275760-09-13T00:00:00Z' }],
  ['more minutes than a year has', { advanceMinutes: 1e300 }],
  ['an unknown restaurant', { close: '999' }],
  ['an unknown dish', { sellOut: 'north-pier-999' }],
  ['an unknown order', { restart: true }],
  ['a message without a title', { inAppMessage: { body: 'Peas are back' } }],
  ['a misspelled rule', { rule: { operation: 'Cart', delay: 3000 } }],
  ['a member that the order API lacks', { rule: { operation: 'Cart', member: { __typename: '__proto__' } } }],
])('%s changes nothing, whatever else the order holds', (_, wrong) => {
  const sandbox = { world: createWorld(), rules: new Rules() };
  const { world } = sandbox;
  sandbox.rules.add({ operation: 'Cart', fail: 'network' });
  expect(() => carryOut(readControlOrder({ reset: true, ...wrong }), sandbox)).toThrow();
  expect(sandbox.world).toBe(world);
  expect(sandbox.rules.all).toHaveLength(1);
});
