/*
 * Supplies one fixed cart for tests, with helpers that fill in the lines and the ledger entries.
 * Its sums are written by hand and agree with the parts: 2 × 495 + 1000 is the subtotal of 1990,
 * and the fees 10 + 60 + 50 are the feesTotal of 120. Whoever changes a price, a quantity or a fee
 * has to change these sums too, and the tests that expect them.
 */
import type { CartDataFragment } from '@/order-api/documents/Cart.generated';

type LineItem = CartDataFragment['lineItems'][number];

/**
 * One object shared by both products and the restaurant, so changing it in a test would change it
 * for all of them.
 */
const asset = { url: 'https://ostrel.example/picture.webp' };

/**
 * Takes the price of one dish and multiplies it for the line: 495 with a quantity of 2 gives a
 * cost of 990 and a perItemCost of 495.
 */
function lineItem(id: string, name: string, cost: number, quantity: number): LineItem {
  // With a string as its pattern, replace changes the first space only. That is enough for names
  // of two words: "Small Soup" becomes "small-soup", and its line's slug "small-soup-1".
  const slug = name.toLowerCase().replace(' ', '-');
  return {
    __typename: 'LineItem',
    id,
    slug: `${slug}-${id}`,
    quantity,
    cost: cost * quantity,
    perItemCost: cost,
    customName: null,
    favorited: false,
    isCustom: false,
    addedIngredients: [],
    removedIngredients: [],
    product: {
      __typename: 'Product',
      id: `${slug}-101`,
      name,
      slug,
      isCustom: false,
      enableDressingDetails: false,
      asset,
      ingredients: [],
    },
    mixedDressingDetails: [],
    dressingMode: 'NOT_DRESSABLE',
    selectedModifiers: [],
  };
}

/**
 * Fees and credits have the same shape. A credit's amount is positive as well, since the total
 * subtracts it. The const assertion keeps the type name a literal, as the generated type demands.
 */
const charge = (id: string, name: string, amount: number) => ({
  __typename: 'LedgerItem' as const,
  id,
  name,
  amount,
  description: null,
});

/** A cart for pickup with three dishes on two lines. It also has an address, for tests of deliveries. */
export const cartMock: CartDataFragment = {
  __typename: 'Order',
  id: '9001',
  orderType: 'PICKUP',
  canTrackOrderStatus: true,
  ledger: {
    subtotal: 1990,
    tax: 199,
    tip: 100,
    fees: [charge('1', 'Bag fee', 10), charge('2', 'Service fee', 60), charge('3', 'City fee', 50)],
    feesTotal: 120,
    discounts: [],
    discountsTotal: 0,
    credits: [charge('4', 'A sorry from our kitchen', 10)],
    creditsTotal: 10,
  },
  lineItems: [lineItem('1', 'Small Soup', 495, 2), lineItem('2', 'North Pier', 1000, 1)],
  restaurant: {
    __typename: 'Restaurant',
    id: '101',
    slug: 'hudson-square',
    name: 'Hudson Square',
    city: 'New York',
    state: 'NY',
    address: '318 Hudson Street',
    zipCode: '10013',
    isOutpost: false,
    deliveryMinSubtotal: 1500,
    showDeliveryFeeDisclosure: false,
    deliveryFee: 395,
    utcOffset: null,
    availableDropOffLocations: [],
    asset,
  },
  availableWantedTimes: [{ time: '2026-03-04T12:20:00', deliveryOffset: 0 }],
  deliveryOrderDetail: {
    __typename: 'DeliveryOrderDetail',
    id: '8001',
    orderId: '9001',
    tip: 0,
    deliveryFee: 395,
    vendor: 'Bluebird Couriers',
    vendorRestaurantId: 'bluebird-101',
    estimatedDeliveryTime: null,
    address: {
      __typename: 'Address',
      id: '2001',
      name: 'home',
      street: '48 Perry St',
      secondaryStreet: null,
      city: 'New York',
      state: 'NY',
      country: 'US',
      zipCode: '10014',
      deliveryPreference: 'DOOR',
      googlePlaceId: 'place-perry-street',
      latitude: 40.7355,
      longitude: -74.0027,
      notes: null,
    },
  },
};
