/*
 * Checks how an address finds its screen file in a small made-up list of routes.
 */
import { findScreenFile } from './findScreenFile';

/**
 * The file with the parameter stands before the account's, so `/account/menu/` matches both and
 * gets the exact one only through the sorting.
 */
const files = [
  './_layout.tsx',
  './+not-found.tsx',
  './(tabs)/(home)/index.tsx',
  './(tabs)/(menu)/[restaurantSlug]/menu/index.tsx',
  './(tabs)/(menu)/menu/index.tsx',
  './(tabs)/account/menu/index.tsx',
  './gallery.tsx',
];

it.each([
  ['/', './(tabs)/(home)/index.tsx'],
  ['/hudson-square/menu', './(tabs)/(menu)/[restaurantSlug]/menu/index.tsx'],
  ['/account/menu/', './(tabs)/account/menu/index.tsx'],
  ['/gallery', './gallery.tsx'],
  ['/nowhere', undefined],
])('finds the screen at %s', (pathname, file) => {
  expect(findScreenFile(files, pathname)).toBe(file);
});
