import { cartMock } from '@/domain/cart/testing/cartMock';

import { checkIfCartMayGo } from './useCopyToCart';

const [, ...others] = cartMock.lineItems;
const halves = cartMock.lineItems.map((lineItem) => ({ ...lineItem, quantity: 1 }));
const cartWith = (lineItems: typeof cartMock.lineItems) => ({ ...cartMock, lineItems });
const dishFor = (restaurantSlug: string) => ({ lineItemId: '9', restaurantSlug });

it.each<[string, Parameters<typeof checkIfCartMayGo>[1], boolean]>([
  ['moves itself', { orderId: cartMock.id }, true],
  ['is known', { orderId: '7', knownCart: cartMock }, true],
  ['was empty before', { orderId: '7', knownCart: null }, false],
  ['has a new dish', { orderId: '7', knownCart: cartWith(others) }, false],
  ['has more of a dish', { orderId: '7', knownCart: cartWith(halves) }, false],
  ['gets a dish of its restaurant', dishFor(cartMock.restaurant.slug), true],
  ['gets a dish from elsewhere', dishFor('elsewhere'), false],
])('tells whether a copy may replace a cart that %s', (_, copied, mayGo) => {
  expect(checkIfCartMayGo(cartMock, copied)).toBe(mayGo);
});
