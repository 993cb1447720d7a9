/*
 * Runs the scrolling hook against a fake scroll view and checks the offsets it asks for. Cards are
 * plain objects with a `y`, and the mocked measurement gives that back, so an expected offset is
 * the `y` of a card, or 0 for the jump to the top that precedes it.
 */
import { act, renderHook } from '@testing-library/react';
import type { HostInstance, ScrollViewInstance } from 'react-native';

import { measureLayoutPosition } from '@/device/measuring/measureLayoutPosition';

import { useLocationResultsScrolling } from './useLocationResultsScrolling';

jest.mock('@/device/measuring/measureLayoutPosition');

/** A card's view. `y` is its position in the list. */
const cardAt = (y: number) => ({ current: { y } as unknown as HostInstance });

function open() {
  let drawings = 0;
  const { result, rerender } = renderHook(
    ({ id }) => {
      drawings += 1;
      return useLocationResultsScrolling(id);
    },
    { initialProps: { id: undefined as string | undefined } },
  );
  const scrollTo = jest.fn();
  // Attached after the first render, so the scroll to the top on mount finds no view and isn't
  // recorded.
  result.current.listScrollViewRef.current = { scrollTo } as unknown as ScrollViewInstance;
  return {
    list: result.current,
    choose: (id?: string) => act(async () => rerender({ id })),
    // Taking the calls out with `splice` means that each reading holds just the offsets since the
    // last one.
    readOffsets: () => scrollTo.mock.calls.splice(0).map(([{ y }]) => y),
    countDrawings: () => drawings,
  };
}

beforeEach(() => {
  jest.mocked(measureLayoutPosition).mockImplementation(async (_, card) => ({ x: 0, ...Object(card.current) }));
});

it('brings the card of the chosen pin into view, as soon as it is there', async () => {
  const { list, choose, readOffsets, countDrawings } = open();
  const drawings = countDrawings();
  list.setListItemScrollPosition(cardAt(300), 'soho');
  expect(countDrawings()).toBe(drawings);

  await choose('soho');
  expect(readOffsets()).toEqual([0, 300]);
  await choose('gramercy');
  expect(readOffsets()).toEqual([0]);
  // The card chosen earlier arrives late: 500 is scrolled to and the aim is cleared, so the report
  // of 520 does nothing.
  await act(async () => list.setListItemScrollPosition(cardAt(500), 'gramercy'));
  // From now on the customer scrolls, and a card that grows must not move the list back.
  await act(async () => list.setListItemScrollPosition(cardAt(520), 'gramercy'));
  expect(readOffsets()).toEqual([500]);
  await choose();
  expect(readOffsets()).toEqual([0]);
});

it('does not scroll to a card that is gone when it is measured, or that is no longer chosen', async () => {
  const { list, choose, readOffsets } = open();
  list.setListItemScrollPosition(cardAt(300), 'soho');
  list.setListItemScrollPosition(cardAt(500), 'gramercy');
  // Holds the measurements open until the test answers them, so that the choice and the cards can
  // change in between.
  const answers: (() => void)[] = [];
  jest
    .mocked(measureLayoutPosition)
    .mockImplementation((_, card) => new Promise((resolve) => answers.push(() => resolve(Object(card.current)))));

  await choose('soho');
  await choose('gramercy');
  list.deleteListItemScrollPosition('gramercy');
  await act(async () => {
    for (const answer of answers) answer();
  });
  expect(answers).toHaveLength(2);
  // Both zeros are jumps to the top. Soho's answer comes after the aim has moved on, and
  // gramercy's after its card was deleted.
  expect(readOffsets()).toEqual([0, 0]);
});
