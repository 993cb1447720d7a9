import { act, renderHook, waitFor } from '@testing-library/react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { openSandboxApi } from '@/domain/cart/testing/openSandboxApi';
import { useNoticeBannersStack } from '@/plinth/notices';

import { menuIngredient } from '../../../sandbox/kitchen/menuIngredients';
import { ingredients } from '../../../sandbox/orders/testApi';
import {
  CustomizationDataDocument,
  CustomizationEditDataDocument,
  type CustomizationProductFragment,
} from './Customization.generated';
import type { CustomizationMachineInput } from './machine/customizationContext';
import { useCustomizationContext, useCustomizationValue } from './useCustomizationContext';
import { useCustomizationExternalActions } from './useCustomizationExternalActions';
import { useCustomizationHelpers } from './useCustomizationHelpers';
import { useCustomizeCartMutations } from './useCustomizeCartMutations';
import { useInitCustomizationMachine } from './useInitCustomizationMachine';

let mockIsFocused = true;
jest.mock('expo-router', () => ({
  useRouter: () => ({ navigate: jest.fn() }),
  useNavigation: () => ({ isFocused: () => mockIsFocused }),
}));

const onAdded = jest.fn();
const onEdited = jest.fn();

function useDish(input: Partial<CustomizationMachineInput>) {
  const { modifyCart } = useCustomizeCartMutations({ onAddLineItemToCart: onAdded, onEditLineItemInCart: onEdited });
  const actions = useCustomizationExternalActions({ handleCustomizationComplete: modifyCart });
  const actor = useInitCustomizationMachine(
    {
      productSlug: 'copper-kettle-101',
      restaurantSlug: 'hudson-square',
      ingredientAssetVersion: 'v2',
      isDelivery: false,
      isUpsellPricingEnabled: false,
      ...input,
    },
    actions,
  );
  const stack = useNoticeBannersStack();
  return {
    ...useCustomizationHelpers(actor),
    ...useCustomizationContext(actor, 'product', 'totalCost', 'activeModifications', 'isDetailsActive'),
    actor,
    notices: stack.map(({ text }) => text),
  };
}

/** A phone with its own cart, on which a test can open dishes. */
function openKitchen() {
  const api = openSandboxApi();
  api.answers.CustomizationData = api.answer(CustomizationDataDocument);
  api.answers.CustomizationEditData = api.answer(CustomizationEditDataDocument);

  return {
    ...api,
    getInputs: (name: string) => api.requests.flatMap((one) => (one.name === name ? [one.variables.input] : [])),
    async openDish(input: Partial<CustomizationMachineInput> = {}) {
      const { result: dish } = renderHook(() => useDish(input), { wrapper: CartProviders });
      await waitFor(() => expect(dish.current.product).toBeDefined());
      return dish;
    },
  };
}

type Dish = Awaited<ReturnType<ReturnType<typeof openKitchen>['openDish']>>;

const id = (slug: string) => menuIngredient(slug, 'whole').ingredientId;
const half = (slug: string) => menuIngredient(slug, 'half').ingredientId;

/** Goes through all suggestions and the dressings, and adds the dish to the cart. */
async function finish({ current: dish }: Dish): Promise<void> {
  await act(async () => {
    dish.endCustomization();
    for (let suggestion = 0; suggestion < 5; suggestion++) dish.selectDetails();
    dish.completeCustomization();
  });
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  mockIsFocused = true;
  jest.clearAllMocks();
});

it('adds a dish to the cart with all its choices, and only once', async () => {
  const { openDish, getInputs, requests } = openKitchen();
  const dish = await openDish();
  const question = requests.find(({ name }) => name === 'CustomizationData');
  expect(question?.variables).toMatchObject({ costChannel: 'DEFAULT_COST_CHANNEL', modifierGroupVersion: 'v1' });

  act(() => dish.current.addIngredient(id('avocado')));
  // Each second press comes before the next render.
  act(() => {
    dish.current.endCustomization();
    dish.current.endCustomization();
  });
  expect(dish.current.isDetailsActive).toBe(true);
  await act(async () => {
    dish.current.completeCustomization();
    dish.current.completeCustomization();
  });
  await waitFor(() => expect(onAdded).toHaveBeenCalledTimes(1));
  await act(async () => dish.current.completeCustomization());
  expect(getInputs('AddLineItemToCart')).toMatchObject([{ additions: ingredients('avocado'), removals: [] }]);
});

type Change = (dish: Dish['current']) => void;
const each =
  (change: (dish: Dish['current'], ingredientId: string) => void) =>
  (...slugs: string[]): Change =>
  (dish) => {
    for (const slug of slugs) change(dish, id(slug));
  };
const add = each((dish, ingredientId) => dish.addIngredient(ingredientId));
const leaveOut = each((dish, ingredientId) => dish.removeIngredientCompletely(ingredientId));

describe.each([
  ['plain groups', false],
  ['paid extras', true],
])('with %s', (_, isUpsellPricingEnabled) => {
  test.each<[string, string, Change[]]>([
    ['more of it', 'copper-kettle-101', [add('avocado', 'avocado', 'mint')]],
    ['a swap', 'copper-kettle-101', [leaveOut('goat-cheese'), add('avocado')]],
    ['the free toppings and one more', 'your-bowl-101', [add('radish', 'edamame', 'avocado', 'basil', 'cucumber')]],
    ['half and half', 'your-bowl-101', [(dish) => dish.toggleSplitPortion(half('golden-quinoa'))]],
    ['what has run out left out', 'north-pier-104', [add('avocado')]],
    [
      'all its changes beside what has run out',
      'griddle-and-greens-106',
      [add('radish', 'edamame', 'basil', 'cherry-tomatoes')],
    ],
  ])('a dish has the same price in the cart as on its screen: %s', async (_, productSlug, changes) => {
    const { openDish, sandbox } = openKitchen();
    const dish = await openDish({ productSlug, isUpsellPricingEnabled });
    act(() => {
      for (const change of changes) change(dish.current);
    });
    await finish(dish);
    await waitFor(() => expect(onAdded).toHaveBeenCalledTimes(1));
    expect((await sandbox.cart())?.lineItems).toMatchObject([{ perItemCost: dish.current.totalCost }]);
  });

  it('opens a dish of the cart at the price that it has there', async () => {
    const { openDish, sandbox } = openKitchen();
    await sandbox.addDish('your-bowl-101', { additions: ingredients('avocado', 'avocado', 'avocado', 'mint') });
    const [lineItem] = (await sandbox.cart())?.lineItems ?? [];
    const dish = await openDish({ productSlug: 'your-bowl-101', lineItemId: lineItem?.id, isUpsellPricingEnabled });
    expect(dish.current.totalCost).toBe(lineItem?.perItemCost);
  });
});

it('changes a dish of the cart, but only starts with the choices of a past one', async () => {
  const { openDish, getInputs, sandbox } = openKitchen();
  const asked = { quantity: 3, customName: 'Lunch', additions: ingredients('avocado') };
  await sandbox.addDish('copper-kettle-101', asked);
  const lineItemId = (await sandbox.cart())?.lineItems[0]?.id;

  const edited = await openDish({ lineItemId });
  act(() => edited.current.removeIngredient(id('avocado')));
  await finish(edited);
  await waitFor(() => expect(onEdited).toHaveBeenCalledTimes(1));
  expect(getInputs('EditLineItemInCart')).toMatchObject([
    { lineItemId, quantity: 3, customName: 'Lunch', additions: [] },
  ]);

  await finish(await openDish({ reorderLineItemId: lineItemId }));
  await waitFor(() => expect(onAdded).toHaveBeenCalledTimes(1));
  expect(getInputs('AddLineItemToCart')).toMatchObject([{ quantity: 3, customName: 'Lunch' }]);
});

it('opens no dish with incomplete data, and can load it again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { answers, requests } = openKitchen();
  const { CustomizationData } = answers;
  answers.CustomizationData = new Error('Network request failed');
  const { result: dish } = renderHook(() => useDish({ isDelivery: true }), { wrapper: CartProviders });
  await waitFor(() => expect(dish.current.actor.getSnapshot().value).toBe('failed-to-fetch'));

  answers.CustomizationData = CustomizationData ?? {};
  act(() => dish.current.retryFetchCustomizationData());
  await waitFor(() => expect(dish.current.product?.name).toBe('Copper Kettle'));
  expect(requests.at(-1)?.variables).toMatchObject({ costChannel: 'DELIVERY_COST_CHANNEL' });

  const { result: gone } = renderHook(() => useDish({ lineItemId: 'gone' }), { wrapper: CartProviders });
  await waitFor(() => expect(gone.current.actor.getSnapshot().value).toBe('failed-to-fetch'));
});

describe('a dish that has been open before', () => {
  const lost = new Error('Network request failed');
  const withoutField = (field: string) => (answer: { data: Record<string, object | null> }) => ({
    data: { ...answer.data, [field]: null },
    errors: [{ message: 'Broken', path: [field] }],
  });
  const withoutDescription = ({ data }: { data: Record<string, object | null> }) => ({
    data: { ...data, product: { ...data.product, description: null } },
    errors: [{ message: 'Broken', path: ['product', 'description'] }],
  });

  it.each([
    ['CustomizationData', 'the network is lost', () => lost, 'failed-to-fetch'],
    ['CustomizationData', 'the dish can’t be read', withoutField('product'), 'failed-to-fetch'],
    ['CustomizationEditData', 'the network is lost', () => lost, 'failed-to-fetch'],
    ['CustomizationEditData', 'what was chosen can’t be read', withoutField('lineItem'), 'failed-to-fetch'],
    ['CustomizationEditData', 'only its description can’t be read', withoutDescription, 'ready'],
  ])('is not shown with old data: %s, when %s', async (operation, _, spoil, state) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { openDish, sandbox, answers } = openKitchen();
    await sandbox.addDish('copper-kettle-101', { additions: ingredients('avocado') });
    const lineItemId = (await sandbox.cart())?.lineItems[0]?.id;
    const dish = await openDish(operation === 'CustomizationEditData' ? { lineItemId } : {});
    const answer = answers[operation] as (request: object) => Promise<{ data: Record<string, object | null> }>;
    answers[operation] = async (request) => spoil(await answer(request));
    act(() => dish.current.retryFetchCustomizationData());
    await waitFor(() => expect(dish.current.actor.getSnapshot().matches('fetching')).toBe(false));
    expect(dish.current.actor.getSnapshot().matches(state as 'ready')).toBe(true);
  });
});

describe('copper kettle, in whose answer a field of a choice can’t be read', () => {
  async function openKitchenWithout(field: string, slug: string) {
    jest.spyOn(console, 'error').mockImplementation();
    const kitchen = openKitchen();
    const { modifierGroups }: Pick<CustomizationProductFragment, 'modifierGroups'> = await kitchen.sandbox.ask(
      '{ product(id: "copper-kettle-101") { modifierGroups { modifications { ingredient { id } } } } }',
    );
    const ways = modifierGroups.flatMap(({ modifications }, group) =>
      modifications.map(({ ingredient }, index) => [ingredient?.id, `${group}.modifications.${index}`] as const),
    );
    const failField = `product.modifierGroups.${new Map(ways).get(id(slug))}.${field}`;
    kitchen.rules.add({ operation: 'CustomizationData', failField });
    kitchen.rules.add({ operation: 'CustomizationEditData', failField });
    return kitchen;
  }

  test.each([
    ['goat-cheese', 'failed-to-fetch'],
    ['radish', 'ready'],
  ])('a new one, and one of the cart without goat cheese, when %s is unknown: %s', async (slug, state) => {
    const { sandbox } = await openKitchenWithout('ingredient', slug);
    await sandbox.addDish('copper-kettle-101', { removals: ingredients('goat-cheese') });
    const lineItemId = (await sandbox.cart())?.lineItems[0]?.id;
    for (const input of [{}, { lineItemId }]) {
      const { result: dish } = renderHook(() => useDish(input), { wrapper: CartProviders });
      await waitFor(() => expect(dish.current.actor.getSnapshot().matches('fetching')).toBe(false));
      expect(dish.current.actor.getSnapshot().matches(state as 'ready')).toBe(true);
    }
  });

  test.each(['avocado', 'goat-cheese'])('swaps goat cheese for avocado without the base id of %s', async (slug) => {
    const { openDish, sandbox } = await openKitchenWithout('ingredientId', slug);
    const dish = await openDish();
    act(() => {
      leaveOut('goat-cheese')(dish.current);
      add('avocado')(dish.current);
    });
    await finish(dish);
    await waitFor(() => expect(onAdded).toHaveBeenCalledTimes(1));
    const chosen = (await sandbox.cart())?.lineItems[0]?.ingredients.map((one) => one.id);
    expect(chosen).toContain(id('avocado'));
    expect(chosen).not.toContain(id('goat-cheese'));
  });
});

it('keeps the quantity that another window has given a dish meanwhile', async () => {
  const { openDish, getInputs, sandbox } = openKitchen();
  await sandbox.addDish('copper-kettle-101');
  const lineItemId = (await sandbox.cart())?.lineItems[0]?.id;
  const dish = await openDish({ lineItemId });
  const unchanged = { additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
  await sandbox.ask(
    'mutation ($input: EditLineItemInCartInput!) { editLineItemInCart(input: $input) { __typename } }',
    {
      input: { ...unchanged, productId: 'copper-kettle-101', lineItemId, quantity: 3 },
    },
  );
  act(() => dish.current.addIngredient(id('avocado')));
  await finish(dish);
  await waitFor(() => expect(onEdited).toHaveBeenCalledTimes(1));
  expect(getInputs('EditLineItemInCart')).toMatchObject([{ quantity: 3, additions: ingredients('avocado') }]);
});

it('keeps the choices when the kitchen refuses the dish, and can send it again', async () => {
  const { openDish, rules } = openKitchen();
  const dish = await openDish();
  act(() => dish.current.addIngredient(id('avocado')));
  const chosen = dish.current.activeModifications;
  const member = { __typename: 'ProductOutOfStock', message: 'Copper Kettle has run out here.' };
  rules.add({ operation: 'AddLineItemToCart', member, times: 1 });
  await finish(dish);
  await waitFor(() => expect(dish.current.notices).toEqual([member.message]));
  expect(dish.current.activeModifications).toBe(chosen);

  await finish(dish);
  await waitFor(() => expect(onAdded).toHaveBeenCalledTimes(1));
});

it('opens no screen when the guest has left before the dish was in the cart', async () => {
  const { openDish, sandbox } = openKitchen();
  const dish = await openDish();
  mockIsFocused = false;
  await finish(dish);
  await waitFor(async () => expect((await sandbox.cart())?.lineItems).toHaveLength(1));
  expect(onAdded).not.toHaveBeenCalled();
});

it('renders only the parts that a tap has changed', async () => {
  const { openDish } = openKitchen();
  const dish = await openDish();
  const getQuantity = (slug: string) => {
    const choice = dish.current.actor.getSnapshot().context.allModificationsMap.get(id(slug))?.id ?? '';
    return jest.fn(() =>
      useCustomizationValue(dish.current.actor, (values) => values.activeModificationsMap.get(choice)?.quantity ?? 0),
    );
  };
  const avocado = getQuantity('avocado');
  const mint = getQuantity('mint');
  renderHook(avocado);
  renderHook(mint);
  act(() => dish.current.addIngredient(id('avocado')));
  expect(avocado.mock.results.map(({ value }) => value)).toEqual([0, 1]);
  expect(mint).toHaveBeenCalledTimes(1);
});

describe('explains why a dish has not changed', () => {
  const salad = 'north-pier-101';
  test.each<[string, Change[], string]>([
    [
      salad,
      [add('feta', 'feta', 'avocado', 'avocado', 'avocado')],
      "You've selected the maximum amount of premiums (4)",
    ],
    [salad, [add('spring-mix')], 'You may only have one of each base.'],
    [
      salad,
      [leaveOut('spring-mix'), (dish) => dish.endCustomization()],
      'Hey, you need at least 1 selection from bases!',
    ],
    [
      'sunday-chicken-101',
      [add('mint', 'basil', 'radish', 'edamame', 'cucumber')],
      "You've reached the maximum amount of modifications.",
    ],
  ])('%s', async (productSlug, changes, text) => {
    const dish = await openKitchen().openDish({ productSlug });
    act(() => {
      for (const change of changes) change(dish.current);
    });
    expect(dish.current.notices).toEqual([text]);
  });
});
