import { act, renderHook } from '@testing-library/react';
import { createActor, fromPromise, waitFor } from 'xstate';

import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useSortedModifications } from './customizationContent';
import type { CustomizationData, CustomizationMachineEvent } from './machine/customizationContext';
import { customizationMachine } from './machine/customizationMachine';
import { testDish } from './testing/testDish';
import { useConfirmExitCustomization, useCustomizationNavigation } from './useConfirmExitCustomization';

const mockRouter = { canGoBack: () => true, back: jest.fn(), dismissTo: jest.fn() };
const mockSetOptions = jest.fn();
const mockNavigation = { getParent: () => ({ setOptions: mockSetOptions }) };
let mockParams: { lineItemId?: string } = {};
let mockTab = 'menu';
/** The router's state: its own layout, and in it the tabs below the dish. */
const mockScreens = () => ({
  routes: [{ state: { routes: [{ state: { index: 0, routes: [{ name: mockTab }] } }, { state: { index: 0 } }] } }],
});
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  useNavigation: () => mockNavigation,
  useNavigationContainerRef: () => ({ getRootState: mockScreens }),
  useLocalSearchParams: () => mockParams,
}));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: () => true }));

const groups: Parameters<typeof testDish>[0] = {
  bases: { kind: 'BASE', choices: { kale: {} } },
  'Premium proteins': { choices: { tofu: {}, egg: {} } },
  dressings: { kind: 'DRESSING', choices: { caesar: { isMixable: true } } },
};

/** Opens a dish of the menu. With `chosen`, it is one that the guest has put together before. */
async function openDish(chosen?: readonly string[]) {
  const product = testDish(groups, ['kale', 'egg']);
  const restaurant = { __typename: 'Restaurant', id: '1', slug: 'pier', name: 'Pier', isOutpost: false } as const;
  const lineItem = chosen && {
    __typename: 'LineItem' as const,
    id: '7',
    quantity: 2,
    isCustom: true,
    customName: null,
    ingredients: testDish(groups, chosen).ingredients,
    mixedDressingDetails: [
      { __typename: 'MixedDressingDetails' as const, ingredientId: 'caesar', weight: 'HEAVY' as const },
    ],
  };
  const data: CustomizationData = { product, restaurant, lineItem };
  const machine = customizationMachine.provide({ actors: { fetchCustomizationData: fromPromise(async () => data) } });
  const dish = { productSlug: 'green-bowl-1', restaurantSlug: 'pier', ingredientAssetVersion: 'v2' } as const;
  const actor = createActor(machine, { input: { ...dish, isDelivery: false, isUpsellPricingEnabled: false } }).start();
  await waitFor(actor, (state) => state.matches('ready'));
  return actor;
}

it('asks before the guest leaves a changed dish, and enables the gesture again for the next screens', async () => {
  const actor = await openDish();
  const { result, unmount } = renderHook(() => useConfirmExitCustomization({ actor, restaurantSlug: 'pier' }), {
    wrapper: TelemetryProvider,
  });
  expect(result.current.hasActiveModifications).toBe(false);
  expect(mockSetOptions).not.toHaveBeenCalled();

  act(() => actor.send({ type: 'customization.add-modification', ingredientId: 'tofu' }));
  expect(result.current.hasActiveModifications).toBe(true);
  expect(mockSetOptions).toHaveBeenLastCalledWith({ gestureEnabled: false });

  act(() => result.current.showConfirmExitModal());
  act(() => result.current.cancelExit());
  expect(result.current.isConfirmExitModalVisible).toBe(false);
  expect(mockRouter.back).not.toHaveBeenCalled();
  act(() => result.current.confirmExit());
  expect(mockRouter.back).toHaveBeenCalledTimes(1);

  unmount();
  expect(mockSetOptions).toHaveBeenLastCalledWith({ gestureEnabled: true });
});

const add = { type: 'customization.add-modification' } as const;
const remove = { type: 'customization.remove-modification' } as const;
const bagged = ['kale', 'tofu', 'caesar'];

it.each<[string, string[] | undefined, CustomizationMachineEvent[], boolean]>([
  ['a dish of the bag that nobody has touched', bagged, [], false],
  ['that is like its recipe again', ['kale', 'egg', 'tofu'], [{ ...remove, ingredientId: 'tofu' }], true],
  [
    'whose ingredients are back, in another order',
    bagged,
    [
      { ...remove, ingredientId: 'kale' },
      { ...remove, ingredientId: 'tofu' },
      { ...add, ingredientId: 'tofu' },
      { ...add, ingredientId: 'kale' },
      { type: 'customization.dressing-mode.mixed-in' },
      { type: 'customization.dressing.change-weight', ingredientId: 'caesar', weight: 'HEAVY' },
    ],
    false,
  ],
  [
    'with less dressing',
    bagged,
    [{ type: 'customization.dressing.change-weight', ingredientId: 'caesar', weight: 'LIGHT' }],
    true,
  ],
  ['with the dressing on the side', bagged, [{ type: 'customization.dressing-mode.on-the-side' }], true],
  [
    'a new dish whose change was taken back',
    undefined,
    [
      { ...add, ingredientId: 'tofu' },
      { ...remove, ingredientId: 'tofu' },
    ],
    false,
  ],
])('asks only when changes would get lost: %s', async (_, chosen, events, isAsked) => {
  const actor = await openDish(chosen);
  for (const event of events) actor.send(event);
  const { result } = renderHook(() => useConfirmExitCustomization({ actor, restaurantSlug: 'pier' }), {
    wrapper: TelemetryProvider,
  });
  expect(result.current.hasActiveModifications).toBe(isAsked);
});

it('goes from a dish that a link has opened to the screen that fits the dish', () => {
  mockTab = '(home)';
  const { result, rerender } = renderHook(() => useCustomizationNavigation({ restaurantSlug: 'pier' }));
  result.current.navigateToPreviousScreen();
  mockParams = { lineItemId: '7' };
  rerender();
  result.current.navigateToPreviousScreen();
  const menu = { pathname: '/[restaurantSlug]/menu', params: { restaurantSlug: 'pier' } };
  expect(mockRouter.dismissTo.mock.calls).toEqual([[menu], ['/bag']]);
});

it('shows the premium ingredients first to guests in the experiment', async () => {
  const actor = await openDish();
  const { result } = renderHook(() => useSortedModifications(actor), { wrapper: TelemetryProvider });
  expect(result.current.map(({ displayName }) => displayName)).toEqual(['Premium proteins', 'bases', 'dressings']);
  expect(readSentEvents().some(({ details: [name] }) => name === 'customization.ab-test.cohort-assigned')).toBe(true);
});
