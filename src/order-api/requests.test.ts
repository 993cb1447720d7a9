import { Client, fetchExchange, gql } from '@urql/core';

import { timeLimitExchange } from './requests';

afterEach(() => jest.useRealTimers());

it.each([
  ['query', 20],
  ['mutation', 30],
] as const)('fails a %s that nobody answers after %i seconds', async (kind, seconds) => {
  jest.useFakeTimers();
  const neverAnswers: typeof fetch = (_, init) =>
    new Promise((_resolve, reject) => {
      init?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
    });
  global.fetch = neverAnswers;
  const client = new Client({ url: 'http://order-api.test', exchanges: [timeLimitExchange, fetchExchange] });

  const onResult = jest.fn();
  client[kind](gql`${kind} Something { id }`, {}).then(onResult);
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(onResult).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(onResult).toHaveBeenCalledWith(expect.objectContaining({ error: expect.anything() }));
});
