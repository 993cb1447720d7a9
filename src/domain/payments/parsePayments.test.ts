import { parsePayments } from './parsePayments';

const visa = { amountInCents: 1250, processor: 'Stripe', type: 'VISA', last4: '4242' };

it.each([
  [visa, { amount: 12.5, type: 'CREDIT_CARD', metadata: 'Visa 4242', icon: 'IconCcVisa' }],
  [
    { ...visa, type: 'American Express' },
    { metadata: 'American express 4242', icon: 'IconCcAmex' },
  ],
  [
    { ...visa, type: 'JCB', last4: null },
    { metadata: 'Jcb', icon: 'IconCreditCard' },
  ],
  [
    { ...visa, type: null },
    { type: 'CREDIT_CARD', metadata: undefined, icon: undefined },
  ],
  [
    { ...visa, type: null, processor: 'PaytronixGiftCard' },
    { type: 'GIFT_CARD', icon: 'IconPromo' },
  ],
  [
    { ...visa, type: null, processor: 'Stipend' },
    { type: 'STIPEND', icon: 'IconCredit' },
  ],
])('shows %j', (payment, row) => {
  expect(parsePayments([payment])).toEqual([expect.objectContaining(row)]);
});

it.each([
  [
    { refunded: true, refundedAmount: 1250 },
    { status: 'full', refundedAmount: 12.5 },
  ],
  [
    { refunded: false, refundedAmount: 250 },
    { status: 'partial', refundedAmount: 2.5 },
  ],
  [{ refunded: true, refundedAmount: 0 }, { status: 'none' }],
  [{}, { status: 'none' }],
])('reads the refund %j', (fields, refund) => {
  expect(parsePayments([{ ...visa, ...fields }])[0]?.refund).toEqual(refund);
});

it('has no rows for an order without payments', () => {
  expect(parsePayments(undefined)).toEqual([]);
});
