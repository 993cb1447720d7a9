/*
 * Checks which routes become tabs, how they are labelled, and that a press navigates only if the
 * event wasn't prevented.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { MainTabBarV2 } from './MainTabBarV2';

const openMenu = jest.fn();
/**
 * The keys differ from the route names, which shows that events and navigation use the key, while
 * badges go by name.
 */
const descriptors = {
  a: { options: { title: 'Home', tabBarAccessibilityLabel: 'Start page' } },
  b: { options: {} },
  c: { options: { title: 'Menu', tabBarButtonTestID: 'tab.menu', onPress: openMenu } },
};
const routes = [
  { key: 'a', name: 'home' },
  { key: 'b', name: 'hidden' },
  { key: 'c', name: 'menu' },
];

it('opens a tab unless its screen prevents that', () => {
  const emit = jest.fn().mockReturnValue({ defaultPrevented: false });
  const navigateToTab = jest.fn();
  render(
    <MainTabBarV2
      state={{ index: 2, routes }}
      descriptors={descriptors}
      emitter={{ emit }}
      navigateToTab={navigateToTab}
      tabsDisplayingBadge={['menu']}
    />,
  );
  expect(screen.getAllByRole('tab')).toEqual([screen.getByLabelText('Start page'), screen.getByLabelText('Menu')]);
  // Index 2 counts the hidden route, so Menu is selected, though it is the second tab drawn.
  const menu = screen.getByRole('tab', { selected: true });
  expect([menu.getAttribute('data-testid'), screen.getByTestId('tab.menu.badge')]).toEqual([
    'tab.menu',
    expect.anything(),
  ]);

  fireEvent.click(menu);
  expect(emit.mock.calls).toEqual([[{ type: 'tabPress', target: 'c', canPreventDefault: true }]]);
  // From here on the press is prevented: the second click adds neither a call of the tab's own
  // handler nor a navigation, so both counts stay at 1.
  emit.mockReturnValue({ defaultPrevented: true });
  fireEvent.click(menu);
  expect([openMenu.mock.calls.length, navigateToTab.mock.calls]).toEqual([1, [['c']]]);
});
