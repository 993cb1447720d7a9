/*
 * Checks which state a card is drawn in for each combination of flags, and that a card has the
 * button role only while a press would do something.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { Card, CardState, getCardState } from './Card';

/**
 * An untouched, lively card. Each row below overrides only the flags that it names.
 */
const rest = { isSelected: false, isTouched: false, isLively: true, disabled: false };

// The fifth row fixes the precedence: a card that isn't lively is drawn resting even when it is
// both selected and touched.
it.each([
  ['resting', {}],
  ['touched', { isTouched: true }],
  ['selected', { isSelected: true }],
  ['selectedTouched', { isSelected: true, isTouched: true }],
  ['resting', { isLively: false, isSelected: true, isTouched: true }],
  ['disabled', { isLively: false, disabled: true }],
] as const)('is drawn %s when %j', (state, flags) => {
  expect(getCardState({ ...rest, ...flags })).toBe(CardState[state]);
});

it('is a button only while it can be pressed', () => {
  const onPress = jest.fn();
  const { rerender } = render(<Card testID="card" onPress={onPress} disabled />);
  fireEvent.click(screen.getByTestId('card'));
  expect([screen.queryByRole('button'), onPress.mock.calls.length]).toEqual([null, 0]);

  // The same mock is used again, so exactly one call here also proves that the disabled card added
  // none.
  rerender(<Card testID="card" onPress={onPress} />);
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);

  // Answering to the pointer alone doesn't make a card a button.
  rerender(<Card testID="card" hasHoverState />);
  expect(screen.queryByRole('button')).toBeNull();
});
