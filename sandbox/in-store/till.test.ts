/*
 * Checks in-store scans from the code's issue to their effects. `open` builds its own `TestApi`,
 * signs a customer in and fetches a code through the order API. The tests then scan that code
 * directly on `world.till` and read back credit, points, charges, receipts and messages. The code
 * must come first, because the till accepts only tokens that it has issued itself.
 */
import { TestApi } from '../orders/testApi.ts';

const ask = `query ($purpose: LoyaltyAccessTokenPurpose!, $payment: CustomerTokenPaymentMetadataInput) {
  loyaltyProfile { points { available } customerToken(purpose: $purpose, paymentMetadata: $payment) {
    __typename ... on LoyaltyAccessToken { token } ... on CustomerTokenError { code }
  } }
}`;

async function open(payment?: { paymentMethodId: string; useCredit: boolean }) {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  // Each call also requests another token, so reading the points again after a scan doesn't reuse
  // the scanned one.
  const read = () =>
    api.ask<{ points: { available: number }; customerToken: { token: string; code?: string } }>(ask, {
      purpose: payment ? 'PAYMENT' : 'IDENTIFY',
      payment,
    });
  const { customerToken, points } = await read();
  const credit = async () =>
    (await api.ask<{ availableCredit: number }>('{ currentCustomer { availableCredit } }')).availableCredit;
  return { api, world: api.world, customerToken, before: points.available, read, credit };
}

const dishes = ['north-pier-101'];

test.each([
  ['the card and the credit', { paymentMethodId: '3002', useCredit: true }, 0, ['Mastercard ending in 4444']],
  ['the card alone', { paymentMethodId: '3001', useCredit: false }, 650, ['Visa ending in 4242']],
  ['nothing', undefined, 650, []],
])('a code charges %s, and brings the points, a receipt and a message', async (_, payment, creditLeft, cards) => {
  const { world, customerToken, before, read, credit } = await open(payment);
  world.till.scan({ token: customerToken.token, dishes });
  // In the first row the dish costs more than 650, so the credit drops to 0 and the card pays the
  // rest.
  expect(await credit()).toBe(creditLeft);
  expect(world.payments.charges.map(({ paidWith }) => paidWith)).toEqual(cards);
  expect((await read()).points.available).toBeGreaterThan(before);
  const [receipt] = world.receipts.all;
  expect(receipt?.owner?.key).toBe('regular');
  // An array in `toMatchObject` must match in length too, so this also proves that exactly one
  // message was sent.
  expect(world.messaging.take('1001')).toMatchObject([{ extras: { order_status: 'IN_STORE_COMPLETED' } }]);
});

test('a refused code or card changes nothing', async () => {
  const { world, customerToken, credit } = await open({ paymentMethodId: '3003', useCredit: true });
  const scan = () => world.till.scan({ token: customerToken.token, dishes });
  expect(scan).toThrow('expired');
  // The refused scan left the token in place; now it is past its 150 seconds, so the same call
  // fails earlier, before any card is tried.
  world.clock.advance(3);
  expect(scan).toThrow('not any more');
  // The till charges the card before it spends credit, so a refused card leaves the whole 650.
  expect(await credit()).toBe(650);
  expect(world.payments.charges).toEqual([]);
  expect((await open({ paymentMethodId: '9', useCredit: true })).customerToken.code).toBe('PAYMENT_METHOD_NOT_FOUND');
});
