import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';

import { cartMock } from '@/domain/cart/testing/cartMock';

import { sumLedgerTotal } from './ledger';
import { initialContext } from './ordering/OrderingMachineContext';
import { checkIfSameOrder } from './ordering/orderingRules';
import { describePurchase } from './postOrder';
import { type BagLineItem, emptyCart, getDeliveryParams, prepareCart } from './preparedCart';
import { makeCart, makeLedger } from './testing/bagFixtures';
import { getNewTip, getTips, parseTipInDollars, useBagTips } from './tips';
import { getMaxAvailableUpsellItems, mapUpsellItems } from './upsellItems';
import { useBagDisclosure } from './useBagContent';
import { getOrderPlaybackConfig } from './useFetchInitialData';

const wrapper = ({ children }: { children: ReactNode }) => (
  <IntlProvider locale="en-US" defaultLocale="en-US">
    {children}
  </IntlProvider>
);

describe('the prepared cart', () => {
  const home = { ...cartMock, orderType: 'DELIVERY' } as const;
  const { restaurant, deliveryOrderDetail: detail } = cartMock;
  const nameless = detail?.address && { ...detail, address: { ...detail.address, name: null } };

  it.each([
    [cartMock, { orderChannel: 'pickup', locationName: 'Hudson Square' }],
    [
      home,
      { orderChannel: 'delivery', locationName: 'home', destination: 'home', addressId: '2001', deliveryFee: 395 },
    ],
    [
      { ...home, deliveryOrderDetail: nameless },
      { locationName: 'Hudson Square', destination: '48 Perry St' },
    ],
    [{ ...home, restaurant: { ...restaurant, isOutpost: true } }, { orderChannel: 'outpost' }],
    [
      {},
      { orderId: '', orderChannel: 'pickup', lineItems: [], deliveryPreferences: { type: 'LEAVE_AT_DOOR', notes: '' } },
    ],
  ])('is made of the order, case %#', (order, cart) => {
    expect(prepareCart(order)).toMatchObject(cart);
  });

  it('has delivery details only with an address, and then with the chosen tip', () => {
    const params = { addressId: '2001', tip: 300, deliveryFee: 395 };
    expect(getDeliveryParams('delivery', 300, detail ?? undefined)).toMatchObject(params);
    expect(getDeliveryParams('pickup', 300, detail ?? undefined)).toBeUndefined();
  });

  it('tells the guest where prices are higher', () => {
    const read = (changes: object) => {
      const cart = { ...emptyCart, deliveryDisclosure: 'From {minimum}, {fee} more', outpostDisclosure: 'Higher' };
      return renderHook(() => useBagDisclosure({ ...cart, ...changes }), { wrapper }).result.current;
    };
    const delivery = { orderChannel: 'delivery', deliveryMinSubtotal: 1000, deliveryFee: 350 };
    const shown = { showDeliveryFeeDisclosure: true, showDeliveryPriceDifferenciationDisclosure: true };
    expect(read({ ...delivery, ...shown })).toBe('From $10, $3.50 more');
    expect(read({ ...delivery, showDeliveryFeeDisclosure: true })).toBeUndefined();
    expect(read({ orderChannel: 'outpost', showOutpostPriceDifferenciationDisclosure: true })).toBe('Higher');
  });
});

describe('the order that the guest agrees to', () => {
  const [, bowl] = makeCart().lineItems;
  const named = (...names: string[]) =>
    names.map((name, index) => ({ __typename: 'Ingredient' as const, id: `${name}-${index}`, name }));
  const dish = (changes: object = {}) => ({ ...bowl, id: String(Math.random()), quantity: 1, ...changes });
  const read = (lineItems: object[], place = {}) => ({
    ...makeCart(),
    ...place,
    lineItems: lineItems as BagLineItem[],
  });
  const pear = dish({ removedIngredients: named('Pear') });
  const double = dish({ addedIngredients: named('Feta', 'Feta', 'Bread') });
  const mixed = (weight: string) => dish({ mixedDressingDetails: [{ ingredientId: '7', weight }] });

  it.each<[string, boolean, object[], object[], object?]>([
    ['other lines and another order', true, [pear, double, dish({ quantity: 2 })], [dish(), dish(), double, pear]],
    ['no lists of changes', true, [dish()], [dish({ addedIngredients: null, mixedDressingDetails: null })]],
    ['ingredients in another order', true, [double], [dish({ addedIngredients: named('Bread', 'Feta', 'Feta') })]],
    ['an ingredient that is back', false, [pear], [dish()]],
    ['one portion less', false, [double], [dish({ addedIngredients: named('Feta', 'Bread') })]],
    ['another bread', false, [double], [dish({ addedIngredients: named('Feta', 'Feta', 'Roll') })]],
    ['more dressing', false, [mixed('LIGHT')], [mixed('HEAVY')]],
    ['one more of the same', false, [dish()], [dish({ quantity: 2 })]],
    ['the change on another dish', false, [pear, dish({ quantity: 2 })], [dish(), { ...pear, quantity: 2 }]],
    ['another address', false, [dish()], [dish()], { addressId: '2002' }],
  ])('with %s is the same: %s', (_, isSame, agreed, now, place = {}) => {
    expect(checkIfSameOrder(read(agreed), read(now, place))).toBe(isSame);
  });
});

describe('money', () => {
  const ledger = makeLedger({ subtotal: 2000, tax: 180 });

  it.each([
    [ledger, 360, 5000, true, { total: 0, credit: 2540, creditToBeApplied: 2540 }],
    [ledger, 360, 5000, false, { total: 2540, credit: 0, creditToBeApplied: 2540 }],
    [ledger, 1999, 0, true, { total: 4179 }],
    [makeLedger({ subtotal: 500, discountsTotal: 900 }), 0, 5000, true, { total: 0, credit: 0 }],
    [undefined, 300, 500, true, { total: 0, creditToBeApplied: 0 }],
  ])('is added up, case %#', (given, tip, availableCredit, shouldUseCredit, totals) => {
    expect(sumLedgerTotal(given, tip, availableCredit, shouldUseCredit)).toMatchObject(totals);
  });

  const presets = [{ value: 15 }, { value: 18, isDefault: true }, { value: 0 }, { value: 'CUSTOM' }];
  const pickup = { restaurantId: '101', orderChannel: 'pickup', maxTipAmount: 2000 };

  it.each([
    [pickup, presets, ['all'], 360],
    [pickup, presets, ['102'], 0],
    [{ ...pickup, orderChannel: 'delivery' }, presets, ['102'], 0],
    [{ ...pickup, maxTipAmount: 0 }, presets, ['all'], 0],
    [pickup, [{ value: 'CUSTOM', isDefault: true }], ['all'], 0],
    [pickup, undefined, ['all'], 0],
  ])('includes a preselected tip only where guests can tip, case %#', (order, list, tippedRestaurants, selectedTip) => {
    expect(getTips(order, { dynamicTips: { pickup: list }, tippedRestaurants }).selectedTip).toBe(selectedTip);
  });

  it.each([
    ['a share', 300, 2000, 3000, 450],
    ['an odd share, rounded like its option', 299, 1990, 1010, 152],
    ['an amount of the guest’s own', 302, 2000, 3000, 302],
    ['more than the order takes', 500, 2000, 400, 400],
    ['nothing', 0, 2000, 3000, 0],
    ['nothing for an empty bag', 0, 0, 3000, 0],
  ])('keeps %s as the tip when the bag changes', (_, tip, previousMax, subtotal, newTip) => {
    expect(getNewTip(tip, previousMax, [15, 18, 0, 'CUSTOM'], makeLedger({ subtotal }))).toBe(newTip);
  });

  it('shows the amount of each offered tip', () => {
    const availableTips = [0, 15, 'CUSTOM', '20'];
    const { result } = renderHook(() => useBagTips({ maxTipAmount: 1990, availableTips }), { wrapper });
    expect(result.current).toMatchObject([
      { value: '0', label: 'No tip', amount: 0 },
      { value: '15', label: '15%', amount: 299, helperText: '$2.99' },
      { value: 'custom', label: 'Custom' },
    ]);
  });

  it.each([
    ['4.35', 435],
    ['19.99', 1999],
    ['', 0],
    ['-3', 0],
    ['.', 0],
  ])('takes "%s" dollars as %s cents', (text, cents) => {
    expect(parseTipInDollars(text)).toBe(cents);
  });
});

describe('extras', () => {
  const extra = (id: string, outOfStock = false) => ({
    __typename: 'Product' as const,
    id,
    name: id,
    cost: 300,
    channelCost: 300,
    imageUrl: '',
    outOfStock,
    menuId: '1',
  });
  const category = (categoryRanking: number, ...products: ReturnType<typeof extra>[]) => ({
    __typename: 'UpsellCategory' as const,
    id: String(categoryRanking),
    name: '',
    categoryRanking,
    products,
  });

  it('come from the first category with available products that are not in the bag', () => {
    const first = category(1, extra('tea'), extra('soda', true), extra('water'));
    expect(mapUpsellItems([category(2, extra('bread')), first], ['water'])).toMatchObject([{ id: 'tea' }]);
    expect(mapUpsellItems([category(2, extra('bread'))], [])).toEqual([]);
  });

  it('show the next one when one is in the bag', () => {
    const { lineItems } = makeCart();
    const upsellItems = [extra(lineItems[0]?.product.id ?? ''), extra('tea'), extra('water'), extra('bread')];
    const offered = getMaxAvailableUpsellItems({ lineItems, upsellItems, maxNumberOfUpsellProducts: 2 });
    expect(offered.map(({ id }) => id)).toEqual(['tea', 'water']);
  });
});

it('gives the guest five seconds to cancel, or the time that the flag sets', () => {
  expect(getOrderPlaybackConfig().orderSubmissionDelay).toBe(5000);
  expect(getOrderPlaybackConfig({ playbackTimerDuration: 0 }).orderSubmissionDelay).toBe(2000);
});

it('describes a purchase in dollars, with an address only for a delivery', () => {
  const cart = makeCart({ quantity: 3 });
  const purchase = describePurchase({ ...initialContext, cart, orderId: '9001', selectedTip: 300 });
  expect(purchase).toMatchObject({ orderId: '9001', orderValue: 23, bagCount: 4, orderType: 'pickup' });
  expect(purchase.products).toMatchObject([
    { name: 'Small Soup', cost: 4.95, quantity: 3 },
    { name: 'North Pier', cost: 10, quantity: 1 },
  ]);
  expect(purchase.street).toBeUndefined();
});
