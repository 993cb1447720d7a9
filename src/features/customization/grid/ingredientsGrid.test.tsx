import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { createActor, fromPromise, waitFor } from 'xstate';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { customizationMachine } from '@/domain/customization/machine/customizationMachine';
import { listChosen, testDish } from '@/domain/customization/testing/testDish';
import { DietaryPreferencesProvider } from '@/domain/dietary-preferences/testing/DietaryPreferencesProvider';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { CustomizationIngredientsGridPanel } from './CustomizationIngredientsGridPanel';
import { STEPPER_TIMEOUT } from './cardStepper';

const mockDrawn: unknown[] = [];
jest.mock('@/plinth/ingredients', () => {
  const { IngredientCardV2, ...others } = jest.requireActual('@/plinth/ingredients');
  const Label = (props: { children: unknown }) => {
    mockDrawn.push(props.children);
    return <IngredientCardV2.Label {...props} />;
  };
  return { ...others, IngredientCardV2: { ...IngredientCardV2, Label } };
});

const dish = testDish(
  {
    bases: {
      kind: 'BASE',
      variation: 'SPLIT_PORTION',
      maxAggregateQuantity: 2,
      choices: { kale: {}, rice: {}, farro: {} },
    },
    premiums: {
      maxAggregateQuantity: 3,
      choices: { tofu: { cost: 300 }, egg: { cost: 200 }, salmon: { outOfStock: true }, shrimp: { outOfStock: null } },
    },
    bread: { maxAggregateQuantity: 1, choices: { sourdough: {}, pita: {} } },
    dressings: { kind: 'DRESSING', maxAggregateQuantity: 3, choices: { caesar: {}, ranch: {} } },
  },
  ['egg'],
);

const pairedDish = testDish({
  premiums: {
    groupRole: 'INCLUDED',
    variation: 'PORTION_STEPPER',
    maxAggregateQuantity: 1,
    choices: { tofu: {}, egg: {} },
  },
  extras: {
    groupRole: 'EXTRAS',
    pairedGroupId: 'group-premiums',
    maxAggregateQuantity: 2,
    choices: { 'tofu+': { cost: 250 }, 'egg+': { cost: 400 } },
  },
});

async function openGrid(product = dish, isUpsellPricingEnabled = false) {
  const refusals: string[] = [];
  const data = {
    product,
    restaurant: { __typename: 'Restaurant' as const, id: '1', slug: 'pier', name: 'Pier', isOutpost: false },
  };
  const machine = customizationMachine.provide({
    actors: { fetchCustomizationData: fromPromise(async () => data) },
    actions: { onMaxKindExceeded: () => void refusals.push('group full') },
  });
  const input = {
    productSlug: 'green-bowl-1',
    restaurantSlug: 'pier',
    ingredientAssetVersion: 'v2' as const,
    isDelivery: false,
    isUpsellPricingEnabled,
  };
  const actor = createActor(machine, { input }).start();
  const { context } = await waitFor(actor, (state) => state.matches('ready'));
  render(
    <DietaryPreferencesProvider>
      <CustomizationIngredientsGridPanel actor={actor} modificationGroups={context.modificationGroups} />
    </DietaryPreferencesProvider>,
    { wrapper: CartProviders },
  );
  await act(async () => undefined);
  const listActive = () => listChosen(actor.getSnapshot().context.modifications.active);
  return { listActive, refusals };
}

/** Presses the first element with this name. While a stepper is open, its plus button has the same name as its card. */
function press(name: string, role = 'button'): void {
  const [control] = screen.getAllByRole(role, { name });
  if (!control) throw new Error(`There is no ${name}`);
  fireEvent.click(control);
}

const isOffered = (name: string) => screen.queryByRole('button', { name }) !== null;

beforeEach(() => {
  fakeOrderApi({});
  mockDrawn.length = 0;
});
afterEach(() => jest.useRealTimers());

it('renders only the card that the guest touches', async () => {
  await openGrid();
  expect(mockDrawn).toContain('Ranch');
  mockDrawn.length = 0;
  press('Add Tofu');
  press('Increase quantity of Tofu (current quantity: 1)');
  expect(new Set(mockDrawn)).toEqual(new Set(['Tofu']));
});

it('reacts to a press by the kind of the card', async () => {
  const { listActive, refusals } = await openGrid();
  // This ingredient has plus and minus buttons. Only one stepper is open at a time.
  press('Add Tofu');
  press('Increase quantity of Egg (current quantity: 1)');
  expect(isOffered('Decrease quantity of Tofu (current quantity: 1)')).toBe(false);
  press('Decrease quantity of Egg (current quantity: 1)');
  press('Decrease quantity of Egg (current quantity: 0)');
  expect(listActive()).toEqual(['tofu']);

  // These ingredients are only added or removed.
  for (const name of ['Add Caesar', 'Add Ranch', 'Remove Caesar', 'Add Sourdough']) press(name);
  expect(listActive()).toEqual(['tofu', 'ranch', 'sourdough']);

  // For a full group there is a notice, and no stepper opens.
  press('Add Pita');
  expect([refusals, isOffered('Remove Pita')]).toEqual([['group full'], false]);

  // These ingredients share the group by halves.
  for (const name of ['Add Kale', 'Add Rice']) press(name);
  expect(listActive()).toEqual(['tofu', 'ranch', 'sourdough', 'kale', 'rice']);
  press('Remove Kale');
  expect(listActive()).toEqual(['tofu', 'ranch', 'sourdough', 'rice 2']);
});

it('marks the ingredients that are not available', async () => {
  const { listActive } = await openGrid();
  expect(screen.getAllByText('Unavailable')).toHaveLength(2);
  press('Add Salmon');
  expect(listActive()).toEqual(['egg']);
});

it('offers portions with their prices', async () => {
  const { listActive } = await openGrid(pairedDish, true);
  press('Add Tofu');
  const menu = within(screen.getByRole('menu', { name: 'Select portion size for Tofu' }));
  expect(menu.getAllByRole('menuitem').map(({ textContent }) => textContent)).toEqual([
    'Single',
    'Double+$2.50',
    'Triple+$5.00',
  ]);
  press('Triple, +$5.00', 'menuitem');
  expect(listActive()).toEqual(['tofu', 'tofu+ 2']);
  press('Single', 'menuitem');
  expect(listActive()).toEqual(['tofu']);
  // The next portion costs extra.
  screen.getByText('+ $4.00');
  press('Remove Tofu');
  expect([listActive(), screen.queryByRole('menu')]).toEqual([[], null]);
});

it('keeps the portions in their menu while it fades', async () => {
  // The test's browser can't animate, so this fade never ends.
  Element.prototype.animate = () => ({ cancel() {}, reverse() {} }) as Animation;
  await openGrid(pairedDish, true);
  press('Add Tofu');
  press('Single', 'menuitem');
  expect(screen.getAllByRole('menuitem')).toHaveLength(3);
  Reflect.deleteProperty(Element.prototype, 'animate');
});

it.each([
  ['a finger', false, false],
  ['a key', true, true],
])('closes an unused stepper that %s has opened: still open = %s', async (_, isByKeyboard, isStillOpen) => {
  await openGrid();
  jest.useFakeTimers();
  if (isByKeyboard) fireEvent.keyDown(screen.getByRole('button', { name: 'Add Tofu' }), { key: 'Enter' });
  press('Add Tofu');
  const isOpen = () => isOffered('Decrease quantity of Tofu (current quantity: 1)');
  await act(() => jest.advanceTimersByTimeAsync(STEPPER_TIMEOUT - 100));
  expect(isOpen()).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(isOpen()).toBe(isStillOpen);
});
