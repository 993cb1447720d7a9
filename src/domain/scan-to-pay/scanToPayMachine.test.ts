import { createActor, fromPromise } from 'xstate';

import {
  getDefaultPaymentMethodId,
  type ScanToPayBalances,
  type ScanToPayCard,
  type ScanToPayData,
  scanToPayMachine,
} from './scanToPayMachine';

const card = (id: string, isDefault = false) => ({ id, isDefault }) as ScanToPayCard;

/** Starts the machine with tasks that run `answer`, and records the name of each started task. */
function start(answer: (task: string) => Promise<void> = async () => {}, cards = [card('1'), card('2', true)]) {
  const tasks: string[] = [];
  const run = async (task: string) => {
    tasks.push(task);
    await answer(task);
  };
  const actor = createActor(
    scanToPayMachine.provide({
      actors: {
        fetchData: fromPromise<ScanToPayData>(async () => {
          await run('data');
          return { availablePoints: 10, availableCredit: 650, paymentMethods: cards, pointsRewards: [] };
        }),
        fetchIdentifyToken: fromPromise(async () => {
          await run('identify');
          return { identifyToken: 'who' };
        }),
        fetchPaymentToken: fromPromise(async ({ input }) => {
          const task = `pay ${input.paymentMethodId} ${input.useCredit}`;
          await run(task);
          return { paymentToken: task };
        }),
        fetchCredits: fromPromise<ScanToPayBalances>(async () => {
          await run('credits');
          return { availableCredit: 100, availablePoints: 20, pointsRewards: [] };
        }),
      },
    }),
  ).start();
  const send = async (type: 'START' | 'SWITCH_USE_CREDIT' | 'REQUEST_FAQ' | 'REFETCH_CREDITS') => {
    actor.send({ type });
    await jest.advanceTimersByTimeAsync(0);
  };
  const take = () => tasks.splice(0).sort();
  return { actor, send, take, context: () => actor.getSnapshot().context };
}

const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('renews each code two minutes after it came, and the credit beside them', async () => {
  const { send, take, context } = start(async (task) => {
    if (task === 'identify') await new Promise((resolve) => setTimeout(resolve, 5000));
  });
  expect(take()).toEqual([]);
  await send('START');
  expect(take()).toEqual(['data', 'identify', 'pay 2 true']);
  await wait(119_999);
  expect(take()).toEqual([]);
  await wait(1);
  expect(take()).toEqual(['credits', 'pay 2 true']);
  expect(context()).toMatchObject({ availableCredit: 100, identifyToken: 'who' });
  await wait(4999);
  expect(take()).toEqual([]);
  await wait(1);
  expect(take()).toEqual(['identify']);
});

it('asks for both codes anew when the credit is switched, and drops a late answer for the old choice', async () => {
  let answerOld = () => {};
  const { send, take, context } = start((task) =>
    task === 'pay 2 true' ? new Promise((resolve) => (answerOld = resolve)) : Promise.resolve(),
  );
  await send('START');
  await wait(60_000);
  take();
  await send('SWITCH_USE_CREDIT');
  expect(take()).toEqual(['identify', 'pay 2 false']);
  answerOld();
  await wait(119_999);
  expect(context().paymentToken).toBe('pay 2 false');
  // The change has restarted the credit's timer, too, so no task is due yet.
  expect(take()).toEqual([]);
  await wait(1);
  expect(take()).toEqual(['credits', 'identify', 'pay 2 false']);
});

it.each(['data', 'identify', 'pay 2 true'])('stops when "%s" fails, and goes on after a new start', async (failing) => {
  let isDown = true;
  const { actor, send, take } = start(async (task) => {
    if (isDown && task === failing) throw new Error('Lost');
  });
  await send('START');
  expect(actor.getSnapshot().value).toBe('failed');
  take();
  await wait(600_000);
  expect(take()).toEqual([]);
  isDown = false;
  await send('START');
  expect(actor.getSnapshot().matches('ready')).toBe(true);
});

it('asks again for what a purchase has changed when an answer from before is on its way', async () => {
  let credits = 0;
  const { send, take } = start(async (task) => {
    if (task === 'credits' && credits++ === 0) await new Promise(() => {});
  });
  await send('START');
  take();
  await send('REFETCH_CREDITS');
  await send('REFETCH_CREDITS');
  expect(take()).toEqual(['credits', 'credits']);
});

it('keeps the last balance when it can’t be read', async () => {
  const { send, take, context } = start(async (task) => {
    if (task === 'credits') throw new Error('Lost');
  });
  await send('START');
  take();
  await send('REFETCH_CREDITS');
  expect(context().availableCredit).toBe(650);
  await wait(120_000);
  expect(take()).toContain('credits');
});

it('begins anew at every start, whatever is open, and asks for no payment without a card', async () => {
  const { actor, send, take } = start(undefined, []);
  await send('START');
  await send('REQUEST_FAQ');
  expect(actor.getSnapshot().matches({ ready: { standard: 'faq' } })).toBe(true);
  take();
  actor.send({ type: 'START' });
  actor.send({ type: 'START' });
  await wait(0);
  expect(take()).toEqual(['data', 'data', 'identify']);
  expect(actor.getSnapshot().matches({ ready: { standard: 'idle', paymentToken: 'checking' } })).toBe(true);
});

it.each([
  [[card('1'), card('2', true)], '2'],
  [[card('1'), card('2')], '1'],
  [[], ''],
])('pays with the default card, else with the first: %j', (cards, id) => {
  expect(getDefaultPaymentMethodId(cards)).toBe(id);
});
