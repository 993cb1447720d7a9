import { createActor, fromPromise } from 'xstate';

import { describePolling, type PaymentState, paymentStatePollingMachine } from './paymentStatePolling';

const pollingConfiguration = {
  paymentStatePollingInterval: 3_000,
  paymentStateDelayedTolerance: 12_000,
  paymentStateExpirationTolerance: 300_000,
};

type Answer = PaymentState | Error | undefined;

/** Follows payments. Each request for the state gets the latest answer that the test has set. */
function start(first: Answer, canCancel = true) {
  let answer = first;
  const effects: string[] = [];
  const note = (name: string) => () => void effects.push(name);
  const fetchPaymentState = jest.fn(async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const actor = createActor(
    paymentStatePollingMachine.provide({
      actors: {
        fetchPaymentState: fromPromise(fetchPaymentState),
        cancelPayment: fromPromise(async () => ({ success: canCancel })),
      },
      actions: {
        onPaymentFulfilled: note('fulfilled'),
        onPaymentCanceled: note('canceled'),
        onPaymentStateError: note('told'),
        clearPendingPayment: note('forgotten'),
        incrementPurchaseAttempt: note('fresh form'),
      },
    }),
    { input: { pollingConfiguration } },
  ).start();
  const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
  return {
    actor,
    effects,
    fetchPaymentState,
    pass,
    change: (next: Answer) => {
      answer = next;
      return pass(3_000);
    },
    begin: () => {
      actor.send({ type: 'START', params: { orderId: '9001' } });
      return pass();
    },
    look: () => describePolling(actor.getSnapshot()),
  };
}

const now = Date.parse('2026-03-04T17:00:00Z');
const created: PaymentState = { paymentIntentId: 'i1', paymentStateStatus: 'Created', paymentStateExpiration: now };
const failed: PaymentState = { paymentIntentId: 'i1', paymentStateStatus: 'Failed', paymentStateError: 'No money' };
const old = { paymentStateExpiration: Date.parse('2026-03-04T16:00:00Z') };

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

it.each<[string, Answer, string[]]>([
  ['there is none', undefined, []],
  ['there is no answer', new Error('offline'), []],
  ['it was given up', { ...created, paymentStateStatus: 'Released' }, ['forgotten']],
  ['it is too old', { ...created, ...old }, ['forgotten']],
  ['it has failed', failed, ['forgotten', 'fresh form', 'told']],
  ['it is paid, whatever else it says', { ...failed, paymentStateStatus: 'Fulfilled' }, ['fulfilled', 'forgotten']],
])('looks for a payment when the bag opens, and stops when %s', async (_, answer, ends) => {
  const { begin, effects, fetchPaymentState, look, pass } = start(answer);
  await begin();
  await pass(10_000);
  expect(fetchPaymentState).toHaveBeenCalledTimes(1);
  expect(effects).toEqual(ends);
  expect(look().isPaymentPending).toBe(false);
});

it('keeps the guest there until the outcome of their payment is known', async () => {
  const { begin, change, effects, look, pass } = start(created);
  await begin();
  expect(look()).toMatchObject({ isPaymentPending: true, isPaymentDelayed: false });
  await change(new Error('offline'));
  await pass(200_000);
  expect(look()).toMatchObject({ isPaymentPending: true, isPaymentDelayed: true });
  await pass(100_000);
  // The stored payment stays, so that the app can ask again later.
  expect(effects).toEqual(['fresh form', 'told']);
});

it('uses the clock of the phone once it follows a payment', async () => {
  const { actor, begin, change, effects, look } = start({ ...created, ...old });
  actor.send({ type: 'CREATE_PAYMENT', params: created });
  await begin();
  expect(look().isPaymentPending).toBe(true);
  await change({ ...created, ...old, paymentStateStatus: 'Fulfilled' });
  expect(effects).toEqual(['fulfilled', 'forgotten']);
});

it.each([
  [true, false, ['canceled', 'forgotten', 'fresh form']],
  [false, true, []],
])('treats a payment as canceled only when the order API confirms it: %s', async (canCancel, isPending, ends) => {
  const { actor, begin, effects, look, pass } = start(created, canCancel);
  await begin();
  await pass(12_000);
  actor.send({ type: 'CANCEL_PAYMENT' });
  expect(look()).toMatchObject({ isCancelingPayment: true, isPaymentPending: true, isPaymentDelayed: true });
  // After a cancellation, the bag also marks the payment as failed.
  actor.send({ type: 'FAIL_PAYMENT' });
  await pass();
  expect(effects).toEqual(ends);
  expect(look()).toMatchObject({ isPaymentPending: isPending, isPaymentDelayed: isPending });
});

it('sends one request at a time, and starts counting again with each start', async () => {
  const { begin, fetchPaymentState, look, pass } = start(created);
  await begin();
  await pass(11_000);
  await begin();
  expect(fetchPaymentState).toHaveBeenCalledTimes(5);
  await pass(11_000);
  expect(look().isPaymentDelayed).toBe(false);
});
