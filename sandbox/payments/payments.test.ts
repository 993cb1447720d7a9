/*
 * Runs payments from the typed card to the placed order, with real HTTP calls to the payment
 * vendor and direct ones to the order API. `fillCart` joins both to one world and returns the
 * helpers. A typical test begins a payment, confirms it with the vendor, moves the clock past the
 * delivery, and then compares the order API's state with the money on the books. `wait` moves only
 * the world's clock, while the patience of a request is real time.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';

import { Rules } from '../control/rules.ts';
import { ingredients, TestApi } from '../orders/testApi.ts';
import { newCsrfToken } from '../people/csrfToken.ts';
import { answerPayments } from './answerPayments.ts';

interface Answer {
  status?: string;
  id?: string;
  error?: { code?: string; message: string };
  cards?: { last4: string; isDefault: boolean }[];
}

/**
 * Each `fillCart` replaces it and `afterEach` closes just the last one, so a test should call
 * `fillCart` once.
 */
let server: Server;

/** Gives June a salad in her cart, and the address of the payment vendor. */
async function fillCart(rules = new Rules()) {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  await api.addDish('north-pier-101');
  const { world } = api;
  const { id: orderId = '' } = (await api.cart()) ?? {};
  // Any failure, a `BadRequest` included, closes the connection without an answer, so `fetch`
  // rejects.
  server = createServer((request, response) => {
    const url = new URL(request.url ?? '', 'http://localhost');
    answerPayments(request, response, url, { world, rules }).catch(() => request.socket.destroy());
  }).listen();
  const { port } = server.address() as AddressInfo;

  async function ask(call: string, body: object, patienceMs = 5000): Promise<Answer> {
    const response = await fetch(`http://localhost:${port}/payments/${call}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
      signal: AbortSignal.timeout(patienceMs),
    });
    return response.json();
  }

  const typeIn = (number: string, details = {}) =>
    ask('methods', { type: 'card', number, expiry: '12/30', securityCode: '123', ...details });

  // 1845 cents is the total of the cart with its one dish. The method that really pays is named
  // later, in the confirmation.
  const begin = (changed = {}) =>
    api.ask<{ id: string; secret: string }>(
      'mutation ($input: CreateOrderPaymentIntentInput!) { createOrderPaymentIntent(input: $input) { id secret } }',
      {
        input: {
          amount: 1845,
          orderId,
          orderType: 'tureen:order',
          paymentMethodId: 'pm-1',
          wantedTime: '2026-03-04T12:30:00',
          pickupTip: 0,
          useCredit: false,
          includeUtensils: false,
          notificationType: '',
          restaurantEntityId: '101',
          restaurantId: '101',
          restaurantSlug: 'hudson-square',
          ...changed,
        },
      },
    );

  const cancel = (id: string) =>
    api.ask('mutation ($id: ID!) { cancelOrderPaymentIntent(input: { paymentIntentId: $id }) { success } }', { id });
  const state = () =>
    api.ask('query ($id: String!) { orderPaymentState(orderId: $id, orderType: "tureen:order") { status error } }', {
      id: orderId,
    });
  // The clock advances in minutes, so 3 seconds are 0.05.
  const wait = (seconds: number) => world.clock.advance(seconds / 60);
  const charges = () => {
    // `charges` is a plain list that doesn't settle by itself, as `intents` does.
    world.payments.settle();
    return world.payments.charges.map(({ amount, status }) => `${amount} ${status}`);
  };
  return { api, ask, typeIn, begin, cancel, state, wait, charges };
}

afterEach(() => {
  server.closeAllConnections();
  server.close();
});

// The columns are the card, the vendor's answer, the order API's state and the money after three
// seconds. The card ending in 2024 pays although its answer never comes. For 3030 the news takes
// 30 seconds and the delivery two more, so its money is still held.
test.each([
  ['4242 4242 4242 4242', 'completed', 'Fulfilled', ['1845 charged']],
  ['4000 0000 0000 0002', 'card_declined', 'Failed', []],
  ['4000 0000 0000 9995', 'insufficient_funds', 'Failed', []],
  ['4000 0000 0000 3220', 'action_needed', 'Created', []],
  ['4000 0000 0000 4046', 'no answer', 'Created', []],
  ['4000 0000 0000 2024', 'no answer', 'Fulfilled', ['1845 charged']],
  ['4000 0000 0000 3030', 'completed', 'Created', ['1845 held']],
])('card %s: %s, %s', async (number, answer, status, charged) => {
  const { api, ask, typeIn, begin, state, wait, charges } = await fillCart();
  const { id } = await typeIn(number);
  const { secret } = await begin();
  expect(charges()).toEqual([]);
  // Half a second is meant for cards that answer at once. A timeout becomes null, which the next
  // line reads as no answer.
  const result = await ask('confirm', { clientSecret: secret, paymentMethodId: id }, 500).catch(() => null);
  expect(result ? (result.error?.code ?? result.status) : 'no answer').toBe(answer);
  // Delivery comes two seconds after the order API learns of the money, so three are enough for
  // cards without late news.
  wait(3);
  expect(await state()).toMatchObject({ status });
  expect(charges()).toEqual(charged);
  expect((await api.cart()) === null).toBe(status === 'Fulfilled');
});

test.each([
  [true, 'completed', 'Fulfilled', ['1845 charged']],
  [false, 'failed', 'Failed', []],
])('a step outside the app, approved: %s', async (isApproved, answer, status, charged) => {
  const { ask, begin, typeIn, state, wait, charges } = await fillCart();
  const { secret: clientSecret } = await begin();
  const { id: paymentMethodId } = await typeIn('4000000000003220');
  await ask('confirm', { clientSecret, paymentMethodId });
  // The money is held only in this call, since the confirmation just left the payment waiting.
  expect(await ask('step', { clientSecret, isApproved })).toMatchObject({ status: answer });
  wait(3);
  expect(await state()).toMatchObject({ status });
  expect(charges()).toEqual(charged);
});

test('a cart that is paid twice is one order, and the second payment is returned', async () => {
  const { api, ask, begin, state, wait, charges } = await fillCart();
  const intents = [await begin(), await begin()];
  // Each payment is confirmed twice, but the second time it already has a charge, so there are two
  // charges and not four.
  for (const { secret } of [...intents, ...intents]) {
    await ask('confirm', { clientSecret: secret, paymentMethodId: '3001' });
  }
  wait(3);
  // Payments settle in the order in which they began: the first becomes the order, and the second
  // can no longer be delivered.
  expect(charges()).toEqual(['1845 charged', '1845 returned']);
  expect(await state()).toEqual({ status: 'Fulfilled', error: null });
  expect(api.world.orders.placed).toHaveLength(1);
});

/** Takes an ingredient out, which changes no price. */
async function takeOutRadish(api: TestApi) {
  const edit = 'mutation ($input: EditLineItemInCartInput!) { editLineItemInCart(input: $input) { __typename } }';
  const unchanged = { quantity: 1, additions: [], substitutions: [], mixedDressingDetails: [] };
  const lineItemId = (await api.cart())?.lineItems[0]?.id;
  const input = { ...unchanged, lineItemId, productId: 'north-pier-101', removals: ingredients('radish') };
  expect(await api.ask(edit, { input })).toEqual({ __typename: 'EditLineItemInCartSuccess' });
}

// The last column counts the lines left in the cart: the added water makes two, and the missing
// radish still leaves one.
test.each([
  ['the dishes', (api: TestApi) => api.addDish('sparkling-water-101'), 2],
  ['an ingredient', takeOutRadish, 1],
])('a customer who changes %s between the two has not paid for that cart', async (_, change, dishes) => {
  const { api, ask, begin, state, wait, charges } = await fillCart();
  const { secret: clientSecret } = await begin();
  await change(api);
  await ask('confirm', { clientSecret, paymentMethodId: '3001' });
  // The money is held but the order isn't delivered yet, and meanwhile the cart takes no more
  // dishes.
  expect(await api.addDish('sparkling-water-101')).toEqual({ __typename: 'ValidationError' });
  wait(3);
  expect(charges()).toEqual(['1845 returned']);
  expect(await state()).toMatchObject({ status: 'Failed', error: expect.stringContaining('bag has changed') });
  expect((await api.cart())?.lineItems).toHaveLength(dishes);
});

test('only the customer who pays can give the payment up, and only before the money moves', async () => {
  const { api, ask, begin, cancel, state, charges } = await fillCart();
  const [first, second] = [await begin(), await begin()];
  const customers = api.csrf;
  // The world stays the same, so the new token makes another customer ask for the first one's
  // payment.
  api.csrf = newCsrfToken();
  api.world.people.signInAs(api.csrf, 'new');
  expect(await cancel(first.id)).toEqual({ success: false });
  api.csrf = customers;
  expect(await cancel(first.id)).toEqual({ success: true });
  expect(await ask('confirm', { clientSecret: first.secret, paymentMethodId: '3001' })).toMatchObject({
    status: 'failed',
  });
  await ask('confirm', { clientSecret: second.secret, paymentMethodId: '3001' });
  expect(await cancel(second.id)).toEqual({ success: false });
  expect(await state()).toMatchObject({ status: 'Approved' });
  expect(charges()).toEqual(['1845 held']);
});

test('a payment without a confirmation ends by itself', async () => {
  const { begin, state, wait } = await fillCart();
  await begin();
  // A payment is given up after 5 minutes, or 300 seconds: 299 are too few, and 301 are enough.
  wait(299);
  expect(await state()).toMatchObject({ status: 'Created' });
  wait(2);
  expect(await state()).toMatchObject({ status: 'Released' });
});

test('a wrong total is refused with the reason', async () => {
  const { ask, begin, state } = await fillCart();
  // Even with a wrong amount the payment begins and has a secret. The refusal is on it before the
  // confirmation, which then changes nothing.
  const { secret: clientSecret } = await begin({ amount: 1800 });
  const error = { message: expect.stringContaining('total') };
  expect(await ask('confirm', { clientSecret, paymentMethodId: '3001' })).toMatchObject({ status: 'failed', error });
  expect(await state()).toMatchObject({ status: 'Failed', error: error.message });
});

test('an answer can get lost after the money has moved', async () => {
  const rules = new Rules();
  rules.add({ operation: '/payments/confirm', fail: 'answer-lost', times: 1 });
  const { ask, begin, charges } = await fillCart(rules);
  const { secret: clientSecret } = await begin();
  // The rule lets the handler run and then drops the connection, so the money is held although
  // `ask` rejects.
  await expect(ask('confirm', { clientSecret, paymentMethodId: '3001' })).rejects.toThrow();
  expect(charges()).toEqual(['1845 held']);
});

test('cards are checked before they are saved, and the new one is there to pay with', async () => {
  const { api, ask, typeIn } = await fillCart();
  // Each card has one flaw: a last digit that doesn't fit, a 13th month, an expiry at the end of
  // February 2026, which is before the world's March 4, and a code of two digits instead of three.
  const wrong = [
    await typeIn('4242 4242 4242 4241'),
    await typeIn('4242424242424242', { expiry: '13/30' }),
    await typeIn('4242424242424242', { expiry: '2/26' }),
    await typeIn('4242424242424242', { securityCode: '12' }),
  ];
  expect(wrong.map(({ error }) => error?.code)).toEqual([
    'incorrect_number',
    'invalid_expiry',
    'expired_card',
    'incorrect_cvc',
  ]);
  // Both secrets stand for the same customer: one opens the setup, the other the list of saved
  // cards.
  const { setupIntentSecret, customerSessionClientSecret: customerSecret } = await api.ask<Record<string, string>>(
    'mutation { createSetupIntent { setupIntentSecret customerSessionClientSecret } }',
  );
  const { id: paymentMethodId } = await typeIn('5555 5555 5555 4444');
  await ask('setup', { setupIntentSecret, paymentMethodId });
  const { cards } = await ask('remove-card', { customerSecret, cardId: '3001' });
  expect(cards?.map(({ last4, isDefault }) => [last4, isDefault])).toEqual([
    ['4444', true],
    ['0005', false],
    ['4444', false],
  ]);
});
