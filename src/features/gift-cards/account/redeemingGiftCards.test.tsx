import { act, fireEvent, render, screen } from '@testing-library/react';
import type { PropsWithChildren } from 'react';

import { useNoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { openSandbox } from '@/ui/payments/testing/openSandbox';
import { AppProviders } from '@/ui/testing/AppProviders';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';

import { AccountGiftCardsScreen } from './AccountGiftCardsScreen';
import { GiftCardAccountSection } from './GiftCardAccountSection';

const mockRouter = { navigate: jest.fn(), replace: jest.fn(), dismissTo: jest.fn(), canDismiss: () => false };
const mockNavigation = { isFocused: () => mockIsFocused, setOptions: () => {} };
let mockGiftCardId: string | undefined;
let mockIsFocused = true;
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => mockRouter,
  useNavigation: () => mockNavigation,
  useLocalSearchParams: () => ({ giftCardId: mockGiftCardId }),
  useIsFocused: () => mockIsFocused,
}));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => true,
}));
jest.mock('@/domain/gift-cards/giftCardContent', () => ({
  useGiftCardsContent: () => ({ data: {}, fetching: false }),
}));
jest.mock('@/features/account/AccountPage', () => {
  const Children = ({ children }: PropsWithChildren) => children;
  return {
    AccountScreenContainer: Children,
    AccountScreenSection: Children,
    AccountScreenBorderedSection: Children,
    AccountScreenSectionTitle: () => null,
    AccountScreenTitle: () => null,
  };
});

let notices: (string | undefined)[];

function Page() {
  notices = useNoticeBannersStack().map(({ text }) => text);
  return <AccountGiftCardsScreen />;
}

async function pass(seconds: number) {
  for (let step = 0; step < seconds * 4; step += 1) {
    await act(() => jest.advanceTimersByTimeAsync(250));
  }
}

const link = (number: string, code: string) => btoa(`${number}:${code}`).replaceAll('=', '');

async function open(giftCardId?: string, prepare = (_: ReturnType<typeof openSandbox>) => {}) {
  mockGiftCardId = giftCardId;
  const sandbox = openSandbox();
  sandbox.api.world.people.signInAs(sandbox.api.csrf, 'regular');
  prepare(sandbox);
  const view = render(<Page />, { wrapper: AppProviders });
  await pass(5);
  const setFocused = async (isFocused: boolean) => {
    mockIsFocused = isFocused;
    view.rerender(<Page />);
    await pass(5);
  };
  return {
    ...sandbox,
    setFocused,
    async comeBack() {
      await setFocused(false);
      await setFocused(true);
    },
  };
}

async function redeem(number: string, code: string) {
  const fill = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
  fill('Gift card number', number);
  fill('Registration code', code);
  fireEvent.click(screen.getByRole('button', { name: 'Redeem gift card' }));
  await pass(5);
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T17:00:00Z') });
  jest.clearAllMocks();
  mockIsFocused = true;
  setWindowSize(1280);
  readTrackedEvents();
  for (const level of ['info', 'debug', 'error', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
});
afterEach(() => jest.useRealTimers());

it('adds the value of a card to the balance', async () => {
  const { asked } = await open();
  expect(screen.getByText('$0.00')).toBeTruthy();
  await redeem('7000 5000 1111 ۲۲۲۲', '۱۲۳۴');
  expect(asked.find(({ name }) => name === 'RedeemGiftCard')?.variables.code).toBe('7000500011112222');
  expect(notices).toEqual(['Credit added successfully']);
  expect(screen.getByText('$50.00')).toBeTruthy();
  expect(JSON.stringify(readTrackedEvents())).not.toContain('7000');
});

it('shows the error of each card until the next attempt', async () => {
  const { rules } = await open();
  const invalid = 'This code or gift card is not valid.';
  await redeem('7000 2500 1111 2222', '9999');
  expect(notices).toEqual([invalid]);
  await redeem('7000 0000 1111 2222', '1234');
  expect(notices).toEqual(['This gift card has no remaining balance to transfer to your digital account.']);
  await redeem('7000 2500 1111 2222', '9999');
  expect(notices).toEqual([invalid]);
  rules.add({ operation: 'RedeemGiftCard', delayMs: 7_000, times: 1 });
  await redeem('7000 2500 1111 2222', '1234');
  expect(notices).toEqual([]);
  await pass(5);
  expect(notices).toEqual(['Credit added successfully']);
});

it('redeems the card of a link once', async () => {
  const { count, comeBack } = await open(link('7000250011112222', '1234'));
  expect(notices).toEqual(['Credit added successfully']);
  await comeBack();
  expect(count('RedeemGiftCard')).toBe(1);
});

it('removes the codes from the address once the customer is back', async () => {
  const { setFocused } = await open(link('7000250011112222', '1234'), ({ rules }) =>
    rules.add({ operation: 'RedeemGiftCard', delayMs: 7_000, times: 1 }),
  );
  await setFocused(false);
  expect(notices).toEqual(['Credit added successfully']);
  expect(mockRouter.replace).not.toHaveBeenCalled();
  await setFocused(true);
  expect(mockRouter.replace).toHaveBeenCalledWith('/account/gift-cards');
});

it('keeps what was typed when the phone is turned, and sends the card of a link once', async () => {
  const { count } = await open(link('7000000011112222', '1234'));
  fireEvent.change(screen.getByLabelText('Gift card number'), { target: { value: '7000 25' } });
  setWindowSize(390);
  fireEvent.click(screen.getByRole('button', { name: 'Open gift card redemption screen' }));
  expect(mockRouter.navigate).toHaveBeenCalledWith({ pathname: '/add-gift-card', params: {} });
  setWindowSize(844);
  await pass(5);
  expect(screen.getByLabelText<HTMLInputElement>('Gift card number').value).toBe('7000 25');
  expect(count('RedeemGiftCard')).toBe(1);
});

it('leaves the card of a link to the page for phones', async () => {
  setWindowSize(390);
  const giftCardId = link('7000250011112222', '1234');
  const { count } = await open(giftCardId);
  expect(count('RedeemGiftCard')).toBe(0);
  fireEvent.click(screen.getByRole('button', { name: 'Open gift card redemption screen' }));
  expect(mockRouter.navigate).toHaveBeenCalledWith({ pathname: '/add-gift-card', params: { giftCardId } });
});

it('reports how a customer without gift cards goes to those on sale', async () => {
  await open(undefined, ({ api }) => api.world.people.signInAs(api.csrf, 'new'));
  fireEvent.click(screen.getByText('Send a gift card'));
  expect(readTrackedEvents()).toContainEqual(['account.gift.header.pressed', undefined]);
});

const notHeard = expect.stringContaining('not heard back');

it('sends the card of a link again until there is an answer', async () => {
  const { comeBack } = await open(link('7000250011112222', '1234'), ({ rules }) =>
    rules.add({ operation: 'RedeemGiftCard', fail: 'network', times: 1 }),
  );
  expect(notices).toEqual([]);
  expect(screen.getByText(/still being redeemed/)).toBeTruthy();
  await pass(60);
  expect(notices).toEqual([notHeard]);
  expect(screen.queryByText(/still being redeemed/)).toBeNull();
  await comeBack();
  expect(notices[0]).toBe('Credit added successfully');
});

it.each([
  ['whose answer got lost, by the balance', { fail: 'answer-lost' }, false, 'Credit added successfully'],
  ['whose answer got lost, unless no balance can be read', { fail: 'answer-lost' }, true, notHeard],
  ['that a browser sent twice, by the balance', { fail: 'sent-twice' }, false, 'Credit added successfully'],
  ['whose answer is an error', { failField: 'redeemGiftCard.giftCardBalance' }, false, 'Credit added successfully'],
] as const)('takes a card for redeemed %s', async (_, rule, isBalanceLost, notice) => {
  const { rules } = await open();
  if (isBalanceLost) rules.add({ operation: 'GiftCardInfo', fail: 'network' });
  rules.add({ operation: 'RedeemGiftCard', ...rule, times: 1 });
  await redeem('7000500011112222', '1234');
  expect(notices).toEqual([notice]);
});

it.each([
  [390, 'Via message'],
  [1280, /^To .+ via message$/],
])('shows how a card was sent, at a width of %d', async (width, text) => {
  setWindowSize(width);
  await open();
  expect(screen.getByText(text)).toBeTruthy();
});

it('calls a card number missing only until it is typed', async () => {
  await open();
  const number = screen.getByLabelText('Gift card number');
  fireEvent.blur(number);
  await pass(1);
  expect(screen.getByText('Gift card number is required')).toBeTruthy();
  fireEvent.change(number, { target: { value: '7' } });
  await pass(1);
  expect(screen.queryByText('Gift card number is required')).toBeNull();
});

it('shows a card that was bought since the customer left the page', async () => {
  const { api, setFocused } = await open();
  await setFocused(false);
  const card = {
    assetId: 'heart',
    quantity: 1,
    balance: 2500,
    isAsap: true,
    deliveryMethods: ['MESSAGE'],
    utcOffset: 5,
  };
  await api.ask(
    'mutation ($input: SubmitGiftCardOrderUsingPaymentMethodInput!) { submitGiftCardOrderUsingPaymentMethod(input: $input) { __typename } }',
    { input: { ...card, recipientName: 'Ada', senderName: 'June', paymentMethodId: '3001' } },
  );
  await setFocused(true);
  expect(screen.getByText('To Ada via message')).toBeTruthy();
});

it('shows an empty history where the order API has none, but not before it knows on the way back', async () => {
  const { rules, setFocused } = await open(undefined, ({ api, rules }) => {
    api.world.people.signInAs(api.csrf, 'new');
    rules.answersOtherwise = true;
  });
  expect(screen.getByText('No history')).toBeTruthy();
  await setFocused(false);
  rules.add({ operation: 'GiftCardOrders', delayMs: 7_000 });
  await setFocused(true);
  expect(screen.queryByText('No history')).toBeNull();
  await pass(5);
  expect(screen.getByText('No history')).toBeTruthy();
});

it('shows a failure instead of an empty balance and history', async () => {
  await open(undefined, ({ rules }) => {
    for (const operation of ['GiftCardInfo', 'GiftCardOrders']) rules.add({ operation, fail: 'network' });
  });
  expect(screen.queryByText('$0.00')).toBeNull();
  expect(screen.queryByText('No history')).toBeNull();
  expect(screen.getAllByText('Retry')).toHaveLength(2);
  const reason = expect.stringContaining('Network');
  expect(readTrackedEvents()).toContainEqual(['gift.history_failure', { userError: reason, systemError: reason }]);
});

it.each([
  [390, 'Add gift card'],
  [1280, 'Redeem gift card'],
])('shows the total beside a way to add a card, %d wide', async (width, name) => {
  setWindowSize(width);
  const { api } = openSandbox();
  api.world.people.signInAs(api.csrf, 'regular');
  render(<GiftCardAccountSection />, { wrapper: AppProviders });
  await pass(2);
  expect(screen.getByText('$0.00')).toBeTruthy();
  expect(screen.getByRole('button', { name })).toBeTruthy();
});
