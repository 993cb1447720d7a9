/*
 * Checks that TagAlert derives the test ids of its icon and text from its own, here promo.icon and
 * promo.text.
 */
import { render, screen } from '@testing-library/react';

import { TagAlert } from './TagAlert';

test('names its parts after itself', () => {
  const notice = 'Your promo code is applied';
  render(<TagAlert testID="promo">{notice}</TagAlert>);
  expect(screen.getByTestId('promo').contains(screen.getByTestId('promo.icon'))).toBe(true);
  expect(screen.getByTestId('promo.text').textContent).toBe(notice);
});
