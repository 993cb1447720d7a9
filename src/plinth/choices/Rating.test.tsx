/*
 * Tests how a star rating previews, reports and drops a touch, with fake timers because the
 * preview arrives by a timeout. The mocked onChange doesn't change value, so the rating stays at 2
 * unless a test renders it anew.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { Rating } from './Rating';

const onChange = jest.fn();
const onHover = jest.fn();

/** Runs the timers twice: for the press itself, and for the star's report that follows it. */
function settle() {
  act(() => jest.runAllTimers());
  act(() => jest.runAllTimers());
}

let rerender: ReturnType<typeof render>['rerender'];

// The mocks are cleared before rendering, so the 0 that the stars report on mounting is on record:
// it is the first entry expected from onHover.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  ({ rerender } = render(<Rating value={2} onChange={onChange} onHover={onHover} />));
  settle();
});
afterEach(() => jest.useRealTimers());

const getStar = (star: number) => screen.getByRole('radio', { name: `Rate as ${star}, currently 2` });
/**
 * Each filled star counts as checked, so this gives the number shown, not the one chosen.
 */
const countFilledStars = () => screen.getAllByRole('radio', { checked: true }).length;
const touch = (event: 'touchStart' | 'touchEnd' | 'touchCancel', star: number) => {
  const touches = [{ identifier: 1, target: getStar(star), pageX: 0, pageY: 0 }];
  fireEvent[event](getStar(star), { touches: event === 'touchStart' ? touches : [], changedTouches: touches });
  settle();
};

test('a tap previews its star and reports it once', () => {
  touch('touchStart', 4);
  expect(countFilledStars()).toBe(4);
  expect(onChange).not.toHaveBeenCalled();

  touch('touchEnd', 4);
  fireEvent.click(getStar(4));
  expect(onChange.mock.calls).toEqual([[4]]);
  expect(countFilledStars()).toBe(2);
  expect(onHover.mock.calls).toEqual([[0], [4], [0]]);
});

// The preview of 4 was made for value 2, so value 3 discards it.
test('a star chosen by keyboard shows whatever the pointer rests on', () => {
  touch('touchStart', 4);
  rerender(<Rating value={3} onChange={onChange} onHover={onHover} />);
  expect(countFilledStars()).toBe(3);
});

test('a touch that becomes a scroll reports nothing', () => {
  touch('touchStart', 4);
  touch('touchCancel', 4);
  expect(onChange).not.toHaveBeenCalled();
  expect(countFilledStars()).toBe(2);
});
