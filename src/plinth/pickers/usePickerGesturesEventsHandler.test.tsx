/*
 * Drives the wheel's hook without drawing it: a simulated finger sends gesture events, and the
 * tests read the reported choices and the list's distance. Rows are 40 px high, so a wheel that
 * starts at "c" stands at -80. Choices are checked right after the release, but a distance that a
 * spring has to reach needs the fake timers to run first.
 */
import { act, renderHook } from '@testing-library/react';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';

import { usePickerGesturesEventsHandler } from './usePickerGesturesEventsHandler';

const makeOptions = (letters: string) => [...letters].map((value) => ({ value, label: value }));

/**
 * Each letter is a row. A `value` that is not among them gives index -1, so no row is chosen.
 */
type Setting = { letters: string; value: string };

/** A wheel whose owner accepts every choice. */
function renderWheel(initialProps: Setting) {
  const onChange = jest.fn();
  const view = renderHook(
    ({ letters, value }: Setting) =>
      usePickerGesturesEventsHandler({
        options: makeOptions(letters),
        activeOptionIndex: letters.indexOf(value),
        onChange,
      }),
    { initialProps },
  );
  return { ...view, onChange, getDistance: () => view.result.current.swipedDistance.get() };
}

type WheelView = ReturnType<typeof renderWheel>;

/**
 * Leaves the finger down and returns it, so that a test can act in mid-drag before it ends or
 * cancels. The awaited `act` lets the calls that the gesture schedules update the hook first.
 */
async function startDrag({ result }: WheelView, translationY: number) {
  const finger = createGestureController(result.current.animatedGestureHandler);
  await act(async () => {
    finger.begin();
    finger.activate();
    finger.update({ translationY });
  });
  return finger;
}

async function drag(view: WheelView, translationY: number, velocityY = 0) {
  const finger = await startDrag(view, translationY);
  await act(async () => finger.end({ translationY, velocityY }));
}

// The faked clock stands still between the last move and the release, so the finger never counts
// as rested and its speed is used. `queueMicrotask` stays real, or work queued with it would wait
// for the timers.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

test.each([
  ['a flick rolls on and rounds up', 'abcdefgh', -50, -150, 'f'],
  ['a flick stops at the last row', 'abcde', -50, -150, 'e'],
  ['a pull past the top springs back', 'abcdefgh', 500, 0, 'a'],
  ['exactly on the middle of the row stays', 'abcdefgh', -20, 0, 'c'],
  ['one px further moves on', 'abcdefgh', -21, 0, 'd'],
  ['a slow release adds nothing', 'abcdefgh', -20, -100, 'c'],
  ['a faster one rolls on', 'abcdefgh', -20, -101, 'e'],
])('%s', async (_, letters, translationY, velocityY, chosen) => {
  // Worked from -80: a drag of -20 gives 100, exactly the middle of "c", which stays, while -21
  // gives 101 and moves on to "d". At a speed of -101 the list rolls 40.4 px further to 140.4,
  // just past the middle of "d", so "e" is chosen.
  const view = renderWheel({ letters, value: 'c' });
  await drag(view, translationY, velocityY);
  expect(view.onChange.mock.calls).toEqual([[chosen]]);

  act(() => jest.runAllTimers());
  // Zero digits allow a difference of less than half a pixel, since a spring need not end on the
  // exact number.
  expect(view.getDistance()).toBeCloseTo(-40 * letters.indexOf(chosen), 0);
});

test('takes no taps and keys during a drag, and takes them again before it reports', async () => {
  const view = renderWheel({ letters: 'abcdefgh', value: 'c' });
  const finger = await startDrag(view, -40);
  act(() => view.result.current.selectOptionByIndex(6));
  expect(view.onChange).not.toHaveBeenCalled();

  // Chooses from inside the report, which works only because the hook marks the finger as up
  // before it calls `onChange`. `Once` matters: the second report would otherwise choose again
  // without end.
  view.onChange.mockImplementationOnce(() => view.result.current.selectOptionByIndex(6));
  await act(async () => finger.end({ translationY: -40 }));
  expect(view.onChange.mock.calls).toEqual([['d'], ['g']]);
});

test('a drag that the device breaks off chooses nothing and returns to the chosen row', async () => {
  const view = renderWheel({ letters: 'abcdefgh', value: 'c' });
  const finger = await startDrag(view, -100);
  await act(async () => finger.cancel());
  act(() => jest.runAllTimers());
  // The list was at -180 when the drag broke off; -80 is the row of "c" again.
  expect(view.getDistance()).toBeCloseTo(-80, 0);
  expect(view.onChange).not.toHaveBeenCalled();
});

test.each([
  ['another value', { letters: 'abcdefgh', value: 'f' }, -200],
  ['options without the first ones', { letters: 'bcdefgh', value: 'c' }, -40],
  ['a value that is no option', { letters: 'abcdefgh', value: 'x' }, 40],
])('moves to the chosen row when given %s', (_, setting, distance) => {
  const view = renderWheel({ letters: 'abcdefgh', value: 'c' });
  view.rerender(setting);
  // An exact match without running timers, because a new value moves the list at once. Index -1
  // gives 40, one row below the first position.
  expect(view.getDistance()).toBe(distance);
  expect(view.onChange).not.toHaveBeenCalled();
});

test('is not moved under a dragging finger, whose choice counts', async () => {
  const view = renderWheel({ letters: 'abcdefgh', value: 'c' });
  const finger = await startDrag(view, -30);
  view.rerender({ letters: 'abcdefgh', value: 'a' });
  act(() => view.result.current.scrollTo({ y: 0, animated: false }));
  // -80 - 30: neither the new value nor `scrollTo` has moved the list.
  expect(view.getDistance()).toBe(-110);

  await act(async () => finger.end({ translationY: -30 }));
  // 110 is past the middle of "c" at 100, so "d" is reported. The value "a" that arrived during
  // the drag is dropped.
  expect(view.onChange.mock.calls).toEqual([['d']]);
});

test('is not moved under a resting finger until that leaves', async () => {
  const view = renderWheel({ letters: 'abcdefgh', value: 'c' });
  const finger = createGestureController(view.result.current.animatedGestureHandler);
  await act(async () => finger.begin());
  view.rerender({ letters: 'abcdefgh', value: 'b' });
  expect(view.getDistance()).toBe(-80);

  // The touch never became a drag, so only the end of the touch can apply the waiting value.
  await act(async () => finger.fail());
  expect(view.getDistance()).toBe(-40);
});

test('an empty wheel takes no drags', async () => {
  const view = renderWheel({ letters: '', value: 'c' });
  await drag(view, -50, -500);
  // Without rows the gesture is disabled, and the list keeps the distance of index -1.
  expect(view.getDistance()).toBe(40);
  expect(view.onChange).not.toHaveBeenCalled();
});
