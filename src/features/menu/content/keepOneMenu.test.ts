import { keepOneMenu } from './MenuContentReady';

const menu = (key: string, restaurantSlug: string, params?: object) => ({
  key,
  name: '[restaurantSlug]/menu/index',
  params: { restaurantSlug, ...params },
});
const delivery = { key: 'd', name: 'delivery/[addressId]/menu/index', params: { addressId: '2001' } };
const search = { key: 's', name: 'locations/index' };
const linked = { key: 'l', name: '[restaurantSlug]/index', params: { restaurantSlug: 'pier' } };

it.each([
  ['one menu', 'a', [search, menu('a', 'pier')], undefined],
  ['a menu from a link', 'a', [linked, menu('a', 'pier')], undefined],
  ['the earlier of two', 'a', [menu('a', 'pier'), delivery], undefined],
  [
    'the later of two, after a link',
    'd',
    [menu('a', 'pier'), search, delivery],
    [[menu('a', 'pier')], [search], [search, delivery]],
  ],
  [
    'the later of two',
    'd',
    [search, menu('a', 'pier'), search, delivery],
    [
      [search, menu('a', 'pier')],
      [search, delivery],
    ],
  ],
  [
    'the same menu again',
    'b',
    [menu('a', 'pier'), search, menu('b', 'pier', { referrer: 'bag' })],
    [[menu('a', 'pier')], [search], [search, menu('a', 'pier', { referrer: 'bag' })]],
  ],
  [
    'another part of the same menu',
    'b',
    [menu('a', 'pier'), menu('b', 'pier', { category: 'soups' })],
    [[menu('a', 'pier')], [menu('b', 'pier', { category: 'soups' })]],
  ],
])('knows the way to what stays open for %s', (_, key, screens, expected) => {
  expect(keepOneMenu(screens, key)).toEqual(expected);
});
