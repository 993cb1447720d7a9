import { mapToOrder } from './inStoreOrders';

it('tells two of the same dish in one order apart', () => {
  const soup = {
    __typename: 'InStoreOrderLineItem',
    brinkId: '7',
    price: 900,
    quantity: 1,
    name: 'Soup',
    isCustom: false,
    isCustomProduct: false,
    asset: null,
  } as const;
  const { lineItems } = mapToOrder({
    __typename: 'InStoreOrder',
    id: '1',
    wantedTime: '2026-03-04T12:00:00',
    isPendingFeedback: false,
    orderStatus: 'CLOSED',
    ledger: {
      __typename: 'InStoreOrderLedger',
      subtotal: 1800,
      tax: 0,
      tip: 0,
      total: 1800,
      discounts: [],
      payments: [],
    },
    restaurant: { __typename: 'InStoreOrderRestaurant', entityId: '101', name: 'Hudson Square' },
    lineItems: [soup, soup],
  });
  expect(new Set(lineItems.map(({ id }) => id)).size).toBe(2);
});
