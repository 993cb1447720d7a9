import { act, fireEvent, render, screen, within } from '@testing-library/react';

import type { PropsWithChildren } from 'react';

import { storage } from '@/device/storage/storage';
import { forgetCustomerNotes } from '@/domain/customer/customerNotes';
import { storeSentGiftCard } from '@/domain/payments/pendingPayment';
import { useCurrentCustomerQuery } from '@/order-api/documents/CurrentCustomer.generated';
import { useNoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { blockFrom, openSandbox } from '@/ui/payments/testing/openSandbox';
import { AppProviders } from '@/ui/testing/AppProviders';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';

import type { Rule } from '../../../../sandbox/control/rules';
import { GiftCardCheckoutScreen } from './GiftCardCheckoutScreen';

const mockRouter = { navigate: jest.fn(), dismissTo: jest.fn() };
let mockIsFocused = true;
const mockGiftTab = { isFocused: () => mockIsFocused, addListener: jest.fn() };
const mockNavigation = { setOptions: jest.fn(), getParent: () => mockGiftTab };
const mockPreventRemove = jest.fn();
jest.mock('expo-router', () => ({
  Link: { resolveHref: String },
  useRouter: () => mockRouter,
  useNavigation: () => mockNavigation,
  useLocalSearchParams: () => ({ assetId: 'heart' }),
  useIsFocused: () => mockIsFocused,
  useFocusEffect: () => {},
  usePreventRemove: (isOn: boolean) => mockPreventRemove(isOn),
  useUnstableGlobalHref: () => '/gift/checkout/heart',
}));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => mockIsLoggedIn,
  useIsLoggingIn: () => false,
}));
const heart = { url: 'heart.webp', title: 'A heart' };
let mockDesign: typeof heart | undefined;
jest.mock('@/domain/gift-cards/giftCardContent', () => ({
  useGiftCardData: () => ({ design: mockDesign, fetching: false }),
  useGiftCardCheckoutContent: () => ({ data: {}, fetching: false }),
}));
jest.mock('@/ui/page/PageWrapper', () => ({
  ...jest.requireActual('@/ui/page/PageWrapper'),
  PageWrapper: ({ children }: PropsWithChildren) => children,
}));
let mockIsLoggedIn = true;
let mockIsPollingOn = true;
jest.mock('@/domain/flags/useFeatureFlag', () => {
  const { featureFlagDefaults } = jest.requireActual('@/domain/flags/featureFlagDefaults');
  return {
    useFeatureFlag: (key: string) =>
      key === 'DEZO-4828-gift-card-payment-state-polling-enabled' ? mockIsPollingOn : featureFlagDefaults[key],
  };
});
jest.mock('@/services/payments/loadPaymentVendor', () => ({
  loadPaymentVendor: async () => jest.requireActual('@/services/payments/stand-in/standInVendor').paymentVendor,
}));
// The vendor's delays follow the test's fake clock.
jest.mock('node:timers/promises', () => ({ setTimeout: (ms: number) => new Promise((done) => setTimeout(done, ms)) }));

let notices: (string | undefined)[];

function Notices() {
  // This fills the cache, as a sign-in does.
  useCurrentCustomerQuery();
  notices = useNoticeBannersStack().map(({ text }) => text);
  return null;
}

async function pass(seconds: number) {
  for (let step = 0; step < seconds * 4; step += 1) {
    await act(() => jest.advanceTimersByTimeAsync(250));
  }
}

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const choose = (name: string) => fireEvent.click(screen.getByRole('radio', { name }));
const fill = (label: string | RegExp, value: string, form: Pick<typeof screen, 'getByLabelText'> = screen) =>
  fireEvent.change(form.getByLabelText(label), { target: { value } });

function fillIn(name = 'Theo', form?: Parameters<typeof fill>[2]) {
  fill('Who’s this gift for?', name, form);
  fill('Who’s this gift from?', 'June', form);
}

/** Opens the checkout of a card for Theo, as a customer with saved cards. */
async function openCheckout() {
  const sandbox = openSandbox();
  const { api, rules } = sandbox;
  api.world.people.signInAs(api.csrf, 'regular');
  const { fetch } = globalThis;
  let visit = 0;
  // After the reload, the page no longer exists. So answers to its requests are dropped.
  globalThis.fetch = async (...request) => {
    const own = visit;
    const answer = await fetch(...request);
    return own === visit ? answer : new Promise(() => {});
  };
  const page = (
    <>
      <Notices />
      <GiftCardCheckoutScreen />
    </>
  );
  const draw = () => render(page, { wrapper: AppProviders });
  let view = draw();
  await pass(1);
  fillIn();
  return {
    ...sandbox,
    rule: (rule: Rule) => rules.add(rule),
    openWindow: draw,
    async setLoggedIn(isLoggedIn: boolean) {
      mockIsLoggedIn = isLoggedIn;
      view.rerender(page);
      await pass(1);
    },
    async leave() {
      mockIsFocused = false;
      view.rerender(page);
      await pass(1);
    },
    async comeBack() {
      mockIsFocused = true;
      act(() => mockGiftTab.addListener.mock.lastCall?.[1]());
      await pass(1);
    },
    async reload() {
      visit += 1;
      view.unmount();
      view = draw();
      await pass(1);
    },
    /** Gives the sandbox's orders at the end, without the card that June bought long ago. */
    async settle() {
      await pass(1);
      const { giftCards, payments, people } = api.world;
      payments.settle();
      const orders = people.customers.flatMap((customer) => giftCards.ordersOf(customer)).length - 1;
      const charges = payments.charges.filter(({ status }) => status !== 'returned').length;
      // A payment that was under way before a reload continues here, and may also lead to the confirmation.
      const confirmed = new Set(mockRouter.navigate.mock.calls.map(([{ params }]) => params.orderId));
      return { orders, charges, isTold: confirmed.size === 1 };
    },
  };
}

type Checkout = Awaited<ReturnType<typeof openCheckout>>;
type Step = (checkout: Checkout) => unknown;

const wait = (seconds: number) => () => pass(seconds);
const rule = (one: Rule) => (checkout: Checkout) => checkout.rule(one);
const once = (operation: string, fail: Rule['fail']) => rule({ operation, fail, times: 1 });
const reload = (checkout: Checkout) => checkout.reload();

async function typeCard(number: string) {
  press('New card');
  fill('Card number', number);
  fill('Expires (MM / YY)', '1230');
  fill('Security code', '123');
  press('Use this card');
  await pass(0.5);
}

/** Pays with a new card, or with the one that is saved. */
const by = (number?: string) => async () => {
  if (number) await typeCard(number);
  const button = screen.getByRole('button', { name: 'Buy now' });
  fireEvent.click(button);
  fireEvent.click(button);
  await pass(1.5);
};

const byBehindFirewall = (isSentTwice?: boolean) => async () => {
  const unblock = blockFrom(submit, isSentTwice);
  await by()();
  unblock();
};

async function cancelWhenDelayed() {
  await pass(26);
  press('Cancel payment');
  await pass(2);
}

function openAnew({ reload }: Checkout) {
  mockIsFocused = true;
  return reload();
}

/** The card of the last visit may still come, and meanwhile the customer can't buy another one. */
async function cannotBuy() {
  fillIn();
  expect(screen.getByText(/still being paid for/)).toBeTruthy();
  await by()();
}

/** In another window, in favour of another card. */
function giveUpElsewhere({ api }: Checkout) {
  const { payments } = api.world;
  for (const { id, customer } of payments.intents) payments.cancel(id, customer);
  storage.remove('gift-card-open-order');
}

/** In another window, which waits for the answer. */
const sendElsewhere = (orderIdsBefore: string[] = []) =>
  storeSentGiftCard({
    ...{ customerId: '1001', sentAt: Date.now(), orderIdsBefore },
    ...{ balance: 5000, recipientName: 'Ada', recipientEmail: '' },
  });

const submit = 'SubmitGiftCardOrderUsingPaymentMethod';
const good = '4242 4242 4242 4242';
const declined = '4000 0000 0000 0002';
const asksTheGuest = '4000 0000 0000 3220';
const neverAnswers = '4000 0000 0000 4046';
const paysSilently = '4000 0000 0000 2024';
const newsIsLate = '4000 0000 0000 3030';

const bought = { orders: 1, charges: 1, isTold: true };
const unsold = { orders: 0, charges: 0, isTold: false };
const somethingWrong = expect.stringContaining('Something went wrong');
const notHeard = expect.stringContaining('not heard back');

beforeEach(() => {
  mockDesign = heart;
  jest.useFakeTimers({ now: new Date('2026-03-04T17:00:00Z') });
  jest.clearAllMocks();
  storage.clearAll();
  mockIsPollingOn = true;
  mockIsLoggedIn = true;
  mockIsFocused = true;
  setWindowSize(390);
  for (const level of ['info', 'debug', 'error', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
});
afterEach(() => jest.useRealTimers());

it.each<[string, Step[], typeof bought, unknown[]]>([
  ['a card that is good', [by(good), wait(5)], bought, []],
  ['a saved card', [by(), wait(3)], bought, []],
  ['a card that is declined', [by(declined), wait(5)], unsold, ['Your card was declined.']],
  ['another card after that', [by(declined), by(good), wait(5)], bought, []],
  ['a vendor who takes the money and never answers', [by(paysSilently), wait(20)], bought, []],
  ['a vendor who never answers', [by(neverAnswers), cancelWhenDelayed], unsold, []],
  ['one more after a payment that was given up', [by(neverAnswers), cancelWhenDelayed, by(good), wait(5)], bought, []],
  ['a payment that another window has given up', [by(neverAnswers), giveUpElsewhere, wait(14)], unsold, [notHeard]],
  [
    'a payment that fails without a reason',
    [
      rule({
        operation: 'GiftCardPaymentState',
        member: { __typename: 'OrderPaymentState', status: 'Failed', error: null },
      }),
      by(neverAnswers),
      wait(12),
    ],
    unsold,
    [somethingWrong],
  ],
  [
    'a payment that can not be given up any more',
    [by(newsIsLate), wait(14), () => press('Cancel payment'), wait(25)],
    bought,
    [],
  ],
  [
    'another card after a closed sheet whose cancellation got lost',
    [
      once('GiftCardCancelPayment', 'network'),
      by(asksTheGuest),
      () => press('Cancel this payment'),
      wait(2),
      by(good),
      wait(5),
    ],
    bought,
    [],
  ],
  [
    'a payment that does not start',
    [once('CreateGiftCardPaymentIntent', 'network'), by(good)],
    unsold,
    [somethingWrong],
  ],
  [
    'a payment that starts without a secret for the vendor',
    [
      rule({ operation: 'CreateGiftCardPaymentIntent', failField: 'createGiftCardPaymentIntent.secret', times: 1 }),
      by(good),
      wait(5),
    ],
    unsold,
    [somethingWrong],
  ],
  [
    'an earlier payment whose state cannot be read',
    [by(declined), rule({ operation: 'GiftCardPaymentState', fail: 'network' }), by(good), wait(5)],
    unsold,
    [somethingWrong],
  ],
  ['a reload in the middle', [by(good), reload, wait(8)], bought, []],

  [
    'an order whose answer is lost',
    [once('SubmitGiftCardOrderUsingPaymentMethod', 'answer-lost'), by(), wait(5)],
    bought,
    [],
  ],
  ['an order that breaks off, and one more at once', [once(submit, 'error'), by(), by(), wait(3)], bought, []],
  [
    'an order that a firewall refuses, and one more at once',
    [
      byBehindFirewall(),
      () => expect(notices).toEqual(['Unable to purchase gift card. Please try again later.']),
      by(),
      wait(3),
    ],
    bought,
    [],
  ],
  ['an order that the browser sends twice, and one more at once', [byBehindFirewall(true), by(), wait(3)], bought, []],
  [
    'an order that breaks off, when nobody can tell whether the card was sold',
    [
      rule({ operation: submit, fail: 'error', delayMs: 3_000 }),
      by(),
      rule({ operation: 'GiftCardPurchaseHistory', fail: 'error' }),
      wait(5),
    ],
    unsold,
    [notHeard],
  ],
  ['an order that gets lost', [once(submit, 'network'), by(), wait(62)], unsold, [notHeard]],
  [
    'a reload before the answer',
    [rule({ operation: 'SubmitGiftCardOrderUsingPaymentMethod', delayMs: 3000, times: 1 }), by(), reload, wait(6)],
    bought,
    [],
  ],
  ['one more after an order that got lost', [once(submit, 'network'), by(), wait(62), by(), wait(5)], bought, []],
  [
    'one more after an order that took longer than the customer waits',
    [rule({ operation: submit, delayMs: 95_000, times: 1 }), by(), wait(97), by(good), wait(5)],
    bought,
    [],
  ],
  ...[3, 15, 40].map((seconds): [string, Step[], typeof bought, unknown[]] => [
    `an order that takes ${seconds} seconds, and a reload before it is there`,
    [rule({ operation: submit, delayMs: seconds * 1000, times: 1 }), by(), reload, cannotBuy, wait(seconds + 3)],
    bought,
    [],
  ]),
  [
    'a new card after a reload, for an order that got lost',
    [once(submit, 'network'), by(), reload, cannotBuy, wait(62), by(good), wait(5)],
    bought,
    [],
  ],
])('sells one card for one charge, and shows the true outcome: %s', async (_, steps, held, said) => {
  const checkout = await openCheckout();
  for (const step of steps) await step(checkout);
  expect(await checkout.settle()).toEqual(held);
  expect([...notices].reverse()).toEqual(said);
});

it.each<[string, Step[], number]>([
  ['once for a submit', [by()], 1],
  ['once for a submit whose answer got lost', [once(submit, 'answer-lost'), by()], 1],
  [
    'once for a submit that a second window waits for, too',
    [rule({ operation: submit, delayMs: 5_000 }), by(), ({ openWindow }) => void openWindow(), wait(5)],
    1,
  ],
  ['not for a payment that is followed', [by(good)], 0],
  ['not for a payment that is followed while another window sends a card', [by(good), () => sendElsewhere()], 0],
])('reports a purchase %s', async (_, steps, events) => {
  const checkout = await openCheckout();
  readTrackedEvents();
  for (const step of steps) await step(checkout);
  await pass(5);
  expect(await checkout.settle()).toEqual(bought);
  expect(readTrackedEvents().filter(([name]) => name === 'gift.purchase_success')).toHaveLength(events);
});

it.each([
  ['a saved card', undefined, ['GiftCardPurchaseHistory', submit]],
  ['a new card', good, ['CreateGiftCardPaymentIntent']],
])('sells one card to a guest who presses in two windows, the first time with %s', async (_, number, slow) => {
  const checkout = await openCheckout();
  if (number) await typeCard(number);
  const other = checkout.openWindow();
  await pass(1);
  fillIn('Theo', within(other.container));
  await pass(0.5);
  for (const operation of slow) checkout.rule({ operation, delayMs: 3_000 });
  for (const button of screen.getAllByRole('button', { name: 'Buy now' })) {
    fireEvent.click(button);
    await pass(1);
  }
  await pass(12);
  expect(await checkout.settle()).toEqual(bought);
});

it.each<[string, string | undefined, Step]>([
  ['when the customer comes back, after a saved card', undefined, ({ comeBack }) => comeBack()],
  ['when the customer comes back, after a new card', good, ({ comeBack }) => comeBack()],
  ['when the customer opens the checkout anew, after a saved card', undefined, openAnew],
  ['when the customer opens the checkout anew, after a new card', good, openAnew],
])('opens the confirmation over no other screen, but %s', async (_, number, returnToCheckout) => {
  const checkout = await openCheckout();
  checkout.rule({ operation: submit, delayMs: 5_000, times: 1 });
  await by(number)();
  await checkout.leave();
  await pass(8);
  expect(mockRouter.navigate).not.toHaveBeenCalled();
  expect(screen.queryByRole('dialog')).toBeNull();
  // Another order may close the checkout.
  expect(mockPreventRemove).toHaveBeenLastCalledWith(false);
  await returnToCheckout(checkout);
  await pass(2);
  expect(await checkout.settle()).toEqual(bought);
});

it.each([
  ['a saved card', undefined],
  ['a new card', good],
])('keeps the next purchase of another window when the confirmation of %s opens late', async (_, number) => {
  const checkout = await openCheckout();
  checkout.rule({ operation: submit, delayMs: 5_000, times: 1 });
  await by(number)();
  await checkout.leave();
  await pass(8);
  const { giftCards, people } = checkout.api.world;
  sendElsewhere(people.customers.flatMap((customer) => giftCards.ordersOf(customer)).map(({ id }) => id));
  storage.set('gift-card-open-order', 'next');
  await checkout.comeBack();
  expect(mockRouter.navigate).toHaveBeenCalledTimes(1);
  expect(storage.getString('gift-card-open-order')).toBe('next');
  await checkout.reload();
  expect(screen.getByText(/still being paid for/)).toBeTruthy();
});

it('charges the chosen card, also when the tablet is turned before the payment', async () => {
  setWindowSize(820);
  const checkout = await openCheckout();
  press(/Mastercard/);
  setWindowSize(1180);
  await by()();
  await pass(5);
  expect(await checkout.settle()).toEqual(bought);
  expect(checkout.api.world.payments.charges.at(-1)?.paidWith).toContain('Mastercard');
});

it.each([
  ['a saved card that is gone', undefined],
  ['a new card that is declined', declined],
])('asks for a card after %s, when the saved ones were removed elsewhere', async (_, number) => {
  const checkout = await openCheckout();
  for (const id of ['3001', '3002', '3003']) {
    await checkout.api.ask(`mutation { deletePaymentMethodCard(input: { id: "${id}" }) { id } }`);
  }
  await by(number)();
  await pass(3);
  await by()();
  expect(notices).toEqual(['Payment method is required']);
  expect(await checkout.settle()).toEqual(unsold);
});

it('charges the card that the form marks, though the app knows an older list', async () => {
  const checkout = await openCheckout();
  checkout.rule({ operation: 'BagPaymentMethods', fail: 'network' });
  await checkout.api.ask('mutation { setDefaultPaymentMethod(paymentMethodId: "3002") { id } }');
  await by(declined)();
  await pass(3);
  await by()();
  expect(await checkout.settle()).toEqual(bought);
  expect(checkout.api.world.payments.charges.at(-1)?.paidWith).toContain('Mastercard');
});

it('still knows of a card after another window has given up the one before', async () => {
  const checkout = await openCheckout();
  checkout.rule({ operation: submit, delayMs: 3_000, times: 1, member: { __typename: 'SubmitGiftCardOrderError' } });
  await by()();
  const other = checkout.openWindow();
  await pass(4);
  checkout.rule({ operation: submit, delayMs: 70_000, times: 1 });
  fireEvent.click(screen.getAllByRole('button', { name: 'Buy now' })[0] as HTMLElement);
  await pass(57);
  other.unmount();
  await checkout.reload();
  await cannotBuy();
  expect(checkout.count(submit)).toBe(2);
});

it('tells of a session that ends while a card is paid for, and finds the card after the next sign-in', async () => {
  const checkout = await openCheckout();
  checkout.rule({ operation: submit, delayMs: 5_000, times: 1 });
  await by()();
  await checkout.setLoggedIn(false);
  expect(notices).toEqual([expect.stringContaining('You have been signed out')]);
  forgetCustomerNotes();
  await checkout.reload();
  await checkout.setLoggedIn(true);
  await pass(8);
  expect(await checkout.settle()).toEqual(bought);
});

it('tells after the next sign-in that a card was not bought, because the session had ended', async () => {
  const checkout = await openCheckout();
  checkout.rule({ operation: submit, fail: 'signed-out', times: 1 });
  await by()();
  await checkout.setLoggedIn(false);
  await checkout.reload();
  await checkout.setLoggedIn(true);
  expect(notices[0]).toContain('Unable to purchase gift card');
  expect(await checkout.settle()).toEqual(unsold);
});

it('asks nobody for a new card whose saved cards can only not be read', async () => {
  const checkout = await openCheckout();
  checkout.rule({ operation: 'paymentMethodCards', fail: 'network', times: 1 });
  await checkout.reload();
  press('Retry');
  await pass(1);
  fillIn();
  await by()();
  expect(await checkout.settle()).toEqual(bought);
});

it('does not mistake another card for the one whose answer got lost', async () => {
  const checkout = await openCheckout();
  checkout.rule({ operation: submit, fail: 'network', times: 1 });
  await by()();
  await pass(62);
  // The customer buys this card on another phone.
  await checkout.api.ask(
    'mutation ($input: SubmitGiftCardOrderUsingPaymentMethodInput!) { submitGiftCardOrderUsingPaymentMethod(input: $input) { __typename } }',
    {
      input: {
        ...{ assetId: 'heart', quantity: 1, balance: 2500, isAsap: true, deliveryMethods: ['MESSAGE'], utcOffset: 5 },
        ...{ recipientName: 'Ada', senderName: 'June', paymentMethodId: '3001' },
      },
    },
  );
  await checkout.reload();
  await pass(5);
  expect(mockRouter.navigate).not.toHaveBeenCalled();

  fillIn();
  await by(good)();
  await pass(5);
  expect(mockRouter.navigate).toHaveBeenCalledTimes(1);
  await checkout.reload();
  await pass(5);
  expect(mockRouter.navigate).toHaveBeenCalledTimes(1);
  expect(await checkout.settle()).toMatchObject({ orders: 2, charges: 2 });
});

it('submits the order itself where payments are not followed, and stores no payment', async () => {
  mockIsPollingOn = false;
  const checkout = await openCheckout();
  await by(good)();
  expect(await checkout.settle()).toEqual(bought);
  expect(checkout.count('CreateGiftCardPaymentIntent')).toBe(0);
  expect(storage.getAllKeys()).not.toContain('order-payment-state');
});

it('takes no money for a card without a valid recipient', async () => {
  const checkout = await openCheckout();
  choose('Schedule');
  await by(good)();
  expect(screen.getByText('Enter a valid email')).toBeTruthy();
  expect(document.activeElement).toBe(screen.getByLabelText('Recipient email'));
  expect(notices).toEqual(['Make sure all fields are correct to continue.']);

  // The typed card is still there. It counts as soon as the address is correct.
  expect(screen.getByRole('button', { name: 'Visa ending in 4242', pressed: true })).toBeTruthy();
  fill('Recipient email', 'theo@example.com');
  await pass(0.5);
  await by()();
  await pass(5);
  expect(await checkout.settle()).toEqual(bought);
  const { variables } = checkout.asked.find(({ name }) => name === 'CreateGiftCardPaymentIntent') ?? {};
  expect(variables?.input).toMatchObject({
    deliveryMethods: ['EMAIL'],
    recipientEmail: 'theo@example.com',
    isAsap: false,
    deliveryDateTime: '2026-03-04T18:00:00.000Z',
  });
});

it('lets a browser fill in the buyer without the recipient', async () => {
  await openCheckout();
  choose('Email');
  const labels = ['Who’s this gift for?', 'Recipient email', 'Who’s this gift from?'];
  const sections = labels.map((label) => screen.getByLabelText<HTMLInputElement>(label).autocomplete.split(' ')[0]);
  expect(sections).toEqual(['section-recipient', 'section-recipient', 'section-sender']);
});

it('charges no other card while the customer is typing one', async () => {
  const checkout = await openCheckout();
  press('New card');
  fill('Card number', good);
  await by()();
  expect(notices).toEqual(['Finish adding your card first, or choose another way to pay.']);
  expect(await checkout.settle()).toEqual(unsold);
});

it('drops a wrong address together with its field, and offers no hour that has passed', async () => {
  const checkout = await openCheckout();
  choose('Email');
  fill('Recipient email', 'theo');
  fireEvent.blur(screen.getByLabelText('Recipient email'));
  await pass(0.5);
  expect(screen.getByRole('button', { name: 'Buy now' }).ariaDisabled).toBe('true');
  choose('Message');
  await pass(0.5);
  expect(screen.getByRole('button', { name: 'Buy now' }).ariaDisabled).not.toBe('true');

  choose('Schedule');
  fill('Recipient email', 'theo@example.com');
  jest.setSystemTime(new Date('2026-03-04T18:30:00Z'));
  await by()();
  expect(screen.getByText('This time has passed. Please choose a later one.')).toBeTruthy();
  expect(await checkout.settle()).toEqual(unsold);
});

it('calls no day "Today" that has passed while the form was open', async () => {
  await openCheckout();
  choose('Schedule');
  expect(screen.getByText('Today, 6:00pm')).toBeTruthy();
  jest.setSystemTime(new Date('2026-03-05T17:00:00Z'));
  await pass(60);
  expect(screen.queryByText('Today, 6:00pm')).toBeNull();
});

/** Back online, the app asks again for all that is on the screen. */
async function reconnect() {
  for (const type of ['offline', 'online']) {
    jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(type === 'online');
    fireEvent(window, new Event(type));
  }
  await pass(1);
}

it('keeps a typed card when a later answer lacks the payment data', async () => {
  await openCheckout();
  await typeCard(good);
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    const answer = await fetch(...request);
    const isAsked = String(request[1]?.body).includes('"operationName":"CustomerPaymentInfo"');
    return isAsked ? Object.assign(answer, { text: async () => '{"data":{"customerPaymentInfo":null}}' }) : answer;
  };
  await reconnect();
  expect(screen.getByRole('button', { name: 'Visa ending in 4242', pressed: true })).toBeTruthy();
});

it('keeps the saved cards on the screen when a later answer brings other payment data', async () => {
  const { rule } = await openCheckout();
  rule({ operation: '/payments/cards', fail: 'network' });
  await reconnect();
  expect(screen.getByRole('button', { name: 'Visa ending in 4242', pressed: true })).toBeTruthy();
});

it('keeps a filled form when its design goes off sale meanwhile', async () => {
  await openCheckout();
  mockDesign = undefined;
  await reconnect();
  expect(screen.getByLabelText<HTMLInputElement>('Who’s this gift for?').value).toBe('Theo');
});
