/*
 * Tests the bowl's timing with fake timers, and the grid of a placeholder through the elements it
 * renders. Pictures are told apart by the path data of their drawings.
 */
import { act, render, screen } from '@testing-library/react';

import { allIcons } from '../icons/allIcons';
import { FlappyBowl } from './FlappyBowl';
import { LoadingPlaceholder } from './LoadingPlaceholder';

// The test's screen always has the focus.
jest.mock('expo-router', () => {
  // Jest moves this mock above the imports, so the factory has to fetch React itself.
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  return { useFocusEffect: (effect: () => void) => useEffect(effect, [effect]) };
});

/**
 * A drawing is either the path data itself or an object with paths, of which the first is enough
 * to recognize it.
 */
const frames = [allIcons.IconFlappyBowl1, allIcons.IconFlappyBowl2, allIcons.IconFlappyBowl3].map((drawing) =>
  typeof drawing === 'string' ? drawing : drawing.paths[0]?.d,
);

it('flaps for five seconds and rests on the picture that it reached', async () => {
  jest.useFakeTimers();
  render(<FlappyBowl role="img" aria-label="Bowl" />);
  await act(async () => {});
  const getFrame = () => frames.indexOf(screen.getByRole('img').querySelector('path')?.getAttribute('d') ?? '');
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

  expect(getFrame()).toBe(0);
  wait(300);
  expect(getFrame()).toBe(1);
  // 900 ms have now passed, which makes three flaps, and 3 % 3 is the first picture again.
  wait(600);
  expect(getFrame()).toBe(0);
  wait(10_000);
  // 16 whole flaps fit into 5000 ms, and 16 % 3 is 1, the second picture.
  expect(getFrame()).toBe(Math.floor(5000 / 300) % 3);
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

// The test expects the first entry of `rows`, so three rows appear. The third has no height of its
// own and repeats 148.
it('gives a placeholder its rows, their heights and their blocks', () => {
  render(<LoadingPlaceholder rows={[3, 1]} columns={2} rowHeight={[48, 148]} />);
  const rows = [...(screen.getByTestId('ot-loading-placeholder-view').firstElementChild?.children ?? [])];
  const heights = rows.map((row) => row.firstElementChild && getComputedStyle(row.firstElementChild).height);
  expect(heights).toEqual(['48px', '148px', '148px']);
  expect(rows[0]?.firstElementChild?.childElementCount).toBe(2);
});
