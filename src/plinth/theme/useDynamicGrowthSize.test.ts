import { renderHook } from '@testing-library/react';

import { useDynamicGrowthSize } from './fluidSizes';
import { setWindowSize } from './setWindowSize';

it.each([
  [880, 212, 156],
  [1600, 212, 228],
  [880, 100, 100],
])('in a window of %i grows from 100 towards %i', (windowWidth, max, width) => {
  setWindowSize(windowWidth);
  const { result } = renderHook(() => useDynamicGrowthSize({ min: 100, max, aspectRatio: 0.5 }));
  expect(result.current).toEqual({ width, height: width / 2 });
});
