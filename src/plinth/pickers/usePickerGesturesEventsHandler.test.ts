/*
 * Plays one flick through the wheel's gesture and checks which row it reports.
 */
import { act, renderHook } from '@testing-library/react';
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils';
import { usePickerGesturesEventsHandler } from './usePickerGesturesEventsHandler';

test('x', () => {
  const onChange = jest.fn();
  const options = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'].map((v) => ({ value: v, label: v }));
  const { result } = renderHook(() =>
    usePickerGesturesEventsHandler({ options, activeOptionIndex: 2, onChange, onMovedFromOutside: () => {} }),
  );
  act(() => {
    fireGestureHandler(result.current.animatedGestureHandler, [
      { state: 2 },
      { state: 4 },
      { state: 4, translationY: -50 },
      { state: 5, translationY: -50, velocityY: -150 },
    ] as never);
  });
  // The list starts at -80 and is dragged to -130. The speed adds 1.5 rows, or 60 px, which makes
  // 190: past the middle of "e" at 180, so "f".
  expect(onChange.mock.calls).toEqual([['f']]);
});
