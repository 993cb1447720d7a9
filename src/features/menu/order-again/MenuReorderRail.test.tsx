import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { renderInApp } from '@/ui/testing/renderInApp';

import { MenuReorderRail } from './MenuReorderRail';
import type { RailLineItem } from './useMenuReorderRailOrders';

const restaurant = { __typename: 'Restaurant', id: '101', name: 'Hudson Square', slug: 'hudson-square' } as const;
const order = {
  __typename: 'Order',
  id: '1',
  wantedTime: '2026-03-03T23:30:00-05:00',
  restaurant,
  lineItems: [],
} as const;

const copperKettle = (id: string): RailLineItem => ({
  __typename: 'LineItem',
  id,
  customName: null,
  canReorderAtRestaurant: true,
  dressingMode: 'ON_THE_SIDE',
  mixedDressingDetails: [],
  addedIngredients: [],
  removedIngredients: [],
  product: {
    __typename: 'Product',
    id: 'copper-kettle-101',
    name: 'Copper Kettle',
    isCustom: false,
    categoryName: 'bowls',
    asset: null,
    ingredients: [],
  },
  order: { ...order, lineItems: [] },
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('says for two seconds after the latest press that the dish is in the bag, and nothing after a failure', async () => {
  const { sandbox, rules, questions } = openOutsideWorld({ signedInAs: 'regular' });
  const query =
    '{ ordersV2(input: { page: 1, take: 2 }) { ... on OrdersResponseSuccess { orders { lineItems { id } } } } }';
  const { orders } = await sandbox.ask<{ orders: { lineItems: { id: string }[] }[] }>(query);
  await renderInApp(
    <MenuReorderRail lineItems={[copperKettle(orders[1]?.lineItems[0]?.id ?? '')]} restaurant={restaurant} />,
  );
  expect(screen.getByText('Last ordered 3/3')).toBeTruthy();

  jest.useFakeTimers({ advanceTimers: true });
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const press = () =>
    act(async () => fireEvent.click(screen.getByRole('button', { name: 'Add Copper Kettle to bag' })));
  const isPraised = () => screen.queryByText('Added to bag') !== null;

  await press();
  await waitFor(() => expect(isPraised()).toBe(true));
  await pass(1500);
  await press();
  await waitFor(() => expect(questions.filter(({ name }) => name === 'reorderOrderLineItem')).toHaveLength(2));
  await waitFor(() => expect(isPraised()).toBe(true));
  await pass(1500);
  expect(isPraised()).toBe(true);
  await pass(1000);
  expect(isPraised()).toBe(false);

  rules.add({ operation: 'reorderOrderLineItem', fail: 'server', times: 1 });
  await press();
  await pass(1000);
  expect(isPraised()).toBe(false);
});
