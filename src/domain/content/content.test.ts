import { act, renderHook } from '@testing-library/react';

import type { ContentClient, ContentEntry } from '@/services/content/ContentClient';
import { removeContentfulCache } from '@/services/content/contentCache';

import { useContentfulContentTypeEntriesFactory } from './useContentfulContentTypeEntriesFactory';

type Options = Parameters<typeof useContentfulContentTypeEntriesFactory>[0];

/** A content service that answers when the test says so. */
function fakeContent() {
  const questions: { dish: unknown; answer: (entries: ContentEntry[]) => void; fail: () => void }[] = [];
  const client: ContentClient = {
    getEntries: (query) =>
      new Promise((resolve, reject) => {
        questions.push({ dish: query['fields.slug'], answer: resolve, fail: () => reject(new Error('Lost')) });
      }),
  };
  return { client, questions };
}

const about = (dish: string) => [{ fields: { title: dish } }];

function read({ client, questions }: ReturnType<typeof fakeContent>, options: Partial<Options> = {}) {
  const ask = (dish: string): Options => ({
    contentfulClient: client,
    contentType: 'productDetails',
    searchParams: { 'fields.slug': dish },
    ...options,
  });
  const { result, rerender } = renderHook(useContentfulContentTypeEntriesFactory<{ title: string }>, {
    initialProps: ask('soup'),
  });
  return {
    questions,
    show: (dish: string, changes: Partial<Options> = {}) => rerender({ ...ask(dish), ...changes }),
    settle: (action: () => void) => act(async () => action()),
    refetch: () => result.current.refetch(),
    state: () => ({
      title: result.current.data?.[0]?.fields.title,
      fetching: result.current.fetching,
      error: result.current.error?.message,
    }),
  };
}

beforeEach(removeContentfulCache);
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('ends with the answer to the newest question, whichever comes last', async () => {
  const { questions, show, settle, state } = read(fakeContent());
  show('salad');
  expect(questions.map(({ dish }) => dish)).toEqual(['soup', 'salad']);
  await settle(() => questions[1]?.answer(about('salad')));
  await settle(() => questions[0]?.answer(about('soup')));
  expect(state()).toEqual({ title: 'salad', fetching: false });
});

it('keeps what it has when asking again fails, but not for another dish', async () => {
  const { questions, show, settle, state } = read(fakeContent(), { ttl: 0 });
  await settle(() => questions[0]?.answer(about('soup')));
  show('soup', { pause: true });
  show('soup');
  await settle(() => questions[1]?.fail());
  expect(state()).toEqual({ title: 'soup', fetching: false, error: 'Lost' });

  show('salad');
  expect(state()).toEqual({ title: 'soup', fetching: true });
  await settle(() => questions[2]?.fail());
  expect(state()).toEqual({ fetching: false, error: 'Lost' });
});

const late = { fetching: false, error: 'No answer in time' };
const answered = { title: 'soup', fetching: false };

it.each([
  ['for the next visit', false, late],
  ['also for a screen that is empty without it', true, answered],
])('gives a silent service up after a few seconds, and has its late answer %s', async (_, showsLateAnswers, end) => {
  jest.useFakeTimers();
  const content = fakeContent();
  const { state, settle } = read(content, { showsLateAnswers });
  await act(() => jest.advanceTimersByTimeAsync(3_999));
  expect(state()).toEqual({ fetching: true });
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(state()).toEqual(late);
  await settle(() => content.questions[0]?.answer(about('soup')));
  expect(state()).toEqual(end);
  expect(read(content).state()).toEqual(answered);
});

it('asks again when the screen wishes, unless the answer is fresh', async () => {
  const { questions, settle, refetch, state } = read(fakeContent());
  await settle(() => questions[0]?.fail());
  await settle(refetch);
  expect(state()).toEqual({ fetching: false, error: 'Lost' });
  await settle(() => questions[1]?.answer(about('soup')));
  await settle(refetch);
  expect([questions.length, state()]).toEqual([2, answered]);
});

it('has a fresh answer at once, and asks again after a quarter of an hour', async () => {
  jest.useFakeTimers();
  const content = fakeContent();
  const first = read(content);
  await first.settle(() => content.questions[0]?.answer(about('soup')));

  jest.advanceTimersByTime(899_999);
  expect(read(content).state()).toEqual({ title: 'soup', fetching: false });
  expect(content.questions).toHaveLength(1);
  read(content, { isPreviewModeEnabled: true });
  expect(content.questions).toHaveLength(2);
  jest.advanceTimersByTime(1);
  expect(read(content).state()).toEqual({ fetching: true });
  expect(content.questions).toHaveLength(3);
});

it('shows what it has while it asks again, once the guest is back after a quarter of an hour', async () => {
  jest.useFakeTimers();
  const { questions, settle, state } = read(fakeContent());
  await settle(() => questions[0]?.answer(about('soup')));
  const comeBack = async (minutes: number) => {
    for (const visibility of ['hidden', 'visible'] as const) {
      jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility);
      await settle(() => document.dispatchEvent(new Event('visibilitychange')));
      jest.setSystemTime(Date.now() + minutes * 60_000);
    }
  };
  await comeBack(14);
  expect(questions).toHaveLength(1);
  await comeBack(1);
  expect([questions.length, state()]).toEqual([2, answered]);
  await settle(() => questions[1]?.answer(about('stew')));
  expect(state()).toEqual({ title: 'stew', fetching: false });
});

it('asks again for what was stored while the clock was days ahead', async () => {
  jest.useFakeTimers();
  const content = fakeContent();
  const first = read(content);
  await first.settle(() => content.questions[0]?.answer(about('soup')));
  jest.setSystemTime(Date.now() - 60 * 24 * 60 * 60_000);
  expect(read(content).state()).toEqual({ fetching: true });
});

it('asks nothing while the service is switched off', () => {
  const { questions, state } = read(fakeContent(), { contentfulClient: undefined });
  expect(state()).toEqual({ fetching: false, error: 'Contentful client was not found!' });
  expect(questions).toEqual([]);
});
