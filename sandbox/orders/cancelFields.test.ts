import { TestApi } from './testApi.ts';

const cancel = `mutation ($input: CancelOrderInput!) { cancelOrderV2(input: $input) { __typename } }`;
const canCancel = `query ($input: [CanCancelInput!]!) { canCancelV2(input: $input) { __typename } }`;
const status = `query ($id: ID!) { orderStatus(orderId: $id) { ... on OrderStatus { canceledStatus flattenedOrderStatus } } }`;
const submit = `mutation ($input: SubmitOrderUsingPaymentMethodInput!) {
  submitOrderUsingPaymentMethod(input: $input) { __typename }
}`;

/** At noon, places an order for half past twelve. */
async function order({ dish = 'north-pier-101', paymentMethodId = '3001' } = {}) {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  await api.addDish(dish);
  const orderId = (await api.cart())?.id ?? '';
  const checkout = { pickupTip: 0, useCredit: false, includeUtensils: false, shouldTrackPurchase: true };
  await api.ask(submit, { input: { ...checkout, orderId, paymentMethodId, wantedTime: '2026-03-04T12:30:00' } });
  const input = { orderId, customerId: '1001', restaurantId: '101' };
  const ask = async () => {
    const [answer] = await api.ask<{ __typename: string }[]>(canCancel, {
      input: [{ ...input, wantedTime: '', origin: 'customer' }],
    });
    return answer?.__typename;
  };
  const cancelOrder = async () =>
    (await api.ask(cancel, { input: { ...input, reason: '', origin: '', refund: true } })).__typename;
  return { api, orderId, ask, cancelOrder };
}

test.each([
  [{}, 'CancelOrderSuccess', 'returned'],
  [{ paymentMethodId: '3002' }, 'CancelSuccessRefundFailed', 'charged'],
])('an order with %j is canceled once: %s', async (made, answer, charge) => {
  const { api, ask, cancelOrder } = await order(made);
  expect(await ask()).toBe('CanCancel');
  expect([await cancelOrder(), await cancelOrder(), await ask()]).toEqual([
    answer,
    'OrderAlreadyCanceled',
    'CantCancelAlreadyCanceled',
  ]);
  expect(api.world.payments.charges.map((each) => each.status)).toEqual([charge]);
});

test('once the kitchen has begun it is too late', async () => {
  const { api, ask, cancelOrder } = await order();
  api.world.clock.advance(20);
  expect([await ask(), await cancelOrder()]).toEqual(['CanCancelAlreadySent', 'OrderAlreadySentToKitchen']);
});

test.each([
  [0, 'CANCELED_SUCCESS', 'failed'],
  [19.95, 'ORDER_ALREADY_STARTED', 'preparing'],
])("an outpost's kitchen is asked %d minutes after the order: %s", async (minutes, canceledStatus, progress) => {
  const { api, orderId, cancelOrder } = await order({ dish: 'north-pier-107' });
  api.world.clock.advance(minutes);
  expect(await cancelOrder()).toBe('CancelOrderSuccessAsync');
  expect(await api.ask(status, { id: orderId })).toEqual({ canceledStatus: null, flattenedOrderStatus: 'received' });
  api.world.clock.advance(0.1);
  expect(await api.ask(status, { id: orderId })).toEqual({ canceledStatus, flattenedOrderStatus: progress });
});
