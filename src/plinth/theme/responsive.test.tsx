/*
 * Tests the hooks that depend on the window by giving it a size and reading what they return.
 * Breakpoints, redraws and fluid sizes each have their own cases.
 */
import { renderHook } from '@testing-library/react';

import { useFluidSize } from './fluidSizes';
import { setWindowSize } from './setWindowSize';
import { useResponsive } from './useResponsive';

const trueFlags = (flags: object) => Object.entries(flags).flatMap(([name, isTrue]) => (isTrue ? [name] : []));

// 719 and 720 lie on either side of a border. Only three values are given to `match`, so the
// widest window gets the last one, 'c'.
it.each([
  [719, 'isXS', ['isXS'], 'a'],
  [720, 'isSM', ['isXS', 'isSM'], 'b'],
  [1024, 'isMD', ['isXS', 'isSM', 'isMD'], 'c'],
  [1439, 'isMD', ['isXS', 'isSM', 'isMD'], 'c'],
  [3000, 'isLG', ['isXS', 'isSM', 'isMD', 'isLG'], 'c'],
])('knows the breakpoint of a window %i wide', (width, current, reached, matched) => {
  const { result } = renderHook(useResponsive);
  // Comes after the first drawing, so the hook has to notice the change.
  setWindowSize(width);
  expect(trueFlags(result.current.currentBreakpoint)).toEqual([current]);
  expect(trueFlags(result.current.minWidth)).toEqual(reached);
  expect(result.current.match(['a', 'b', 'c'])).toBe(matched);
  expect(result.current.screenDimensions.width).toBe(width);
});

it('takes an absent value for what it is', () => {
  setWindowSize(1024);
  // The list ends with undefined, and that is expected back instead of 'a'.
  expect(renderHook(useResponsive).result.current.match(['a', undefined])).toBeUndefined();
});

it('spots a tablet on its side, and ignores an address bar that comes and goes', () => {
  setWindowSize(1100, 760);
  let drawings = 0;
  const { result } = renderHook(() => {
    drawings += 1;
    return useResponsive();
  });
  expect(result.current.currentHeight.isSM && result.current.minWidth.isSM).toBe(true);
  // Only the height changes, from 760 to 820, and that must not cause a second drawing.
  setWindowSize(1100, 820);
  expect(drawings).toBe(1);
});

// 390 is still a phone's width and gets the smallest size. 960 is halfway from 480 to 1440, so 14
// to 16 gives 14 + 2 × 0.5 = 15, and 1 to 0.8 gives 0.9.
it.each([
  [390, 14, 1],
  [960, 15, 0.9],
  [1440, 16, 0.8],
])('finds sizes for a window %i wide', (width, grown, shrunk) => {
  setWindowSize(width);
  const getSize = renderHook(useFluidSize).result.current;
  expect([getSize(14, 16), getSize(1, 0.8), getSize(12, 12)]).toEqual([grown, shrunk, 12]);
});
