import { act, render } from '@testing-library/react';
import { Text } from 'react-native';

import { RunningLine } from './RunningLine';

/** Gives every element a width, and reports it to all observers. */
class LayoutObserver {
  report: (entries: object[]) => void;
  constructor(report: LayoutObserver['report']) {
    this.report = report;
  }
  observe(target: Element) {
    this.report([{ target }]);
  }
  unobserve() {}
  disconnect() {}
}

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { ResizeObserver: LayoutObserver });
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(208);
});

afterEach(() => jest.restoreAllMocks());

const drawLine = (paused: boolean) => (
  <RunningLine paused={paused}>
    <Text>New this week</Text>
  </RunningLine>
);

it('moves in endless rounds, and continues where it was paused', async () => {
  const { container, rerender } = render(drawLine(false));
  /** Rounds to 10 px, because the animation's frames don't come at exact seconds. */
  const readOffset = async (seconds: number) => {
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    return Math.round(Number(/translateX\((.*?)px/.exec(container.innerHTML)?.[1]) / 10) * 10;
  };
  expect(await readOffset(0)).toBe(0);
  // 208 px and two gaps of 16 px make a round of 240 px, which takes 4 s.
  expect([await readOffset(1), await readOffset(2), await readOffset(2)]).toEqual([-60, -180, -60]);
  rerender(drawLine(true));
  expect(await readOffset(5)).toBe(-60);
  rerender(drawLine(false));
  expect([await readOffset(2), await readOffset(2)]).toEqual([-180, -60]);
});
