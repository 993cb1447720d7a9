/*
 * Tests both reorder mutations through the API, from a signed-in customer's cart to the answer and
 * the cart that is left afterwards. fillCart prepares a fresh world for each case and reorder
 * sends the mutation. The cases cover a cart that moves, a cart that must stay untouched after a
 * refusal or a conflict, conflicts that are ignored, and past orders.
 */
import { TestApi } from './testApi.ts';

/**
 * One shape for all results of the union. Each member fills just the fields that the selection
 * asks of it, so the rest are optional.
 */
interface Answer {
  __typename: string;
  isMixingSupported?: boolean;
  isNothingAvailable?: boolean;
  conflicts?: { type: string; unavailableIngredients: { name: string }[] }[];
  cart?: { id: string; restaurant: { id: string }; lineItems: { quantity: number; product: { slug: string } }[] };
}

const conflicts = 'conflicts { type unavailableIngredients { name } }';
/**
 * ValidationError has no fragment here, so such an answer holds nothing but its __typename.
 */
const selection = `{
  __typename
  ... on ReorderSuccess { isMixingSupported cart { id restaurant { id } lineItems { quantity product { slug } } } }
  ... on ReorderConflict { isNothingAvailable ${conflicts} }
  ... on CanNotReorder { ${conflicts} }
  ... on RestaurantMaxDeliveryQuantityExceeded { ${conflicts} }
}`;

/**
 * The given input is spread last, so a test can set ignoreConflicts itself.
 */
const reorder = (api: TestApi, name: 'reorderOrder' | 'reorderLineItem', input: object) =>
  api.ask<Answer>(`mutation ($input: ReorderInput!) { ${name}(input: $input) ${selection} }`, {
    input: { ignoreConflicts: false, ...input },
  });

const toHome = { addressId: '2001', vendor: '', vendorRestaurantId: '', tip: 0 };
const slugs = (answer: Answer) => answer.cart?.lineItems.map(({ product }) => product.slug);

/**
 * Each name adds a quantity of 2, and the same name may be given several times.
 */
async function fillCart(...dishes: string[]) {
  const api = new TestApi();
  api.world.people.signInAs(api.csrf, 'regular');
  for (const dish of dishes) await api.addDish(dish, { quantity: 2 });
  return { api, id: (await api.cart())?.id };
}

// The last column is isMixingSupported: true for a pickup at an ordinary restaurant, false for a
// delivery or an outpost.
test.each([
  ['to pickup elsewhere', '102', undefined, true],
  ['to a delivery', '101', toHome, false],
  ['to an outpost', '107', undefined, false],
])('a cart moves %s and stays the same cart', async (_, destinationRestaurantId, deliveryOrderDetails, isMixed) => {
  const { api, id } = await fillCart('north-pier-101', 'copper-kettle-101');
  const answer = await reorder(api, 'reorderOrder', { id, destinationRestaurantId, deliveryOrderDetails });
  expect(answer).toMatchObject({
    __typename: 'ReorderSuccess',
    isMixingSupported: isMixed,
    cart: { id, restaurant: { id: destinationRestaurantId }, lineItems: [{ quantity: 2 }, { quantity: 2 }] },
  });
  // The slugs show that the dishes now come from the new restaurant's menu and have kept their
  // order.
  expect(slugs(answer)).toEqual([`north-pier-${destinationRestaurantId}`, `copper-kettle-${destinationRestaurantId}`]);
  expect((await api.cart())?.orderType).toBe(deliveryOrderDetails ? 'DELIVERY' : 'PICKUP');
});

/**
 * A missing ingredient is named in the conflict, while a missing dish comes with an empty list.
 */
const salmon = { type: 'INGREDIENT_UNAVAILABLE', unavailableIngredients: [{ name: 'Seared Salmon' }] };
const noPlate = { type: 'PRODUCT_UNAVAILABLE', unavailableIngredients: [] };

// The seven plates are added with a quantity of 2 each, which makes 14. The last case brings its
// own id, which replaces the cart's id when the input is put together.
test.each([
  [
    'an ingredient has run out',
    ['north-pier-101', 'sparkling-water-101'],
    { destinationRestaurantId: '104' },
    { __typename: 'ReorderConflict', isNothingAvailable: false, conflicts: [salmon] },
  ],
  [
    'nothing is sold there',
    ['sunday-chicken-101'],
    { destinationRestaurantId: '107' },
    { __typename: 'ReorderConflict', isNothingAvailable: true, conflicts: [noPlate] },
  ],
  [
    'the restaurant is closed',
    ['north-pier-101'],
    { destinationRestaurantId: '203' },
    { __typename: 'CanNotReorder', conflicts: [] },
  ],
  [
    'a courier can’t carry it',
    Array<string>(7).fill('north-pier-101'),
    { destinationRestaurantId: '101', deliveryOrderDetails: toHome },
    { __typename: 'RestaurantMaxDeliveryQuantityExceeded', conflicts: [] },
  ],
  [
    'the cart is unknown',
    ['north-pier-101'],
    { id: '1', destinationRestaurantId: '102' },
    { __typename: 'ValidationError' },
  ],
])('a cart stays as it was when %s', async (_, dishes, input, expected) => {
  const { api, id } = await fillCart(...dishes);
  const before = await api.cart();
  expect(await reorder(api, 'reorderOrder', { id, ...input })).toEqual(expected);
  // A refusal must come before the cart is written to, so the whole cart is compared and not just
  // its dishes.
  expect(await api.cart()).toEqual(before);
});

// The same cart moves three times. The chicken is lost at the first move and doesn't return at
// 101, although that restaurant sells it. The salmon that 104 lacks has become a removal, which
// moves along too.
test('the available dishes move when the conflicts are ignored', async () => {
  const { api, id } = await fillCart('north-pier-101', 'sunday-chicken-101', 'sparkling-water-101');
  const to = (destinationRestaurantId: string) =>
    reorder(api, 'reorderOrder', { id, destinationRestaurantId, ignoreConflicts: true });
  expect(slugs(await to('107'))).toEqual(['north-pier-107', 'sparkling-water-107']);
  expect(slugs(await to('104'))).toEqual(['north-pier-104', 'sparkling-water-104']);
  const ingredients = (await api.cart())?.lineItems[0]?.ingredients.length ?? 0;
  // Without this, an empty list would match an empty list at the end and prove nothing.
  expect(ingredients).toBeGreaterThan(0);
  expect(slugs(await to('101'))).toEqual(['north-pier-101', 'sparkling-water-101']);
  expect((await api.cart())?.lineItems[0]?.ingredients).toHaveLength(ingredients);
});

test('a past order takes the place of the cart, one of its dishes joins it', async () => {
  const { api, id } = await fillCart('copper-kettle-101');
  const destinationRestaurantId = '101';
  const joined = await reorder(api, 'reorderLineItem', { id: '600251', destinationRestaurantId });
  expect(joined.cart?.id).toBe(id);
  // The dish that joins is placed after those already in the cart.
  expect(slugs(joined)).toEqual(['copper-kettle-101', 'north-pier-101']);
  const replaced = await reorder(api, 'reorderOrder', { id: '60025', destinationRestaurantId });
  // A past order begins a new cart, so the id has to differ.
  expect(replaced.cart?.id).not.toBe(id);
  expect(slugs(replaced)).toEqual(['north-pier-101', 'iced-green-tea-101']);
});
