import { getDecimalsPlacesLength } from './text';

it.each([
  ['12.50', 2],
  ['.5', 1],
  ['12.', 0],
  ['12', 0],
])('counts the decimals of %j', (text, count) => {
  expect(getDecimalsPlacesLength(text)).toBe(count);
});
