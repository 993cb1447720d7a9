import { getItemByIndex } from './lists';

it.each([
  [4, 'b'],
  [5, 'c'],
  [-1, 'b'],
  [-3, 'a'],
])('finds index %i in a list of three', (index, item) => {
  expect(getItemByIndex(['a', 'b', 'c'], index)).toBe(item);
});

it('finds nothing in an empty list', () => {
  expect(getItemByIndex([], 2)).toBeUndefined();
});
