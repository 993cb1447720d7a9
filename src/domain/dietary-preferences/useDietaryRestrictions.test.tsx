/*
 * Checks the dietary warnings against the sandbox kitchen, whose recipes tell independently what
 * each dish holds. The menus of all its restaurants are loaded once, and each preference is then
 * tried on every dish through the rendered hook. The later tests use small handmade dishes for
 * what a single preference can't show: several names in one warning, the fallback to broader
 * terms, changed dishes and unknown names.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import { ingredients } from '../../../sandbox/kitchen/ingredients';
import { products } from '../../../sandbox/kitchen/products';
import { TestApi } from '../../../sandbox/orders/testApi';
import { type DietaryProperties, getRestrictedContents, useDietaryRestrictions } from './useDietaryRestrictions';

type Product = DietaryProperties & { id: string; baseProduct: { slug: string } };
interface Restaurant {
  menu: { categories: { products: Product[] }[] };
}

/** Each preference, with its words in the warning and its allergens. */
const allergens = [
  ['CRUSTACEAN_SHELLFISH', 'Crustacean Shellfish'],
  ['EGGS', 'Eggs'],
  ['FISH', 'Fish'],
  ['MEAT', 'Meat'],
  ['MILK', 'Milk'],
  ['PEANUTS', 'Peanuts'],
  ['SESAME', 'Sesame'],
  ['SOYBEANS', 'Soybeans'],
  ['TREE_NUTS', 'Tree Nuts'],
  ['WHEAT', 'Wheat'],
].map(([name = '', words]) => ({ isAllergensEnabled: true, name, words, about: [name] }));
/**
 * These broader terms can cover several allergens: a dish with only shellfish must still warn of
 * "Fish". EGGS and SESAME belong to none of them.
 */
const restrictions = [
  { name: 'DAIRY', words: 'Dairy', about: ['MILK'] },
  { name: 'FISH', words: 'Fish', about: ['FISH', 'CRUSTACEAN_SHELLFISH'] },
  { name: 'GLUTEN', words: 'Gluten', about: ['WHEAT'] },
  { name: 'MEAT', words: 'Meat', about: ['MEAT'] },
  { name: 'NUTS', words: 'Nuts', about: ['PEANUTS', 'TREE_NUTS'] },
  { name: 'SOY', words: 'Soy', about: ['SOYBEANS'] },
].map((restriction) => ({ isAllergensEnabled: false, ...restriction }));

/**
 * The hook's `useIntl` throws without a provider. No messages are passed, so the warnings have
 * their default English text, which the tests expect.
 */
const wrapper = ({ children }: PropsWithChildren) => (
  <IntlProvider locale="en-US" defaultLocale="en-US">
    {children}
  </IntlProvider>
);

/** The allergens that the kitchen puts into a dish. */
function readRecipe(slug: string): Set<string> {
  // A slug that the kitchen doesn't know gives an empty set, so such a dish is expected to have no
  // warning.
  const dish = products.find((product) => product.slug === slug);
  const portions = ingredients.filter((ingredient) => dish?.ingredients.includes(ingredient.slug));
  return new Set([...(dish?.allergens ?? []), ...portions.flatMap((ingredient) => ingredient.allergens)]);
}

/**
 * Filled only when the tests run. The tables of `it.each` are built earlier, so they can't use it.
 */
let dishes: Product[];

beforeAll(async () => {
  const api = new TestApi();
  const menus = api.world.restaurants.map(({ id }) =>
    api.ask<Restaurant>(`{
      restaurant(id: "${id}") {
        menu { categories { products {
          id baseProduct { slug } allergenProperties { id name } dietaryProperties { id name }
        } } }
      }
    }`),
  );
  // `Promise.all` keeps the order of the restaurants. A dish on several menus stays in the list
  // once for each.
  const categories = (await Promise.all(menus)).flatMap(({ menu }) => menu.categories);
  dishes = categories.flatMap((category) => category.products);
});

it.each([...allergens, ...restrictions])(
  'warns of $words in every dish that holds it, and in no other',
  ({ isAllergensEnabled, name, words, about }) => {
    const selection = { isAllergensEnabled, restrictions: { [name]: true } };
    const { result } = renderHook(() => useDietaryRestrictions(selection), { wrapper });
    const isAboutDish = ({ baseProduct }: Product) =>
      about.some((allergen) => readRecipe(baseProduct.slug).has(allergen));

    const expected = dishes.filter(isAboutDish).map(({ id }) => [id, `Contains ${words}`]);
    // Without this, a preference that no dish matches would pass by comparing two empty lists.
    expect(expected.length).toBeGreaterThan(0);
    // Comparing whole lists finds missing warnings as well as needless ones. Both sides keep the
    // order of `dishes`.
    expect(dishes.map((dish) => [dish.id, result.current(dish)]).filter(([, warning]) => warning)).toEqual(expected);
  },
);

// Each row has the title, the selection, the dish's allergens, its broader terms and the warning.
// In the first, EGGS is in the dish but set to false, so it isn't named. In the last, the listed
// TREE_NUTS outweigh NUTS, which alone would also mean peanuts.
it.each([
  [
    'all that is in it',
    { MILK: true, EGGS: false, TREE_NUTS: true },
    ['MILK', 'EGGS', 'TREE_NUTS'],
    ['DAIRY', 'NUTS'],
    'Contains Milk, Tree Nuts',
  ],
  ['what only the broader terms tell', { PEANUTS: true }, [], ['NUTS'], 'Contains Peanuts'],
  ['no peanuts where there are other nuts', { PEANUTS: true }, ['TREE_NUTS'], ['NUTS'], undefined],
])('tells %s', (_, selected, inDish, diets, expected) => {
  const { result } = renderHook(() => useDietaryRestrictions({ isAllergensEnabled: true, restrictions: selected }), {
    wrapper,
  });
  const toProperties = (names: string[]) => names.map((name) => ({ name }));
  expect(result.current({ allergenProperties: toProperties(inDish), dietaryProperties: toProperties(diets) })).toBe(
    expected,
  );
});

it('judges each ingredient of a changed dish by itself', () => {
  const toProperties = (names: string[]) => names.map((name) => ({ name }));
  // Granola lists no allergens, so its NUTS must count as peanuts even though tofu beside it has a
  // list. Pooling the parts first would lose that.
  const [recipe, granola, tofu] = [
    { allergenProperties: toProperties(['WHEAT']), dietaryProperties: toProperties(['GLUTEN']) },
    { allergenProperties: [], dietaryProperties: toProperties(['NUTS']) },
    { allergenProperties: toProperties(['SOYBEANS']), dietaryProperties: toProperties(['SOY']) },
  ];
  const restrictions = { PEANUTS: true, SOYBEANS: true, WHEAT: true };
  const { result } = renderHook(() => useDietaryRestrictions({ isAllergensEnabled: true, restrictions }), { wrapper });
  // WHEAT is selected but stands only in the recipe, which the ingredients replace. Tofu comes
  // first and twice, yet is named once and last.
  expect(result.current(recipe, [tofu, granola, tofu])).toBe('Contains Peanuts, Soybeans');
});

it('reports an allergen once that it cannot warn of', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  const dish = { allergenProperties: [{ name: 'Milk' }, { name: 'WHEAT' }], dietaryProperties: [] };
  const selection = { isAllergensEnabled: true, restrictions: {} };
  // Nothing is selected, as reporting doesn't depend on the selection. The second round must add
  // no call.
  for (const _ of ['card', 'details']) getRestrictedContents(selection, dish);
  expect(report.mock.calls).toEqual([['[DIETARY]', expect.stringContaining('"Milk"')]]);
});
