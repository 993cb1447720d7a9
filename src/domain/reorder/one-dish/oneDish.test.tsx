import { act, renderHook, waitFor } from '@testing-library/react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useNoticeBannersStack } from '@/plinth/notices';

import { type ReorderTargetLocation, useReorderOrderLineItem } from './useReorderOrderLineItem';

afterEach(() => jest.restoreAllMocks());

const fortGreene = { restaurantId: '104', restaurantName: 'Fort Greene', restaurantSlug: 'fort-greene' };
/** This dish is the first of the latest order. */
const salmonSalad = `{
  ordersV2(input: { page: 1, take: 1 }) { ... on OrdersResponseSuccess { orders { lineItems { id } } } }
}`;
const failure = /^Unfortunately, there is an issue with reordering/;

/** Opens a card of a past dish, which is to be ordered at the given place. */
async function open(targetRestaurant?: ReorderTargetLocation) {
  const world = openOutsideWorld({ signedInAs: 'regular' });
  const reported: string[] = [];
  const { result } = renderHook(
    () => ({
      ...useReorderOrderLineItem({
        variation: 'order',
        productName: 'North Pier',
        targetRestaurant,
        onSuccess: () => reported.push('success'),
        onUnavailableIngredientConflict: () => reported.push('question'),
      }),
      notices: useNoticeBannersStack(),
    }),
    { wrapper: CartProviders },
  );
  const getNotices = () => result.current.notices.map(({ text }) => text);
  const countReorders = () => world.questions.filter(({ name }) => name === 'reorderOrderLineItem').length;
  return { world, result, reported, getNotices, countReorders };
}

it.each<[string, ReorderTargetLocation | undefined]>([
  ['nowhere', undefined],
  ['to an address that no courier serves', { ...fortGreene, deliveryOrderDetails: { address: { id: '2001' } } }],
])('sends no dish %s, and tells the guest', async (_, target) => {
  const { result, getNotices, countReorders } = await open(target);
  await act(() => result.current.reorderLineItem('1'));
  expect(getNotices()).toEqual([expect.stringMatching(failure)]);
  expect(countReorders()).toBe(0);
});

it('delivers a dish by a courier without a name', async () => {
  const delivery = { address: { id: '2001' }, vendor: '', vendorRestaurantId: 'bluebird-104' };
  const { result, countReorders } = await open({ ...fortGreene, deliveryOrderDetails: delivery });
  await act(() => result.current.reorderLineItem('600251'));
  expect(countReorders()).toBe(1);
});

it.each([
  ['does not call a dish refused when only the answer got lost', 'reorderOrderLineItem', /^We have not heard back/],
  ['has nothing to hear about a dish that was never sent', 'Cart', /^Something went wrong, try again/],
])('%s', async (_, operation, text) => {
  const { world, result, getNotices } = await open(fortGreene);
  world.rules.add({ operation, fail: 'network' });
  await act(() => result.current.reorderLineItem('600251'));
  expect(getNotices()).toEqual([expect.stringMatching(text)]);
});

it('asks once about missing ingredients, however often the guest taps the dish, and keeps their names visible', async () => {
  const { world, result, reported, countReorders } = await open(fortGreene);
  const { orders } = await world.sandbox.ask<{ orders: { lineItems: { id: string }[] }[] }>(salmonSalad);
  const id = orders[0]?.lineItems[0]?.id ?? '';
  await act(async () => {
    await Promise.all([result.current.reorderLineItem(id), result.current.reorderLineItem(id)]);
  });
  expect(reported).toEqual(['question']);
  expect(countReorders()).toBe(1);

  let end: Promise<void> | undefined;
  act(() => {
    end = result.current.reorderLineItem(id, true);
  });
  await waitFor(() => expect(result.current.isFetching).toBe(true));
  expect(result.current.unavailableIngredients.map(({ name }) => name)).toEqual(['Seared Salmon']);
  await act(async () => end);
  expect(reported).toEqual(['question', 'success']);
});

it.each([
  ['pickup', undefined],
  ['delivery', { addressId: '2001', vendor: 'Courier', vendorRestaurantId: '1' }],
])('does not turn the cart into a %s when its order channel has changed meanwhile', async (_, deliveryOrderDetails) => {
  const hudsonSquare = { restaurantId: '101', restaurantName: 'Hudson Square', restaurantSlug: 'hudson-square' };
  const { world, result, getNotices, countReorders } = await open({ ...hudsonSquare, deliveryOrderDetails });
  const toHome = { addressId: '2001', vendor: '', vendorRestaurantId: '', tip: 0 };
  await world.sandbox.addDish('north-pier-101', deliveryOrderDetails ? {} : { deliveryOrderDetails: toHome });
  await act(() => result.current.reorderLineItem('600251'));
  expect(getNotices()).toEqual([expect.stringMatching(/^Your bag has changed/)]);
  expect(countReorders()).toBe(0);
});
