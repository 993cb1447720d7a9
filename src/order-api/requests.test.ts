import { Client, fetchExchange, gql } from '@urql/core';

import { createClient } from './createClient';
import { CartDocument, type CartQuery } from './documents/Cart.generated';
import { askAnew, askNetworkInTime, findSentChange, sendOnce, timeLimitExchange } from './requests';
import { fakeOrderApi } from './testing/fakeOrderApi';

afterEach(() => jest.useRealTimers());

it.each([
  ['query', 20],
  ['mutation', 30],
] as const)('fails a %s without an answer after %i seconds', async (kind, seconds) => {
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

it('asks again beside an equal question under way, and sends no variables that the document lacks', async () => {
  const { requests } = fakeOrderApi({ Cart: () => new Promise(() => {}) });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  const ask = [askNetworkInTime, askAnew, askAnew];
  await Promise.all(ask.map((question) => question<CartQuery>(client, CartDocument, { limitMs: 50 })));
  expect(requests.map(({ variables }) => variables)).toEqual([{}, {}, {}]);
});

describe('a change that is sent once', () => {
  const lost = new Error('Network request failed');
  const change = gql`mutation Change { signIn { __typename } }`;

  function start(answer: unknown) {
    jest.useFakeTimers();
    const { requests } = fakeOrderApi({ Change: answer } as Parameters<typeof fakeOrderApi>[0]);
    const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
    const send = async (doubt?: Parameters<typeof sendOnce<object, number>>[3]) => {
      const end = sendOnce<object, number>(client, change, {}, doubt);
      await jest.advanceTimersByTimeAsync(80_000);
      return (await end).outcome;
    };
    return { requests, send };
  }

  it.each([
    ['done when it is answered', { data: { signIn: { __typename: 'Session' } } }, 'done'],
    ['refused by an error', { errors: [{ message: 'No' }] }, 'refused'],
    ['unknown without an answer', lost, 'unknown'],
  ])('is %s', async (_, answer, outcome) => {
    expect(await start(answer).send()).toBe(outcome);
  });

  const timedOut = '{"errors":[{"message":"Request timed out"}]}';
  it.each<[string, string, Partial<Response>]>([
    ['refused', "a firewall's refusal", { status: 403 }],
    ['refused', "a firewall's challenge", { status: 202, headers: new Headers({ 'x-amzn-waf-action': 'challenge' }) }],
    ['unknown', "a gateway's time-out", { status: 504, text: async () => timedOut }],
  ])('is %s when the answer is %s', async (outcome, _, response) => {
    const { send } = start(lost);
    globalThis.fetch = async () => ({ headers: new Headers(), text: async () => '', ...response }) as Response;
    expect(await send()).toBe(outcome);
  });

  it.each<[string, (number | undefined)[], object, string, number]>([
    ['is done when that shows at once', [7], { hasHappened: (now: number) => now === 7 }, 'done', 1],
    ['is done when that shows later', [6, 7], { hasHappened: (now: number) => now === 7 }, 'done', 2],
    ['stays unknown when nothing shows it', [6], { hasHappened: (now: number) => now === 7 }, 'unknown', 2],
    ['stays unknown when nobody can tell', [undefined], { hasHappened: () => true }, 'unknown', 2],
    [
      'is compared with what was before',
      [1, 2],
      { hasChanged: (now: number, before: number) => now > before },
      'done',
      2,
    ],
    [
      'stays unknown when there is nothing to compare with',
      [undefined, 2],
      { hasChanged: () => true, movesMoney: true },
      'unknown',
      1,
    ],
    [
      'is looked for a minute long where money moves',
      [6],
      { hasHappened: () => false, movesMoney: true },
      'unknown',
      12,
    ],
  ])('%s after a lost answer', async (_, states, doubt, outcome, questions) => {
    const { requests, send } = start(lost);
    const ask = jest.fn<Promise<number | undefined>, []>();
    for (const state of states) ask.mockResolvedValueOnce(state);
    ask.mockResolvedValue(states.at(-1));
    expect(await send({ doubt: { ask, ...doubt } })).toBe(outcome);
    expect(ask).toHaveBeenCalledTimes(questions);
    expect(requests).toHaveLength(1);
  });

  it.each([
    ['is done when a no only means that it came twice', 7, 'done'],
    ['is refused when nothing shows it after a no', 6, 'refused'],
  ])('%s', async (_, state, outcome) => {
    const { send } = start({ errors: [{ message: 'No' }] });
    const ask = jest.fn(async () => state);
    expect(await send({ doubt: { ask, hasHappened: (now) => now === 7, doubtsRefusal: true } })).toBe(outcome);
    expect(ask).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['once when the first attempt got through after all', 7, 'done', 1],
    ['again when the first attempt did not get through', 6, 'unknown', 2],
  ])('is sent %s', async (_, later, outcome, sent) => {
    const { requests, send } = start(lost);
    let state = 6;
    const doubt = { ask: async () => state, hasHappened: (now: number) => now === 7 };
    expect(await send({ doubt })).toBe('unknown');
    state = later;
    expect(await send({ doubt })).toBe(outcome);
    expect(requests).toHaveLength(sent);
  });

  it('holds a first attempt up for two seconds at most, and a repeated one for as long as a check takes', async () => {
    const { send } = start(lost);
    const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
    const ask = async (limitMs?: number) => {
      const { data } = await askAnew<CartQuery>(client, CartDocument, { limitMs });
      return data && 7;
    };
    const attempt = async () => {
      const pressedAt = Date.now();
      let sentAfter = 0;
      globalThis.fetch = (_, init) => {
        if (!String(init?.body).includes('mutation')) return new Promise(() => {});
        sentAfter = Date.now() - pressedAt;
        return Promise.reject(lost);
      };
      expect(await send({ doubt: { ask, hasChanged: () => true } })).toBe('unknown');
      return sentAfter;
    };
    expect([await attempt(), await attempt()]).toEqual([2_000, 8_000]);
  });

  it.each([
    ['at once', [7], 0],
    ['late', [6, 6, 7], 1],
  ])('lets the guest go once when it shows %s', async (_, states, times) => {
    const { send } = start(lost);
    const onWaiting = jest.fn();
    const ask = async () => states.shift();
    await send({ doubt: { ask, hasHappened: (now) => now === 7, movesMoney: true, onWaiting } });
    expect(onWaiting).toHaveBeenCalledTimes(times);
  });
});

it.each([
  ['shows', 7, 1],
  ['can not come any more', undefined, 6],
])('asks about a change of an earlier start until it %s', async (_, state, questions) => {
  jest.useFakeTimers();
  const ask = jest.fn(async () => state);
  const found = findSentChange(ask, Date.now() + 20_000);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await found).toBe(state);
  expect(ask).toHaveBeenCalledTimes(questions);
});
