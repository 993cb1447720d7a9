/*
 * Checks through the order API which times a cart is offered, as orders fill the kitchen and as
 * the clock nears the rush hour. Both tests get a signed-in customer with one dish from
 * `fillCart`, and read the offers anew after each change.
 */
import { TestApi } from './testApi.ts';

const submit = `mutation ($input: SubmitOrderUsingPaymentMethodInput!) {
  submitOrderUsingPaymentMethod(input: $input) { __typename }
}`;

async function fillCart() {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  await api.addDish('north-pier-101');
  const times = async () => {
    const { availableWantedTimes } = await api.ask<{ availableWantedTimes: { time: string }[] }>(
      '{ cart { availableWantedTimes { time } } }',
    );
    return availableWantedTimes.map(({ time }) => time);
  };
  return { api, times };
}

test('a time is on offer until the kitchen has its hands full', async () => {
  const { api, times } = await fillCart();
  // 15:00 is outside the rush hours, so no other guests count, and it takes four orders from this
  // test to fill the kitchen.
  const wantedTime = '2026-03-04T15:00:00';
  const answers: string[] = [];
  while (answers.length < 5) {
    // The fifth pass finds the time gone but still submits it, to see the order refused.
    expect((await times()).includes(wantedTime)).toBe(answers.length < 4);
    const input = { orderId: (await api.cart())?.id, paymentMethodId: '3001', wantedTime, pickupTip: 0 };
    const others = { useCredit: false, includeUtensils: false, shouldTrackPurchase: true };
    const { __typename } = await api.ask(submit, { input: { ...input, ...others } });
    answers.push(__typename);
    await api.addDish('north-pier-101');
  }
  expect(answers.slice(3)).toEqual(['SubmitOrderUsingPaymentMethodSuccess', 'TimeslotUnavailable']);
});

test('other guests take some times of the rush hours, and never give them back', async () => {
  const { api, times } = await fillCart();
  const atNoon = async () => (await times()).filter((time) => time.startsWith('2026-03-04T12'));
  const quarters = async () => (await atNoon()).filter((time) => /(00|15|30|45):00$/.test(time));
  let before: string[] = [];
  for (const hour of ['08:00', '09:00', '10:00', '11:00', '11:30']) {
    // At 08:00 the noon times are at least four hours ahead, and other guests order less than
    // three hours ahead, so the first pass sees none of their orders.
    api.world.clock.set(new Date(`2026-03-04T${hour}:00-05:00`));
    const now = await quarters();
    // `now` may lack times that `before` has, but not the reverse.
    if (before.length > 0) expect(before).toEqual(expect.arrayContaining(now));
    before = now;
  }
  const offered = (await atNoon()).length;
  expect(offered).toBeGreaterThan(5);
  expect(offered).toBeLessThan(12);
});
