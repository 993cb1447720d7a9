/*
 * Checks what describeCart derives from one mock pickup cart and its variations: the order channel
 * and validity, the delivery minimum, the dish count and the total. Cases that need a different
 * cart spread the mock into a new object, so the shared one stays unchanged.
 */
import { describeCart } from './describeCart';
import { cartMock } from './testing/cartMock';

const { restaurant, ledger, deliveryOrderDetail } = cartMock;
const delivery = { ...cartMock, orderType: 'DELIVERY' } as const;
/**
 * The delivery record stays and only its address is null, so the channel is still delivery while
 * the cart isn't valid.
 */
const withoutAddress = deliveryOrderDetail && { ...deliveryOrderDetail, address: null };

it.each([
  ['for pickup', cartMock, 'pickup', true],
  ['to an outpost', { ...delivery, restaurant: { ...restaurant, isOutpost: true } }, 'outpost', true],
  ['bought in the restaurant', { ...cartMock, orderType: 'IN_STORE' } as const, 'in_store', true],
  ['for delivery', delivery, 'delivery', true],
  ['for delivery to nowhere yet', { ...delivery, deliveryOrderDetail: withoutAddress }, 'delivery', false],
  ['without a dish', { ...cartMock, lineItems: [] }, 'pickup', false],
  ['before its first dish', undefined, 'pickup', false],
])('tells the order channel of a cart %s', (_, cart, cartOrderType, isCartValid) => {
  expect(describeCart(cart)).toMatchObject({
    cartOrderType,
    isCartValid,
    isCartPickup: cartOrderType === 'pickup',
    isCartOutpost: cartOrderType === 'outpost',
    isCartDelivery: cartOrderType === 'delivery',
  });
});

// The comparison is strict: 1500 meets a minimum of 1500, 1499 doesn't. For pickup the flag stays
// false even at 1499.
it.each([
  [delivery, 1500, false],
  [delivery, 1499, true],
  [cartMock, 1499, false],
])('compares the subtotal with the minimum of a delivery', (cart, subtotal, hasNotMetDeliveryMinimum) => {
  const { deliveryDetails } = describeCart({ ...cart, ledger: { ...ledger, subtotal } });
  expect(deliveryDetails).toMatchObject({ minSubtotal: 1500, hasNotMetDeliveryMinimum });
});

it('counts the dishes, and adds up their prices', () => {
  // Quantities 2 + 1 make 3, and 1990 + 199 + 100 + 120 - 10 - 0 makes 2399.
  expect(describeCart(cartMock)).toMatchObject({ lineItemsCount: 3, total: 2399 });
  expect(describeCart(undefined)).toMatchObject({ lineItemsCount: 0, total: 0 });
});
