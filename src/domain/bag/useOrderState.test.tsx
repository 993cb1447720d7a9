import { act, waitFor } from '@testing-library/react';
import type { DocumentNode } from 'graphql';

import { CartDocument } from '@/order-api/documents/Cart.generated';

import { ingredients } from '../../../sandbox/orders/testApi';
import { openBag } from './testing/openBag';

const mockRouter = { navigate: jest.fn(), dismissTo: jest.fn() };
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  useLocalSearchParams: () => ({}),
  useIsFocused: () => true,
  useNavigation: () => ({ isFocused: () => true }),
}));

let mockIsLoggedIn = false;
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => mockIsLoggedIn,
}));

let mockPollingInterval: number;
jest.mock('@/domain/flags/useFeatureFlag', () => {
  const { featureFlagDefaults } = jest.requireActual('@/domain/flags/featureFlagDefaults');
  return {
    useFeatureFlag: (key: string) =>
      key === 'DEZO-5406-order-cart-polling-interval' ? mockPollingInterval : featureFlagDefaults[key],
  };
});

beforeEach(() => {
  mockIsLoggedIn = false;
  mockPollingInterval = -1;
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation();
});

afterEach(() => jest.useRealTimers());

async function openFullBag(customer?: string) {
  mockIsLoggedIn = customer !== undefined;
  const opened = await openBag({ customer });
  await opened.start();
  const [lineItem] = opened.bag.current.cart.lineItems;
  if (!lineItem) throw new Error('The bag is empty.');
  const setQuantity = (quantity: number) =>
    act(() =>
      opened.bag.current.changeLineItemQuantity({
        lineItemId: lineItem.id,
        productId: lineItem.product.id,
        quantity,
      }),
    );
  return { ...opened, lineItem, setQuantity, readQuantity: () => opened.bag.current.cart.lineItems[0]?.quantity };
}

it("changes a dish's quantity, and nothing else about it", async () => {
  const { setQuantity, readQuantity, bag } = await openFullBag();

  expect(await setQuantity(3)).toBe(true);
  const { lineItems } = bag.current.cart;
  expect(lineItems).toMatchObject([{ quantity: 3, addedIngredients: [], removedIngredients: [{ name: 'Radish' }] }]);

  expect(await setQuantity(999)).toBe(false);
  expect(readQuantity()).toBe(3);
  expect(bag.current.notices).toEqual([expect.stringContaining('at most')]);

  expect(await setQuantity(0)).toBe(true);
  expect(bag.current).toMatchObject({ isBagEmpty: true, isBagValid: false, total: 0 });
});

const fieldErrors = [{ field: 'quantity', message: 'Too many.' }];

it.each([
  ['ValidationError', { message: 'Try another quantity.', fieldErrors }, 'Try another quantity.'],
  ['ValidationError', { message: '', fieldErrors }, 'Too many.'],
  ['MaxModificationsExceeded', { message: 'Too much cheese.' }, 'Too much cheese.'],
  ['UnauthorizedOrderModification', { message: 'June has ordered already.' }, 'June has ordered already.'],
  ['OrderLocked', { message: '' }, 'Something went wrong, try again in a few moments...'],
])('shows why a dish has not changed: %s with %j', async (__typename, fields, text) => {
  const { rules, setQuantity, bag } = await openFullBag();
  rules.add({ operation: 'UpdateLineItem', member: { __typename, ...fields } });
  expect(await setQuantity(2)).toBe(false);
  expect(bag.current.stack).toMatchObject([{ text, palette: 'caution' }]);
});

describe('when the bag was changed in another window', () => {
  it('keeps out an ingredient that was removed there', async () => {
    const { sandbox, lineItem, setQuantity, bag } = await openFullBag();
    expect(await setQuantity(3)).toBe(true);
    const edit = 'mutation ($input: EditLineItemInCartInput!) { editLineItemInCart(input: $input) { __typename } }';
    const dish = { lineItemId: lineItem.id, productId: 'north-pier-101', quantity: 1 };
    const changes = { additions: [], substitutions: [], mixedDressingDetails: [] };
    await sandbox.ask(edit, { input: { ...dish, ...changes, removals: ingredients('radish', 'toasted-sesame') } });

    expect(await setQuantity(2)).toBe(true);
    expect(bag.current.cart.lineItems).toMatchObject([
      { removedIngredients: [{ name: 'Radish' }, { name: 'Toasted Sesame' }] },
    ]);
  });

  it('no longer shows a dish that is gone', async () => {
    const { sandbox, lineItem, setQuantity, bag } = await openFullBag();
    const remove = 'mutation ($input: RemoveFromCartInput!) { removeFromCart(input: $input) { __typename } }';
    await sandbox.ask(remove, { input: { lineItemId: lineItem.id } });

    expect(await setQuantity(2)).toBe(false);
    expect(bag.current.notices).toEqual(['This dish is no longer in your bag.']);
    expect(bag.current.cart.lineItems).toEqual([]);
  });

  it('adds no extra that would empty a bag from elsewhere', async () => {
    const { sandbox, bag, names } = await openFullBag();
    await sandbox.addDish('copper-kettle-102');

    act(() => bag.current.addUpsell({ productId: 'cloudy-lemonade-101', productName: 'Lemonade' }));
    await waitFor(() => expect(bag.current.cart.restaurantId).toBe('102'));
    expect(bag.current.cart.lineItems).toMatchObject([{ product: { name: 'Copper Kettle' } }]);
    expect(names()).not.toContain('AddUpsellToBag');
    expect(bag.current.notices).toEqual([expect.stringContaining('your bag is for pickup at Gramercy')]);
  });
});

it('treats a change as done when only its answer got lost', async () => {
  const { answers, answer, setQuantity, readQuantity } = await openFullBag();
  const { UpdateLineItemDocument } = jest.requireActual('./BagCart.generated');
  answers.UpdateLineItem = async (request) => {
    await answer(UpdateLineItemDocument)(request);
    return new Error('offline');
  };

  expect(await setQuantity(2)).toBe(true);
  expect(readQuantity()).toBe(2);
});

it('sends the last choice even while the bag is closing', async () => {
  const { bag, unmount, lineItem, sandbox } = await openFullBag();
  const { changeLineItemQuantity, addUpsell } = bag.current;

  // An open dialog delays this one.
  act(() => bag.current.showLoyaltyInfo());
  act(() => addUpsell({ productId: 'blistered-broccoli-101', productName: 'Broccoli' }));
  unmount();
  changeLineItemQuantity({ lineItemId: lineItem.id, productId: lineItem.product.id, quantity: 2 });
  addUpsell({ productId: 'cloudy-lemonade-101', productName: 'Lemonade', quantity: 3 });

  await waitFor(async () =>
    expect((await sandbox.cart())?.lineItems).toMatchObject([{ quantity: 2 }, { quantity: 1 }, { quantity: 3 }]),
  );
});

it('shows that it could not be loaded, and can be loaded again', async () => {
  const { answers, bag, start } = await openBag({ isFull: false });
  const { BagCart } = answers;
  answers.BagCart = new Error('offline');
  await start();
  expect(bag.current).toMatchObject({ hasFailedToLoadBag: true, isBagEmpty: false });
  expect(bag.current.notices).toEqual([expect.stringContaining('could not load your bag')]);

  if (BagCart) answers.BagCart = BagCart;
  await start();
  expect(bag.current).toMatchObject({ hasFailedToLoadBag: false, isBagEmpty: true, notices: [] });
});

it('opens an empty bag where an error tells that there is no cart', async () => {
  const { bag, rules, start } = await openBag({ isFull: false });
  rules.answersOtherwise = true;
  await start();
  expect(bag.current).toMatchObject({ hasFailedToLoadBag: false, isBagEmpty: true, notices: [] });
});

it('shows and changes a bag without a picture that failed to load, but not a bag that failed itself', async () => {
  const { answers, answer, bag, start, sandbox } = await openBag();
  const { BagCartDocument } = jest.requireActual('./BagCart.generated');
  const path = ['cart', 'lineItems', 0, 'product', 'asset'];
  const failPicture = (document: DocumentNode) => async (request: Parameters<ReturnType<typeof answer>>[0]) => {
    const { data } = JSON.parse(JSON.stringify(await answer(document)(request)));
    data.cart.lineItems[0].product.asset = null;
    return { data, errors: [{ message: 'Broken', path }] };
  };
  answers.BagCart = { data: { cart: null }, errors: [{ message: 'Broken', path }] };
  await start();
  expect(bag.current).toMatchObject({ hasFailedToLoadBag: true, isBagEmpty: false });

  Object.assign(answers, { BagCart: failPicture(BagCartDocument), Cart: failPicture(CartDocument) });
  await start();
  const [{ id: lineItemId, product } = { id: '', product: { id: '' } }] = bag.current.cart.lineItems;
  await act(() => bag.current.changeLineItemQuantity({ lineItemId, productId: product.id, quantity: 2 }));
  expect((await sandbox.cart())?.lineItems).toMatchObject([{ quantity: 2 }]);
});

it('polls its cart with pauses when the flag for that is switched on while the bag is open', async () => {
  const { bag, names } = await openFullBag();
  jest.useFakeTimers();
  mockPollingInterval = 5000;
  // The bag reads the flag when it is drawn anew.
  act(() => bag.current.changePromoCode('PEAS'));
  act(() => bag.current.startBagCartPolling());
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  expect(names().filter((name) => name === 'BagCartPolling')).toHaveLength(3);
});

describe('for a customer', () => {
  it('opens as soon as the API works again, although the first request is still stuck', async () => {
    mockIsLoggedIn = true;
    const { answers, bag, start } = await openBag({ customer: 'regular' });
    const { BagCart } = answers;
    answers.BagCart = () => new Promise(() => {});
    act(() => bag.current.startOrdering());

    Object.assign(answers, { BagCart });
    await start();
    expect(bag.current).toMatchObject({ hasFailedToLoadBag: false, isBagEmpty: false });
  });

  it.each([
    ['never answers', () => new Promise<object>(() => {})],
    ['fails', new Error('offline')],
  ])('opens although all other data %s, and makes only the checkout wait', async (_, silence) => {
    jest.useFakeTimers();
    jest.spyOn(console, 'error').mockImplementation();
    mockIsLoggedIn = true;
    const { answers, bag, requests } = await openBag({ customer: 'regular' });
    const before = { ...answers };
    for (const name of Object.keys(before)) if (name !== 'BagCart') answers[name] = silence;
    act(() => bag.current.startOrdering());
    await act(() => jest.advanceTimersByTimeAsync(4000));
    expect(bag.current).toMatchObject({ isBagValid: true, isPerformingBagAction: false });

    act(() => bag.current.requestCheckoutLedger());
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(bag.current.isShowingCheckoutLedger).toBe(false);
    Object.assign(answers, before);
    act(() => bag.current.cancelRequest());
    act(() => bag.current.requestCheckoutLedger());
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(bag.current).toMatchObject({ isShowingCheckoutLedger: true, availableCredit: 650 });
    expect(bag.current.notices).not.toContainEqual(expect.stringContaining('open the checkout'));
    expect(requests.filter(({ name }) => name === 'BagCart')).toHaveLength(1);
  });

  it('has its rewards after each opening, also when they have not changed', async () => {
    const { bag, start } = await openFullBag('regular');
    const { rewards } = bag.current;
    expect(rewards.length).toBeGreaterThan(0);

    await start();

    expect(bag.current.rewards).toEqual(rewards);
  });

  it('keeps its rewards when they are read again without an answer', async () => {
    const { bag, answers, names } = await openFullBag('regular');
    const { rewards } = bag.current;
    const countReads = () => names().filter((name) => name === 'BagLoyaltyRewardsDeferred').length;
    const reads = countReads();
    answers.BagLoyaltyRewardsDeferred = new Error('offline');
    await act(async () => {
      for (const type of ['offline', 'online']) window.dispatchEvent(new Event(type));
    });
    expect(countReads()).toBe(reads + 1);
    expect(bag.current).toMatchObject({ rewards, hasFailedToLoadRewards: false });
  });

  it('calls neither rewards nor points missing that could not be read', async () => {
    mockIsLoggedIn = true;
    const log = jest.spyOn(console, 'error').mockImplementation();
    const { bag, answers, sandbox, start } = await openBag({ customer: 'regular' });
    const fail = (...path: string[]) => [{ message: 'Broken', path }];
    const freeDrink = { __typename: 'PointsReward', id: '1', name: 'Free Drink', points: 400, redeemable: true };
    const eligiblePointRewards = [{ ...freeDrink, assetUrl: null }];
    const id = (await sandbox.cart())?.id;
    const cart = { __typename: 'Order', id, availableRewards: null, eligiblePointRewards };
    const loyaltyProfile = { __typename: 'LoyaltyProfile', customerId: '1001', points: null, tier: null };
    answers.BagLoyaltyRewardsDeferred = { data: { cart }, errors: fail('cart', 'availableRewards') };
    answers.BagAvailablePoints = { data: { loyaltyProfile }, errors: fail('loyaltyProfile', 'points') };
    await start();
    expect(bag.current).toMatchObject({ hasFailedToLoadRewards: true, availablePoints: undefined });
    log.mockRestore();
  });

  it('applies a reward and takes it off again', async () => {
    const { bag } = await openFullBag('regular');
    const reward = bag.current.rewards.find(({ name }) => name.startsWith('$5 off'));
    const { total } = bag.current;
    expect(reward).toBeDefined();

    act(() => bag.current.applyBagReward(reward?.id ?? ''));
    await waitFor(() => expect(bag.current.appliedRewardId).toBe(reward?.id));
    expect(bag.current.cart.ledger?.discountsTotal).toBe(500);

    act(() => bag.current.removeBagReward(reward?.id ?? ''));
    await waitFor(() => expect(bag.current.appliedRewardId).toBeUndefined());
    expect(bag.current.total).toBe(total);
  });

  it('shows why a reward cannot be used', async () => {
    const { bag } = await openFullBag('regular');
    const reward = bag.current.rewards.find(({ name }) => name === 'Free Side');

    act(() => bag.current.applyBagReward(reward?.id ?? ''));

    await waitFor(() => expect(bag.current.isShowingRewardWarning).toBe(true));
    expect(bag.current).toMatchObject({
      isRewardMissingSku: true,
      rewardError: expect.stringContaining('required item'),
    });
  });

  it('takes over the order that a second phone has begun, when a reward is refused because of it', async () => {
    const { bag, sandbox } = await openFullBag('regular');
    const { orderId } = bag.current.cart;
    await sandbox.addDish('berry-patch-102');

    act(() => bag.current.applyBagReward(bag.current.rewards[0]?.id ?? ''));

    await waitFor(() => expect(bag.current.cart.restaurantSlug).toBe('gramercy'));
    expect(bag.current.cart.orderId).not.toBe(orderId);
    expect(bag.current.isShowingRewardWarning).toBe(false);
  });

  it('calls no reward refused whose answer got lost', async () => {
    const { bag, answers } = await openFullBag('regular');
    answers.applyBagReward = new Error('offline');

    act(() => bag.current.applyBagReward(bag.current.rewards[0]?.id ?? ''));

    await waitFor(() => expect(bag.current.isShowingRewardWarning).toBe(true));
    expect(bag.current.rewardError).toContain('We have not heard back about this reward.');
  });

  it.each([
    ['WELCOME5', 'got lost', new Error('offline'), 'Promo code was successfully redeemed.', undefined],
    ['WELCOME5', 'is an error', { errors: [{ message: 'No' }] }, 'Promo code was successfully redeemed.', undefined],
    ['NOPE', 'got lost', new Error('offline'), undefined, 'We have not heard back about your promo code'],
  ])('finds out whether the code %s was redeemed when the answer %s', async (code, _, lost, notice, rewardError) => {
    const { bag, answers, answer } = await openFullBag('regular');
    const { ApplyPromoCodeDocument } = jest.requireActual('./BagCredits.generated');
    answers.applyPromoCode = async (request) => {
      await answer(ApplyPromoCodeDocument)(request);
      return lost;
    };

    act(() => bag.current.changePromoCode(code));
    act(() => bag.current.applyBagPromoCode(code));
    await waitFor(() => expect(bag.current.isApplyingPromoCode).toBe(false));

    expect(bag.current.promoCode).toBe(notice ? '' : code);
    expect(bag.current.notices).toEqual(notice ? [expect.stringContaining(notice)] : []);
    expect(bag.current.rewardError).toEqual(rewardError && expect.stringContaining(rewardError));
  });

  it.each(['WELCOME5', '7000 2500 1111 2222'])(
    'takes %s for redeemed when a browser sends it twice, but no used code',
    async (code) => {
      const { bag, rules } = await openFullBag('regular');
      rules.add({ operation: 'applyPromoCode', fail: 'sent-twice', times: 1 });
      const apply = async () => {
        act(() => bag.current.applyBagPromoCode(code));
        await waitFor(() => expect(bag.current.isApplyingPromoCode).toBe(false));
      };
      await apply();
      expect(bag.current.notices).toEqual([expect.stringContaining('Promo code was successfully redeemed.')]);
      await apply();
      expect(bag.current.rewardError).toMatch(/already been redeemed|it is invalid/);
    },
  );

  it('calls a used code so, also when credit comes from elsewhere at that moment', async () => {
    const { bag, answers, answer } = await openFullBag('regular');
    const { ApplyPromoCodeDocument } = jest.requireActual('./BagCredits.generated');
    const redeem = (code: string) => answer(ApplyPromoCodeDocument)({ variables: { input: { code } } });
    await redeem('WELCOME5');
    answers.applyPromoCode = async () => {
      await redeem('7000 2500 1111 2222');
      return redeem('WELCOME5');
    };
    act(() => bag.current.applyBagPromoCode('WELCOME5'));
    await waitFor(() => expect(bag.current.rewardError).toContain('already been redeemed'));
  });

  it('takes a reward for removed when a browser sends that twice', async () => {
    const { bag, rules } = await openFullBag('regular');
    act(() => bag.current.applyBagReward('5002'));
    await waitFor(() => expect(bag.current.cart.appliedRewardId).toBe('5002'));
    rules.add({ operation: 'removeBagReward', fail: 'sent-twice' });
    act(() => bag.current.removeBagReward('5002'));
    await waitFor(() => expect(bag.current.cart.appliedRewardId).toBeUndefined());
    expect(bag.current.isShowingRewardWarning).toBe(false);
  });

  it('says why a code is refused, also after the bag was closed, and leaves it in its field', async () => {
    const { bag, reopen } = await openFullBag('regular');
    act(() => bag.current.changePromoCode('NOPE'));
    act(() => bag.current.applyBagPromoCode('NOPE'));
    await waitFor(() => expect(bag.current.rewardError).toContain('it is invalid'));
    expect(bag.current).toMatchObject({ promoCode: 'NOPE', notices: [] });

    act(() => bag.current.cancelRequest());
    act(() => bag.current.applyBagPromoCode('NOPE'));
    reopen();
    await waitFor(() => expect(bag.current.notices).toEqual([expect.stringContaining('it is invalid')]));
  });

  it('treats a code as redeemed when the API knows it from the attempt without an answer', async () => {
    const { bag, answers, answer, reopen, start } = await openFullBag('regular');
    const { ApplyPromoCodeDocument } = jest.requireActual('./BagCredits.generated');
    const before = { ...answers };
    const apply = async () => {
      act(() => bag.current.applyBagPromoCode('WELCOME5'));
      await waitFor(() => expect(bag.current.isApplyingPromoCode).toBe(false));
    };
    answers.BagLoyaltyRewards = new Error('offline');
    answers.applyPromoCode = async (request) => {
      await answer(ApplyPromoCodeDocument)(request);
      return new Error('offline');
    };
    await apply();
    expect(bag.current.rewardError).toContain('We have not heard back');

    Object.assign(answers, before);
    reopen();
    await start();
    await apply();
    expect(bag.current.notices).toEqual([expect.stringContaining('Promo code was successfully redeemed.')]);
  });

  const openGiftCardForm = (bag: Awaited<ReturnType<typeof openFullBag>>['bag']) => {
    act(() => bag.current.requestCheckoutLedger());
    act(() => bag.current.requestPaymentMethodChange());
    act(() => bag.current.requestGiftCardForm());
  };

  it('adds the value of a gift card to the credit, for which only the checkout waits', async () => {
    const { bag, requests, answers, rules } = await openFullBag('regular');
    const { availableCredit } = bag.current;
    const { BagCredits } = answers;

    openGiftCardForm(bag);
    act(() => bag.current.submitGiftCardForm('7000 2500 1111 2222', '9999'));
    await waitFor(() => expect(bag.current.notices).toEqual(['This code or gift card is not valid.']));
    rules.add({ operation: 'RedeemGiftCardInBag', fail: 'sent-twice' });
    requests.length = 0;
    answers.BagCredits = () => new Promise<object>(() => {});
    act(() => bag.current.submitGiftCardForm('7000 2500 1111 2222', '1234'));
    expect(bag.current.notices).toEqual([]);
    act(() => bag.current.submitGiftCardForm('7000 2500 1111 2222', '1234'));
    await waitFor(() => expect(bag.current.isApplyingGiftCard).toBe(false));

    expect(requests.filter(({ name }) => name === 'RedeemGiftCardInBag')).toHaveLength(1);
    expect(bag.current.notices).toEqual(['Credit added successfully']);
    Object.assign(answers, { BagCredits });
    act(() => bag.current.requestCheckoutLedger());
    await waitFor(() => expect(bag.current.isShowingCheckoutLedger).toBe(true));
    expect(bag.current.availableCredit).toBeGreaterThan(availableCredit);
  });

  it.each(['reopened', 'at its checkout'])('has what was redeemed late: %s', async (place) => {
    const { bag, answers, answer, requests, reopen, start } = await openFullBag('new');
    const { BagCredits } = answers;
    const { ApplyPromoCodeDocument, RedeemGiftCardInBagDocument } = jest.requireActual('./BagCredits.generated');
    let proceed = () => {};
    const held = new Promise<void>((resolve) => {
      proceed = resolve;
    });
    answers.applyPromoCode = (request) => held.then(() => answer(ApplyPromoCodeDocument)(request));
    answers.RedeemGiftCardInBag = (request) => held.then(() => answer(RedeemGiftCardInBagDocument)(request));

    act(() => bag.current.applyBagPromoCode('WELCOME5'));
    reopen();
    await start();
    openGiftCardForm(bag);
    act(() => bag.current.submitGiftCardForm('7000 2500 1111 2222', '1234'));
    if (place === 'reopened') {
      reopen();
      await start();
    } else act(() => bag.current.cancelRequest());
    act(() => bag.current.requestCheckoutLedger());
    requests.length = 0;
    answers.BagCredits = () => {
      Object.assign(answers, { BagCredits });
      return new Error('offline');
    };
    await act(async () => proceed());

    await waitFor(() => expect(bag.current).toMatchObject({ availableCredit: 2500, rewards: [{ name: '$5 off' }] }));
    expect(bag.current.isShowingCheckoutLedger).toBe(true);
    expect(requests.map(({ name }) => name)).not.toContain('BagPaymentInfo');
  });

  it('has the reward of a code before the credit is known', async () => {
    const { bag, answers, answer } = await openFullBag('new');
    const { ApplyPromoCodeDocument } = jest.requireActual('./BagCredits.generated');
    answers.applyPromoCode = (request) => {
      answers.BagCredits = () => new Promise<object>(() => {});
      return answer(ApplyPromoCodeDocument)(request);
    };
    act(() => bag.current.applyBagPromoCode('WELCOME5'));
    await waitFor(() => expect(bag.current.rewards).toHaveLength(1));
    expect(bag.current.isPerformingBagAction).toBe(false);
  });
});
