import { act, fireEvent, render, screen } from '@testing-library/react';

import { storage } from '@/device/storage/storage';
import { useBagConfirmation } from '@/domain/bag/submission/useBagConfirmation';
import { useBagPayments } from '@/domain/bag/submission/useBagPayments';
import { useOrderState } from '@/domain/bag/useOrderState';
import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { useBagCount } from '@/domain/cart/useCart';
import { getStripeKeyPrefix } from '@/domain/payments/paymentRules';
import { useNoticeBannersStack } from '@/plinth/notices';

import { readSentEvents } from '@/services/outside/sentEvents';

import type { Rule } from '../../../sandbox/control/rules';
import { ingredients } from '../../../sandbox/orders/testApi';
import { StripeElementsProvider, useStripePaymentElement } from './paymentElement';
import { blockFrom, openSandbox } from './testing/openSandbox';

const mockRouter = { navigate: jest.fn(), dismissTo: jest.fn() };
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  useLocalSearchParams: () => ({}),
  useIsFocused: () => true,
  useNavigation: () => ({ isFocused: () => true }),
}));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => mockIsLoggedIn,
}));
let mockIsLoggedIn = true;
let mockIsPollingOn = true;
jest.mock('@/domain/flags/useFeatureFlag', () => {
  const { featureFlagDefaults } = jest.requireActual('@/domain/flags/featureFlagDefaults');
  return {
    useFeatureFlag: (key: string) =>
      key === 'DEZO-4828-order-payment-state-polling-enabled' ? mockIsPollingOn : featureFlagDefaults[key],
  };
});
jest.mock('@/services/payments/loadPaymentVendor', () => ({
  loadPaymentVendor: async () => jest.requireActual('@/services/payments/stand-in/standInVendor').paymentVendor,
}));
let mockStepOutside = async () => {};
jest.mock('@/services/payments/stand-in/leaveForStep', () => ({ leaveForStep: () => mockStepOutside() }));
// The vendor's delays follow the test's fake clock.
jest.mock('node:timers/promises', () => ({ setTimeout: (ms: number) => new Promise((done) => setTimeout(done, ms)) }));

let bag: ReturnType<typeof useOrderState>;
/** The number that other screens show. */
let count: number;
let notices: (string | undefined)[];

function Sheet({ orderState, payments }: Pick<Parameters<typeof useBagConfirmation>[0], 'orderState' | 'payments'>) {
  const element = useStripePaymentElement({ onChoose: orderState.finishPaymentSelection });
  const { confirmPayment } = useBagConfirmation({ orderState, payments, element });
  const place = () => (element.isCashApp ? confirmPayment() : orderState.requestOrderPlayback());
  return (
    <>
      <button type="button" onClick={place}>
        Place order
      </button>
      {element.embeddedPaymentElementView}
    </>
  );
}

function Bag() {
  const payments = useBagPayments();
  bag = useOrderState({ orderSubmissionDelay: 1000, payments });
  count = useBagCount().bagCount;
  notices = useNoticeBannersStack().map(({ text }) => text);
  if (bag.isFetchingInitialData || !bag.cart.orderId) return null;
  return (
    <StripeElementsProvider
      amount={bag.total}
      stripeCustomerId={bag.stripeCustomerId}
      stripeCustomerKey={bag.stripeCustomerKey}
      sessionId={bag.stripeSession}
      returnPath="/bag"
      isPollingEnabled={bag.isPaymentStatePollingEnabled}
    >
      <Sheet key={getStripeKeyPrefix(bag.purchaseAttempt)} orderState={bag} payments={payments} />
    </StripeElementsProvider>
  );
}

function OtherScreen() {
  notices = useNoticeBannersStack().map(({ text }) => text);
  return null;
}

async function pass(seconds: number) {
  for (let step = 0; step < seconds * 4; step += 1) {
    await act(() => jest.advanceTimersByTimeAsync(250));
  }
}

/** Opens a bag with a salad, as a customer with saved cards. */
async function openCheckout() {
  const sandbox = openSandbox();
  const { api, rules, count } = sandbox;
  api.world.people.signInAs(api.csrf, 'regular');
  await api.addDish('north-pier-101');
  const { fetch } = globalThis;
  let visit = 0;
  // After the reload, the page no longer exists. So answers to its requests are dropped.
  globalThis.fetch = async (...request) => {
    const own = visit;
    const answer = await fetch(...request);
    return own === visit ? answer : new Promise(() => {});
  };
  let view = render(<Bag />, { wrapper: CartProviders });

  const start = async () => {
    act(() => bag.startOrdering());
    await pass(1);
    act(() => bag.requestCheckoutLedger());
  };
  await start();
  act(() => bag.changeCreditUsage(false));

  return {
    ...sandbox,
    rule: (rule: Rule) => rules.add(rule),
    count,
    press: (name: string) => fireEvent.click(screen.getByRole('button', { name })),
    leave: () => view.unmount(),
    openOtherScreen: () => view.rerender(<OtherScreen />),
    async reload() {
      visit += 1;
      view.unmount();
      view = render(<Bag />, { wrapper: CartProviders });
      await start();
    },
    /** Gives the sandbox's final state. */
    async settle() {
      await pass(1);
      const { orders, payments } = api.world;
      payments.settle();
      const charges = payments.charges.filter(({ status }) => status !== 'returned');
      const { isPostOrder, isSubmittingOrder } = bag;
      const isTold = isPostOrder && mockRouter.dismissTo.mock.calls.length === 1;
      return { orders: orders.placed.length, charges: charges.length, isTold, isFree: !isSubmittingOrder };
    },
  };
}

type Checkout = Awaited<ReturnType<typeof openCheckout>>;

async function choose({ press }: Checkout, number: string) {
  press('New card');
  const fill = (label: string | RegExp, value: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  fill('Card number', number);
  fill('Expires (MM / YY)', '1230');
  fill('Security code', '123');
  press('Use this card');
  await pass(0.5);
}

async function pay(checkout: Checkout, number?: string) {
  if (number) await choose(checkout, number);
  checkout.press('Place order');
  await pass(1.5);
}

const good = '4242 4242 4242 4242';
const paid = { orders: 1, charges: 1, isTold: true, isFree: false };
const unpaid = { orders: 0, charges: 0, isTold: false, isFree: true };
/** The app has told the guest to look at their orders. */
const paidUnseen = { ...paid, isTold: false, isFree: true };

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T17:00:00Z') });
  jest.clearAllMocks();
  storage.clearAll();
  mockIsPollingOn = true;
  mockIsLoggedIn = true;
  for (const level of ['info', 'debug', 'error', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
});
afterEach(() => jest.useRealTimers());

const declined = '4000 0000 0000 0002';
const asksForStep = '4000 0000 0000 3220';
const answersLate = '4000 0000 0001 5000';
const neverAnswers = '4000 0000 0000 4046';
const paysSilently = '4000 0000 0000 2024';
const newsIsLate = '4000 0000 0000 3030';

const somethingWrong = expect.stringContaining('Something went wrong');

/** Cancels a payment that takes too long, as soon as the bag offers that. */
async function cancelWhenDelayed() {
  await pass(26);
  expect(bag).toMatchObject({ isPaymentPending: true, isPaymentDelayed: true });
  act(() => bag.cancelPreviousIntent());
  await pass(2);
}

const approve = (isApproved: boolean) => async (checkout: Checkout) => {
  const { payments } = checkout.api.world;
  const [intent] = payments.intents;
  if (intent) payments.finishStep(intent, isApproved);
  checkout.press('Cancel this payment');
  await pass(8);
};

const again = (number?: string) => async (checkout: Checkout) => {
  expect(bag.isSubmittingOrder).toBe(false);
  await pay(checkout, number);
  await pass(12);
};

type Step = (checkout: Checkout) => unknown;
const submit = 'SubmitBagOrderWithPaymentMethod';
/** The bag tells the guest that the order is on its way. */
const tellsOfOrder = () => expect(bag).toMatchObject({ isPaymentPending: true, isSubmittingOrder: true });
const wait = (seconds: number) => () => pass(seconds);
const rule = (given: Rule) => (checkout: Checkout) => checkout.rules.add(given);
const once = (operation: string, fail: Rule['fail']) => rule({ operation, fail, times: 1 });
const by = (number?: string) => (checkout: Checkout) => pay(checkout, number);
const byBehindFirewall = (isSentTwice?: boolean) => async (checkout: Checkout) => {
  const unblock = blockFrom(submit, isSentTwice);
  await pay(checkout);
  unblock();
};
const reload = (checkout: Checkout) => checkout.reload();
const leave = (checkout: Checkout) => checkout.leave();
/** The order API has no details for the vendor's form, either. */
function answerOtherwise({ rules }: Checkout) {
  rules.answersOtherwise = true;
  rules.add({ operation: 'BagPaymentInfo', failField: 'customerPaymentInfo' });
}
const fillAnotherCart = (checkout: Checkout) => checkout.api.addDish('north-pier-101');

/** Takes an ingredient out in another window. That changes no price. */
async function changeDishElsewhere({ api }: Checkout) {
  const [dish] = (await api.cart())?.lineItems ?? [];
  const edit = 'mutation ($input: EditLineItemInCartInput!) { editLineItemInCart(input: $input) { __typename } }';
  const none = { additions: [], substitutions: [], mixedDressingDetails: [] };
  const input = { ...none, lineItemId: dish?.id, productId: 'north-pier-101', quantity: 1 };
  await api.ask(edit, { input: { ...input, removals: ingredients('radish') } });
}

/** With a picked time, a second attempt is the same request as the first. */
function pickTime() {
  act(() => bag.cancelRequest());
  act(() => bag.requestTimeChange());
  act(() => bag.changeTime(bag.cart.wantedTimes[5] ?? { time: '', offset: 0 }));
  act(() => bag.requestCheckoutLedger());
}

function removeCardElsewhere({ api }: Checkout) {
  const remove = 'mutation ($input: DeletePaymentMethodCardInput!) { deletePaymentMethodCard(input: $input) { id } }';
  return api.ask(remove, { input: { id: bag.paymentMethods[0]?.id } });
}

function isSentRightAfterBag({ asked }: Checkout) {
  const names = asked.map(({ name }) => name);
  expect(names[names.lastIndexOf(submit) - 1]).toBe('BagCart');
}

/** The next answer to an operation arrives late: it tells how things were before. */
const answerLate = (operation: string, seconds: number) => () => {
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    const answer = await fetch(...request);
    if (JSON.parse(String(request[1]?.body)).operationName !== operation) return answer;
    globalThis.fetch = fetch;
    await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
    return answer;
  };
};

const useCredit = () => act(() => bag.changeCreditUsage(true));
function spendCredit({ api }: Checkout) {
  for (const credit of api.world.people.sessionFor(api.csrf).customer?.credits ?? []) credit.remainingAmount = 0;
}

/** Pays with a saved card in another window, while this one still shows the bag. */
const payInAnotherWindow = ({ api }: Checkout) =>
  api.ask(
    'mutation ($input: SubmitOrderUsingPaymentMethodInput!) { submitOrderUsingPaymentMethod(input: $input) { __typename } }',
    {
      input: {
        orderId: bag.cart.orderId,
        paymentMethodId: bag.paymentMethods[0]?.id,
        wantedTime: bag.wantedTime?.time,
        pickupTip: 0,
        useCredit: false,
        includeUtensils: false,
        shouldTrackPurchase: true,
      },
    },
  );

const payOutside = (isApproved: boolean, doMeanwhile?: Step) => async (checkout: Checkout) => {
  mockStepOutside = async () => {
    await doMeanwhile?.(checkout);
    const { payments } = checkout.api.world;
    for (const intent of payments.intents) payments.finishStep(intent, isApproved);
  };
  checkout.press('Cash App Pay');
  await pass(0.5);
  checkout.press('Place order');
  checkout.press('Place order');
  await pass(1);
};

function signOut() {
  mockIsLoggedIn = false;
  act(() => bag.cancelRequest(true));
}

async function submitTwice() {
  const [card] = bag.paymentMethods;
  act(() => {
    bag.requestOrderSubmission(card?.id);
    bag.requestOrderSubmission(card?.id);
  });
  await pass(1);
}

it('waits only a few seconds for the state of a payment that it has no sign of', async () => {
  const checkout = await openCheckout();
  checkout.rules.add({ operation: 'BagPaymentState', delayMs: 30_000 });
  await checkout.reload();
  expect(bag.isPollingPayment).toBe(true);
  await pass(3);
  expect(bag).toMatchObject({ isPollingPayment: false, isBagValid: true });
});

it.each<Rule>([
  { operation: 'BagCredits', fail: 'network' },
  { operation: 'BagPaymentMethods', fail: 'error' },
  { operation: 'BagCredits', delayMs: 12_000 },
])('opens the checkout only with all that the guest can pay with: %j', async (given) => {
  const checkout = await openCheckout();
  const request = () => act(() => bag.requestCheckoutLedger());
  checkout.rule(given);
  await checkout.reload();
  await pass(4);
  request();
  await pass(1);
  expect(bag).toMatchObject({ isBagValid: true, isShowingCheckoutLedger: false });

  checkout.rule({ operation: given.operation });
  request();
  await pass(13);
  expect(bag).toMatchObject({ isShowingCheckoutLedger: true, availableCredit: 650 });
  expect(bag.paymentMethods).toHaveLength(3);
});

it('keeps silent about a checkout that the guest no longer waits for', async () => {
  const checkout = await openCheckout();
  checkout.rule({ operation: 'BagCredits', delayMs: 60_000 });
  await checkout.reload();
  await pass(4);
  act(() => bag.requestCheckoutLedger());
  checkout.openOtherScreen();
  await pass(22);
  expect(notices).toEqual([]);
});

it.each<[string, Step[], { orders: number; charges: number }, unknown[]]>([
  ['a card that is good', [by(good), wait(10)], paid, []],
  ['a saved card', [by(), wait(5)], paid, []],
  [
    'a saved card that was removed on another phone, and the next one',
    [removeCardElsewhere, by(), () => act(() => bag.requestCheckoutLedger()), wait(1), again()],
    paid,
    [expect.stringContaining('card information provided is invalid')],
  ],
  ['a card that is declined', [by(declined), wait(5)], unpaid, ['Your card was declined.']],
  ['another card after one that was declined', [by(declined), again(good)], paid, ['Your card was declined.']],

  ['a vendor who answers late', [by(answersLate), wait(25)], paid, []],
  ['a vendor who takes the money and never answers', [by(paysSilently), wait(20)], paid, []],
  ['a vendor who never answers', [by(neverAnswers), cancelWhenDelayed], unpaid, []],
  ['a payment that is given up, and one more', [by(neverAnswers), cancelWhenDelayed, again(good)], paid, []],
  [
    'a payment that can not be given up any more',
    [by(newsIsLate), wait(14), () => act(() => bag.cancelPreviousIntent()), wait(25)],
    paid,
    [],
  ],

  ['a bank that asks, and a guest who agrees', [by(asksForStep), approve(true)], paid, []],
  [
    'a bank that asks, and a guest who declines',
    [by(asksForStep), approve(false)],
    unpaid,
    ['The payment was not approved.'],
  ],
  [
    'a guest who closes the page of the bank',
    [by(asksForStep), (checkout) => checkout.press('Cancel this payment'), wait(5)],
    unpaid,
    ['Order submission has been canceled.'],
  ],
  ['a guest who thinks for a minute', [by(asksForStep), wait(60), approve(true)], paid, []],

  [
    'an order API that does not start the payment',
    [once('CreateOrderPaymentIntent', 'network'), by(good), wait(5)],
    unpaid,
    [somethingWrong],
  ],
  [
    'an order API that starts it and does not say so',
    [once('CreateOrderPaymentIntent', 'answer-lost'), by(good), again(good)],
    paid,
    [somethingWrong],
  ],
  ['a lost answer of the vendor', [once('/payments/confirm', 'answer-lost'), by(good), wait(10)], paid, []],
  ['a lost line to the vendor', [once('/payments/confirm', 'network'), by(good), cancelWhenDelayed], unpaid, []],
  ...(['network', 'error'] as const).map((fail): [string, Step[], typeof unpaid, unknown[]] => [
    `an earlier payment whose state cannot be read: ${fail}`,
    [rule({ operation: 'BagPaymentState', fail }), by(good), wait(5)],
    unpaid,
    [somethingWrong],
  ]),
  [
    'an order API that is silent for a while',
    [by(good), rule({ operation: 'BagPaymentState', fail: 'network', times: 5 }), wait(40)],
    paid,
    [],
  ],
  [
    'an order API that is silent for good',
    [by(good), rule({ operation: 'BagPaymentState', fail: 'network' }), wait(320)],
    paidUnseen,
    [expect.stringContaining('look at your orders')],
  ],
  [
    'a failed attempt to give it up',
    [by(neverAnswers), once('BagCancelPayment', 'network'), cancelWhenDelayed, cancelWhenDelayed],
    unpaid,
    [],
  ],

  ['an order whose answer is lost', [once('SubmitBagOrderWithPaymentMethod', 'answer-lost'), by(), wait(10)], paid, []],
  [
    'a session that ends with the order',
    [once('SubmitBagOrderWithPaymentMethod', 'signed-out'), by(), signOut, wait(3)],
    unpaid,
    [expect.stringContaining('signed out')],
  ],
  [
    'an order that breaks off, and one more at once',
    [once(submit, 'error'), by(), wait(1), again()],
    paid,
    ['Something went wrong, please try again later.'],
  ],
  [
    'an order that a firewall refuses, and one more at once',
    [byBehindFirewall(), again()],
    paid,
    ['Something went wrong, please try again later.'],
  ],
  [
    'an order that the browser sends twice, of which a firewall refuses the second',
    [byBehindFirewall(true), reload],
    paid,
    [],
  ],
  [
    'an order that breaks off, when nobody can tell whether it was placed',
    [
      rule({ operation: submit, fail: 'error', delayMs: 2_000 }),
      by(),
      rule({ operation: 'BagPostOrder', fail: 'error' }),
      wait(3),
    ],
    unpaid,
    [expect.stringContaining('not heard back')],
  ],
  [
    'an order that the server refuses with a reason of its own',
    [
      rule({
        operation: submit,
        member: { __typename: 'ValidationError', message: 'Only June can place this order.' },
      }),
      by(),
      wait(3),
    ],
    unpaid,
    ['Only June can place this order.'],
  ],
  [
    'an order that gets lost itself',
    [once('SubmitBagOrderWithPaymentMethod', 'network'), by(), wait(62)],
    unpaid,
    [expect.stringContaining('not heard back')],
  ],
  [
    'an order that gets lost, and one more',
    [once('SubmitBagOrderWithPaymentMethod', 'network'), by(), wait(62), again()],
    paid,
    [expect.stringContaining('not heard back')],
  ],
  [
    'an order that takes longer than the guest waits',
    [rule({ operation: 'SubmitBagOrderWithPaymentMethod', delayMs: 100_000, times: 1 }), by(), wait(92), again()],
    paid,
    [expect.stringContaining('not heard back')],
  ],
  [
    'an order of which the outcome cannot be found out',
    [
      rule({ operation: 'SubmitBagOrderWithPaymentMethod', delayMs: 50_000, times: 1 }),
      by(),
      rule({ operation: 'BagPostOrder', fail: 'network' }),
      wait(92),
      again(),
    ],
    paidUnseen,
    [expect.stringContaining('not heard back'), somethingWrong],
  ],
  [
    'a bag that was filled up in another window',
    [fillAnotherCart, by(), wait(3), again()],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ],
  [
    'a new card for a bag that was filled up in another window',
    [fillAnotherCart, by(good), wait(3), again(good)],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ],
  ...[undefined, good].map((card): [string, Step[], typeof paid, unknown[]] => [
    `${card ? 'a new card' : 'a saved card'} for a dish without an ingredient that it had`,
    [changeDishElsewhere, by(card), wait(3), again(card)],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ]),
  [
    'Cash App for a dish without an ingredient that it had',
    [changeDishElsewhere, payOutside(true), wait(3), payOutside(true), wait(10)],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ],
  [
    'a saved card, and a dish that changes while the credit is read',
    [
      useCredit,
      rule({ operation: 'BagCredits', delayMs: 12_000, times: 1 }),
      by(),
      wait(1),
      changeDishElsewhere,
      wait(15),
      again(),
    ],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ],
  [
    'a saved card, and a dish that changes while the answer about it is under way',
    [answerLate('BagCart', 12), by(), wait(1), changeDishElsewhere, wait(15), again()],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ],
  [
    'a saved card beside credit, on a line where each answer takes 8 seconds',
    [
      useCredit,
      rule({ operation: 'BagCredits', delayMs: 8_000 }),
      rule({ operation: 'BagCart', delayMs: 8_000 }),
      by(),
      wait(18),
    ],
    paid,
    [],
  ],
  [
    'a second attempt, which nothing delays after the bag was read',
    [pickTime, once(submit, 'network'), by(), wait(62), again(), isSentRightAfterBag],
    paid,
    [expect.stringContaining('not heard back')],
  ],
  [
    'credit that was spent in a restaurant meanwhile',
    [useCredit, spendCredit, by(), wait(3), again()],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ],
  [
    'a new card beside credit that was spent in a restaurant',
    [useCredit, spendCredit, by(good), wait(3), again(good)],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ],
  ...[undefined, good].map((card): [string, Step[], typeof paid, unknown[]] => [
    `${card ? 'a new card' : 'a saved card'} in a checkout that was left open for a week`,
    [() => jest.setSystemTime(Date.now() + 7 * 86_400_000), by(card), wait(3), again(card)],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ]),
  [
    'a new card for a time that is gone, which the order API refuses without a reason',
    [
      ({ api }) => api.world.clock.advance(30),
      rule({ operation: 'CreateOrderPaymentIntent', failField: 'createOrderPaymentIntent', times: 1 }),
      by(good),
      wait(3),
      again(good),
    ],
    paid,
    [expect.stringContaining('has changed meanwhile')],
  ],
  ['a bag that was paid in another window', [payInAnotherWindow, by(good), wait(10)], paid, []],

  ['a saved card, where "none" is told by an error', [answerOtherwise, reload, by(), wait(5)], paid, []],
  ['a new card, where "none" is told by an error', [answerOtherwise, reload, by(good), wait(10)], paid, []],
  [
    'an order that breaks off where the open cart has a status, too',
    [
      answerOtherwise,
      rule({ operation: submit, fail: 'error', delayMs: 2_000 }),
      by(),
      rule({ operation: 'BagPostOrder', fail: 'error' }),
      wait(3),
    ],
    unpaid,
    [expect.stringContaining('not heard back')],
  ],
  [
    'a payment that may still be under way when its state can not be read',
    [by(neverAnswers), rule({ operation: 'BagPaymentState', fail: 'error' }), reload, by(), wait(5)],
    unpaid,
    [somethingWrong],
  ],

  ['a second press on Cash App', [payOutside(true), wait(10)], paid, []],
  [
    'a guest who comes back from Cash App unpaid',
    [payOutside(false), wait(5)],
    unpaid,
    ['The payment was not approved.'],
  ],
  [
    'a dish that changes while the guest is at Cash App',
    [payOutside(true, changeDishElsewhere), wait(10)],
    unpaid,
    ['Your bag has changed since. You have your money back.'],
  ],
  ['a second press that goes on with the next free time', [submitTwice, wait(5)], paid, []],
  [
    'another bag before the first one was heard of',
    [by(paysSilently), leave, wait(5), fillAnotherCart, reload, wait(5)],
    paidUnseen,
    ['Your last order is paid and placed.'],
  ],
  ['a bag that is closed while it is paid', [by(paysSilently), leave, wait(30), reload, wait(5)], paid, []],
  ['a reload before the money moves', [by(neverAnswers), reload, cancelWhenDelayed], unpaid, []],
  ['a reload while the order is on its way', [by(good), reload, wait(10)], paid, []],
  [
    'a reload while the order is submitted',
    [rule({ operation: 'SubmitBagOrderWithPaymentMethod', delayMs: 2_000 }), by(), leave, wait(3), reload, wait(5)],
    paid,
    [],
  ],
  ...[3, 15, 40].map((seconds): [string, Step[], typeof paid, unknown[]] => [
    `an order that takes ${seconds} seconds, and a reload before it is placed`,
    [rule({ operation: submit, delayMs: seconds * 1000 }), by(), reload, tellsOfOrder, wait(seconds + 3)],
    paid,
    [],
  ]),
  [
    'an order that is still on its way, and a reload without a network',
    [
      rule({ operation: submit, delayMs: 15_000, times: 1 }),
      by(),
      rule({ operation: 'BagPaymentState', fail: 'network', times: 1 }),
      reload,
      tellsOfOrder,
      wait(18),
    ],
    paid,
    [],
  ],
  [
    'an order of which nobody can tell after a reload',
    [
      rule({ operation: submit, delayMs: 2_000, times: 1 }),
      by(),
      rule({ operation: 'BagPostOrder', fail: 'network' }),
      leave,
      wait(3),
      reload,
      tellsOfOrder,
      wait(64),
      () => expect(bag.isBagEmpty).toBe(true),
    ],
    paidUnseen,
    [expect.stringContaining('could not find out')],
  ],
  [
    'another card after a reload, for an order that got lost',
    [once(submit, 'network'), by(), reload, tellsOfOrder, wait(62), again(good)],
    paid,
    [expect.stringContaining('could not find out')],
  ],
  [
    'a reload before the payment has started',
    [rule({ operation: 'CreateOrderPaymentIntent', delayMs: 3_000, times: 1 }), by(good), reload, wait(5), again(good)],
    paid,
    [],
  ],
  ['a reload after the order is placed', [by(paysSilently), wait(5), reload, wait(5)], paid, []],
])('charges once for each order, and shows the true outcome: %s', async (_, steps, held, said) => {
  const checkout = await openCheckout();
  for (const step of steps) await step(checkout);
  expect(await checkout.settle()).toEqual(held);
  expect([...notices].reverse()).toEqual(said);
});

it('charges the sum that the guest sees, after their time to cancel', async () => {
  const checkout = await openCheckout();
  await choose(checkout, good);
  checkout.press('Place order');
  await pass(0.5);
  act(() => bag.cancelRequest());
  await pass(5);
  expect(checkout.count('CreateOrderPaymentIntent')).toBe(0);

  act(() => bag.requestCheckoutLedger());
  act(() => bag.changeTip(300));
  const { total } = bag;
  await pay(checkout);
  const { variables } = checkout.asked.find(({ name }) => name === 'CreateOrderPaymentIntent') ?? {};
  expect(variables?.input).toMatchObject({ amount: total, pickupTip: 300, useCredit: false });
});

it('submits the order itself where payments are not followed', async () => {
  mockIsPollingOn = false;
  const checkout = await openCheckout();
  await pay(checkout, good);
  await pass(3);
  expect(await checkout.settle()).toEqual(paid);
  expect(checkout.count('CreateOrderPaymentIntent')).toBe(0);
});

it.each([undefined, good])('shows the earlier bag again after a group order, paid with card %s', async (number) => {
  const checkout = await openCheckout();
  const input = { restaurantId: 101, multipartyOrderDetails: { orderName: 'Lunch', hostName: 'June' } };
  await checkout.api.ask('mutation ($input: CreateOrderInput!) { createOrder(input: $input) { __typename } }', {
    input,
  });
  for (const _ of [1, 2]) await checkout.api.addDish('north-pier-101');
  await checkout.reload();
  expect(bag.cart.lineItems).toHaveLength(2);
  await pay(checkout, number);
  await pass(5);
  expect(await checkout.settle()).toEqual(paid);
  expect(count).toBe(1);
});

it.each<[string, Step[]]>([
  ['a lost answer', [once(submit, 'answer-lost'), by()]],
  ['a reload', [rule({ operation: submit, delayMs: 3_000 }), by(), reload]],
  ['an order in another window', [payInAnotherWindow, by()]],
])('shows no ordered dishes where "none" is told by an error, after %s', async (_, steps) => {
  const checkout = await openCheckout();
  await answerOtherwise(checkout);
  expect(count).toBe(1);
  for (const step of steps) await step(checkout);
  await pass(10);
  expect(await checkout.settle()).toMatchObject({ orders: 1, charges: 1 });
  expect(count).toBe(0);
});

/** Gives a function that reads the events of this name that are reported from now on. */
function listenFor(name: string) {
  const earlier = new Set(readSentEvents());
  return () =>
    readSentEvents()
      .filter((event) => !earlier.has(event))
      .filter(({ operation, details }) => [operation, details[0]].includes(name));
}

it('reports the sum that was charged, although the bag has begun anew since', async () => {
  const checkout = await openCheckout();
  act(() => bag.changeTip(300));
  const { total } = bag;
  const readPurchases = listenFor('trackPurchase');
  await pay(checkout, good);
  await checkout.reload();
  await pass(10);
  expect(readPurchases()).toMatchObject([{ details: [{ priceInDollars: total / 100 }] }]);
});

it('does not report an order again that another window has reported', async () => {
  const checkout = await openCheckout();
  const readPurchases = listenFor('trackPurchase');
  await payInAnotherWindow(checkout);
  storage.set('local_order_history', JSON.stringify([{ orderId: bag.cart.orderId }]));
  await pay(checkout);
  expect(await checkout.settle()).toEqual(paid);
  expect(readPurchases()).toEqual([]);
});

it.each([
  ['is out of reach', 'BagPaymentState', 'network', undefined, ['checkout.failure', { systemError: undefined }]],
  ['has ended the session', submit, 'signed-out', undefined, ['checkout.failure', { systemError: undefined }]],
  [
    'starts no payment',
    'CreateOrderPaymentIntent',
    'network',
    good,
    ['checkout.stripe-usage', { event: 'stripe_failure', error: 'Something went wrong setting up your payment.' }],
  ],
] as const)('reports an order that fails as the order API %s', async (_, operation, fail, card, details) => {
  const checkout = await openCheckout();
  const readEvents = listenFor(details[0]);
  checkout.rules.add({ operation, fail });
  await pay(checkout, card);
  await pass(3);
  expect(readEvents().at(-1)?.details).toMatchObject(details);
});
