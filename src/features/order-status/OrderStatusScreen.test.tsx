import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';

import { setStoredText } from '@/device/storage/storage';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { customerNotes } from '@/domain/customer/customerNotes';
import { featureFlagDefaults } from '@/domain/flags/featureFlagDefaults';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { openOutsideWorld } from '@/domain/locations/testing/openOutsideWorld';
import { useSession } from '@/domain/session/useSession';
import { NoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { healthRecords } from '@/services/health-records/healthRecords';
import { readSentEvents } from '@/services/outside/sentEvents';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { OrderStatusScreen } from './OrderStatusScreen';

jest.mock('@/ui/map/NamedMap', () => ({ NamedMap: () => null }));
// The real hook would animate the courier's ride in many thousand steps during hours of fake time.
jest.mock('./map/useAnimatedPins', () => ({ useAnimatedPins: () => ({}) }));
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

function setFlags(flags: object = {}): void {
  const values: Partial<Record<string, unknown>> = { ...featureFlagDefaults, ...flags };
  jest.mocked(useFeatureFlag).mockImplementation((key) => values[key] as never);
}

const inFlight = 'No other delivery can be ordered';

function Layout() {
  useSession();
  const { inFlightDeliveryOrderId } = useDeliveryOrderInFlight({ requestPolicy: 'cache-only' });
  return (
    <>
      {inFlightDeliveryOrderId && <p>{inFlight}</p>}
      <Stack screenOptions={{ headerShown: false }} />
      <NoticeBannersStack />
    </>
  );
}

const routes = {
  _layout: Layout,
  'order-status/[orderId]/index': OrderStatusScreen,
  'rewards/index': () => null,
};

const submit = `mutation ($input: SubmitOrderUsingPaymentMethodInput!) {
  submitOrderUsingPaymentMethod(input: $input) { __typename }
}`;

const cancel = 'mutation ($input: CancelOrderInput!) { cancelOrderV2(input: $input) { __typename } }';

let world: ReturnType<typeof openOutsideWorld>;

/** Orders a delivery from Hudson Square for half past twelve. */
async function order(paymentMethodId = '3001'): Promise<string> {
  const { sandbox } = world;
  const deliveryOrderDetails = {
    addressId: '2001',
    vendor: 'Bluebird',
    vendorRestaurantId: 'b',
    tip: 0,
    deliveryFee: 395,
  };
  await sandbox.addDish('north-pier-101', { deliveryOrderDetails });
  const orderId = (await sandbox.cart())?.id ?? '';
  const checkout = { pickupTip: 0, useCredit: false, includeUtensils: false, shouldTrackPurchase: true };
  const input = { ...checkout, orderId, paymentMethodId, wantedTime: '2026-03-04T12:15:00' };
  await sandbox.ask(submit, { input });
  return orderId;
}

/** Moves the kitchen's clock and the phone's forward together. */
async function wait(minutes: number): Promise<void> {
  await act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
}

const countPolls = () => world.questions.filter(({ name }) => name === 'OrderStatusPolling').length;
const seeTitle = (name: string) => screen.findByRole('heading', { level: 1, name });
const late = "Sorry we're running a little behind with your order";

beforeEach(() => {
  setWindowSize(390);
  setFlags();
  jest.useFakeTimers({ now: new Date('2026-03-04T17:00:00Z'), advanceTimers: true });
  world = openOutsideWorld({ signedInAs: 'regular' });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('follows a delivery by itself until it is there', async () => {
  const orderId = await order();
  await renderRoutes(routes, `/order-status/${orderId}`);
  await seeTitle('Order received');
  world.sandbox.world.orders.holdUp(25);

  await wait(31);
  await seeTitle('Preparing order');
  expect(screen.queryByText(late)).toBeNull();
  await wait(10);
  await seeTitle('Order ready for courier');
  expect(screen.getAllByText(late)).toHaveLength(1);

  await wait(3);
  await seeTitle('Order out for delivery');
  expect(screen.getByRole('button', { name: 'Contact courier' })).toBeTruthy();
  screen.getByText(inFlight);
  const before = countPolls();
  for (const seconds of [10, 10, 10]) await wait(seconds / 60);
  // On a busy machine, one more poll may fit into this time.
  expect(countPolls() - before).toBeGreaterThanOrEqual(3);

  await wait(11);
  await seeTitle('Order completed');
  expect(screen.queryByText(late)).toBeNull();
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull();
  await waitFor(() => expect(screen.queryByText(inFlight)).toBeNull());
  const last = countPolls();
  await wait(5);
  expect(countPolls()).toBe(last);
});

it('keeps showing the order when a question gets no answer or the wrong one', async () => {
  const orderId = await order();
  await renderRoutes(routes, `/order-status/${orderId}`);
  await seeTitle('Order received');
  for (const rule of [{ fail: 'error' as const }, { member: { __typename: 'InvalidOrder' } }]) {
    world.rules.add({ operation: 'OrderStatusPolling', ...rule });
    await wait(1);
    await seeTitle('Order received');
  }
});

it.each([
  ['whatever a poll from before says', 1],
  ['also when the home screen hears of it first', undefined],
])('shows that an order is canceled, %s', async (_, times) => {
  const orderId = await order();
  await renderRoutes(routes, `/order-status/${orderId}`);
  world.rules.add({ operation: 'OrderStatusPolling', delayMs: 5_000, times });
  await act(() => jest.advanceTimersByTimeAsync(31_000));
  const press = async () => {
    const button = (await screen.findAllByRole('button', { name: 'Cancel order' })).at(-1);
    await act(async () => void (button && fireEvent.click(button)));
  };
  await press();
  await press();
  if (times) await seeTitle('Order canceled');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  await seeTitle('Order canceled');
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull();
});

it('shows a cancellation that comes through after the guest has left and come back', async () => {
  const orderId = await order();
  await renderRoutes(routes, `/order-status/${orderId}`);
  const member = { __typename: 'CancelOrderSuccessAsync', success: true, reason: null };
  world.rules.add({ operation: 'CancelOrderV2', member });
  for (const _ of ['the page', 'the dialog']) {
    const button = (await screen.findAllByRole('button', { name: 'Cancel order' })).at(-1);
    await act(async () => void (button && fireEvent.click(button)));
  }
  await act(async () => router.replace('/rewards'));
  await act(async () => router.replace(`/order-status/${orderId}`));
  await seeTitle('Order received');
  await world.sandbox.ask(cancel, {
    input: { orderId, customerId: '1001', restaurantId: '101', reason: '', origin: '', refund: true },
  });
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  await seeTitle('Order canceled');
});

it('promises no refund after one that has failed, unless it has come since', async () => {
  setFlags(withInStoreOrders);
  const orderId = await order('3002');
  await renderRoutes(routes, `/order-status/${orderId}`);
  for (const _ of ['the page', 'the dialog']) {
    const button = (await screen.findAllByRole('button', { name: 'Cancel order' })).at(-1);
    await act(async () => void (button && fireEvent.click(button)));
  }
  await seeTitle('Order canceled');
  const info = () => screen.getByTestId('order-status-info').textContent;
  expect(info()).toMatch(/your refund did not process correctly/);

  const refundedOrderId = '60021';
  await act(async () => {
    setStoredText(customerNotes.failedRefunds, refundedOrderId);
    router.replace(`/order-status/${refundedOrderId}`);
  });
  await screen.findByText('Refund amount');
  expect(info()).toMatch(/We are processing a full refund/);
});

it('keeps the question whether to cancel when the phone is turned', async () => {
  await renderRoutes(routes, `/order-status/${await order()}`);
  const button = await screen.findByRole('button', { name: 'Cancel order' });
  await act(async () => void fireEvent.click(button));
  for (const width of [844, 390]) {
    setWindowSize(width);
    expect(screen.getByRole('dialog', { name: 'Order cancelation modal' })).toBeTruthy();
  }
});

it('offers another try when it cannot tell whether there is such an order', async () => {
  const orderId = await order();
  world.rules.add({ operation: 'OrderStatus', fail: 'error' });
  await renderRoutes(routes, `/order-status/${orderId}`);
  const retry = await screen.findByRole('button', { name: 'Try again' });
  world.rules.clear();
  await act(async () => fireEvent.click(retry));
  await seeTitle('Order received');
});

const withInStoreOrders = { 'DEZO-4174-in-store-loyalty-orders-enabled': true };

it.each<[id: string, flags: object, title: string, texts: string[]]>([
  ['1', {}, 'Oops! Nothing to see here.', ['Return home']],
  ['61002', {}, 'Oops! Nothing to see here.', []],
  // The till's total includes the discount for the free side, although the till doesn't name the sum of all rewards.
  ['61002', withInStoreOrders, 'Order completed', ['Store location', '-$5.95', '$27.71', 'Rate order']],
  ['60014', {}, 'Order completed', ['Store location']],
  ['60016', {}, 'Order canceled', ['Reorder | $15.19']],
  ['60021', withInStoreOrders, 'Order canceled', ['Visa 4242', 'Refund amount']],
])('shows order %s with %j as "%s"', async (id, flags, title, texts) => {
  setFlags(flags);
  await renderRoutes(routes, `/order-status/${id}`);
  await seeTitle(title);
  for (const text of texts) expect((await screen.findAllByText(text)).length).toBeGreaterThan(0);
});

it('leaves out the order’s number when there is none', async () => {
  world.rules.add({ operation: 'OrderStatus', failField: 'orderStatus.order.vendorId' });
  await renderRoutes(routes, '/order-status/60025');
  await seeTitle('Order completed');
  expect(screen.queryByText(/^Order #/)).toBeNull();
});

const missingSalmon = {
  __typename: 'ReorderConflict',
  isNothingAvailable: false,
  conflicts: [{ type: 'INGREDIENT_UNAVAILABLE', unavailableIngredients: [{ id: '1', name: 'Seared salmon' }] }],
};

it('has one of its dishes again, if need be without what has run out', async () => {
  // This order has two of the dish.
  await renderRoutes(routes, '/order-status/60020');
  const press = async (name: string) => {
    const [button] = await screen.findAllByRole('button', { name });
    await act(async () => void (button && fireEvent.click(button)));
  };
  world.rules.add({ operation: 'reorderOrderLineItem', member: missingSalmon, times: 1 });
  await press('Adds line item to bag');
  await screen.findByText('seared salmon');
  expect((await world.sandbox.cart())?.lineItems ?? []).toEqual([]);

  await press('Add to bag anyway');
  await screen.findByText('1x Harbor Rice added to your bag!');
  expect((await world.sandbox.cart())?.lineItems).toHaveLength(1);
  const reported = readSentEvents().find(({ operation }) => operation === 'trackAddCart');
  expect(reported?.details).toMatchObject([{ priceInDollars: 16.95, quantity: 1 }]);
});

it('celebrates a challenge that the order has completed, and leads to the reward', async () => {
  const celebration = { title: 'Four at one table', celebrationCopy: 'Well done', challengesIds: ['4'] };
  const member = { __typename: 'ChallengeCelebrationV2', ...celebration };
  world.rules.add({ operation: 'ChallengeCelebrationModal', member, times: 1 });
  await renderRoutes(routes, '/order-status/60025');
  await screen.findByRole('heading', { name: 'Four at one table' });
  // Back online, the app asks again, and hears of no other one.
  for (const type of ['offline', 'online']) fireEvent(window, new Event(type));
  await wait(1);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'See my rewards' })));
  await wait(1);
  expect(window.location.pathname).toBe('/rewards');
  expect(readTrackedEvents().filter(([name]) => String(name).startsWith('challenges.'))).toEqual([
    ['challenges.completed', celebration],
    ['challenges.my_rewards'],
    ['challenges.closed'],
  ]);
});

it('celebrates a challenge only with the order that has completed it', async () => {
  const member = { __typename: 'ChallengeCelebrationV2', title: 'Four at one table', challengesIds: ['4'] };
  world.rules.add({ operation: 'ChallengeCelebrationModal', member, times: 1 });
  await renderRoutes(routes, '/order-status/60025');
  await screen.findByRole('heading', { name: 'Four at one table' });
  await act(async () => router.navigate('/order-status/60024'));
  await wait(0.1);
  await seeTitle('Order completed');
  expect(screen.queryByRole('heading', { name: 'Four at one table' })).toBeNull();
});

it('says that points are on their way only as long as they are', async () => {
  await renderRoutes(routes, '/order-status/60025');
  const banner = await screen.findByRole('button', { name: /^Open loyalty home: Your points are .* within 24h\.$/ });
  await act(async () => fireEvent.click(banner));
  expect(window.location.pathname).toBe('/rewards');
  jest.setSystemTime(Date.now() + 2 * 24 * 60 * 60_000);
  await act(async () => router.navigate('/order-status/60025'));
  await seeTitle('Order completed');
  await wait(0.1);
  expect(screen.queryByRole('button', { name: /^Open loyalty home/ })).toBeNull();
});

it('notes an eaten order where phones keep such notes', async () => {
  const readMeals = () => readSentEvents().filter(({ service }) => service === 'Health records');
  await renderRoutes(routes, '/order-status/60025');
  await seeTitle('Order completed');
  expect(readMeals()).toEqual([]);

  jest.spyOn(healthRecords, 'isAvailable').mockReturnValue(true);
  await renderRoutes(routes, '/order-status/60024');
  const kettle = { id: expect.any(String), name: 'Copper Kettle', calories: 635 };
  await waitFor(() => expect(readMeals()).toMatchObject([{ details: [{ dishes: [kettle] }] }]));
});

it.each([
  ['has got no answer yet', { delayMs: 15_000 }, 0],
  ['has lost its answer', { fail: 'network' as const }, 1],
])('offers no second cancellation on the way back while the first %s', async (_, rule, offered) => {
  const orderId = await order();
  await renderRoutes(routes, `/order-status/${orderId}`);
  world.rules.add({ operation: 'CancelOrderV2', ...rule });
  const findButtons = () => screen.queryAllByRole('button', { name: 'Cancel order' });
  for (const _ of ['the page', 'the dialog']) {
    await waitFor(() => expect(findButtons()).not.toEqual([]));
    await act(async () => void fireEvent.click(findButtons().at(-1) as HTMLElement));
  }
  await act(async () => router.replace('/rewards'));
  await act(async () => router.replace(`/order-status/${orderId}`));
  await seeTitle('Order received');
  expect(findButtons()).toEqual([]);
  await act(() => jest.advanceTimersByTimeAsync(65_000));
  await waitFor(() => expect(findButtons()).toHaveLength(offered));
});
