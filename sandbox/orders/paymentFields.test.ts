/*
 * Sends carts through the submit mutation and checks both the answer and what it leaves behind:
 * the cart, the charges, the credit and the number of orders. Each test starts from fillCart,
 * which builds a fresh TestApi with a signed-in customer and one dish. The tests then change one
 * thing, such as the input, the customer, the restaurant or the clock, before they submit. They
 * edit the customer object of the running world directly, so the next request sees the change.
 */
import { carryOut } from '../control/carryOut.ts';
import { Rules } from '../control/rules.ts';
import { TestApi } from './testApi.ts';

/**
 * Asking for the type name alone lets success and each kind of refusal be compared in the same
 * way.
 */
const submit = `mutation ($input: SubmitOrderUsingPaymentMethodInput!) {
  submitOrderUsingPaymentMethod(input: $input) { __typename }
}`;
const toHome = { addressId: '2001', vendor: 'Bluebird Couriers', vendorRestaurantId: 'bluebird-101', tip: 0 };
const success = { __typename: 'SubmitOrderUsingPaymentMethodSuccess' };

/** Signs a phone in, puts a dish into its cart, and gives the input that orders it for half past twelve. */
async function fillCart(deliveryOrderDetails?: typeof toHome, dish = 'north-pier-101') {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  const { customer } = api.world.people.sessionFor(api.csrf);
  // Stops a broken sign-in here, and tells TypeScript that the customer exists for the rest of the
  // function.
  if (!customer) throw new Error('Nobody is signed in.');
  await api.addDish(dish, { deliveryOrderDetails });
  // Valid as it stands, so a test that overrides one field knows which field caused the refusal.
  const input = {
    orderId: (await api.cart())?.id ?? '',
    paymentMethodId: '3001',
    wantedTime: '2026-03-04T12:30:00',
    pickupTip: 0,
    useCredit: false,
    includeUtensils: false,
    shouldTrackPurchase: true,
  };
  return { api, customer, input };
}

// Each row holds the expected type, the words for the title, the changes to the input, and the
// changes to the customer.
test.each([
  ['TimeslotUnavailable', 'a time that has passed', { wantedTime: '2026-03-04T12:10:00' }, {}],
  ['InvalidTip', 'a tip above the price', { pickupTip: 1866 }, {}],
  ['IncorrectPaymentMethod', 'an unknown card', { paymentMethodId: '9999' }, {}],
  ['DeclinedPaymentMethod', 'an expired card', { paymentMethodId: '3003' }, {}],
  ['ValidationError', 'an order that is no longer the cart', { orderId: '1' }, {}],
  ['ValidationError', 'a deleted address', {}, { addresses: [] }],
  ['InvalidCustomerPhone', 'a phone that starts with the country code', {}, { phoneNumber: '1212555014' }],
])('%s: with %s no order is placed and the cart stays', async (type, _, asked, changed) => {
  const { api, customer, input } = await fillCart(toHome);
  // Comes after the cart was filled, so the dish and address were accepted first and the refusal
  // is the work of the submit call.
  Object.assign(customer, changed);
  // Taken after the customer was changed, so any difference below would come from submitting.
  const before = await api.cart();
  expect(await api.ask(submit, { input: { ...input, ...asked } })).toEqual({ __typename: type });
  expect(await api.cart()).toEqual(before);
});

test('a delivery has to be worth the way, to be found, to be near, and to be the only one', async () => {
  // Has its own world, so the cheap cart doesn't mix with the one below.
  const cheap = await fillCart(toHome, 'sparkling-water-101');
  expect(await cheap.api.ask(submit, { input: cheap.input })).toEqual({ __typename: 'MinimumDeliverySubtotalNotMet' });

  const { api, customer, input } = await fillCart(toHome);
  const [home] = customer.addresses;
  // A street without a house number is not enough for a courier. The empty object satisfies the
  // types.
  Object.assign(home ?? {}, { street: 'Perry St' });
  expect(await api.ask(submit, { input })).toEqual({ __typename: 'DeliverySpecifyAddress' });
  // The number is back, but the latitude is now about 0.29 degrees north of 40.7355, which is some
  // 32 km away.
  Object.assign(home ?? {}, { street: '48 Perry St', latitude: 41.0236 });
  expect(await api.ask(submit, { input })).toEqual({ __typename: 'ValidationError' });
  // Back in reach, the same cart goes through. This shows that the refusals above left it intact.
  Object.assign(home ?? {}, { latitude: 40.7355 });
  expect(await api.ask(submit, { input })).toEqual(success);
  await api.addDish('north-pier-101', { deliveryOrderDetails: toHome });
  // Needs the new cart's id. With the first one, submitOrder would find the placed order and
  // answer with success, and the second delivery would not be tested.
  const again = { input: { ...input, orderId: (await api.cart())?.id } };
  expect(await api.ask(submit, again)).toEqual({ __typename: 'DeliveryAlreadyInFlight' });
});

test('an order that is sent twice is placed once', async () => {
  const { api, input } = await fillCart();
  // One order per page is enough, because the total counts them regardless of the page size.
  const count = () =>
    api.ask<{ pagination: { total: number } }>(
      '{ orders(input: { page: 1, take: 1 }) { ... on OrdersResponseSuccess { pagination { total } } } }',
    );
  // A starting count is needed because the customer may have a history already.
  const { pagination } = await count();
  expect(await api.ask(submit, { input })).toEqual(success);
  // The cart is gone by now. The call succeeds because submitOrder looks for a placed order with
  // this id before it looks for a cart.
  expect(await api.ask(submit, { input })).toEqual(success);
  expect(await count()).toEqual({ pagination: { total: pagination.total + 1 } });
  expect(await api.cart()).toBeNull();
  expect(api.world.payments.charges).toHaveLength(1);
});

test.each([
  ['StoreOffline', 'the restaurant closes', { close: '101' }],
  ['ProductUnavailable', 'the dish runs out', { sellOut: 'north-pier-101' }],
])('%s: %s while the bag is open', async (type, _, order) => {
  const { api, input } = await fillCart();
  // Happens between filling the cart and paying, so the dish could still be added but can't be
  // ordered.
  carryOut(order, { world: api.world, rules: new Rules() });
  expect(await api.ask(submit, { input })).toEqual({ __typename: type });
  expect(api.world.payments.charges).toEqual([]);
});

test('credit pays first, and a total of nothing needs no card', async () => {
  const { api, customer, input } = await fillCart();
  const [credit] = customer.credits;
  // Enough to cover the whole price of 1845.
  Object.assign(credit ?? {}, { remainingAmount: 2000 });
  // Without the credit 1845 is still due, so the id is looked up like any card's and isn't found.
  expect(await api.ask(submit, { input: { ...input, paymentMethodId: 'NO_PAYMENT_METHOD_NEEDED' } })).toEqual({
    __typename: 'IncorrectPaymentMethod',
  });
  // With the credit nothing is due, and the order is placed before any payment method is looked
  // up.
  const free = { ...input, paymentMethodId: 'NO_PAYMENT_METHOD_NEEDED', useCredit: true };
  expect(await api.ask(submit, { input: free })).toEqual(success);
  expect(api.world.payments.charges).toEqual([]);
  // Leaves 155. The credit is changed in place, so the object taken from the customer above shows
  // it.
  expect(credit?.remainingAmount).toBe(2000 - 1845);
});

test('a reward that no longer fits the order is not forgotten silently', async () => {
  const { api, input } = await fillCart();
  const apply = 'mutation { applyReward(input: { orderId: "", rewardId: "5002" }) { __typename } }';
  expect(await api.ask(apply)).toEqual({ __typename: 'ApplyRewardSuccess' });
  // The reward was accepted for the cart as it stood. Moving the order to the next day makes it
  // invalid, and the order is refused instead of being placed at full price.
  const tomorrow = { ...input, wantedTime: '2026-03-05T12:30:00' };
  expect(await api.ask(submit, { input: tomorrow })).toEqual({ __typename: 'RewardNotValidated' });
});

// The keys are minutes since just before the order was sent. Pairs such as 31 and 33, or 44 and
// 46, enclose the moment when the status changes.
test.each([
  ['pickup', undefined, { 0: 'received', 21: 'preparing', 31: 'preparing', 33: 'completed' }],
  [
    'delivery',
    toHome,
    { 0: 'received', 21: 'preparing', 31: 'readyForCourier', 34: 'delivering', 44: 'delivering', 46: 'completed' },
  ],
])('a %s order moves on as time passes', async (_, delivery, expected) => {
  const { api, input } = await fillCart(delivery);
  const noon = api.world.clock.now();
  await api.ask(submit, { input });
  const seen: Record<string, string> = {};
  // JavaScript lists whole-number keys in ascending order, so the clock moves forward however the
  // table is written.
  for (const minutes of Object.keys(expected)) {
    // Counted from the start, not from the last step, so errors don't add up. The extra five
    // seconds put each look just past the full minute: 21 means 21:05 after the start.
    api.world.clock.set(new Date(noon.getTime() + Number(minutes) * 60_000 + 5000));
    const status = await api.ask<{ flattenedOrderStatus: string }>(
      'query ($id: ID) { orderStatus(orderId: $id) { ... on OrderStatus { flattenedOrderStatus } } }',
      { id: input.orderId },
    );
    seen[minutes] = status.flattenedOrderStatus;
  }
  expect(seen).toEqual(expected);
});
