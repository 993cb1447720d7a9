import { isObjectType } from 'graphql';

import { BadRequest } from '../http/readJson.ts';
import type { Scan } from '../in-store/till.ts';
import type { InAppMessage, PushMessage } from '../messaging/messaging.ts';
import { schema } from '../order-api/schema.ts';
import { isCsrfToken } from '../people/csrfToken.ts';
import type { Rule } from './rules.ts';

export interface ControlOrder {
  reset?: true;
  /** Null goes back to the machine's own time. */
  clock?: Date | null;
  advanceMinutes?: number;
  /** The minutes that all orders under way take longer than promised. */
  holdUpMinutes?: number;
  rule?: Rule;
  /** Has the order API tell "none" in other ways, until the next reset. */
  answerOtherwise?: true;
  /** Signs the session of a CSRF token in, without the identity provider. */
  signIn?: { csrf: string; customer: string };
  /** The id or slug of a restaurant that stops taking orders. */
  close?: string;
  /** The id of a dish that runs out. */
  sellOut?: string;
  /** A push message. Without a customer's id, the next app that asks gets it. */
  push?: PushMessage & { customerId?: string };
  /** A message that shows over the open app. Without a customer's id, the next app that asks gets it. */
  inAppMessage?: InAppMessage & { customerId?: string };
  /** The version of the app that its update service offers from now on. */
  appVersion?: string;
  /** Scans a code from the phone, as a restaurant's register does. */
  scan?: Scan;
}

const failures = ['answer-lost', 'network', 'server', 'time-out', 'sent-twice', 'error', 'signed-out'];
const ruleNames = ['operation', 'delayMs', 'fail', 'failField', 'member', 'times'];
/** Dates far outside these years can't be written as text. */
const firstYear = 2000;
const lastYear = 2100;
const minutesOfAYear = 525_600;

function check(holds: boolean, message: string): void {
  if (!holds) throw new BadRequest(400, message);
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function checkNames(order: object, known: readonly string[]): void {
  const unknown = Object.keys(order).filter((name) => !known.includes(name));
  check(unknown.length === 0, `Unknown: ${unknown.join(', ')}.`);
}

function readClock(value: unknown): Date | null {
  if (value === null) return null;
  const moment = new Date(typeof value === 'string' ? value : Number.NaN);
  const year = moment.getUTCFullYear();
  const isUsable = year >= firstYear && year < lastYear;
  check(isUsable, `"clock" is an ISO 8601 time from ${firstYear} to ${lastYear}, or null.`);
  return moment;
}

function readRule(value: unknown): Rule {
  check(isRecord(value) && typeof value.operation === 'string', '"rule" needs the name of an "operation".');
  const rule = value as unknown as Rule;
  checkNames(rule, ruleNames);
  check(rule.fail === undefined || failures.includes(rule.fail), `"fail" is one of ${failures.join(', ')}.`);
  check(rule.failField === undefined || typeof rule.failField === 'string', '"failField" is the way to a field.');
  check(rule.delayMs === undefined || (rule.delayMs >= 0 && rule.delayMs <= 120_000), '"delayMs" is 0 to 120000.');
  check(rule.times === undefined || rule.times > 0, '"times" is 1 or more.');
  if (rule.member !== undefined) {
    const known = isRecord(rule.member) && isObjectType(schema.getType(String(rule.member.__typename)));
    check(known, '"member" needs the "__typename" of an object type.');
  }
  return rule;
}

const messageNames = {
  push: ['customerId', 'title', 'body', 'url', 'extras', 'canvasId', 'tapped'],
  inAppMessage: ['customerId', 'title', 'body', 'url', 'extras', 'button'],
};

function readMessage<Name extends keyof typeof messageNames>(name: Name, value: unknown): ControlOrder[Name] {
  check(isRecord(value) && typeof value.title === 'string', `"${name}" needs a "title".`);
  checkNames(value as object, messageNames[name]);
  return value as ControlOrder[Name];
}

/** Reads the whole order before any of it is carried out, so that a wrong order changes nothing. */
export function readControlOrder(body: unknown): ControlOrder {
  check(isRecord(body), 'The body must be a JSON object.');
  const { reset, clock, advanceMinutes, holdUpMinutes, rule, signIn, close, sellOut, scan, appVersion } =
    body as Record<string, unknown>;
  const { push, inAppMessage, answerOtherwise } = body as Record<string, unknown>;
  const names = [
    'reset',
    'clock',
    'advanceMinutes',
    'holdUpMinutes',
    'rule',
    'answerOtherwise',
    'signIn',
    'close',
    'sellOut',
    'push',
    'inAppMessage',
    'appVersion',
    'scan',
  ];
  checkNames(body as object, names);
  const order: ControlOrder = {};
  check(reset === undefined || typeof reset === 'boolean', '"reset" is true or false.');
  if (reset) order.reset = true;
  if (clock !== undefined) order.clock = readClock(clock);
  if (advanceMinutes !== undefined) {
    const isUsable = typeof advanceMinutes === 'number' && Math.abs(advanceMinutes) <= minutesOfAYear;
    check(isUsable, `"advanceMinutes" is a number, at most ${minutesOfAYear}.`);
    order.advanceMinutes = Number(advanceMinutes);
  }
  if (holdUpMinutes !== undefined) {
    const isUsable = typeof holdUpMinutes === 'number' && holdUpMinutes > 0 && holdUpMinutes <= minutesOfAYear;
    check(isUsable, `"holdUpMinutes" is a number above 0, at most ${minutesOfAYear}.`);
    order.holdUpMinutes = Number(holdUpMinutes);
  }
  if (rule !== undefined) order.rule = readRule(rule);
  if (answerOtherwise !== undefined) {
    check(answerOtherwise === true, '"answerOtherwise" is true. A reset ends it.');
    order.answerOtherwise = true;
  }
  if (signIn !== undefined) {
    const complete = isRecord(signIn) && typeof signIn.csrf === 'string' && typeof signIn.customer === 'string';
    check(complete, '"signIn" needs "csrf" and "customer".');
    order.signIn = signIn as ControlOrder['signIn'];
    check(isCsrfToken(order.signIn?.csrf ?? ''), '"csrf" is a token as the query "session" gives it: 32 hex digits.');
  }
  if (close !== undefined) order.close = String(close);
  if (sellOut !== undefined) order.sellOut = String(sellOut);
  if (push !== undefined) order.push = readMessage('push', push);
  if (inAppMessage !== undefined) order.inAppMessage = readMessage('inAppMessage', inAppMessage);
  if (appVersion !== undefined) order.appVersion = String(appVersion);
  if (scan !== undefined) {
    const { token, dishes = undefined } = isRecord(scan) ? scan : {};
    const isUsable = typeof token === 'string' && (dishes === undefined || Array.isArray(dishes));
    check(isUsable, '"scan" needs a "token", and may have a list of "dishes".');
    order.scan = { token: String(token), dishes: dishes as Scan['dishes'] };
  }
  return order;
}
