import { fireEvent, render, screen } from '@testing-library/react';

import { IngredientListItem } from './IngredientListItem';

it.each([
  { quantity: 0, isDisabled: false, presses: ['more'] },
  { quantity: 1, isDisabled: false, presses: ['less', 'more'] },
  { quantity: 1, isDisabled: true, presses: [] },
])('takes $presses at $quantity (disabled: $isDisabled)', ({ presses, ...props }) => {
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
