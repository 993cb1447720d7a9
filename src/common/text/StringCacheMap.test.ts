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
  [true, 'bde'],
  [false, 'abcde'],
])('brings back what is read (as a store: %s)', (hard, expected) => {
  const cache = store(new StringCacheMap<string>(2, hard), 'abc');
  expect([...'abx'].map((key) => cache.get(key))).toEqual(['A', 'B', undefined]);
  expect(known(store(cache, 'de'))).toBe(expected);
});

it('forgets a key in both generations', () => {
  const cache = store(new StringCacheMap(1), 'a').set('b', 'B').set('a', 'A');
  expect([cache.delete('a'), cache.delete('a'), cache.has('a')]).toEqual([true, false, false]);
});
