/*
 * Checks the row's stepper from the outside: which buttons take a press at a given quantity, and
 * where the keyboard's focus stays once the quantity falls to 0.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { IngredientListItem } from './IngredientListItem';

it.each([
  { quantity: 0, isDisabled: false, presses: ['more'] },
  { quantity: 1, isDisabled: false, presses: ['less', 'more'] },
  { quantity: 1, isDisabled: true, presses: [] },
])('takes $presses at $quantity (disabled: $isDisabled)', ({ presses, ...props }) => {
  // Both callbacks write to one log, so it shows the order of the presses and also that a disabled
  // button adds nothing.
  const log: string[] = [];
  render(
    <IngredientListItem.QuantityStepper
      {...props}
      onDecrease={() => log.push('less')}
      onIncrease={() => log.push('more')}
    />,
  );
  for (const button of screen.getAllByRole('button')) fireEvent.click(button);
  expect(log).toEqual(presses);
});

it('keeps the keyboard’s focus on "less" where there is nothing less', () => {
  const draw = (quantity: number) => (
    <IngredientListItem.QuantityStepper
      quantity={quantity}
      decreaseButtonAccessibilityLabel="Less"
      onDecrease={() => {}}
      onIncrease={() => {}}
    />
  );
  const { rerender } = render(draw(1));
  const less = screen.getByRole<HTMLButtonElement>('button', { name: 'Less' });
  act(() => less.focus());
  rerender(draw(0));
  // The button must say that it is disabled through ARIA alone: with the native `disabled` set, it
  // couldn't be focused.
  expect([less.ariaDisabled, less.disabled, document.activeElement]).toEqual(['true', false, less]);
});
