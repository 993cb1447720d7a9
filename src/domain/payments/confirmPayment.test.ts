import { act, renderHook } from '@testing-library/react';

import type { StartPayment } from '@/services/payments/PaymentVendor';

import { type ConfirmInputs, type PaymentIntent, useStripeConfirmPayment } from './confirmPayment';
import type { SavedCard } from './paymentRules';

const card: SavedCard = {
  id: 'c1',
  description: 'Visa ending in 4242',
  nickname: null,
  isDefault: true,
  cardType: 'VISA',
  expirationState: 'OK',
};

function open(changes: Partial<ConfirmInputs> = {}) {
  const inputs = {
    isAsyncPaymentsEnabled: true,
    total: 900,
    paymentMethods: [card],
    selectedPaymentMethod: 'Apple Pay',
    trackStripeUsage: jest.fn(),
    confirmStripe: jest.fn(async (startPayment?: StartPayment) => {
      await startPayment?.({ id: 'm1', type: 'card', shouldSetupFutureUsage: false });
      return { status: 'completed', paymentMethodId: 'm1' } as const;
    }),
    settleEarlierPayment: jest.fn(async () => undefined),
    createPaymentIntent: jest.fn(async () => ({ paymentIntentId: 'i1', clientSecret: 's1' })),
    onOrderReadyForPayment: jest.fn(),
    onIntentConfirmed: jest.fn(),
    onPaymentFailure: jest.fn(),
    onPaymentCanceled: jest.fn(),
    ...changes,
  };
  const { result } = renderHook(() => useStripeConfirmPayment(inputs));
  return { inputs, pay: () => act(() => result.current.confirmPayment()) };
}

beforeEach(() => {
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation();
});

it.each<[string, Partial<ConfirmInputs>, keyof ConfirmInputs, unknown]>([
  ['what was picked', {}, 'onIntentConfirmed', 'i1'],
  ['the saved card where nothing was', { selectedPaymentMethod: '' }, 'onOrderReadyForPayment', 'c1'],
  ['nothing for nothing', { total: 0, paymentMethods: [] }, 'onOrderReadyForPayment', 'NO_PAYMENT_METHOD_NEEDED'],
  ['by the order itself', { isAsyncPaymentsEnabled: false }, 'onOrderReadyForPayment', 'm1'],
  ['an earlier payment in its place', { settleEarlierPayment: async () => 'i0' }, 'onIntentConfirmed', 'i0'],
])('pays with %s', async (_, changes, end, id) => {
  const { inputs, pay } = open(changes);
  await pay();
  expect(inputs[end]).toHaveBeenCalledWith(id);
});

it('ignores a second press, and takes the next one', async () => {
  const { inputs, pay } = open();
  await Promise.all([pay(), pay()]);
  expect(inputs.createPaymentIntent).toHaveBeenCalledTimes(1);
  await pay();
  expect(inputs.createPaymentIntent).toHaveBeenCalledTimes(2);
});

it('starts no payment when it has already reported a failure', async () => {
  let startLate: StartPayment | undefined;
  const { inputs, pay } = open({
    confirmStripe: async (startPayment) => {
      startLate = startPayment;
      return { status: 'failed', message: '' };
    },
  });
  await pay();
  expect(inputs.onPaymentFailure).toHaveBeenCalled();
  await expect(startLate?.({ id: 'm1', type: 'card', shouldSetupFutureUsage: false })).rejects.toThrow();
  expect(inputs.createPaymentIntent).not.toHaveBeenCalled();
});

it('lets the vendor charge nothing when the guest gives up while the payment starts', async () => {
  let start = (_: PaymentIntent) => {};
  let secret: Promise<string> | undefined;
  const { inputs, pay } = open({
    createPaymentIntent: () => new Promise((resolve) => (start = resolve)),
    async confirmStripe(startPayment) {
      secret = startPayment?.({ id: 'm1', type: 'card', shouldSetupFutureUsage: false });
      return { status: 'canceled' };
    },
  });
  await pay();
  expect(inputs.onPaymentCanceled).toHaveBeenCalled();
  start({ paymentIntentId: 'i1', clientSecret: 's1' });
  await expect(secret).rejects.toThrow();
});

it('asks the order API about a payment when the vendor has not answered for minutes', async () => {
  jest.useFakeTimers();
  const { inputs, pay } = open({
    async confirmStripe(startPayment) {
      await startPayment?.({ id: 'm1', type: 'card', shouldSetupFutureUsage: false });
      return new Promise(() => {});
    },
  });
  const isPaid = pay();
  await act(() => jest.advanceTimersByTimeAsync(180_000));
  expect(inputs.onIntentConfirmed).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  await isPaid;
  expect(inputs.onIntentConfirmed).toHaveBeenCalledWith('i1');
  jest.useRealTimers();
});

it('logs no secret that the vendor’s text contains', async () => {
  const { inputs, pay } = open({
    confirmStripe: async () => ({ status: 'failed', message: 'No such customer: cus_123', code: 'x' }),
  });
  await pay();
  const told = JSON.stringify([jest.mocked(inputs.trackStripeUsage).mock.calls, jest.mocked(console.error).mock.calls]);
  expect(told).not.toContain('cus_123');
});
