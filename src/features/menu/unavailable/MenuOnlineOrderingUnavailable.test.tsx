/*
 * Checks what the covered menu tells a guest: the text that is announced, and the controls that
 * remain reachable. Both tests build the tree with draw and then rerender it, so they watch a
 * mounted tree change.
 */
import { render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';
import { AccessibilityInfo } from 'react-native';

import { MenuOnlineOrderingUnavailable as Unavailable } from './MenuOnlineOrderingUnavailable';

/**
 * An empty and an omitted reason both lead to the default text.
 */
const draw = (isAcceptingOrders: boolean, reason?: string) => (
  <IntlProvider locale="en-US" defaultLocale="en-US">
    <Unavailable.Covered isCovered={!isAcceptingOrders}>
      <button type="button">Harvest bowl</button>
    </Unavailable.Covered>
    {!isAcceptingOrders && (
      <Unavailable.Container>
        <Unavailable.Dialog>
          <Unavailable.Message message={reason} />
          <Unavailable.Button />
        </Unavailable.Dialog>
      </Unavailable.Container>
    )}
  </IntlProvider>
);

it('reads out why, and again when that changes', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const { rerender } = render(draw(false, ''));
  // No space follows the full stop: the role is on the element around both lines, and textContent
  // joins them directly.
  expect(screen.getByRole('alert').textContent).toMatch(/unavailable at this address\.We apologies/);

  for (const reason of ['The oven is broken.', 'We moved.']) {
    rerender(draw(false, reason));
    // With a reason, the role moves to the second line alone.
    expect(screen.getByRole('alert').textContent).toBe(reason);
  }
  expect(announce.mock.calls).toEqual([
    ['Online ordering is currently unavailable at this address. We apologies for the inconvenience.'],
    ['The oven is broken.'],
    ['We moved.'],
  ]);
});

it('keeps the guest away from the menu below', () => {
  const { rerender } = render(draw(false));
  const dish = screen.getByText('Harvest bowl');
  expect(dish.closest('[inert][aria-hidden=true]')).toBeTruthy();
  // Queries by role skip what is aria-hidden, so the dish's button is absent here.
  expect(screen.getAllByRole('button').map(({ textContent }) => textContent)).toEqual(['View other locations']);
  rerender(draw(true));
  expect(dish.closest('[inert], [aria-hidden=true]')).toBeNull();
});
