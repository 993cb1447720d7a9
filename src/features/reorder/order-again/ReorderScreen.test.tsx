import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { Stack } from 'expo-router';
import { Text } from 'react-native';

import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useSession } from '@/domain/session/useSession';
import { NoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { findProduct } from '../../../../sandbox/kitchen/menuProduct';
import { RecentOrdersRail } from './RecentOrdersRail';
import { ReorderModal } from './ReorderScreen';

function Layout() {
  const { sessionReady } = useSession();
  return (
    <>
      {sessionReady && <Stack screenOptions={{ headerShown: false }} />}
      <NoticeBannersStack />
    </>
  );
}

const InFlight = () => <Text>A delivery is on its way</Text>;

const routes = {
  _layout: Layout,
  'reorder/index': ReorderModal,
  'delivery-order-in-flight/index': InFlight,
  index: RecentOrdersRail,
};

let world: ReturnType<typeof openOutsideWorld>;

beforeEach(() => {
  setWindowSize(1024);
  world = openOutsideWorld({ signedInAs: 'regular' });
});
afterEach(() => jest.restoreAllMocks());

const press = (name: string) =>
  act(async () => fireEvent.click(screen.getAllByRole('button', { name })[0] as HTMLElement));
const getAsked = (operation: string) =>
  world.questions.flatMap(({ name, variables }) => (name === operation ? variables : []));

it.each([
  ['the link’s restaurant', undefined, 104],
  ['the bag’s restaurant while there is something in it', 'copper-kettle-101', 101],
])('shows the dishes of %s, and orders there', async (_, dishInCart, restaurantId) => {
  if (dishInCart) await world.sandbox.addDish(dishInCart);
  await renderRoutes(routes, '/reorder?restaurantId=104');
  await screen.findAllByText('Iced Green Tea');
  expect(getAsked('ordersV2ForReorderV2')).toEqual([expect.objectContaining({ restaurantId })]);
  await press('Add Iced Green Tea to bag');
  await waitFor(() =>
    expect(getAsked('reorderOrderLineItem')).toMatchObject([
      { input: { destinationRestaurantId: `${restaurantId}`, ignoreConflicts: false } },
    ]),
  );
});

it.each(['/reorder?addressId=999999', '/reorder?addressId=999999&addressId=999999'])(
  'orders nowhere else when the address is unknown: %s',
  async (link) => {
    await renderRoutes(routes, link);
    await screen.findAllByText('Iced Green Tea');
    await press('Add Iced Green Tea to bag');
    await screen.findByText(/^Unfortunately, there is an issue with reordering/);
    expect(getAsked('reorderOrderLineItem')).toEqual([]);
  },
);

it('reads an address again when the first request failed', async () => {
  const operation = 'ReorderModalDeliveryContext';
  world.rules.add({ operation, fail: 'network' });
  await renderRoutes(routes, '/reorder?addressId=2001');
  await screen.findAllByText('Iced Green Tea');
  await press('Add Iced Green Tea to bag');
  await screen.findByText(/^Unfortunately, there is an issue with reordering/);
  world.rules.add({ operation });
  await press('Add Iced Green Tea to bag');
  await waitFor(() =>
    expect(getAsked('reorderOrderLineItem')).toMatchObject([
      { input: { deliveryOrderDetails: { addressId: '2001' } } },
    ]),
  );
});

it('sends no second delivery while one is on its way, but leads to that one', async () => {
  const member = { __typename: 'Order', id: '60024', restaurant: {}, ledger: {} };
  world.rules.add({ operation: 'InFlightDeliveryOrder', member });
  await renderRoutes(routes, '/reorder?addressId=2001');
  await screen.findAllByText('Iced Green Tea');
  await press('Add Iced Green Tea to bag');
  expect(await screen.findByText('A delivery is on its way')).toBeTruthy();
  expect(getAsked('reorderOrderLineItem')).toEqual([]);
});

it('offers no dish that is out of stock', async () => {
  const tea = findProduct(world.sandbox.world.restaurants, 'iced-green-tea-101')?.product;
  if (tea) tea.outOfStock = true;
  await renderRoutes(routes, '/reorder?restaurantId=101');
  await screen.findByText('Currently unavailable');
  const button = screen.getByRole('button', { name: 'Add Iced Green Tea to bag' });
  expect(button.getAttribute('aria-disabled')).toBe('true');
  await act(async () => fireEvent.click(screen.getByText('Iced Green Tea')));
  expect(getAsked('reorderOrderLineItem')).toEqual([]);
});

it('asks whether the guest wants a dish without its missing ingredients', async () => {
  await renderRoutes(routes, '/reorder?restaurantId=104');
  await screen.findAllByText('North Pier');
  await press('Add North Pier to bag');
  const question = await screen.findByRole('dialog', { name: 'Review conflicts modal' });
  expect(question.textContent).toContain(
    'Unfortunately, seared salmon is currently unavailable at the Fort Greene store.',
  );
  await act(async () => fireEvent.click(within(question).getByRole('button', { name: 'Add to bag anyway' })));
  await waitFor(() => expect(screen.queryByRole('dialog', { name: 'Review conflicts modal' })).toBeNull());
  expect(getAsked('reorderOrderLineItem')).toMatchObject([
    { input: { ignoreConflicts: false } },
    { input: { ignoreConflicts: true } },
  ]);
});

it('puts one of the latest dishes into the bag from the home screen', async () => {
  await renderRoutes(routes, '/');
  await screen.findAllByText('North Pier');
  expect(screen.getAllByRole('button', { name: /^Add .* to bag$/ })).toHaveLength(4);
  await press('Add North Pier to bag');
  await screen.findByText('1x North Pier added to your bag!');
});

it('reads a list again when the first request failed and the guest comes back to the app', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const isVisible = jest.spyOn(document, 'visibilityState', 'get');
  const turn = (state: DocumentVisibilityState) => {
    isVisible.mockReturnValue(state);
    return act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  };
  world.rules.add({ operation: 'ordersV2ForReorderV2', fail: 'network', times: 1 });
  await renderRoutes(routes, '/reorder?restaurantId=104');
  await screen.findByText(/^We can't reach your list/);
  await turn('hidden');
  await turn('visible');
  await screen.findAllByText('Iced Green Tea');
});
