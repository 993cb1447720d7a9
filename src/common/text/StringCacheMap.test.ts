import { StringCacheMap } from './StringCacheMap';

function store(cache: StringCacheMap<string>, keys: string) {
  for (const key of keys) cache.set(key, key.toUpperCase());
  return cache;
}

const known = (cache: StringCacheMap<string>) => [...'abcde'].filter((key) => cache.has(key)).join('');

it.each([
  ['abc', 'abc'],
  ['abcd', 'abcd'],
  ['abcde', 'cde'],
  ['aaa', 'a'],
  ['abbbcd', 'bcd'],
])('after storing %s with a limit of 2, still knows %s', (keys, expected) => {
  expect(known(store(new StringCacheMap(2), keys))).toBe(expected);
});

it.each([
  [true, 'abc', 'ab'],
  [false, 'abc', 'abc'],
])('brings back what is read (as a store: %s)', (hard, first, second) => {
  const cache = store(new StringCacheMap<string>(2, hard), 'abc');
  expect(cache.get('a')).toBe('A');
  expect(known(cache)).toBe(first);
  expect([cache.get('b'), cache.get('x')]).toEqual(['B', undefined]);
  cache.set('d', 'D');
  expect(known(cache)).toBe(`${second}d`);
});

it('forgets a key in both generations', () => {
  const cache = store(new StringCacheMap(1), 'a').set('b', 'B').set('a', 'A');
  expect([cache.delete('a'), cache.delete('a'), cache.has('a')]).toEqual([true, false, false]);
});
