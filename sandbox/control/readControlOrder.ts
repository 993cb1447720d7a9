import { isObjectType } from 'graphql';

import { BadRequest } from '../http/readJson.ts';
import { schema } from '../order-api/schema.ts';
import { isCsrfToken } from '../people/csrfToken.ts';
import type { Rule } from './rules.ts';

export interface ControlOrder {
  reset?: true;
  /** Null goes back to the machine's own time. */
  clock?: Date | null;
  advanceMinutes?: number;
  rule?: Rule;
  /** Signs the session of a CSRF token in, without the identity provider. */
  signIn?: { csrf: string; customer: string };
}

const failures = ['network', 'server', 'error', 'signed-out'];

function check(holds: boolean, message: string): void {
  if (!holds) throw new BadRequest(400, message);
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function readRule(value: unknown): Rule {
  check(isRecord(value) && typeof value.operation === 'string', '"rule" needs the name of an "operation".');
  const rule = value as unknown as Rule;
  check(rule.fail === undefined || failures.includes(rule.fail), `"fail" is one of ${failures.join(', ')}.`);
  check(rule.delayMs === undefined || (rule.delayMs >= 0 && rule.delayMs <= 120_000), '"delayMs" is 0 to 120000.');
  check(rule.times === undefined || rule.times > 0, '"times" is 1 or more.');
  if (rule.member !== undefined) {
    const known = isRecord(rule.member) && isObjectType(schema.getType(String(rule.member.__typename)));
    check(known, '"member" needs the "__typename" of an object type.');
  }
  return rule;
}

/** Reads the whole order before anything of it is carried out, so that a wrong one changes nothing. */
export function readControlOrder(body: unknown): ControlOrder {
  check(isRecord(body), 'The body must be a JSON object.');
  const { reset, clock, advanceMinutes, rule, signIn, ...unknown } = body as Record<string, unknown>;
  check(Object.keys(unknown).length === 0, `Unknown: ${Object.keys(unknown).join(', ')}.`);
  const order: ControlOrder = {};
  if (reset) order.reset = true;
  if (clock !== undefined) {
    const moment = clock === null ? null : new Date(String(clock));
    check(moment === null || !Number.isNaN(moment.getTime()), '"clock" is an ISO 8601 time, or null.');
    order.clock = moment;
  }
  if (advanceMinutes !== undefined) {
    check(Number.isFinite(advanceMinutes), '"advanceMinutes" is a number.');
    order.advanceMinutes = Number(advanceMinutes);
  }
  if (rule !== undefined) order.rule = readRule(rule);
  if (signIn !== undefined) {
    const complete = isRecord(signIn) && typeof signIn.csrf === 'string' && typeof signIn.customer === 'string';
    check(complete, '"signIn" needs "csrf" and "customer".');
    order.signIn = signIn as ControlOrder['signIn'];
    check(isCsrfToken(order.signIn?.csrf ?? ''), '"csrf" is a token as the query "session" gives it: 32 hex digits.');
  }
  return order;
}
