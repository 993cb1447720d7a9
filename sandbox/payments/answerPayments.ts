/*
 * Answers the HTTP calls of a payment vendor from the books in `world.payments`. `answerPayments`
 * finds the call by its path, reads the body, applies a rule if there is one, and runs the
 * handler, which returns a view of the books after any change. Delays and lost answers come after
 * that, so a caller may hear nothing of a payment that has gone through. Bad requests leave as a
 * thrown `BadRequest`, while refused cards are ordinary answers with an `error`.
 */
import { once } from 'node:events';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout } from 'node:timers/promises';

import { DroppedConnection, type Rules } from '../control/rules.ts';
import { BadRequest, readJson } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import { isAppAddress } from '../identity/isAppAddress.ts';
import type { Customer } from '../people/customer.ts';
import { removeCard, saveCard } from '../people/savedCards.ts';
import type { World } from '../world.ts';
import { labelOf, mannersOf, type PaymentMethod, readCard } from './paymentMethods.ts';
import type { PaymentIntent, Payments } from './payments.ts';

interface Call {
  /** A text from the request's body; empty when the body has none of this name. */
  ask(name: string): string;
  /**
   * Needed for values that aren't texts, such as the boolean `isApproved`, which `ask` would turn
   * into an empty text.
   */
  body: Record<string, unknown>;
  url: URL;
  world: World;
  payments: Payments;
}

interface Answer {
  body: unknown;
  /** After how long the vendor reports the outcome; Infinity for never. */
  afterMs?: number;
}

function found<Item>(item: Item | undefined, name: string): Item {
  if (item === undefined) throw new BadRequest(404, `There is no such ${name}.`);
  return item;
}

/**
 * Reading `intents` settles the books first, so an overdue payment has already ended here.
 */
const findIntent = ({ payments, ask }: Call): PaymentIntent =>
  found(
    payments.intents.find(({ secret }) => secret === ask('clientSecret')),
    'payment',
  );

const methodView = (method: PaymentMethod) => ({
  id: method.id,
  type: method.type,
  brand: method.card?.cardType ?? null,
  last4: method.card?.last4 ?? null,
  label: labelOf(method),
});

const cardsView = ({ cards, defaultCardId }: Customer) => ({
  cards: cards.map((card) => ({
    ...methodView({ id: card.id, type: 'card', card }),
    expirationState: card.expirationState,
    isDefault: card.id === defaultCardId,
  })),
});

function intentView(
  { id, secret, amount, method, charge, end, refusal, isWaitingForStep }: PaymentIntent,
  { url }: Call,
) {
  const about = {
    paymentIntentId: id,
    amount,
    paidWith: method && labelOf(method),
    paymentMethodId: method?.id ?? null,
  };
  // The refusal comes before `end`, which says failed as well but lacks the code.
  if (refusal) return { ...about, status: 'failed', error: refusal };
  if (end?.status === 'Released') return { ...about, status: 'canceled' };
  if (end?.status === 'Failed') return { ...about, status: 'failed', error: { message: end.error } };
  // A charge stays on the payment even when the delivery failed and the money was returned, so the
  // ends have to be checked first.
  if (charge) return { ...about, status: 'completed' };
  // Also the view of a confirmed payment whose card is never charged.
  if (!isWaitingForStep) return { ...about, status: 'unconfirmed' };
  return { ...about, status: 'action_needed', stepUrl: `${url.origin}/payments/step?secret=${secret}` };
}

function confirm(call: Call): Answer {
  const { ask, payments, url } = call;
  const intent = findIntent(call);
  const method = found(payments.findMethod(ask('paymentMethodId'), intent.customer), 'payment method');
  const returnUrl = ask('returnUrl');
  // Checked before the payment is confirmed, so a refused address takes no money. A missing one is
  // kept as null.
  if (returnUrl && !isAppAddress(returnUrl, url)) throw new BadRequest(400, 'The return address is not the app’s.');
  payments.confirm(intent, method, returnUrl || null);
  const view = intentView(intent, call);
  // `payments.confirm` leaves a payment that has ended as it is. Whoever tries to pay a canceled
  // one gets a failure here, while `/payments/intent` still says canceled.
  const isGivenUp = view.status === 'canceled';
  return {
    body: isGivenUp ? { ...view, status: 'failed', error: { message: 'This payment was canceled.' } } : view,
    afterMs: mannersOf(method).answersAfterMs,
  };
}

function addMethod({ ask, payments, world }: Call): Answer {
  const type = ask('type');
  if (type === 'apple_pay' || type === 'google_pay' || type === 'cashapp') {
    return { body: methodView(payments.addMethod({ type, card: null })) };
  }
  if (type !== 'card') throw new BadRequest(400, '"type" is card, apple_pay, google_pay or cashapp.');
  const typed = { number: ask('number'), expiry: ask('expiry'), securityCode: ask('securityCode') };
  // The card's id also becomes the method's id. It is drawn before the card is checked, so a
  // refused card uses one up.
  const card = readCard(typed, payments.nextMethodId(), world.clock.now());
  return { body: 'message' in card ? { error: card } : methodView(payments.addMethod({ type, card })) };
}

function setUpCard({ ask, payments }: Call): Answer {
  const customer = found(payments.customerOf(ask('setupIntentSecret')), 'customer');
  const method = found(payments.findMethod(ask('paymentMethodId'), customer), 'payment method');
  const { error } = mannersOf(method);
  // A card that would be declined isn't saved. One that only needs a step is.
  if (error || !method.card) return { body: { error: error ?? { message: 'Only cards can be saved.' } } };
  saveCard(customer, method.card);
  return { body: { card: cardsView(customer).cards.find(({ id }) => id === method.id) } };
}

const calls: Readonly<Record<string, (call: Call) => Answer>> = {
  '/payments/methods': addMethod,
  '/payments/confirm': confirm,
  '/payments/intent': (call) => ({ body: intentView(findIntent(call), call) }),
  '/payments/step': (call) => {
    const intent = findIntent(call);
    // Anything but a literal true counts as a refusal. A payment that isn't waiting for its step
    // stays as it is.
    call.payments.finishStep(intent, call.body.isApproved === true);
    return { body: { ...intentView(intent, call), returnUrl: intent.returnUrl } };
  },
  '/payments/cards': ({ ask, payments }) => ({
    body: cardsView(found(payments.customerOf(ask('customerSecret')), 'customer')),
  }),
  '/payments/setup': setUpCard,
  '/payments/remove-card': ({ ask, payments }) => {
    const customer = found(payments.customerOf(ask('customerSecret')), 'customer');
    removeCard(customer, ask('cardId'));
    return { body: cardsView(customer) };
  },
};

/** The page on which the guest agrees to a payment. Only the app may frame it. */
async function sendStepPage({ headers }: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
  const { referer = '' } = headers;
  response.writeHead(200, {
    'content-type': 'text/html; charset=utf-8',
    'cache-control': 'no-store',
    'content-security-policy': `frame-ancestors ${isAppAddress(referer, url) ? new URL(referer).origin : "'none'"}`,
  });
  response.end(await readFile('sandbox/payments/step.html'));
}

/** Plays the payment vendor. A rule can name a path of it in place of an operation. */
export async function answerPayments(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  { world, rules }: { world: World; rules: Rules },
): Promise<void> {
  // This path is also a call in the table, where only POST reaches it.
  if (url.pathname === '/payments/step' && request.method === 'GET') return sendStepPage(request, response, url);
  const answer = calls[url.pathname];
  if (!answer || request.method !== 'POST') throw new BadRequest(404, 'The payment vendor has no such call.');
  const body = (await readJson(request)) as Record<string, unknown>;
  // Comes after the checks above, so a call that doesn't exist takes no rule.
  const effect = await rules.take(url.pathname);
  if (effect?.error) throw new BadRequest(400, 'Refused, on request.');
  const ask = (name: string) => (typeof body[name] === 'string' ? body[name] : '');
  const { body: result, afterMs = 0 } = answer({ ask, body, url, world, payments: world.payments });
  // The handler has run by now, so a confirmed payment keeps its money although the caller gets no
  // answer.
  if (effect?.isAnswerLost) throw new DroppedConnection();
  // A timer can't stand for never, as Node.js shortens an infinite delay to one millisecond. This
  // waits until the caller hangs up.
  if (afterMs === Infinity) await once(response, 'close');
  else if (afterMs > 0) await setTimeout(afterMs);
  sendJson(response, 200, result);
}
