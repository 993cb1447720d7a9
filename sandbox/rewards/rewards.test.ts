/*
 * Checks rewards, promo codes and gift cards through the GraphQL mutations that a client sends,
 * not by calling the reward functions. Each case builds its own TestApi with a signed-in customer,
 * so nothing that one case spends or redeems reaches the next. The helpers from fillCart share
 * that one api, and the cases expect the customer to start with the rewards 5001, 5002 and 5003.
 */
import { TestApi } from '../orders/testApi.ts';

/**
 * Turns the order into a delivery, which is what makes PICKUP3 fail on its channel. Cases that
 * pass undefined count as pickup, as the WEEKEND case shows.
 */
const toHome = { addressId: '2001', vendor: '', vendorRestaurantId: '', tip: 0 };
const ledger = 'ledger { discountsTotal tax discounts { id } }';

async function fillCart(dishes: readonly string[], deliveryOrderDetails?: object) {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  for (const dish of dishes) await api.addDish(dish, { deliveryOrderDetails });
  const apply = (rewardId: string) =>
    api.ask(
      `mutation ($id: ID!) { applyReward(input: { orderId: "", rewardId: $id }) {
        ... on ApplyRewardSuccess { order { ${ledger} } }
        ... on RewardNotApplied { failureCode failureReasons failureMetadata { requiredChannel requiredDays } }
      } }`,
      { id: rewardId },
    );
  const redeem = (code: string) =>
    api.ask('mutation ($code: String!) { submitPromoCode(input: { code: $code }) { __typename } }', { code });
  // A redeemed code becomes a reward with an id that the test can't know beforehand. earnReward
  // appends to the customer's list, so the last entry is the one from the latest code.
  const newest = async () => {
    const { availableRewards } = await api.ask<{ availableRewards: { id: string }[] }>(
      '{ cart { availableRewards { id } } }',
    );
    return availableRewards.at(-1)?.id ?? '';
  };
  return { api, apply, redeem, newest };
}

// 4 March 2026 is a Wednesday and 5 March a Thursday. Thursday is day 3 when Monday is 0, so it
// isn't among [0, 2, 4]. For EARLY4, noon itself is too late, since the hour 12 isn't below 12.
// WEEKEND breaks two rules at once, and the reasons come in the order of the keys in failuresOf.
test.each([
  ['MISSING_SKU', '5001', ['north-pier-101'], undefined, '2026-03-04T12:00', {}],
  ['DAY_RESTRICTION', '5002', ['north-pier-101'], undefined, '2026-03-05T12:00', { requiredDays: [0, 2, 4] }],
  ['PRICE_MINIMUM', '5003', ['north-pier-101'], undefined, '2026-03-04T12:00', {}],
  ['CHANNEL_RESTRICTION', 'PICKUP3', ['north-pier-101'], toHome, '2026-03-04T12:00', { requiredChannel: 'Pickup' }],
  ['TIME_RESTRICTION', 'EARLY4', ['north-pier-101'], undefined, '2026-03-04T12:00', {}],
  ['PRICE_MAXIMUM', 'SNACK2', ['north-pier-101'], undefined, '2026-03-04T12:00', {}],
  [
    'CHANNEL_RESTRICTION DAY_RESTRICTION',
    'WEEKEND',
    ['north-pier-101'],
    undefined,
    '2026-03-04T12:00',
    { requiredChannel: 'Delivery', requiredDays: [5, 6] },
  ],
])('%s stands in the way of %s', async (reasons, reward, dishes, delivery, time, metadata) => {
  const { api, apply, redeem, newest } = await fillCart(dishes, delivery);
  // The fixed offset makes this the same moment on each machine, whatever its own time zone.
  api.world.clock.set(new Date(`${time}:00-05:00`));
  // Reward ids in the table start with a digit and promo codes with a letter.
  const isCode = !/^\d/.test(reward);
  // Redeeming succeeds although the cart doesn't meet the terms: these are checked when the reward
  // is applied.
  if (isCode) expect(await redeem(reward)).toEqual({ __typename: 'SubmitPromoCodeSuccessV2' });
  expect(await apply(isCode ? await newest() : reward)).toEqual({
    failureCode: null,
    failureReasons: reasons.split(' '),
    failureMetadata: { requiredChannel: null, requiredDays: null, ...metadata },
  });
});

test('a reward lowers price and tax, can be taken off, and is gone once it has been used', async () => {
  const { api, apply } = await fillCart(['north-pier-101', 'blistered-broccoli-101']);
  const before = await api.ask<{ total: number }>('{ cart { total } }');
  // The second line item is the broccoli, the only side in the bag, so its price is the whole
  // discount.
  const side = (await api.cart())?.lineItems[1]?.perItemCost;
  expect(await apply('5001')).toMatchObject({
    order: { ledger: { discountsTotal: side, discounts: [{ id: '5001' }] } },
  });
  const remove = 'mutation { removeReward(input: { orderId: "" }) { ... on RemoveRewardSuccess { order { total } } } }';
  // Comparing with the total from before also shows that the tax went back up with the price.
  expect(await api.ask(remove)).toEqual({ order: before });

  // The reward was just taken off, so it has to be applied again for the order to use it up.
  await apply('5001');
  const cart = await api.cart();
  const { customer } = api.world.people.sessionFor(api.csrf);
  await api.ask(
    'mutation ($input: SubmitOrderUsingPaymentMethodInput!) { submitOrderUsingPaymentMethod(input: $input) { __typename } }',
    {
      input: {
        orderId: cart?.id,
        paymentMethodId: '3001',
        wantedTime: '2026-03-04T12:30:00',
        pickupTip: 0,
        useCredit: false,
        includeUtensils: false,
        shouldTrackPurchase: true,
      },
    },
  );
  expect(customer?.rewards.map(({ id }) => id)).toEqual(['5002', '5003']);
});

// The first row shows that spaces around a code and its case don't matter. SPRING24 is listed, but
// with null. Plain objects inherit a property called constructor, so a careless lookup would find
// something under that name.
test.each([
  ['PromoCodeAlreadyApplied', ' welcome5 '],
  ['InvalidPromoCode', 'SPRING24'],
  ['InvalidPromoCode', 'constructor'],
  ['ValidationError', ' '],
])('%s: promo code “%s”', async (type, code) => {
  const { redeem } = await fillCart(['north-pier-101']);
  await redeem('WELCOME5');
  expect(await redeem(code)).toEqual({ __typename: type });
});

test.each([
  ['GiftCardBalance', '7000 2500 1111 2222', '1234', 3150],
  ['InvalidGiftCardError', '7000 2500 1111 2222', '4321', 650],
  ['GiftCardAssociatedWithAnotherAccountError', '7000 9999 1111 2222', '1234', 650],
  ['NoBalanceGiftCardError', '7000 0000 1111 2222', '1234', 650],
])('%s: gift card %s', async (type, code, regCode, credit) => {
  // No dishes are needed, as gift cards add to the customer's credit and not to an order. The
  // credit starts at 650, and the good card lifts it by 2500 to 3150.
  const { api } = await fillCart([]);
  const redeem =
    'mutation ($code: String!, $regCode: String) { redeemGiftCard(code: $code, regCode: $regCode) { __typename } }';
  expect(await api.ask(redeem, { code, regCode })).toEqual({ __typename: type });
  expect(await api.ask('{ currentCustomer { availableCredit } }')).toEqual({ availableCredit: credit });
  // Once redeemed, a card belongs to an account, and a second try fails even for the same
  // customer. The other failures leave the card as it was, so they repeat.
  const again = type === 'GiftCardBalance' ? 'GiftCardAssociatedWithAnotherAccountError' : type;
  expect(await api.ask(redeem, { code, regCode })).toEqual({ __typename: again });
});
