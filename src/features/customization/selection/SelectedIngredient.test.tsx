/*
 * Checks that a chip's accessible name contains exactly the text it shows, for whole, multiple,
 * half and split portions.
 */
import { render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { CustomizationSelectedIngredientV2 } from './SelectedIngredient';

// An inert `useFocusEffect` lets the chip render without a navigator.
jest.mock('expo-router', () => ({ useFocusEffect: jest.fn() }));

// Each row overrides the default props. In the last one a split portion hides the quantity of 2.
it.each([
  [{ quantity: 1 }, 'Avocado'],
  [{ quantity: 2 }, '2 Avocado'],
  [{ quantity: 1, isSplitPortion: true, isHalfPortion: true }, 'Half Avocado'],
  [{ quantity: 2, isSplitPortion: true }, 'Avocado'],
])('gives screen readers the text of the chip: %j', (portions, text) => {
  render(
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <CustomizationSelectedIngredientV2
        ingredientId="7"
        ingredientName="Avocado"
        isSplitPortion={false}
        isHalfPortion={false}
        isActive={false}
        isDisabled={false}
        dietaryRestrictions=""
        setActiveId={jest.fn()}
        onIncreaseQuantity={jest.fn()}
        onDecreaseQuantity={jest.fn()}
        onRemove={jest.fn()}
        {...portions}
      />
    </IntlProvider>,
  );
  // Finding the button by its full name already tests the label; the next line tests the visible
  // text.
  const chip = screen.getByRole('button', { name: `Open quantity stepper for ${text}` });
  expect(chip.textContent).toBe(text);
});
