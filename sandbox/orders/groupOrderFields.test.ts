/*
 * Plays group orders through the API with two phones, from the first link to the payment. The
 * helpers wrap one request each, and openTable gives every test a host and a guest who share a
 * world. The tests cover who may change or pay for what, when a link stops working, and which
 * orders can't be started.
 */
import { newCsrfToken } from '../people/csrfToken.ts';
import { TestApi } from './testApi.ts';

/**
 * June is the host's name that later expectations refer to, and restaurant 101 is where the group
 * orders.
 */
const lunch = { restaurantId: 101, multipartyOrderDetails: { orderName: 'Lunch', hostName: 'June' } };

/** A host and a guest with a cart of her own, each on a phone, at one order API. */
function openTable() {
  const host = new TestApi();
  // The guest inherits everything from the host's API, its world included, and has a token of her
  // own on top. That makes her a second session in the same world; a second TestApi wouldn't see
  // the host's orders.
  const guest = Object.assign(Object.create(host) as TestApi, { csrf: newCsrfToken() });
  host.world.people.signInAs(host.csrf, 'regular');
  host.world.people.signInAs(guest.csrf, 'premium');
  return { host, guest };
}

/**
 * If the order is refused there is no order to read the code from, so the test fails here and not
 * at some later step.
 */
async function start(host: TestApi, input: object = lunch): Promise<string> {
  const { order } = await host.ask<{ order: { multipartyDetails: { joinCode: string } } }>(
    `mutation ($input: CreateOrderInput!) {
      createOrder(input: $input) { ... on CreateOrderSuccess { order { multipartyDetails { joinCode } } } }
    }`,
    { input },
  );
  return order.multipartyDetails.joinCode;
}

const join = (guest: TestApi, joinCode: string) =>
  guest.ask('mutation ($input: JoinMultipartyOrderInput!) { joinMultipartyOrder(input: $input) { __typename } }', {
    input: { joinCode, customerName: 'Ada' },
  });

const preview = (api: TestApi, joinCode: string) =>
  api.ask('query ($code: String!) { multipartyOrderPreview(joinCode: $code) { __typename } }', { code: joinCode });

/**
 * The message is asked for on a ValidationError alone, so a payment that succeeds equals its bare
 * type name.
 */
const pay = (api: TestApi) =>
  api.ask<{ __typename: string; message?: string }>(
    `mutation ($input: SubmitOrderUsingPaymentMethodInput!) {
      submitOrderUsingPaymentMethod(input: $input) { __typename ... on ValidationError { message } }
    }`,
    {
      input: {
        orderId: '',
        paymentMethodId: '3001',
        wantedTime: '2026-03-04T13:00:00',
        pickupTip: 0,
        useCredit: false,
        includeUtensils: false,
        shouldTrackPurchase: false,
      },
    },
  );

/**
 * No cart reads as no dishes, which lets a test expect an empty list after the order is placed.
 */
const dishes = async (api: TestApi) => {
  const cart = await api.ask<{ lineItems: { id: string; customerName: string }[] } | null>(
    '{ cart { lineItems { id customerName } } }',
  );
  return cart?.lineItems ?? [];
};

test('all guests fill one cart and change their own dishes, and the host pays for all', async () => {
  const { host, guest } = openTable();
  // This cart is the guest's own, filled before she joins. It is set aside during the group order
  // and expected back at the end.
  await guest.addDish('copper-kettle-102');
  const joinCode = await start(host);
  expect(await join(guest, joinCode)).toEqual({ __typename: 'JoinMultipartyOrderSuccess' });
  await host.addDish('north-pier-101');
  await guest.addDish('copper-kettle-101');
  // Dishes keep the order in which they were added, so the host's comes first.
  const [hosts, guests] = await dishes(host);
  expect([hosts?.customerName, guests?.customerName]).toEqual(['June', 'Ada']);

  const remove = 'mutation ($id: ID!) { removeFromCart(input: { lineItemId: $id }) { __typename } }';
  expect(await guest.ask(remove, { id: hosts?.id })).toEqual({ __typename: 'ValidationError' });
  const edit = `mutation ($input: EditLineItemInCartInput!) {
    editLineItemInCart(input: $input) { ... on ValidationError { message } }
  }`;
  const changes = { additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
  // The line and the product match, so nothing but the ownership of the dish stands in the way of
  // this edit.
  const input = { ...changes, lineItemId: hosts?.id, productId: 'north-pier-101', quantity: 2 };
  expect(await guest.ask(edit, { input })).toEqual({ message: 'Only June can change this dish.' });
  // The guest tries first, while the order is still open, so that the refusal is about who pays.
  expect(await pay(guest)).toMatchObject({ message: 'Only June can place this order.' });
  expect(await pay(host)).toEqual({ __typename: 'SubmitOrderUsingPaymentMethodSuccess' });

  // The code of a placed order is still known: the answer is that the order is closed, not that it
  // doesn't exist.
  expect(await preview(guest, joinCode)).toEqual({ __typename: 'OrderLocked' });
  expect(await dishes(host)).toEqual([]);
  // The guest's earlier cart has come back.
  expect(await guest.cart()).toMatchObject({ lineItems: [{ quantity: 1 }] });
});

test('a link is good for as long as its order is open', async () => {
  const { host, guest } = openTable();
  expect(await preview(guest, 'NONE')).toEqual({ __typename: 'MultipartyOrderNotFound' });
  const joinCode = await start(host);
  expect(await preview(guest, joinCode)).toEqual({ __typename: 'MultipartyOrderPreviewSuccess' });
  // A dish of another restaurant starts a new cart for the host, which closes the group order
  // without any payment.
  await host.addDish('north-pier-102');
  expect(await join(guest, joinCode)).toEqual({ __typename: 'OrderLocked' });
});

// Each case changes one thing about a lunch that would otherwise be accepted.
test.each([
  ['a blank name', { ...lunch, multipartyOrderDetails: { orderName: ' ', hostName: 'June' } }],
  ['a closed restaurant', { ...lunch, restaurantId: 203 }],
])('refuses %s', async (_, input) => {
  const create = 'mutation ($input: CreateOrderInput!) { createOrder(input: $input) { __typename } }';
  expect(await openTable().host.ask(create, { input })).toEqual({ __typename: 'ValidationError' });
});
