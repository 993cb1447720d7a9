/*
 * Tests what happens to paths that match no page: some redirect at once, the slug of a restaurant
 * redirects after a request, and the rest show the not-found message. The routes are a small copy
 * of a route tree whose pages just print their path. Since a message that flashes up briefly would
 * escape a check at the end, watchScreen also collects the texts in between.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Slot, Stack, usePathname } from 'expo-router';
import { Text } from 'react-native';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { readTrackedEvents } from '../testing/readTrackedEvents';
import { renderRoutes } from '../testing/renderRoutes';
import { NotFoundScreen } from './NotFoundScreen';
import { NotFoundView } from './NotFoundView';

const Page = () => <Text>Page {usePathname()}</Text>;

/**
 * Paths with one segment that no page claims, and those with three or more, fall through to
 * NotFoundScreen.
 */
const routes = {
  _layout: () => (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="(tabs)" />
      <Stack.Screen name="[restaurantSlug]/[productSlug]" />
      <Stack.Screen name="+not-found" />
    </Stack>
  ),
  '(tabs)/_layout': Slot,
  '(tabs)/(home)/index': Page,
  '(tabs)/(menu)/_layout': Slot,
  '(tabs)/(menu)/locations/index': Page,
  '(tabs)/(menu)/[restaurantSlug]/menu/index': Page,
  '(tabs)/account/_layout': Slot,
  '(tabs)/account/info/index': Page,
  '(tabs)/rewards/_layout': Slot,
  '(tabs)/rewards/index': Page,
  '[restaurantSlug]/[productSlug]': NotFoundView,
  '+not-found': NotFoundScreen,
};

const nothingText = 'Oops! Nothing to see here.';

/** Records everything that was on the screen, even for a moment. */
function watchScreen() {
  // The list is returned at once and fills up later, so it must be read after the navigation. Only
  // added nodes are recorded, not text that changes in place.
  const texts: (string | null)[] = [];
  const observer = new MutationObserver((changes) => {
    for (const { addedNodes } of changes) for (const node of addedNodes) texts.push(node.textContent);
  });
  observer.observe(document.body, { childList: true, subtree: true });
  return texts;
}

/**
 * Waits for a page to appear and then compares the whole path, so that a wrong page fails with its
 * name in the message.
 */
const findPage = async (path: string) => expect((await screen.findByText(/^Page/)).textContent).toBe(`Page ${path}`);

beforeEach(() => {
  readTrackedEvents();
});

// The page prints only the pathname, so the case with a query says nothing about what becomes of
// the channel.
it.each([
  ['/location', '/locations'],
  ['/location?channel=pickup', '/locations'],
  ['/challenges', '/rewards'],
  ['/account/profile', '/account/info'],
])('redirects from %s to %s without a message', async (from, to) => {
  const api = fakeOrderApi({});
  // Must start before the render, or the first screen would be missed.
  const texts = watchScreen();
  await renderRoutes(routes, from);
  await findPage(to);
  expect(texts.join()).not.toContain(nothingText);
  // A path like /location could also be a slug; it must redirect without asking the server.
  expect(api.names()).not.toContain('MenuRedirect');
});

it('redirects from the slug of a restaurant to its menu, and shows only the loading screen until then', async () => {
  // Does nothing until the request arrives and puts its resolver here. That holds the answer back,
  // so that the loading screen can be checked first.
  let answer = (_: object) => {};
  const api = fakeOrderApi({ MenuRedirect: () => new Promise((resolve) => (answer = resolve)) });
  const texts = watchScreen();
  await renderRoutes(routes, '/soho');
  expect(screen.getByRole('progressbar')).toBeTruthy();

  await act(async () => answer({ data: { restaurant: { __typename: 'Restaurant', id: '7', slug: 'soho' } } }));
  await findPage('/soho/menu');
  expect(texts.join()).not.toContain(nothingText);
  // The slug from the path is sent as the id.
  expect(api.requests.at(-1)?.variables).toEqual({ id: 'soho' });
});

// The cases are an unknown slug, a failed request, and a path with too many segments to be a slug.
it.each([
  ['/nonsense', { data: { restaurant: null } }],
  ['/soho', new Error('Network request failed')],
  ['/no/such/page', new Error('Nobody asks')],
])('shows that there is nothing at %s, and leads home', async (path, answer) => {
  fakeOrderApi({ MenuRedirect: answer });
  await renderRoutes(routes, path);
  expect((await screen.findByRole('heading')).textContent).toBe(nothingText);
  // Exactly one event is expected, with the path the customer asked for.
  expect(readTrackedEvents()).toEqual([['app.not_found', { path }]]);

  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Return home' })));
  await findPage('/');
});
