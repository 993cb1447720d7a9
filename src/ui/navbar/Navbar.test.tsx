/*
 * Tests the connected bar in a small route tree, and two of its drawing parts on their own. The
 * first test presses an item and follows the event, the route and the accessibility of the two
 * bars that are then mounted. The others render the loyalty and bag parts with fixed props and
 * compare the text.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Stack, usePathname } from 'expo-router';
import { Text } from 'react-native';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';

import { readTrackedEvents } from '../testing/readTrackedEvents';
import { renderInApp } from '../testing/renderInApp';
import { renderRoutes } from '../testing/renderRoutes';
import { Navbar as Parts } from './kit/Navbar';
import { Navbar } from './Navbar';

function Page() {
  return (
    <>
      <Navbar />
      <Text>Page {usePathname()}</Text>
    </>
  );
}

/**
 * The catch-all route takes each destination of the bar and opens as a transparent modal, so the
 * index screen with its own bar stays mounted below.
 */
const routes = {
  _layout: () => (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="[...path]" options={{ presentation: 'transparentModal' }} />
    </Stack>
  ),
  index: Page,
  '[...path]': Page,
};

beforeEach(() => {
  fakeOrderApi({ Cart: { data: { cart: null } } });
  readTrackedEvents();
});

// Menu and Order lead to the same path but differ in the event: Menu sends an empty payload, Order
// sends none.
it.each([
  ['Gift', ['gift.jump_nav'], '/gift'],
  ['Loyalty', ['loyalty.jump_nav'], '/rewards'],
  ['Menu', ['menu.jump_nav', {}], '/locations'],
  ['Order', ['order.jump_nav'], '/locations'],
  ['Bag', ['bag.jump_nav'], '/bag'],
  ['Account', ['account.jump_nav'], '/account/menu'],
])('opens %s, and shows screen readers only the bar of the uppermost screen', async (item, event, path) => {
  await renderRoutes(routes, '/');
  await act(async () => fireEvent.click(screen.getByRole('button', { name: `Header | ${item}` })));
  expect(readTrackedEvents()).toEqual([event]);

  // Both bars are found by test ID, but the query by role skips the one hidden from screen
  // readers. The text next to the remaining bar tells which screen it belongs to.
  expect(screen.getAllByTestId('nav-bar')).toHaveLength(2);
  expect(screen.getByRole('navigation').nextSibling?.textContent).toBe(`Page ${path}`);
});

// Zero is a known number and is shown, while undefined gives the plain text, as does a narrow
// width.
it.each([
  [800, 1234, 'Rewards'],
  [1024, 1234, 'Rewards • 1,234 points'],
  [1024, 0, 'Rewards • 0 points'],
  [1024, undefined, 'Rewards'],
])('shows in a width of %i, with %s points, "%s"', async (width, points, text) => {
  setWindowSize(width);
  await renderInApp(<Parts.Loyalty points={points} onPress={() => {}} />);
  expect(screen.getByRole('button').textContent).toBe(text);
});

it.each([
  [0, ''],
  [9, '9'],
  [10, '9+'],
])('counts %i things in the bag', async (count, text) => {
  await renderInApp(<Parts.Bag count={count} onPress={() => {}} />);
  expect(screen.getByRole('button').textContent).toBe(text);
});
