/*
 * Checks the paged history of points through its hook, and the two helpers that place dates in
 * months. `openHistory` renders the hook against a fake API that cuts pages of ten from a list the
 * test can lengthen. The tests then drive the hook through its own handlers and through changes of
 * focus, and compare the joined ids, the pages asked for and the failure flag.
 */
import { act, renderHook } from '@testing-library/react';

import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { formatHistoryDate, groupByMonth, type PointHistoryEntry, useLoyaltyPointHistory } from './pointHistory';

/**
 * Jest lets a mock factory use an outer variable only if its name begins with "mock". The value is
 * read at each call, so a test can change it and render again.
 */
let mockIsFocused = true;
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused }));

const makeEntry = (id: number, date = '2026-03-04T12:00:00Z'): PointHistoryEntry => ({
  __typename: 'PointHistoryEntry',
  id: String(id),
  date,
  type: 'EARNED',
  source: 'ORDER',
  value: 10,
});
const all = Array.from({ length: 25 }, (_, index) => makeEntry(index));

/**
 * Pages count from 1: with 25 entries, page 3 takes the slice from 20 to 30 and holds five.
 */
const answer = (entries: readonly PointHistoryEntry[], page: number) => ({
  data: {
    pointHistoryForUser: {
      __typename: 'PointHistoryForUserSuccess',
      pointHistoryEntries: entries.slice((page - 1) * 10, page * 10),
      pointExpirationEntries: [],
      pagination: { __typename: 'Pagination', page, take: 10, total: entries.length, last: 2 },
    },
  },
});

async function openHistory() {
  let entries = all;
  // `entries` is read when a request arrives, so `earnMore` changes later pages but not those
  // already loaded.
  const api = fakeOrderApi({ LoyaltyPointHistory: ({ variables }) => answer(entries, Number(variables.page)) });
  const hook = renderHook(() => useLoyaltyPointHistory(), { wrapper: ApiClientProvider });
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  await settle();
  return {
    api,
    // A getter reads the newest render each time. A copy taken once would keep old handlers and
    // old data.
    get history() {
      return hook.result.current;
    },
    get ids() {
      return hook.result.current.pointHistory.flatMap((group) => group.entries.map(({ id }) => id));
    },
    earnMore: (entry: PointHistoryEntry) => {
      entries = [entry, ...entries];
    },
    async run(step: () => unknown) {
      await act(async () => {
        step();
      });
      await settle();
    },
    async focus(isFocused: boolean) {
      mockIsFocused = isFocused;
      hook.rerender();
      await settle();
    },
  };
}

beforeEach(() => {
  mockIsFocused = true;
});

it('joins each page once, and begins anew when the screen is left', async () => {
  const app = await openHistory();
  await app.run(app.history.handleLoadMorePointHistory);
  expect(app.history.canLoadMorePointHistory).toBe(true);
  await app.run(app.history.handleLoadMorePointHistory);
  expect(app.ids).toEqual(all.map(({ id }) => id));
  expect(app.history.canLoadMorePointHistory).toBe(false);

  await app.focus(false);
  await app.focus(true);
  expect(app.ids).toHaveLength(10);
  // Coming back asks for page 1 alone, not for the three pages that were open before.
  expect(app.api.requests.map(({ variables }) => variables.page)).toEqual([1, 2, 3, 1]);
});

it('lists nothing twice when new points push the others on, and still reaches the end', async () => {
  const app = await openHistory();
  // The new entry pushes the others down by one, so page 2 begins with id 9, which page 1 has
  // already brought. The list ends with 25 entries while the total says 26, so the end can't be
  // told by comparing those two.
  app.earnMore(makeEntry(99));
  await app.run(app.history.handleLoadMorePointHistory);
  await app.run(app.history.handleLoadMorePointHistory);
  expect(app.ids).toEqual(all.map(({ id }) => id));
  expect(app.history.canLoadMorePointHistory).toBe(false);
});

it('drops an answer that the screen no longer waits for', async () => {
  const app = await openHistory();
  // Both calls run in one step, so page 2 is still on its way when the refetch begins. Its answer
  // must not be joined to the new first page.
  await app.run(() => {
    app.history.handleLoadMorePointHistory();
    app.history.refetchPointHistory();
  });
  expect(app.ids).toEqual(all.slice(0, 10).map(({ id }) => id));
});

// A refusal arrives as ordinary data with another type name, while the second row is an error of
// the request itself.
it.each([
  ['a refusal', { data: { pointHistoryForUser: { __typename: 'PointHistoryForUserError', message: '', status: '' } } }],
  ['no answer', new Error('Lost')],
])('takes %s for a failure, and asks for the first page again', async (_, failure) => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openHistory();
  const { LoyaltyPointHistory = {} } = app.api.answers;
  app.api.answers.LoyaltyPointHistory = failure;
  await app.run(app.history.handleLoadMorePointHistory);
  // The ten entries of the first page stay on display beside the failure.
  expect([app.history.hasFailedToLoad, app.ids.length]).toEqual([true, 10]);

  app.api.answers.LoyaltyPointHistory = LoyaltyPointHistory;
  await app.run(app.history.refetchPointHistory);
  expect([app.history.hasFailedToLoad, app.ids.length]).toEqual([false, 10]);
});

it('reads a date without a time as that day, under the month of that day', () => {
  // JavaScript reads a bare date as midnight in UTC, which west of Greenwich is still the day
  // before: the first of March would fall under February.
  const dates = ['2024-03-30', '2024-03-01', '2024-02-28', '2024-03-02'];
  const groups = groupByMonth(dates.map((date, index) => makeEntry(index, date)));
  // Only neighbours share a group, so the last date opens a second March instead of joining the
  // first.
  expect(groups.map(({ month, entries }) => [month, entries.length])).toEqual([
    ['March 2024', 2],
    ['February 2024', 1],
    ['March 2024', 1],
  ]);
  expect(dates.map((date) => formatHistoryDate(date, 'MMM dd'))).toEqual(['Mar 30', 'Mar 01', 'Feb 28', 'Mar 02']);
});
