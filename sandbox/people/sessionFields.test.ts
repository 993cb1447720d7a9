/*
 * Checks through the API how guest sessions, signing in, logging out and joining work together,
 * and what becomes of the cart on the way. Each test builds its own `TestApi`. Its `csrf` and
 * `identityToken` decide for whom the next request speaks, so the order of assignments and
 * requests matters.
 */
import { TestApi } from '../orders/testApi.ts';
import { issueIdentityToken } from './identity.ts';

interface SessionAnswer {
  csrf: string;
  isLoggedIn: boolean;
}

const session = '{ session { csrf isLoggedIn } }';
const signIn = 'mutation { signIn { __typename } }';
const logout = `mutation ($id: ID!) {
  logout(input: { customerId: $id }) { __typename ... on LogoutSuccess { csrf } }
}`;

/**
 * The identity token stays on `api` after the call; the test about joining relies on that when it
 * creates an account.
 */
function signInAs(api: TestApi, email: string) {
  api.identityToken = issueIdentityToken(email, new Date('2026-03-04T18:00:00Z'));
  return api.ask(signIn);
}

// The last column tells whether the sent token is kept. The x's have the right length, 32, but are
// no hex digits, so a new token is issued. The last text is 16 hex digits twice and is kept.
test.each([
  ['no token', '', false],
  ['a text that is no token', 'x'.repeat(32), false],
  ['a token of an earlier run', '0123456789abcdef'.repeat(2), true],
])('with %s a phone gets a guest session that lasts', async (_, csrf, isKept) => {
  const api = new TestApi();
  api.csrf = csrf;
  const first = await api.ask<SessionAnswer>(session);
  expect(first).toEqual({ csrf: isKept ? csrf : expect.stringMatching(/^[0-9a-f]{32}$/), isLoggedIn: false });
  // From here on the phone uses the token it was given, and signing in must not change it.
  api.csrf = first.csrf;
  await signInAs(api, 'new@example.com');
  expect(await api.ask(session)).toEqual({ csrf: first.csrf, isLoggedIn: true });
});

test('signing out leaves two guest sessions without a cart', async () => {
  const api = new TestApi();
  await api.addDish('north-pier-101');
  const cart = await api.cart();
  await signInAs(api, 'new@example.com');
  expect(await api.cart()).toEqual(cart);
  // Customer 1002 is signed in here, so a logout that names 1001 is refused and the session goes
  // on.
  expect(await api.ask(logout, { id: '1001' })).toEqual({ __typename: 'ValidationError' });

  const { csrf } = await api.ask<SessionAnswer>(logout, { id: '1002' });
  // Both the old token and the one from the logout now belong to guests. The cart has stayed with
  // the customer and is back after the next sign-in.
  for (const token of [api.csrf, csrf]) {
    api.csrf = token;
    expect(await api.ask(session)).toEqual({ csrf: token, isLoggedIn: false });
    expect(await api.cart()).toBeNull();
  }
  await signInAs(api, 'new@example.com');
  expect(await api.cart()).toEqual(cart);
});

test.each([
  ['moves with its dishes', 'north-pier-101', 'north-pier-101'],
  ['gives way to the customer’s when it is empty', '', 'copper-kettle-101'],
])('a guest’s cart %s', async (_, guests, expected) => {
  const api = new TestApi();
  // Two tokens stand for two phones. The first is signed in and fills the customer's cart; the
  // second fills a guest's cart before it signs in as the same customer.
  api.world.people.signInAs('0'.repeat(32), 'new');
  api.csrf = '0'.repeat(32);
  await api.addDish('copper-kettle-101');
  api.csrf = '1'.repeat(32);
  await api.addDish('north-pier-101');
  // In the second case the guest takes the dish out again, so at the sign-in the customer's own
  // dish has to survive.
  if (!guests) {
    const id = (await api.cart())?.lineItems[0]?.id;
    await api.ask('mutation ($id: ID!) { removeFromCart(input: { lineItemId: $id }) { __typename } }', { id });
  }
  await signInAs(api, 'new@example.com');
  expect(await api.ask('{ cart { lineItems { product { slug } } } }')).toEqual({
    lineItems: [{ product: { slug: expected } }],
  });
});

test('an identity without an account joins, once', async () => {
  const api = new TestApi();
  expect(await signInAs(api, 'ada@example.com')).toEqual({ __typename: 'CustomerNotFound' });
  const join = `mutation ($phoneNumber: String!) {
    createAccount(input: { firstName: "Ada", lastName: "Moreau", phoneNumber: $phoneNumber }) { __typename }
  }`;
  // '212' isn't 10 digits long. The refusal leaves no account behind, so the next try with the
  // same email succeeds.
  expect(await api.ask(join, { phoneNumber: '212' })).toEqual({ __typename: 'ValidationError' });
  expect(await api.ask(join, { phoneNumber: '2125550191' })).toEqual({ __typename: 'CreateAccountSuccess' });
  // Joining has signed the session in as well, without another `signIn`.
  expect(await api.ask('{ currentCustomer { firstName email } }')).toEqual({
    firstName: 'Ada',
    email: 'ada@example.com',
  });
  expect(await api.ask(join, { phoneNumber: '2125550191' })).toEqual({ __typename: 'ValidationError' });
});
