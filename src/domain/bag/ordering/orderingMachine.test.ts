import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

import type { BagRewardEntry } from '../bagRewardEntries';
import { makeCart, makeInitialData, makeLedger, makePaymentData } from '../testing/bagFixtures';
import { settle, startBag } from '../testing/startBag';
import { getOrderingFlags } from './orderingFlags';
import type { OrderingMachineEvent, OrderingOperations } from './orderingSetup';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T12:00:00') });
});

afterEach(() => {
  jest.useRealTimers();
});

const at = (time: string) => ({ time: `2026-03-${time}:00`, offset: 0 });
const noon = at('04 12:20');
const evening = at('04 18:30');
const later = at('04 18:45');
const tomorrow = at('05 11:00');
const laterTomorrow = at('05 11:15');

const rewardParams = { rewardId: 'side', orderId: '9001' };
const pay = { paymentMethodId: '3001' };

/** One event of each type, with its data. */
const events = {
  START: { type: 'START' },
  CANCEL: { type: 'CANCEL_REQUEST' },
  TIME: { type: 'REQUEST_TIME_CHANGE' },
  PICK_TIME: { type: 'CHANGE_TIME', params: { wantedTime: evening, isFutureDate: false } },
  PICK_TOMORROW: { type: 'CHANGE_TIME', params: { wantedTime: tomorrow, isFutureDate: true } },
  DELIVERY: { type: 'REQUEST_DELIVERY_PREFERENCES_CHANGE' },
  PICK_DELIVERY: {
    type: 'CHANGE_DELIVERY_PREFERENCES',
    params: { deliveryPreferences: { type: DeliveryPreferenceType.Door, notes: 'Ring twice' } },
  },
  CHECKOUT: { type: 'REQUEST_CHECKOUT_LEDGER' },
  METHOD: { type: 'REQUEST_PAYMENT_METHOD_CHANGE' },
  METHOD_DONE: { type: 'FINISH_PAYMENT_SELECTION' },
  GIFT_CARD: { type: 'REQUEST_GIFT_CARD_FORM' },
  REDEEM: { type: 'APPLY_GIFT_CARD', params: { code: '1', regCode: '2' } },
  REWARD: { type: 'APPLY_REWARD', params: rewardParams },
  NO_REWARD: { type: 'REMOVE_REWARD', params: rewardParams },
  CODE: { type: 'APPLY_PROMO_CODE', params: { code: 'PEAS' } },
  INFO: { type: 'SHOW_LOYALTY_INFO' },
  TERMS: { type: 'SHOW_LOYALTY_TERMS', params: { rewardId: 'side' } },
  EXTRA: { type: 'ADD_UPSELL_TO_BAG', params: { productId: 'tea', productName: 'Tea' } },
  PLACE: { type: 'SHOW_ORDER_PLAYBACK', params: pay },
  CONFIRM: { type: 'START_STRIPE_CONFIRMATION' },
  SUBMIT: { type: 'SUBMIT_ORDER', params: pay },
  PAID: { type: 'PAYMENT_FULFILLED' },
  UNPAID: { type: 'PAYMENT_CANCELED' },
} as const satisfies Record<string, OrderingMachineEvent>;

type EventName = keyof typeof events;

const places: Record<string, readonly EventName[]> = {
  'idle.idle': [],
  'idle.changingTime': ['TIME'],
  'idle.changingDeliveryPreferences': ['DELIVERY'],
  'idle.checkoutLedger': ['CHECKOUT'],
  'idle.changingPaymentMethod': ['CHECKOUT', 'METHOD'],
  'idle.giftCardForm': ['CHECKOUT', 'METHOD', 'GIFT_CARD'],
  'idle.loyaltyTerms': ['TERMS'],
  'idle.orderPlayback': ['PLACE'],
  'loading.applyingReward': ['REWARD'],
  'loading.confirmingStripe': ['CONFIRM'],
  'loading.submittingOrder': ['SUBMIT'],
  'loading.fetchingStatePostOrder': ['PAID'],
};

it.each<[from: keyof typeof places, EventName, to: string]>([
  ['idle.idle', 'INFO', 'idle.loyaltyInfo'],
  ['idle.idle', 'NO_REWARD', 'loading.removingReward'],
  ['idle.idle', 'CODE', 'loading.applyingPromoCode'],
  ['idle.idle', 'EXTRA', 'loading.addingUpsellToBag'],
  ['idle.idle', 'METHOD', 'idle.idle'],
  ['idle.idle', 'UNPAID', 'idle.checkoutLedger'],
  ['idle.changingTime', 'PICK_TIME', 'idle.idle'],
  ['idle.changingTime', 'PICK_TOMORROW', 'idle.showingFutureDateWarning'],
  ['idle.changingTime', 'REWARD', 'idle.changingTime'],
  ['idle.changingDeliveryPreferences', 'PICK_DELIVERY', 'idle.changingDeliveryPreferences'],
  ['idle.checkoutLedger', 'PLACE', 'idle.orderPlayback'],
  ['idle.checkoutLedger', 'CANCEL', 'idle.idle'],
  ['idle.changingPaymentMethod', 'CHECKOUT', 'idle.checkoutLedger'],
  ['idle.changingPaymentMethod', 'METHOD_DONE', 'idle.checkoutLedger'],
  ['idle.giftCardForm', 'METHOD', 'idle.changingPaymentMethod'],
  ['idle.giftCardForm', 'REDEEM', 'loading.applyingGiftCard'],
  ['idle.loyaltyTerms', 'CANCEL', 'idle.idle'],
  ['idle.loyaltyTerms', 'START', 'loading.fetchingInitialData'],
  ['idle.orderPlayback', 'CANCEL', 'idle.idle'],
  ['idle.orderPlayback', 'START', 'idle.orderPlayback'],
  ['loading.applyingReward', 'CODE', 'loading.applyingReward'],
  ['loading.confirmingStripe', 'START', 'loading.confirmingStripe'],
  ['loading.confirmingStripe', 'PLACE', 'loading.confirmingStripe'],
  ['loading.confirmingStripe', 'SUBMIT', 'loading.submittingOrder'],
  ['loading.confirmingStripe', 'PAID', 'loading.fetchingStatePostOrder'],
  ['loading.confirmingStripe', 'UNPAID', 'idle.checkoutLedger'],
  ['loading.confirmingStripe', 'CANCEL', 'idle.idle'],
  ['loading.submittingOrder', 'START', 'loading.submittingOrder'],
  ['loading.submittingOrder', 'CANCEL', 'loading.submittingOrder'],
  ['loading.submittingOrder', 'UNPAID', 'loading.submittingOrder'],
  ['loading.fetchingStatePostOrder', 'START', 'loading.fetchingStatePostOrder'],
  ['loading.fetchingStatePostOrder', 'SUBMIT', 'loading.fetchingStatePostOrder'],
])('from %s, %s leads to %s', async (from, name, to) => {
  const { actor, getPlace } = await startBag();
  for (const step of places[from] ?? []) actor.send(events[step]);
  expect(getPlace()).toBe(from);

  actor.send(events[name]);

  expect(getPlace()).toBe(to);
});

describe('opening', () => {
  it('loads again when the first load has failed', async () => {
    const fetchInitialData = jest.fn(async () => makeInitialData()).mockRejectedValueOnce(new Error('offline'));
    const { actor, getPlace } = await startBag({ operations: { fetchInitialData } });
    expect(getPlace()).toBe('idle.loadFailure');

    actor.send(events.START);
    await settle();

    expect(getPlace()).toBe('idle.idle');
  });

  it('keeps a loaded bag when it can not be read again', async () => {
    const fetchInitialData = jest.fn(async () => makeInitialData()).mockResolvedValueOnce(makeInitialData());
    const { actor, getPlace, getContext } = await startBag({ operations: { fetchInitialData } });
    fetchInitialData.mockRejectedValueOnce(new Error('offline'));

    actor.send(events.START);
    await settle();

    expect(getPlace()).toBe('idle.idle');
    expect(getContext().cart.lineItems).toHaveLength(2);
  });

  it('keeps the drop-off location and the choice to use credit, and has the checkout ask for the credit', async () => {
    const lobbies = ['north', 'south'].map((value) => ({ value, label: value }));
    const data = makeInitialData({ cart: makeCart({ dropoffLocations: lobbies }), payment: undefined });
    const fetchInitialData = jest.fn(async () => data);
    fetchInitialData.mockResolvedValueOnce({ ...data, payment: makePaymentData({ availableCredit: 500 }) });
    const { actor, getContext, getPlace } = await startBag({ operations: { fetchInitialData } });
    expect(getContext().dropoffLocation).toBe('north');

    actor.send({ type: 'CHANGE_DROPOFF_LOCATION', params: { dropoffLocation: 'south' } });
    actor.send(events.START);
    await settle();

    expect(getContext()).toMatchObject({ dropoffLocation: 'south', availableCredit: 500, shouldUseCredit: true });
    actor.send(events.CHECKOUT);
    expect(getPlace()).toBe('loading.preparingCheckout');
  });

  it('restores the drop-off location and the choice of utensils for the same order', async () => {
    const lobbies = ['north', 'south'].map((value) => ({ value, label: value }));
    const open = (orderId: string) =>
      startBag({
        operations: {
          fetchInitialData: async () => makeInitialData({ cart: makeCart({ orderId, dropoffLocations: lobbies }) }),
        },
      });
    const { actor } = await open('9001');
    actor.send({ type: 'CHANGE_DROPOFF_LOCATION', params: { dropoffLocation: 'south' } });
    actor.send({ type: 'CHANGE_UTENSILS_USAGE', params: { shouldIncludeUtensils: true } });

    const kept = { dropoffLocation: 'south', shouldIncludeUtensils: true };
    expect((await open('9001')).getContext()).toMatchObject(kept);
    expect((await open('9002')).getContext()).toMatchObject({ dropoffLocation: 'north', shouldIncludeUtensils: false });
  });

  it('takes the lobby and the wish for utensils also while it is busy', async () => {
    const { actor, getContext } = await startBag();
    actor.send(events.REWARD);
    actor.send({ type: 'CHANGE_DROPOFF_LOCATION', params: { dropoffLocation: 'south' } });
    actor.send({ type: 'CHANGE_UTENSILS_USAGE', params: { shouldIncludeUtensils: true } });
    expect(getContext()).toMatchObject({ dropoffLocation: 'south', shouldIncludeUtensils: true });
  });

  it('asks for the rewards once more with each START', async () => {
    const { actor, getContext, getRegion } = await startBag();
    const before = getContext().rewardsRequest;

    actor.send(events.START);

    expect(getContext().rewardsRequest).toBe(before + 1);
    expect(getRegion('rewards')).toBe('fetchingRewardsDeferred');
  });
});

describe('quantities', () => {
  const change = { lineItemId: '1', productId: 'small-soup-101', quantity: 3 };

  it('are sent when the topmost dialog has closed', async () => {
    const updateLineItem = jest.fn(async () => makeCart({ quantity: 3 }));
    const { actor, getContext } = await startBag({ operations: { updateLineItem } });
    const onSettled = jest.fn();

    actor.send(events.TIME);
    actor.send({ type: 'CHANGE_LINE_ITEM_QUANTITY', params: { ...change, quantity: 2, onSettled } });
    actor.send({ type: 'CHANGE_LINE_ITEM_QUANTITY', params: { ...change, onSettled } });
    expect(updateLineItem).not.toHaveBeenCalled();
    actor.send(events.PICK_TIME);
    await settle();

    expect(updateLineItem).toHaveBeenCalledTimes(1);
    expect(getContext().cart.lineItems[0]?.quantity).toBe(3);
    expect(onSettled.mock.calls).toEqual([[true], [true]]);
  });

  it('tell the stepper when the cart has not changed', async () => {
    const { actor, getPlace } = await startBag({ operations: { updateLineItem: async () => undefined } });
    const onSettled = jest.fn();

    actor.send({ type: 'CHANGE_LINE_ITEM_QUANTITY', params: { ...change, onSettled } });
    await settle();

    expect(getPlace()).toBe('idle.idle');
    expect(onSettled).toHaveBeenCalledWith(false);
  });

  it('lock the other dishes until two seconds after the last tap', async () => {
    const { actor, getContext } = await startBag();
    const tap = { type: 'START_CHANGING_LINE_ITEM_QUANTITY', params: { lineItemId: '1' } } as const;

    actor.send(tap);
    await settle(1500);
    actor.send(tap);
    await settle(1999);
    expect(getContext().lineItemIdsBeingUpdated).toContain('1');
    await settle(1);

    expect(getContext().lineItemIdsBeingUpdated).toEqual([]);
  });
});

it('rewards without an answer lock the bag only for a moment, and are still taken when they come', async () => {
  const reward: BagRewardEntry = {
    __typename: 'PointsReward',
    id: 'side',
    name: 'Free Side',
    points: 500,
    redeemable: true,
    assetUrl: null,
  };
  const fetchRewards = async () => {
    await new Promise((resolve) => setTimeout(resolve, 6000));
    return { rewards: [reward] };
  };
  const { actor, getContext } = await startBag({ operations: { fetchRewards } });
  const checkIfLocked = () => getOrderingFlags(actor.getSnapshot()).isPerformingBagAction;
  actor.send({ type: 'ASSIGN_REWARDS', data: { rewards: [reward, { ...reward, id: 'tea' }] } });

  actor.send({ type: 'REFETCH_REWARDS' });
  expect(checkIfLocked()).toBe(true);
  await settle(3000);
  expect(checkIfLocked()).toBe(false);
  await settle(3000);

  expect(getContext().rewards).toEqual([reward]);
});

it('an extra is added to the bag once, also while a dialog is open', async () => {
  const addUpsellToBag = jest.fn(async () => ({}));
  const { actor, getPlace } = await startBag({ operations: { addUpsellToBag } });

  actor.send(events.TIME);
  actor.send(events.EXTRA);
  actor.send(events.EXTRA);
  expect(addUpsellToBag).not.toHaveBeenCalled();
  actor.send(events.PICK_TIME);
  await settle();

  expect(addUpsellToBag).toHaveBeenCalledTimes(1);
  expect(getPlace()).toBe('idle.idle');
});

describe('the polled cart', () => {
  const input = { bagCartPollingInterval: 30_000 };

  it('keeps the times on offer', async () => {
    const data = makeInitialData({ cart: makeCart({ wantedTimes: [noon] }) });
    const fetchBagCartPolling = async () => ({ cart: makeCart({ quantity: 4 }) });
    const { actor, getContext } = await startBag({
      operations: { fetchInitialData: async () => data, fetchBagCartPolling },
      input,
    });

    actor.send({ type: 'START_CART_POLLING' });
    await settle();

    expect(getContext().cart).toMatchObject({ wantedTimes: [noon], lineItems: [{ quantity: 4 }, {}] });
  });

  it.each(['CHECKOUT', 'PLACE'] as const)('has its own tip, and changes no sum that shows at %s', async (agreement) => {
    const withSubtotal = (subtotal: number) => makeCart({ ledger: makeLedger({ subtotal }), maxTipAmount: subtotal });
    const data = makeInitialData({ cart: withSubtotal(2000), availableTips: [18], selectedTip: 360 });
    let subtotal = 1000;
    const { actor, getContext } = await startBag({
      operations: {
        fetchInitialData: async () => data,
        fetchBagCartPolling: async () => ({ cart: withSubtotal(subtotal) }),
      },
      input,
    });

    actor.send({ type: 'START_CART_POLLING' });
    await settle();
    expect(getContext()).toMatchObject({ cart: { maxTipAmount: 1000 }, selectedTip: 180 });

    subtotal = 5000;
    actor.send(events[agreement]);
    actor.send({ type: 'START_CART_POLLING' });
    await settle();
    expect(getContext()).toMatchObject({ cart: { maxTipAmount: 1000 }, selectedTip: 180 });
  });

  it('does not restore the bag from before a change', async () => {
    let answer = (_: { cart: ReturnType<typeof makeCart> }) => {};
    const fetchBagCartPolling = () =>
      new Promise<{ cart: ReturnType<typeof makeCart> }>((resolve) => {
        answer = resolve;
      });
    const updateLineItem = async () => makeCart({ quantity: 3 });
    const operations = { fetchBagCartPolling, updateLineItem };
    const { actor, getContext } = await startBag({ operations, input, isLoggedIn: false });

    actor.send({ type: 'START_CART_POLLING' });
    actor.send({
      type: 'CHANGE_LINE_ITEM_QUANTITY',
      params: { lineItemId: '1', productId: 'small-soup-101', quantity: 3 },
    });
    await settle();
    answer({ cart: makeCart({ quantity: 1 }) });
    await settle();

    expect(getContext().cart.lineItems[0]?.quantity).toBe(3);
  });

  it.each([undefined, new Error('offline')])('changes nothing when it could not be read: %s', async (failure) => {
    const fetchBagCartPolling = async () => (failure ? Promise.reject(failure) : {});
    const { actor, getContext, getRegion } = await startBag({ operations: { fetchBagCartPolling }, input });

    actor.send({ type: 'START_CART_POLLING' });
    await settle();

    expect(getContext().cart.lineItems).toHaveLength(2);
    expect(getRegion('bagCartPolling')).toBe('waiting');
  });
});

describe('a bag that another window has changed', () => {
  const door = { type: DeliveryPreferenceType.Door, notes: 'Ring twice' };
  const open = async (cart: ReturnType<typeof makeCart>) => {
    const fetchInitialData = async () => makeInitialData({ cart: makeCart({ wantedTimes: [noon, evening] }) });
    const fetchBagCartPolling = async () => ({ cart });
    const bag = await startBag({ operations: { fetchInitialData, fetchBagCartPolling } });
    const readAgain = () => {
      bag.actor.send({ type: 'READ_CART_AGAIN' });
      return settle();
    };
    return { ...bag, readAgain };
  };

  it('is shown with those changes, and keeps the choices of this window', async () => {
    const { actor, getContext, getPlace, readAgain } = await open(makeCart({ quantity: 4 }));
    for (const name of ['TIME', 'PICK_TIME', 'PICK_DELIVERY'] as const) actor.send(events[name]);

    await readAgain();

    expect(getPlace()).toBe('idle.idle');
    expect(getContext()).toMatchObject({
      cart: { wantedTimes: [noon, evening], deliveryPreferences: door, lineItems: [{ quantity: 4 }, {}] },
      wantedTime: evening,
    });
  });

  it('does not change below a dialog, nor while the guest changes a quantity', async () => {
    const { actor, getContext, getPlace, readAgain } = await open(makeCart({ quantity: 4 }));
    actor.send(events.CHECKOUT);
    await readAgain();
    expect(getPlace()).toBe('idle.checkoutLedger');
    actor.send(events.CANCEL);
    actor.send({ type: 'START_CHANGING_LINE_ITEM_QUANTITY', params: { lineItemId: '1' } });
    await readAgain();

    expect(getContext().cart.lineItems[0]?.quantity).toBe(1);
  });

  it.each([
    ['is loaded anew when it is another order', { orderId: '9002' }, 2],
    ['is loaded anew when it goes elsewhere', { restaurantId: '102' }, 2],
    ['is left alone when nothing has changed', {}, 1],
  ])('%s', async (_, changes, loads) => {
    const { operations, readAgain } = await open(makeCart(changes));

    await readAgain();

    expect(operations.fetchInitialData).toHaveBeenCalledTimes(loads);
    expect(operations.fetchRewards).not.toHaveBeenCalled();
  });
});

const extra = { id: 'tea', name: 'Tea', cost: 300, channelCost: 300, imageUrl: '', outOfStock: false, menuId: '1' };
const elsewhere = makeCart({ orderId: '9002', restaurantId: '102', restaurantSlug: 'gramercy' });
const more = { lineItemId: '1', productId: 'small-soup-101', quantity: 3 };

it.each<[string, readonly OrderingMachineEvent[], Partial<OrderingOperations>]>([
  ['an extra', [events.EXTRA], { addUpsellToBag: async () => ({ cart: elsewhere }) }],
  ['an extra before checkout', [events.CHECKOUT, events.EXTRA], { addUpsellToBag: async () => ({ cart: elsewhere }) }],
  ['a quantity', [{ type: 'CHANGE_LINE_ITEM_QUANTITY', params: more }], { updateLineItem: async () => elsewhere }],
  ['a reward', [events.REWARD], { applyReward: async () => ({ cart: elsewhere }) }],
  ['a removed reward', [events.NO_REWARD], { removeReward: async () => ({ cart: elsewhere }) }],
  ['polling', [{ type: 'START_CART_POLLING' }], { fetchBagCartPolling: async () => ({ cart: elsewhere }) }],
  [
    'new times',
    [{ type: 'START_WANTED_TIMES_POLLING' }],
    {
      fetchWantedTimes: async () => ({ orderId: '9002', wantedTimes: [evening] }),
      fetchBagCartPolling: async () => ({ cart: elsewhere }),
    },
  ],
])(
  'a bag that has become another order is loaded anew, with all that belongs to it: after %s',
  async (_, steps, operations) => {
    const lobby = { value: 'north', label: 'north' };
    const fetchInitialData = jest
      .fn(async () => makeInitialData({ cart: { ...elsewhere, wantedTimes: [later], dropoffLocations: [lobby] } }))
      .mockResolvedValueOnce(makeInitialData({ cart: makeCart({ wantedTimes: [noon] }), upsellItems: [extra] }));
    const { actor, getContext, getPlace } = await startBag({
      operations: { ...operations, fetchInitialData },
      input: { bagCartPollingInterval: 30_000, placementVariation: 'bag-to-checkout-modal' },
    });

    for (const event of steps) actor.send(event);
    // Another extra from the old menu would empty the new bag.
    if (steps.includes(events.EXTRA)) {
      actor.send({ type: 'ADD_UPSELL_TO_BAG', params: { productId: 'bread', productName: 'Bread' } });
    }
    await settle();

    expect(fetchInitialData).toHaveBeenCalledTimes(2);
    expect(getPlace()).toBe('idle.idle');
    expect(getContext()).toMatchObject({
      orderId: '9002',
      wantedTime: later,
      dropoffLocation: 'north',
      upsellItems: [],
      upsellRequests: [],
      lineItemIdsBeingUpdated: [],
    });
  },
);

it.each(['START_CART_POLLING', 'READ_CART_AGAIN'] as const)('a bag that is being paid stays: at %s', async (type) => {
  const { actor, operations } = await startBag({
    operations: { fetchBagCartPolling: async () => ({ cart: elsewhere }) },
    input: { bagCartPollingInterval: 30_000 },
    isPaying: true,
  });
  actor.send({ type });
  await settle();
  expect(operations.fetchBagCartPolling).toHaveBeenCalledTimes(1);
  expect(operations.fetchInitialData).toHaveBeenCalledTimes(1);
});

describe('times', () => {
  const withTimes = (...wantedTimes: (typeof noon)[]) => ({
    fetchInitialData: async () => makeInitialData({ cart: makeCart({ wantedTimes }) }),
  });

  it('are polled again when there was no answer', async () => {
    const fetchWantedTimes = jest
      .fn(async () => ({ wantedTimes: [evening] }))
      .mockResolvedValueOnce({ wantedTimes: [] });
    const { getContext } = await startBag({ operations: { ...withTimes(noon), fetchWantedTimes } });

    await settle(60_000);
    expect(getContext().wantedTime).toEqual(noon);
    await settle(60_000);

    expect(fetchWantedTimes).toHaveBeenCalledTimes(2);
    expect(getContext()).toMatchObject({ wantedTime: evening, isWantedTimeAsap: true });
  });

  it('that were picked survive a refresh and a START', async () => {
    const fetchWantedTimes = async () => ({ wantedTimes: [later, evening] });
    const operations = { ...withTimes(noon, evening), fetchWantedTimes };
    const { actor, getContext } = await startBag({ operations });

    actor.send(events.TIME);
    actor.send(events.PICK_TIME);
    await settle(60_000);
    expect(getContext().wantedTime).toEqual(evening);
    actor.send(events.START);
    await settle();

    expect(getContext()).toMatchObject({ wantedTime: evening, isWantedTimeAsap: false });
  });

  it.each([
    ['has just passed', '2026-03-04T21:30:00-05:00', [tomorrow], evening],
    ['passed hours ago', '2026-03-04T21:31:00-05:00', [tomorrow], tomorrow],
    ['passed a week ago', '2026-03-11T12:00:00-04:00', [at('11 12:20'), at('11 12:35')], at('11 12:20')],
    ['is on offer', '2026-03-05T09:00:00-05:00', [noon, evening], evening],
  ])('that were picked give way only long after they have passed: one that %s', async (_, now, offered, time) => {
    const cart = makeCart({ wantedTimes: [noon, evening], utcOffset: -5 });
    const { actor, getContext } = await startBag({
      operations: {
        fetchInitialData: async () => makeInitialData({ cart }),
        fetchWantedTimes: async () => ({ wantedTimes: offered }),
      },
    });
    for (const name of ['TIME', 'PICK_TIME'] as const) actor.send(events[name]);
    jest.setSystemTime(new Date(now));
    actor.send({ type: 'START_WANTED_TIMES_POLLING' });
    await settle();
    expect(getContext()).toMatchObject({ wantedTime: time, isWantedTimeAsap: time !== evening });
  });

  const midnight = at('04 23:50');
  it.each([
    ['at night', '2026-03-04T23:00:00-05:00', evening, tomorrow, evening],
    ['after midnight', '2026-03-05T00:10:00-05:00', midnight, tomorrow, midnight],
    ['within the day', '2026-03-04T18:35:00-05:00', evening, later, later],
  ])('change their day only where the guest sees it, not in an open checkout: %s', async (_, now, soon, next, kept) => {
    const cart = makeCart({ wantedTimes: [soon], utcOffset: -5 });
    const { actor, getContext } = await startBag({
      operations: {
        fetchInitialData: async () => makeInitialData({ cart }),
        fetchWantedTimes: async () => ({ wantedTimes: [next] }),
      },
    });
    actor.send(events.CHECKOUT);
    jest.setSystemTime(new Date(now));
    actor.send({ type: 'START_WANTED_TIMES_POLLING' });
    await settle();
    expect(getContext().wantedTime).toEqual(kept);
    actor.send(events.CANCEL);
    expect(getContext()).toMatchObject({ wantedTime: next, isWantedTimeAsap: true });
  });

  it('stay on the day that the guest has read', async () => {
    const fetchWantedTimes = async () => ({ wantedTimes: [noon, tomorrow] });
    const { getContext } = await startBag({ operations: { ...withTimes(tomorrow), fetchWantedTimes } });

    await settle(60_000);

    expect(getContext()).toMatchObject({ cart: { wantedTimes: [noon, tomorrow] }, wantedTime: tomorrow });
  });

  it.each(['TIME', 'DELIVERY'] as const)('can only be changed by a customer: %s', async (event) => {
    const { actor, getPlace, effects } = await startBag({ isLoggedIn: false });

    actor.send(events[event]);

    expect(getPlace()).toBe('idle.idle');
    expect(effects).toEqual(['requestLogin']);
  });

  it.each([
    { offered: [noon, evening, later], next: later, isWantedTimeAsap: false, place: 'idle.timeslotAdjustedNotice' },
    { offered: [evening, later], next: later, isWantedTimeAsap: true, place: 'idle.timeslotAdjustedNotice' },
    { offered: [noon, evening], next: noon, isWantedTimeAsap: true, place: 'idle.timeslotAdjustedNotice' },
    { offered: [evening, tomorrow], next: evening, isWantedTimeAsap: false, place: 'idle.nextDayOrderNotice' },
    { offered: [evening], next: evening, isWantedTimeAsap: false, place: 'idle.nextDayOrderNotice' },
  ])('move on from a refused 18:30 among $offered', async ({ offered, next, isWantedTimeAsap, place }) => {
    const submitOrder = async () => ({ success: false, isTimeslotUnavailable: true });
    const { actor, getContext, getPlace } = await startBag({ operations: { ...withTimes(...offered), submitOrder } });
    actor.send(events.TIME);
    actor.send(events.PICK_TIME);

    actor.send(events.SUBMIT);
    await settle(100);

    expect(getPlace()).toBe(place);
    expect(getContext()).toMatchObject({
      wantedTime: next,
      isWantedTimeAsap,
      previousWantedTime: evening,
      purchaseAttempt: 1,
    });
    expect(getContext().cart.wantedTimes).not.toContainEqual(evening);

    actor.send(events.START);
    await settle();
    expect(getContext().wantedTime).toEqual(next);
  });

  it.each([
    { offered: [noon, tomorrow, laterTomorrow], next: laterTomorrow, place: 'idle.timeslotAdjustedNotice' },
    { offered: [noon, tomorrow], next: tomorrow, place: 'idle.nextDayOrderNotice' },
  ])('do not bring an order for tomorrow to today when that time is refused: among $offered', async (row) => {
    const submitOrder = async () => ({ success: false, isTimeslotUnavailable: true });
    const operations = { ...withTimes(...row.offered), submitOrder };
    const { actor, getContext, getPlace } = await startBag({ operations });
    for (const name of ['TIME', 'PICK_TOMORROW', 'SUBMIT'] as const) actor.send(events[name]);
    await settle(100);

    expect(getPlace()).toBe(row.place);
    expect(getContext()).toMatchObject({ wantedTime: row.next, previousWantedTime: tomorrow });
  });
});

describe('money', () => {
  const fifteenPercent = makeInitialData({ selectedTip: 300, availableTips: [15, 18, 0, 'CUSTOM'] });
  const smallerCart = makeCart({ ledger: makeLedger({ subtotal: 2000, discountsTotal: 1000 }) });
  const fetchInitialData = async () => fifteenPercent;

  it.each<[EventName, object]>([
    ['REWARD', { applyReward: async () => ({ cart: smallerCart }) }],
    ['NO_REWARD', { removeReward: async () => ({ cart: smallerCart }) }],
    ['EXTRA', { addUpsellToBag: async () => ({ cart: smallerCart }) }],
  ])('the tip keeps its percentage after %s', async (name, operations) => {
    const { actor, getContext, getRegion } = await startBag({ operations: { fetchInitialData, ...operations } });

    actor.send(events[name]);
    await settle();

    expect(getContext()).toMatchObject({ selectedTip: 150, cart: smallerCart });
    expect(getRegion('rewards')).toBe('fetchingRewards');
  });

  it('a refused reward does not change the bag, and the guest sees the reason', async () => {
    const applyReward = async () => ({ error: 'Only on Mondays.', isRewardMissingSku: false });
    const { actor, getContext, getPlace } = await startBag({ operations: { fetchInitialData, applyReward } });

    actor.send(events.REWARD);
    await settle();

    expect(getPlace()).toBe('idle.showingRewardWarning');
    expect(getContext()).toMatchObject({ rewardError: 'Only on Mondays.', selectedTip: 300 });
    expect(getContext().rewardIdBeingUpdated).toBeUndefined();
  });

  const giftCard = ['CHECKOUT', 'METHOD', 'GIFT_CARD', 'REDEEM'] as const;
  it.each<[string, readonly EventName[], object | undefined, string]>([
    ['a gift card', giftCard, { giftCardBalance: 2500, availableCredit: 2000 }, 'idle.checkoutLedger'],
    ['a gift card of unknown value', giftCard, { giftCardBalance: 2500 }, 'loading.preparingCheckout'],
    ['a gift card that got lost', giftCard, {}, 'loading.preparingCheckout'],
    ['a refused gift card', giftCard, undefined, 'idle.checkoutLedger'],
    ['a code', ['CODE'], { success: true, availableCredit: 2000 }, 'idle.checkoutLedger'],
    ['a code of unknown value', ['CODE'], { success: true }, 'loading.preparingCheckout'],
    ['a code that got lost', ['CODE'], { success: false, isUnknown: true }, 'loading.preparingCheckout'],
    ['a refused code', ['CODE'], { success: false }, 'idle.checkoutLedger'],
  ])('the checkout asks for the credit unless it is known: after %s', async (_, steps, outcome, place) => {
    const answer = async () => outcome as never;
    const { actor, getPlace } = await startBag({ operations: { applyGiftCard: answer, applyPromoCode: answer } });
    for (const name of steps) actor.send(events[name]);
    await settle();
    actor.send(events.CANCEL);
    actor.send(events.CHECKOUT);
    expect(getPlace()).toBe(place);
  });
});

it.each([
  ['takes', '2001', 'Ring twice'],
  ['leaves out', '2002', ''],
])('%s delivery preferences that were saved for the address %s', async (_, addressId, notes) => {
  const data = makeInitialData({ cart: makeCart({ addressId: '2001' }) });
  const { actor, getContext } = await startBag({ operations: { fetchInitialData: async () => data } });
  actor.send({ ...events.PICK_DELIVERY, params: { ...events.PICK_DELIVERY.params, addressId } });
  expect(getContext().cart.deliveryPreferences.notes).toBe(notes);
});

describe('a credit that changes late', () => {
  const event = { type: 'CREDIT_CHANGED', params: { availableCredit: 2500 } } as const;

  it.each<[EventName, 'fetchInitialData' | 'fetchPaymentData']>([
    ['START', 'fetchInitialData'],
    ['CHECKOUT', 'fetchPaymentData'],
  ])('is not replaced by an older answer: after %s', async (name, operation) => {
    const fetchInitialData = async () => makeInitialData({ payment: undefined });
    const { actor, operations } = await startBag({ operations: { fetchInitialData } });
    actor.send(events[name]);
    operations[operation].mockClear();
    actor.send(event);
    expect(operations[operation]).toHaveBeenCalledTimes(1);
  });

  it('does not change the sum that is being paid, but the next one', async () => {
    const { actor, getContext, getPlace } = await startBag();
    actor.send(events.PLACE);
    actor.send(event);
    expect(getContext().availableCredit).toBe(0);
    actor.send(events.CANCEL);
    actor.send(events.CHECKOUT);
    expect(getPlace()).toBe('loading.preparingCheckout');
  });
});

it('reads the rewards again when they may have changed during a read', async () => {
  const { actor, operations, getContext } = await startBag();
  actor.send({ type: 'REFETCH_REWARDS' });
  actor.send({ type: 'REFETCH_REWARDS' });
  expect(operations.fetchRewards).toHaveBeenCalledTimes(2);

  // While the first read takes long, the guest may already be in the checkout, which must stay open.
  actor.send(events.START);
  await settle(3000);
  const before = getContext().rewardsRequest;
  actor.send({ type: 'REFETCH_REWARDS' });
  expect(getContext().rewardsRequest).toBe(before + 1);
  expect(getOrderingFlags(actor.getSnapshot()).isFetchingInitialData).toBe(false);
});

describe('extras before checkout', () => {
  const fetchInitialData = async () => makeInitialData({ upsellItems: [extra] });

  it.each([
    { placementVariation: 'bag-to-checkout-modal', places: ['idle.upsellInterstitial.idle', 'idle.checkoutLedger'] },
    { placementVariation: 'bag-rail-above', places: ['idle.checkoutLedger', 'idle.checkoutLedger'] },
  ])('are offered at most once: $placementVariation', async ({ placementVariation, places: [first, second] }) => {
    const { actor, getPlace } = await startBag({ operations: { fetchInitialData }, input: { placementVariation } });

    actor.send(events.CHECKOUT);
    expect(getPlace()).toBe(first);
    actor.send(events.CANCEL);
    actor.send(events.CHECKOUT);

    expect(getPlace()).toBe(second);
  });

  it('give way to the bag when the last one has been added', async () => {
    const [bowl] = makeCart().lineItems;
    if (!bowl) throw new Error('There is no dish.');
    const cart = makeCart({ lineItems: [{ ...bowl, product: { ...bowl.product, id: 'tea' } }] });
    const operations = { fetchInitialData, addUpsellToBag: async () => ({ cart }) };
    const input = { placementVariation: 'bag-to-checkout-modal' };
    const { actor, getPlace, getContext } = await startBag({ operations, input });

    actor.send(events.CHECKOUT);
    actor.send(events.EXTRA);
    expect(getContext().lineItemIdsBeingUpdated).toEqual(['tea']);
    await settle();

    expect(getPlace()).toBe('idle.idle');
    expect(getContext().lineItemIdsBeingUpdated).toEqual([]);
  });
});

describe('ordering', () => {
  const postOrderSteps = [
    'handlePostOrderPurchaseModal',
    'handlePostOrderNotifications',
    'handlePostOrderTracking',
    'handlePostOrderHistory',
    'handlePostOrderAppReview',
    'navigatePostOrder',
    'clearLocalStorageOrderId',
  ];

  it('happens once when it is requested twice, and so do the steps after it', async () => {
    const submitOrder = async () => ({ success: true, isTimeslotUnavailable: false, order: { id: '9001' } });
    const { actor, operations, effects, getContext } = await startBag({ operations: { submitOrder } });

    actor.send(events.SUBMIT);
    actor.send(events.SUBMIT);
    await settle();
    expect(getContext().orderId).toBe('9001');
    actor.send(events.START);
    await settle(1500);
    await settle(1500);

    expect(operations.submitOrder).toHaveBeenCalledTimes(1);
    expect(operations.submitOrder).toHaveBeenCalledWith(
      expect.objectContaining({ paymentMethodOrIntentId: '3001', shouldUseCredit: false }),
    );
    expect(effects).toEqual(postOrderSteps);
    expect(getContext().cart.lineItems).toEqual([]);
  });

  it('ends well for a payment whose order can not be read', async () => {
    const fetchStatePostOrder = () => Promise.reject(new Error('Order not found'));
    const { actor, effects, getPlace } = await startBag({ operations: { fetchStatePostOrder } });

    actor.send(events.PAID);
    await settle(1500);
    expect(effects).toEqual(postOrderSteps);
    actor.send(events.START);

    expect(getPlace()).toBe('loading.fetchingInitialData');
  });

  it('starts the payment only when the time to cancel is over', async () => {
    const { actor, getPlace } = await startBag();
    const confirmStripe = jest.fn(async () => {});
    actor.send({ type: 'SET_CONFIRM_STRIPE', params: { confirmStripe } });

    actor.send(events.PLACE);
    await settle(4999);
    actor.send(events.CANCEL);
    await settle(5000);
    expect(confirmStripe).not.toHaveBeenCalled();
    actor.send(events.PLACE);
    await settle(5000);

    expect(confirmStripe).toHaveBeenCalledTimes(1);
    expect(getPlace()).toBe('loading.confirmingStripe');
  });

  it.each([{ success: false, isTimeslotUnavailable: false }, new Error('bug')])(
    'counts a failure, and returns to the bag',
    async (outcome) => {
      const submitOrder = async () => (outcome instanceof Error ? Promise.reject(outcome) : outcome);
      const { actor, getContext, getPlace } = await startBag({ operations: { submitOrder } });

      actor.send(events.SUBMIT);
      await settle();

      expect(getPlace()).toBe('idle.idle');
      expect(getContext().purchaseAttempt).toBe(1);
    },
  );
});

it('does not take a failed list of rewards for an empty one, also when a dialog closes', async () => {
  const { actor, getContext } = await startBag();
  actor.send({ type: 'ASSIGN_REWARDS', data: { rewards: [] } });
  expect(getContext().areRewardsKnown).toBe(true);

  jest.spyOn(console, 'error').mockImplementation();
  actor.send({ type: 'REWARDS_FETCH_ERROR' });
  actor.send(events.CANCEL);
  expect(getContext().areRewardsKnown).toBe(false);
});

it('drops the pending requests of other regions when an event concerns the whole bag', async () => {
  const { actor, getRegion } = await startBag();
  actor.send({ type: 'REFETCH_REWARDS' });
  actor.send({ type: 'STOP_WANTED_TIMES_POLLING' });
  expect([getRegion('rewards'), getRegion('wantedTimes')]).toEqual(['fetchingRewards', 'unfocused']);

  actor.send(events.CANCEL);

  expect([getRegion('rewards'), getRegion('wantedTimes')]).toEqual(['idle', 'waiting']);
});
