/*
 * Follows a payment that completes without a submit call: a mutation creates it, the clock moves
 * it on, and a query reads its state. startPayment prepares the cart and returns small functions
 * that share one TestApi. They use whichever session its csrf token names at the time of the call,
 * which lets a test switch customers halfway. No payment exists until a test calls create.
 */
import { newCsrfToken } from '../people/csrfToken.ts';
import { TestApi } from './testApi.ts';

/** A bag whose payment the provider has just begun. */
async function startPayment() {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  await api.addDish('north-pier-101');
  const cart = await api.cart();
  // The amount has to equal the total that the server works out, or the payment fails.
  const input = {
    amount: 1845,
    orderId: cart?.id,
    orderType: 'tureen:order',
    paymentMethodId: 'from-the-provider',
    wantedTime: '2026-03-04 12:30:00',
    pickupTip: 0,
    useCredit: false,
    includeUtensils: false,
    notificationType: '',
    restaurantEntityId: '101',
    restaurantId: '101',
    restaurantSlug: 'hudson-square',
  };
  const create = (changed = {}) =>
    api.ask<{ id: string }>(
      'mutation ($input: CreateOrderPaymentIntentInput!) { createOrderPaymentIntent(input: $input) { id secret } }',
      { input: { ...input, ...changed } },
    );
  // Asks by the cart's id, which the placed order keeps, so it still works when the cart is gone.
  const state = () =>
    api.ask('query ($id: String!) { orderPaymentState(orderId: $id, orderType: "tureen:order") { status error } }', {
      id: cart?.id,
    });
  // The clock advances in minutes, so 3 seconds are passed as 0.05.
  const wait = (seconds: number) => api.world.clock.advance(seconds / 60);
  return { api, cart, create, state, wait };
}

test('a payment comes through by itself and places the order', async () => {
  const { api, cart, create, state, wait } = await startPayment();
  await create();
  expect(await state()).toEqual({ status: 'Created', error: null });
  const edit = 'mutation ($input: EditLineItemInCartInput!) { editLineItemInCart(input: $input) { __typename } }';
  const asked = { quantity: 2, additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
  const input = { ...asked, productId: 'north-pier-101', lineItemId: cart?.lineItems[0]?.id };
  // While the payment is open the cart is locked, since a second dish would make the total differ
  // from the amount being paid.
  expect(await api.ask(edit, { input })).toEqual({ __typename: 'OrderLocked' });
  // Three seconds fall between approval after two and fulfilment after four. The next wait makes
  // six, which is past both.
  wait(3);
  expect(await state()).toEqual({ status: 'Approved', error: null });
  wait(3);
  expect(await api.cart()).toBeNull();
  expect(await state()).toEqual({ status: 'Fulfilled', error: null });
  expect(
    await api.ask('{ orders(input: { page: 1, take: 1 }) { ... on OrdersResponseSuccess { orders { id } } } }'),
  ).toEqual({
    orders: [{ id: cart?.id }],
  });
});

test('only the customer who pays can give the payment up', async () => {
  const { api, create, state } = await startPayment();
  const { id } = await create();
  const cancel = () =>
    api.ask('mutation ($id: ID!) { cancelOrderPaymentIntent(input: { paymentIntentId: $id }) { success } }', { id });
  // Keeps the paying customer's session so that the test can return to it.
  const customers = api.csrf;
  api.csrf = newCsrfToken();
  api.world.people.signInAs(api.csrf, 'new');
  // A stranger gets a plain false, not an error, and the payment goes on.
  expect(await cancel()).toEqual({ success: false });
  api.csrf = customers;
  // Works because no time has passed: a payment can be given up while it is 'Created', not once it
  // is approved.
  expect(await cancel()).toEqual({ success: true });
  expect(await state()).toMatchObject({ status: 'Released' });
});

test('a payment that fails keeps the bag and says why', async () => {
  const { api, cart, create, state, wait } = await startPayment();
  const { id } = await create();
  api.world.orders.payments.failPayment(id, 'Your card was declined.');
  // Long enough for a healthy payment to be fulfilled, so this shows that a failure is final.
  wait(10);
  expect(await state()).toEqual({ status: 'Failed', error: 'Your card was declined.' });
  expect(await api.cart()).toEqual(cart);

  // 1800 is not the 1845 that is due. The mutation still returns a payment, and the reason appears
  // in that payment's state.
  await create({ amount: 1800 });
  expect(await state()).toMatchObject({ status: 'Failed', error: expect.stringContaining('total') });
});
