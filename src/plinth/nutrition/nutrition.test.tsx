import { fireEvent, render, screen } from '@testing-library/react';

import { NutritionCalculator } from './NutritionCalculator';

it('keeps its values from the screen reader until it is open', () => {
  const onTogglePress = jest.fn();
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
  expect(screen.queryByRole('listitem')).toBeNull();

  rerender(dialog(true));
  expect(toggle.getAttribute('aria-controls')).toBe(screen.getByRole('dialog').id);
  expect(screen.getByRole('listitem').textContent).toBe('38gProtein');
});
