import { loadStripe } from '@stripe/stripe-js/pure';

import { loadStripeWithRetry } from './loadStripeWithRetry';

jest.mock('@stripe/stripe-js/pure', () => ({ loadStripe: jest.fn() }));

it('waits longer after each failure, and gives up after the fourth', async () => {
  jest.useFakeTimers();
  const startedAt = Date.now();
  const calls: number[] = [];
  jest.mocked(loadStripe).mockImplementation(async () => {
    calls.push(Date.now() - startedAt);
    throw new Error('out of reach');
  });
  const failure = expect(loadStripeWithRetry('key')).rejects.toThrow('out of reach');
  await jest.runAllTimersAsync();
  await failure;
  expect(calls).toEqual([0, 500, 1500, 3000]);
});
