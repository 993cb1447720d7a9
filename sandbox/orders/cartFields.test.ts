import { menuIngredient } from '../kitchen/menuIngredients.ts';
import { newCsrfToken } from '../people/csrfToken.ts';
import { ingredients, TestApi } from './testApi.ts';

const swap = (added: string, removed: string) => ({
  addedIngredientId: ingredients(added)[0]?.ingredientId,
  removedIngredientId: ingredients(removed)[0]?.ingredientId,
});
const toHome = { addressId: '2001', vendor: 'Bluebird Couriers', vendorRestaurantId: 'bluebird-101', tip: 0 };

test.each([
  ['as it is', 'copper-kettle-101', {}, 1545],
  ['with two more portions', 'copper-kettle-101', { additions: ingredients('avocado', 'avocado') }, 2095],
  ['with a swap', 'copper-kettle-101', { substitutions: [swap('avocado', 'goat-cheese')] }, 1645],
  [
    'with a swap sent as two changes',
    'copper-kettle-101',
    { additions: ingredients('avocado'), removals: ingredients('goat-cheese') },
    1645,
  ],
  [
    'with one topping more than are free',
    'your-bowl-101',
    { additions: ingredients('radish', 'edamame', 'mint', 'basil', 'cucumber') },
    1320,
  ],
])('a dish %s costs what its changes cost', async (_, dish, changes, price) => {
  const api = new TestApi();
  await api.addDish(dish, changes);
  expect((await api.cart())?.lineItems[0]?.perItemCost).toBe(price);
});

test('a delivered order has its own prices, a fee, and tax rounded once', async () => {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  await api.addDish('north-pier-101', { quantity: 2, deliveryOrderDetails: toHome });
  await api.addDish('sparkling-water-101', { deliveryOrderDetails: toHome });
  // 2 × $18.65 and $2.75, taxed with 8.875 %
  expect((await api.cart())?.ledger).toEqual({ subtotal: 4005, tax: 355, feesTotal: 395 });
});

const invalid = 'LineItemModificationsInvalidException';

test.each([
  ['ValidationError', 'an unknown dish', 'north-pier-999', {}],
  ['ValidationError', 'no quantity', 'north-pier-101', { quantity: 0 }],
  ['ValidationError', 'a name that no label holds', 'north-pier-101', { customName: 'x'.repeat(51) }],
  [
    'ValidationError',
    'an address too far away',
    'north-pier-101',
    { deliveryOrderDetails: { ...toHome, addressId: '2004' } },
  ],
  ['LocationClosed', 'a closed restaurant', 'north-pier-203', {}],
  ['ProductOutOfStock', 'a dish that has run out', 'quiet-forest-105', {}],
  ['ProductOutOfStock', 'an ingredient that has run out', 'north-pier-104', {}],
  [
    invalid,
    'an ingredient that the dish does not take',
    'sea-salt-chocolate-cookie-101',
    { additions: ingredients('feta') },
  ],
  [
    invalid,
    'a change named by the id of the ingredient',
    'north-pier-101',
    { additions: [{ ingredientId: menuIngredient('feta', 'whole').ingredientId }] },
  ],
  [invalid, 'taking out what is not in it', 'north-pier-101', { removals: ingredients('feta') }],
  [invalid, 'a salad without leaves', 'north-pier-101', { removals: ingredients('spring-mix') }],
  [invalid, 'the same base twice', 'north-pier-101', { additions: ingredients('spring-mix') }],
  [
    'MaxModificationsExceeded',
    'too much of a group',
    'north-pier-101',
    { additions: ingredients('feta', 'feta', 'avocado') },
  ],
  [
    'MaxModificationsExceeded',
    'too many changes to a plate',
    'sunday-chicken-101',
    { additions: ingredients('mint', 'basil', 'radish', 'edamame', 'cucumber') },
  ],
  ['RestaurantMaxQuantityExceeded', 'more than the kitchen can cook', 'north-pier-101', { quantity: 20 }],
  [
    'RestaurantMaxDeliveryQuantityExceeded',
    'more than a courier can carry',
    'north-pier-101',
    { quantity: 12, deliveryOrderDetails: toHome },
  ],
])('%s: %s is not added and changes nothing', async (type, _, dish, asked) => {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  await api.addDish('copper-kettle-101');
  const before = await api.cart();
  expect(await api.addDish(dish, asked)).toEqual({ __typename: type });
  expect(await api.cart()).toEqual(before);
});

test('a dish of another restaurant starts a new cart there', async () => {
  const api = new TestApi();
  await api.addDish('north-pier-101');
  const before = await api.cart();
  await api.addDish('north-pier-102');
  const after = await api.cart();
  expect(after?.lineItems).toHaveLength(1);
  expect(after?.id).not.toBe(before?.id);
});

test.each([
  ['CartNotFound', 'without a cart', 'new', '1'],
  ['UnauthorizedLineItemModification', 'in somebody else’s cart', 'new', ''],
  ['UnauthorizedOrderModification', 'of a placed order', 'regular', '600251'],
])('%s: a dish %s cannot be edited', async (type, _, customer, lineItemId) => {
  const api = new TestApi();
  await api.addDish('north-pier-101');
  const guests = await api.cart();
  api.csrf = newCsrfToken();
  api.world.people.signInAs(api.csrf, customer);
  const asked = { quantity: 2, additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
  const input = { ...asked, productId: 'north-pier-101', lineItemId: lineItemId || guests?.lineItems[0]?.id };
  const edit = 'mutation ($input: EditLineItemInCartInput!) { editLineItemInCart(input: $input) { __typename } }';
  expect(await api.ask(edit, { input })).toEqual({ __typename: type });
});
