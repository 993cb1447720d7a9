/*
 * Checks that a busy button ignores presses but isn't disabled for the browser, by rendering it
 * idle, busy and idle again.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { CustomizationCTA } from './CustomizationMainButton';

it('keeps the focus while the dish is being added, but accepts no second press', () => {
  const onPress = jest.fn();
  const draw = (isBusy: boolean) => (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <CustomizationCTA variation="add-to-bag" cost={1595} disabled={isBusy} onPress={onPress} />
    </IntlProvider>
  );
  const { rerender } = render(draw(false));
  const button = screen.getByRole('button');
  rerender(draw(true));
  fireEvent.click(button);
  expect(onPress).not.toHaveBeenCalled();
  expect(button.matches(':disabled')).toBe(false);
  expect(button.getAttribute('aria-disabled')).toBe('true');
  // The click made while busy must not be kept for later: one more click gives exactly one call.
  rerender(draw(false));
  fireEvent.click(button);
  expect(onPress).toHaveBeenCalledTimes(1);
});
