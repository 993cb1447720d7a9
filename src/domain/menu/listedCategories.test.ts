/*
 * Runs a menu of awkward names through the slug rules.
 */
import { getListedCategories } from './listedCategories';

it('gives each category that has something to sell a slug of its own', () => {
  const names = ['Salads', 'Warm Bowls', 'Order again', 'salads!', 'Sold out', 'お茶'];
  const categories = names.map((name, index) => ({
    id: String(10 + index),
    name,
    products: name === 'Sold out' ? [] : ['a dish'],
  }));
  // Ids begin at 10, so 'お茶' has 15; its slugified name is empty, which counts as taken.
  expect(getListedCategories(categories).map(({ slug }) => slug)).toEqual([
    'salads',
    'warm-bowls',
    'order-again-12',
    'salads-13',
    '-15',
  ]);
});
