/*
 * Renders the list with two dishes from the mock cart and checks what it reports to its parent, to
 * the router and to telemetry. `open` prepares each test: it clears the recorded calls, then
 * renders with mock operations that a test may override through `props`.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { prepareCart } from '@/domain/bag/preparedCart';
import { cartMock } from '@/domain/cart/testing/cartMock';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderInApp } from '@/ui/testing/renderInApp';

import { BagLineItems } from './BagLineItems';

/**
 * Jest lifts `jest.mock` above the other code and lets its factory refer to outer variables only
 * if their names start with "mock". It is read when `useRouter` runs, by which time it has its
 * value.
 */
const mockRouter = { navigate: jest.fn() };
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => mockRouter,
  // `addListener` has to return a function, as callers use it to unsubscribe.
  useNavigation: () => ({ isFocused: () => true, addListener: () => () => {} }),
}));

/**
 * Makes just the second dish modifiable, so that one list covers both cases.
 */
const [soup, bowl] = prepareCart(cartMock).lineItems.map((lineItem) => ({
  ...lineItem,
  product: { ...lineItem.product, isModifiable: lineItem.id === '2' },
}));

const operations = {
  startChangingLineItemQuantity: jest.fn(),
  stopChangingLineItemQuantity: jest.fn(),
  changeLineItemQuantity: jest.fn(async () => true),
  trackLineItemPressed: jest.fn(),
};

async function open(props: Partial<Parameters<typeof BagLineItems>[0]> = {}) {
  if (!soup || !bowl) throw new Error('The cart has no dishes.');
  fakeOrderApi({});
  // Forgets earlier calls but keeps the implementations, so `changeLineItemQuantity` still
  // resolves to true.
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation();
  const place = { restaurantSlug: 'hudson-square', isDelivery: false, isDisabled: false };
  await renderInApp(
    <BagLineItems {...operations} {...place} lineItems={[soup, bowl]} lineItemIdsBeingUpdated={[]} {...props} />,
  );
}

const getIncreases = () => screen.getAllByRole('button', { name: 'Increase product quantity' });

it('sends a quantity once, when the guest pauses', async () => {
  jest.useFakeTimers();
  await open();
  const [increase] = getIncreases();
  if (!increase) throw new Error('There is no stepper.');
  fireEvent.click(increase);
  fireEvent.click(increase);
  expect(operations.startChangingLineItemQuantity).toHaveBeenCalledWith('1');
  // The start is reported at once, the quantity not before the pause.
  expect(operations.changeLineItemQuantity).not.toHaveBeenCalled();

  // The async variant also lets promises settle between timers, which the report of the end relies
  // on.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // One call carries the final quantity, not the number of presses: two presses took the soup from
  // 2 to 4.
  expect(operations.changeLineItemQuantity.mock.calls).toEqual([
    [{ lineItemId: '1', productId: 'small-soup-101', quantity: 4 }],
  ]);
  expect(operations.stopChangingLineItemQuantity).toHaveBeenLastCalledWith('1');
  jest.useRealTimers();
});

it.each([
  [{ lineItemIdsBeingUpdated: ['1'] }, [null, 'true']],
  [{ isDisabled: true }, ['true', 'true']],
])('locks the dishes that have to wait: %j', async (props, locks) => {
  await open(props);
  expect(getIncreases().map((button) => button.getAttribute('aria-disabled'))).toEqual(locks);
});

it('opens a dish for changes, if it has any to offer', async () => {
  await open();
  readTrackedEvents();
  // The soup is not modifiable, so pressing it must not navigate.
  fireEvent.click(screen.getByRole('button', { name: /^Small Soup/ }));
  expect(mockRouter.navigate).not.toHaveBeenCalled();

  fireEvent.click(screen.getByRole('button', { name: /^North Pier/ }));
  const params = { restaurantSlug: 'hudson-square', productSlug: 'north-pier', lineItemId: '2' };
  const pathname = '/[restaurantSlug]/[productSlug]/edit/[lineItemId]';
  expect(mockRouter.navigate).toHaveBeenCalledWith({ pathname, params });
  // No address was passed, so nothing follows the separator in the location.
  const selectedProduct = expect.objectContaining({ name: 'North Pier', location: 'hudson-square | ', cost: 10 });
  expect(readTrackedEvents()).toContainEqual(['pdp.view', expect.objectContaining({ selectedProduct })]);
});
