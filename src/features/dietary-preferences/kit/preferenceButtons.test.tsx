import { fireEvent, render, screen } from '@testing-library/react';
import { IntlProvider } from 'react-intl';

import { MenuDietaryPreferences } from './MenuDietaryPreferences';

const { Button, ButtonV2 } = MenuDietaryPreferences;

it.each([
  ['a tile', Button],
  ['a chip', ButtonV2],
])('takes presses only while the selection can change: %s', (_, PreferenceButton) => {
  const toggle = jest.fn();
  const draw = (state: { isDisabled?: boolean; isLoading?: boolean }) => (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <PreferenceButton restriction="TREE_NUTS" isChecked toggleRestriction={toggle} {...state} />
    </IntlProvider>
  );
  const { rerender } = render(draw({ isDisabled: true }));
  const button = screen.getByRole('checkbox', { name: 'Deselect Tree Nuts', checked: true });
  fireEvent.click(button);
  expect([button.ariaDisabled, toggle.mock.calls]).toEqual(['true', []]);

  rerender(draw({}));
  fireEvent.click(screen.getByRole('checkbox'));
  expect(toggle.mock.calls).toEqual([['TREE_NUTS']]);

  rerender(draw({ isLoading: true }));
  expect(screen.queryByRole('checkbox')).toBeNull();
});

it('tells a ticked button from the others when the browser forces its own colors', () => {
  const keepsColors = (isChecked: boolean) => {
    const { unmount } = render(
      <IntlProvider locale="en-US" defaultLocale="en-US">
        <ButtonV2 restriction="TREE_NUTS" isChecked={isChecked} toggleRestriction={() => {}} />
      </IntlProvider>,
    );
    const value = getComputedStyle(screen.getByRole('checkbox')).getPropertyValue('forced-color-adjust');
    unmount();
    return value === 'none';
  };
  expect([true, false].map(keepsColors)).toEqual([true, false]);
});
