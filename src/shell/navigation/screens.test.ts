/*
 * Compares the described screens with the route files under `app/`, and looks up the page titles
 * of some routes.
 */
import { globSync } from 'node:fs';

import { getDocumentTitle } from './getDocumentTitle';
import { screensByFolder, tabs } from './screens';

/** The names that the router gives to the contents of a routes' folder. A folder with a layout is a single route. */
function findRoutes(folder: string): string[] {
  const files = globSync('**/*.tsx', { cwd: `app/${folder}` }).map((file) => file.replace(/\.tsx$/, ''));
  // `gift/_layout` gives the route `gift`, and the next line then drops `gift/index` and all else
  // below it.
  const inner = files.filter((file) => file.endsWith('/_layout')).map((file) => file.replace('/_layout', ''));
  const own = files.filter((file) => file !== '_layout' && !inner.some((name) => file.startsWith(`${name}/`)));
  return [...inner, ...own].sort();
}

it('has a place for every tab, or the router would open the first one instead', () => {
  // Both sides are sorted, since the order of `tabs` is that of the bar.
  expect(Object.keys(tabs).sort()).toEqual(findRoutes('(tabs)'));
});

// This goes one way only: a route without an entry is fine, as it keeps its stack's options.
it.each(Object.entries(screensByFolder))('describes only screens that exist in %s', (folder, screens) => {
  const routes = findRoutes(folder);
  expect(Object.keys(screens).filter((name) => !routes.includes(name))).toEqual([]);
});

it.each([
  ['(tabs)/(home)', 'homeCustomDocumentTitle'],
  ['(tabs)/gift', 'giftCardsTabCustomDocumentTitle'],
  ['(tabs)/account/orders/[tabId]', 'ordersCustomDocumentTitle'],
  ['(modals)/chat', undefined],
])('finds the title of the page for %s', (route, title) => {
  expect(getDocumentTitle(route.split('/'))).toBe(title);
});
