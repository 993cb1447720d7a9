/*
 * Checks which redirect paths are kept and which lead home instead; a double slash inside the
 * query is kept.
 */
import { getInAppPath } from './useRedirectAfterAuthStateChange';

it.each([
  ['/account/orders', '/account/orders'],
  ['/menu?dish=1//2', '/menu?dish=1//2'],
  [undefined, '/'],
  ['', '/'],
  ['menu', '/'],
  ['https://elsewhere.example', '/'],
  ['//elsewhere.example', '/'],
  ['/\\elsewhere.example', '/'],
])('leads from %j to %s', (path, expected) => {
  expect(getInAppPath(path)).toBe(expected);
});
