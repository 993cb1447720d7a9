import { act, fireEvent, screen } from '@testing-library/react';
import { Stack } from 'expo-router';
import { Text } from 'react-native';

import { CategoryUpsellsDocument } from '@/domain/bag/BagUpsells.generated';
import { openSandboxApi } from '@/domain/cart/testing/openSandboxApi';
import { featureFlagDefaults } from '@/domain/flags/featureFlagDefaults';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { CategoryUpsells } from './CategoryUpsells';
import { getAddedLineItem, UpsellScreen } from './UpsellScreen';

jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

function setFlags(flags: object = {}) {
  const values: Partial<Record<string, unknown>> = { ...featureFlagDefaults, ...flags };
  jest.mocked(useFeatureFlag).mockImplementation((key) => values[key] as never);
}

const makeProduct = (id: string, name: string) => ({
  __typename: 'Product' as const,
  id,
  name,
  cost: 595,
  channelCost: 695,
  imageUrl: null,
  outOfStock: false,
  menuId: '1',
});

const sides = {
  __typename: 'UpsellCategory' as const,
  id: '1',
  name: 'Sides',
  categoryRanking: 1,
  products: [makeProduct('11', 'Broccoli'), makeProduct('12', 'Bread')],
};

it.each([
  [['9', '10'], '10'],
  [['119', '120'], '120'],
  [[], undefined],
])('finds the newest dish among %j, whatever extras came later', (ids, newest) => {
  const dishes = ids.map((id) => ({ id, product: { id: 'dish' } }));
  const lineItems = [...dishes, { id: '999', product: { id: 'extra' } }];
  expect(getAddedLineItem(lineItems, [{ id: 'extra' }])?.id).toBe(newest);
});

it('takes no second extra while one is being added', async () => {
  setFlags();
  fakeOrderApi({});
  const addUpsellToBag = jest.fn();
  const props = { categories: [sides], addUpsellToBag, onClose: jest.fn(), onContinue: jest.fn() };
  await renderInApp(<CategoryUpsells {...props} upsellIdsBeingAdded={['11']} isAddingUpsellToBag />);
  readTrackedEvents();
  for (const name of ['Broccoli', 'Bread']) {
    const button = screen.getByRole('button', { name: `Add 1 ${name} to your bag` });
    expect(button.getAttribute('aria-disabled')).toBe('true');
    fireEvent.click(button);
  }
  expect(addUpsellToBag).not.toHaveBeenCalled();
  expect(readTrackedEvents()).toEqual([]);
  expect(screen.getAllByText('$6.95')).toHaveLength(2);
});

/** Opens the extras with a dish in the bag, and waits until everything has appeared. */
async function openUpsells(width: number, flags: object) {
  setWindowSize(width);
  setFlags(flags);
  const api = openSandboxApi();
  api.answers.CategoryUpsells = api.answer(CategoryUpsellsDocument);
  await api.sandbox.addDish('north-pier-101');
  readTrackedEvents();
  jest.useFakeTimers();
  const routes = {
    _layout: () => (
      <>
        <Stack />
        <NoticeBannersOverlay />
      </>
    ),
    upsell: UpsellScreen,
    bag: () => <Text>The bag</Text>,
    locations: () => <Text>No bag</Text>,
  };
  await renderRoutes(routes, '/upsell');
  await act(() => jest.advanceTimersByTimeAsync(2000));
  return api;
}

afterEach(() => jest.useRealTimers());

const wide = 1280;
const isOn = { 'DEZO-4432-upsell-modal-order': true };

it.each([
  ['offers extras', wide, isOn, 'Complete your meal with...', ['upsell_modal.view', '$experiment_started']],
  ['leads on to the bag on a phone', 390, isOn, 'The bag', []],
  ['leads on to the bag while it is off', wide, {}, 'The bag', []],
  [
    'leads on to the bag of those who are offered extras there',
    wide,
    { ...isOn, 'dezo-5394-order-upsell-placement-experiment': 'bag-rail-above' },
    'The bag',
    [],
  ],
])('%s, and reports only views of the extras', async (_, width, flags, text, events) => {
  await openUpsells(width, flags);
  expect(screen.getAllByText(text)).toBeTruthy();
  expect(readTrackedEvents().map(([name]) => name)).toEqual(events);
});

it.each([
  ['copper-kettle-102', /your bag is for pickup at Gramercy/],
  ['copper-kettle-107', /your bag is for the Outpost at Lantern Building/],
])('adds no extra that would empty a bag with %s, and says so', async (dish, text) => {
  const { sandbox, answers, names } = await openUpsells(wide, isOn);
  await sandbox.addDish(dish);
  answers.CategoryUpsells = () => new Promise(() => {});
  const broccoli = { name: 'Add Blistered Broccoli to bag' };
  fireEvent.click(screen.getByRole('button', broccoli));
  await act(() => jest.advanceTimersByTimeAsync(2500));
  expect(screen.getByText(text)).toBeTruthy();
  expect(names()).not.toContain('AddLineItemToCart');
  // The extras that were shown are from the other restaurant's menu, too.
  expect(screen.queryByRole('button', broccoli)).toBeNull();
});
