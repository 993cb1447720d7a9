/*
 * Checks that a dialog can be closed before its own screen has drawn anything. The stack uses
 * `renderScreen` as its `screenLayout` and `Bag` draws nothing, so the button found on `/bag`
 * comes from the loading mark alone.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { CONTENT_WITHOUT_BG_STYLES } from '@/ui/headers/screenOptions';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { renderScreen } from './renderScreen.web';

/** Gives every element a height, and reports it to all observers. */
class LayoutObserver {
  report: (entries: object[]) => void;
  constructor(report: LayoutObserver['report']) {
    this.report = report;
  }
  observe(target: Element) {
    this.report([{ target, contentRect: target.getBoundingClientRect() }]);
  }
  unobserve() {}
  disconnect() {}
}

/**
 * `renderScreen` recognizes a dialog by comparing `contentStyle` with this very object, so a copy
 * with equal styles would not do.
 */
const Layout = () => (
  <Stack screenLayout={renderScreen}>
    <Stack.Screen name="index" />
    <Stack.Screen name="bag" options={{ contentStyle: CONTENT_WITHOUT_BG_STYLES, presentation: 'transparentModal' }} />
  </Stack>
);

/** Its script hasn't come yet. */
const Bag = () => null;

beforeEach(() => {
  Object.assign(globalThis, { ResizeObserver: LayoutObserver });
  // The test's DOM calculates no layout and would give 0, but the mark counts as shown only with a
  // height above 0.
  jest.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(800);
  fakeOrderApi({});
});
afterEach(() => jest.restoreAllMocks());

it.each([
  ['the Escape key', () => fireEvent.keyDown(document, { key: 'Escape' })],
  ['a press beside it', () => fireEvent.click(screen.getByRole('button', { name: 'dismiss dialog' }))],
])('closes a dialog that is still loading with %s', async (_, close) => {
  await renderRoutes({ _layout: Layout, index: () => 'Menu', bag: Bag }, '/');
  // The menu isn't a dialog, so its mark has no backdrop.
  expect(screen.queryByRole('button', { name: 'dismiss dialog' })).toBeNull();
  await act(async () => router.push('/bag'));
  expect(window.location.pathname).toBe('/bag');
  close();
  await waitFor(() => expect(window.location.pathname).toBe('/'));
});
