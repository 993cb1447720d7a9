import { Client, fetchExchange, gql } from '@urql/core';

import { createClient } from './createClient';
import { CartDocument, type CartQuery } from './documents/Cart.generated';
import { askAnew, askNetworkInTime, timeLimitExchange } from './requests';
import { fakeOrderApi } from './testing/fakeOrderApi';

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

it('asks anew beside an equal question under way, and sends nothing that the document lacks', async () => {
  const { requests } = fakeOrderApi({ Cart: () => new Promise(() => {}) });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const ask = [askNetworkInTime, askAnew, askAnew];
  await Promise.all(ask.map((question) => question<CartQuery>(client, CartDocument, { limitMs: 50 })));
  expect(requests.map(({ variables }) => variables)).toEqual([{}, {}, {}]);
});
