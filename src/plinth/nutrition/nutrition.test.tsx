/*
 * Checks what the floating dialog tells assistive technology and how it handles focus. The first
 * test sets isShown by hand to look at each state alone, and the second lets a small stateful
 * parent run the whole cycle of opening, Escape and closing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { NutritionCalculator } from './NutritionCalculator';

it('keeps its values from the screen reader until it is open', () => {
  const onTogglePress = jest.fn();
  // Builds the same tree for either state, so that rerender updates the mounted dialog and the
  // toggle found earlier stays valid.
  const dialog = (isShown: boolean) => (
    <NutritionCalculator.Floating.Dialog
      isShown={isShown}
      onTogglePress={onTogglePress}
      toggleA11yLabel="Nutrition"
      dialogA11yLabel="Nutrition calculator popover"
    >
      <NutritionCalculator.List>
        <NutritionCalculator.Item value="38g" label="Protein" />
      </NutritionCalculator.List>
    </NutritionCalculator.Floating.Dialog>
  );
  const { rerender } = render(dialog(false));
  const toggle = screen.getByRole('button', { name: 'Nutrition', expanded: false });
  fireEvent.click(toggle);
  expect(onTogglePress).toHaveBeenCalledTimes(1);
  // The mock leaves isShown at false, so the press alone must not reveal the values.
  expect(screen.queryByRole('listitem')).toBeNull();

  rerender(dialog(true));
  expect(toggle.getAttribute('aria-controls')).toBe(screen.getByRole('dialog').id);
  expect(screen.getByRole('listitem').textContent).toBe('38gProtein');
});

/**
 * Keeps the open state, without which Escape could not bring aria-expanded back to false.
 */
function Example() {
  const [isShown, setIsShown] = useState(false);
  return (
    <NutritionCalculator.Floating.Dialog
      isShown={isShown}
      onTogglePress={() => setIsShown(!isShown)}
      toggleA11yLabel="Nutrition"
      dialogA11yLabel="Values"
    >
      <NutritionCalculator.Item value="38g" label="Protein" />
    </NutritionCalculator.Floating.Dialog>
  );
}

it('closes with Escape, and gives the focus back to its button', async () => {
  render(<Example />);
  const toggle = screen.getByRole('button', { name: 'Nutrition' });
  // A click from fireEvent doesn't move the focus as a real one can, so the test sets it itself.
  act(() => toggle.focus());
  fireEvent.click(toggle);
  const values = screen.getByRole('dialog', { name: 'Values' });
  act(() => values.focus());
  await act(async () => fireEvent.keyDown(values, { key: 'Escape' }));
  expect(toggle.getAttribute('aria-expanded')).toBe('false');
  expect(document.activeElement).toBe(toggle);
});
