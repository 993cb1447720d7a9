/*
 * Renders the tabs' layout in a small tree of routes, and checks how it answers to the window's
 * width, to tab presses and to the browser's Back. Each test fakes the order API, renders the
 * shared `routes` at a start address, moves on by presses or router calls inside `act`, and then
 * reads the address from `window.location`. The last-interacted store is mocked, so that a test
 * can choose where the menu tab leads.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { TextInput } from 'react-native';

import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { MenuWithoutSlug } from '@/features/menu/MenuWithoutSlug';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { SlotTabLayout } from './ScreenStacks';
import { TabsLayout } from './TabsLayout';

// Only the hook is replaced, and the module's other exports stay real. Until a test gives it a
// value, the hook returns undefined.
jest.mock('@/domain/store/lastInteractedStore', () => ({
  ...jest.requireActual('@/domain/store/lastInteractedStore'),
  useLastInteractedStore: jest.fn(),
}));

const Page = () => null;
/**
 * Nothing but the mounted element holds the typed text, so a form that mounts anew would come back
 * empty.
 */
const Form = () => <TextInput aria-label="Message" />;

/**
 * Folders in parentheses are left out of the address: `(tabs)/(menu)/menu/index` opens at `/menu`.
 */
const routes = {
  _layout: () => <Stack screenOptions={{ headerShown: false }} />,
  '(tabs)/_layout': TabsLayout,
  '(tabs)/(home)/_layout': SlotTabLayout,
  '(tabs)/(home)/index': Page,
  '(tabs)/(menu)/_layout': () => <Stack screenOptions={{ headerShown: false }} />,
  '(tabs)/(menu)/menu/index': MenuWithoutSlug,
  '(tabs)/(menu)/locations/index': Page,
  '(tabs)/(menu)/[restaurantSlug]/menu/index': Page,
  '(tabs)/rewards/_layout': SlotTabLayout,
  '(tabs)/rewards/index': Page,
  '(tabs)/reorder-tab/_layout': SlotTabLayout,
  '(tabs)/reorder-tab/index': Page,
  '(tabs)/gift/_layout': () => <Stack screenOptions={{ headerShown: false }} />,
  '(tabs)/gift/index': Page,
  '(tabs)/gift/checkout/[assetId]/index': Form,
  '(tabs)/account/_layout': SlotTabLayout,
  '(tabs)/account/index': Page,
  '(tabs)/menu/_layout': SlotTabLayout,
  '(tabs)/menu/[restaurantSlug]/index': Page,
  '(tabs)/home/index': Page,
};

it('changes its bar with the width of the window, and nothing else', async () => {
  fakeOrderApi({ Cart: { data: { cart: null } } });
  setWindowSize(719);
  await renderRoutes(routes, '/');
  // The events of the first render are read and dropped here, because the next reading expects the
  // press's event alone.
  readTrackedEvents();
  await act(async () => fireEvent.click(screen.getByRole('tab', { name: 'Gift' })));
  expect(readTrackedEvents()).toEqual([['tab-bar.gift']]);
  await act(async () => router.push('/gift/checkout/7'));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Enjoy' } });
  expect(screen.queryByRole('button', { name: 'Header | Gift' })).toBeNull();

  // One pixel more takes the window over the limit between the two bars.
  await act(async () => setWindowSize(720));
  expect(screen.queryByRole('tablist')).toBeNull();
  expect(screen.getByRole('button', { name: 'Header | Gift' })).toBeTruthy();
  expect([window.location.pathname, screen.getByDisplayValue('Enjoy').tagName]).toEqual(['/gift/checkout/7', 'INPUT']);
  await act(async () => router.back());
  await waitFor(() => expect(window.location.pathname).toBe('/gift'));
});

it('leads the browser’s Back to the page from which the guest changed the tab', async () => {
  fakeOrderApi({ Cart: { data: { cart: null } } });
  setWindowSize(390);
  await renderRoutes(routes, '/gift');
  await act(async () => router.push('/gift/checkout/7'));
  await act(async () => fireEvent.click(screen.getByRole('tab', { name: 'Rewards' })));
  await waitFor(() => expect(window.location.pathname).toBe('/rewards'));
  // This goes through the browser's own history, unlike `router.back()`. The checkout has to come
  // back, not `/gift`, so the gift tab must have kept the page pushed in it.
  await act(async () => window.history.back());
  await waitFor(() => expect(window.location.pathname).toBe('/gift/checkout/7'));
});

it.each([
  ['/seaport/menu', { restaurantSlug: 'seaport' }],
  ['/locations', undefined],
])('leads the browser’s Back from %s to the tab that has led there again', async (path, store) => {
  fakeOrderApi({ Cart: { data: { cart: null } } });
  jest.mocked(useLastInteractedStore).mockReturnValue(store);
  await renderRoutes(routes, path);
  await act(async () => router.navigate('/rewards'));
  await act(async () => router.navigate('/menu'));
  // The store decides where `/menu` leads: to `/seaport/menu` with a slug, to `/locations` without
  // one.
  await waitFor(() => expect(window.location.pathname).toBe(path));
  await act(async () => window.history.back());
  // One step back has to be enough. An entry left behind for `/menu` would lead the guest forward
  // again.
  await waitFor(() => expect(window.location.pathname).toBe('/rewards'));
});
