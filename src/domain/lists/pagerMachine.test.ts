import { createActor, waitFor } from 'xstate';

import { createPagerMachine, type Page } from './pagerMachine';

interface Dish {
  id: string;
  name?: string;
  isGone?: boolean;
}

const page = (ids: string, hasMore: boolean): Page<Dish> => ({ items: [...ids].map((id) => ({ id })), hasMore });

function open(pages: readonly (Page<Dish> | Error)[], options?: Parameters<typeof createPagerMachine<Dish>>[0]) {
  const asked: number[] = [];
  const answers = [...pages];
  const load = async (number: number) => {
    asked.push(number);
    const answer = answers.shift() ?? new Error('Nothing is left.');
    if (answer instanceof Error) throw answer;
    return answer;
  };
  const pager = createActor(createPagerMachine<Dish>(options)).start();
  const settle = async () => {
    const { context } = await waitFor(pager, (state) => state.matches('idle'));
    return { ids: context.items.map(({ id }) => id).join(''), hasMore: context.hasMore, hasFailed: context.hasFailed };
  };
  return { pager, asked, load, settle };
}

it('adds page after page; the first copy of an item stays', async () => {
  const again = { items: [{ id: 'b', name: 'later' }, { id: 'c' }], hasMore: false };
  const { pager, asked, load, settle } = open([page('ab', true), again], {
    sort: (dishes) => [...dishes].sort((a, b) => b.id.localeCompare(a.id)),
  });
  pager.send({ type: 'START', load });
  expect(await settle()).toEqual({ ids: 'ba', hasMore: true, hasFailed: false });
  pager.send({ type: 'FETCH_MORE' });
  pager.send({ type: 'FETCH_MORE' });
  expect(await settle()).toEqual({ ids: 'cba', hasMore: false, hasFailed: false });
  pager.send({ type: 'FETCH_MORE' });
  expect(asked).toEqual([0, 1]);
  expect(pager.getSnapshot().context.items[1]?.name).toBeUndefined();
});

it('reads the same page again after a failure, and keeps its items', async () => {
  const { pager, asked, load, settle } = open([new Error(), page('a', true), new Error(), page('b', false)]);
  pager.send({ type: 'START', load });
  expect(await settle()).toEqual({ ids: '', hasMore: false, hasFailed: true });
  pager.send({ type: 'START', load });
  await settle();
  pager.send({ type: 'FETCH_MORE' });
  expect(await settle()).toEqual({ ids: 'a', hasMore: true, hasFailed: true });
  pager.send({ type: 'FETCH_MORE' });
  expect(await settle()).toEqual({ ids: 'ab', hasMore: false, hasFailed: false });
  expect(asked).toEqual([0, 0, 1, 1]);
});

it('drops answers for an earlier list, but no change of an item', async () => {
  const { pager, settle } = open([]);
  let answerLate = (_: Page<Dish>) => {};
  const late = new Promise<Page<Dish>>((resolve) => {
    answerLate = resolve;
  });
  pager.send({ type: 'START', load: () => late });
  pager.send({ type: 'START', load: async () => page('b', true) });
  answerLate(page('a', false));
  expect((await settle()).ids).toBe('b');

  pager.send({ type: 'FETCH_MORE' });
  pager.send({ type: 'CHANGE', id: 'b', changes: { name: 'Lunch' } });
  await settle();
  expect(pager.getSnapshot().context.items).toEqual([{ id: 'b', name: 'Lunch' }]);
});

it('reads a page again when unread items have moved into it', async () => {
  const options = { checkIfGone: ({ isGone }: Dish) => isGone ?? false, pageSize: 2 };
  const { pager, asked, load, settle } = open([page('ab', true), page('bc', true), page('de', false)], options);
  pager.send({ type: 'START', load });
  await settle();
  pager.send({ type: 'CHANGE', id: 'a', changes: { isGone: true } });
  pager.send({ type: 'FETCH_MORE' });
  expect((await settle()).ids).toBe('abcde');
  expect(asked).toEqual([0, 0, 1]);
});
