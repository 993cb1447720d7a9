import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { useNoticeBannersStack } from '@/plinth/notices';
import type { PaymentVendor, SavedCardsProps } from '@/services/payments/PaymentVendor';

import { StripeCustomerSheet } from './StripeCustomerSheet';
import { openSandbox } from './testing/openSandbox';

let mockParts: Partial<PaymentVendor> = {};
jest.mock('@/services/payments/loadPaymentVendor', () => ({
  loadPaymentVendor: async () => ({
    ...jest.requireActual('@/services/payments/stand-in/standInVendor').paymentVendor,
    ...mockParts,
  }),
}));

const Notices = () => useNoticeBannersStack().map(({ id, text }) => <p key={id}>{text}</p>);

/** The sheet has a page of its own, which closes with it. */
function Page({ onClose, isInFront }: { onClose: () => void; isInFront: boolean }) {
  const [isOpen, setIsOpen] = useState(true);
  const close = () => {
    onClose();
    setIsOpen(false);
  };
  return isOpen && <StripeCustomerSheet visible={isInFront} onClose={close} />;
}

function openSheet() {
  for (const level of ['info', 'debug', 'error'] as const) jest.spyOn(console, level).mockImplementation();
  const sandbox = openSandbox();
  const { people } = sandbox.api.world;
  people.signInAs(sandbox.api.csrf, 'regular');
  const onClose = jest.fn();
  const draw = (isInFront: boolean) => (
    <CartProviders>
      <Page onClose={onClose} isInFront={isInFront} />
      <Notices />
    </CartProviders>
  );
  const show = () => {
    const { rerender } = render(draw(true));
    return { putInFront: (isInFront: boolean) => rerender(draw(isInFront)) };
  };
  const press = async (name: string | RegExp) => fireEvent.click(await screen.findByRole('button', { name }));
  const getDefault = () => people.sessionFor(sandbox.api.csrf).customer?.defaultCardId;
  return { ...sandbox, onClose, show, press, getDefault };
}

const fill = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

/** The vendor carries out these calls, but its answers get lost. */
function loseAnswers(...calls: string[]) {
  const { fetch } = globalThis;
  globalThis.fetch = async (address, init) => {
    const answer = await fetch(address, init);
    if (calls.some((call) => String(address).endsWith(call))) throw new Error('Lost');
    return answer;
  };
}

beforeEach(() => {
  mockParts = {};
});

it.each([
  ['confirms it', false],
  ['answers with null', true],
])('makes another card the default one when the order API %s', async (_, answersOtherwise) => {
  const { show, press, rules, onClose, getDefault } = openSheet();
  rules.answersOtherwise = answersOtherwise;
  show();
  await press(/^Mastercard/);
  await press('Use this card');
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(getDefault()).toBe('3002');
  expect(screen.queryByRole('paragraph')).toBeNull();
});

it.each([
  [
    'error',
    'the card stays the old one',
    ['We could not change the card that you usually pay with. Please try again.'],
  ],
  ['answer-lost', 'only the answer gets lost', []],
  ['network', 'the outcome is unknown', [expect.stringContaining('We have not heard back')]],
] as const)('shows the true outcome after an "%s", when %s', async (fail, _, said) => {
  const { show, press, rules, onClose } = openSheet();
  rules.add({ operation: 'setDefaultPaymentMethod', fail });
  show();
  await press(/^Mastercard/);
  await press('Use this card');
  await waitFor(() => expect(onClose).toHaveBeenCalled(), { timeout: 5000 });
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  expect(screen.queryAllByRole('paragraph').map(({ textContent }) => textContent)).toEqual(said);
});

it('adds a card, and shows its errors', async () => {
  const { show, press } = openSheet();
  show();
  await press('Add a card');
  fill('Card number', '5555555555554444');
  fill('Expires (MM / YY)', '220');
  fill('Security code', '123');
  await press('Save card');
  expect(await screen.findByText('Your card has expired.')).toBeDefined();

  fill('Expires (MM / YY)', '1230');
  await press('Save card');
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Mastercard ending in 4444' })).toHaveLength(1));
  expect(screen.queryByLabelText('Card number')).toBeNull();
});

it('lets a card’s month be corrected from 12 to 11', async () => {
  const { show, press } = openSheet();
  show();
  await press('Add a card');
  const expiry = screen.getByLabelText<HTMLInputElement>('Expires (MM / YY)');
  fill('Expires (MM / YY)', '1 / 30');
  fill('Expires (MM / YY)', expiry.value.replace('1', '11'));
  expect(expiry.value).toBe('11 / 30');
});

it('removes a card at the second press', async () => {
  const { show, press } = openSheet();
  show();
  await press(/^Remove Mastercard/);
  expect(screen.getByText('Mastercard ending in 4444')).toBeDefined();
  await press(/^Remove Mastercard/);
  await waitFor(() => expect(screen.queryByText('Mastercard ending in 4444')).toBeNull());
});

it('reads the cards before it calls a change without an answer a failure', async () => {
  const { show, press } = openSheet();
  loseAnswers('/remove-card', '/setup');
  show();
  await press(/^Remove Mastercard/);
  await press(/^Remove Mastercard/);
  await waitFor(() => expect(screen.queryByText('Mastercard ending in 4444')).toBeNull());
  await press('Add a card');
  fill('Card number', '5555555555554444');
  fill('Expires (MM / YY)', '1230');
  fill('Security code', '123');
  await press('Save card');
  expect(await screen.findByText('Mastercard ending in 4444')).toBeDefined();
  expect(screen.queryByLabelText('Card number')).toBeNull();
  expect(screen.queryByRole('alert')).toBeNull();
});

it('closes with a notice when it cannot be opened', async () => {
  const { show, rules, onClose } = openSheet();
  rules.add({ operation: 'CreateCustomerSession', fail: 'network' });
  show();
  expect(await screen.findByText(/wrong loading your payment methods/)).toBeDefined();
  expect(onClose).toHaveBeenCalledTimes(1);
});

it('stays open while it gets the secret for a further card, and closes with a notice when it fails', async () => {
  const drawCards = jest.fn((_: SavedCardsProps) => 'Your cards');
  mockParts = { SavedCards: drawCards };
  const { show, rules, onClose } = openSheet();
  show();
  await screen.findByText('Your cards');
  const [sheet] = drawCards.mock.lastCall ?? [];
  const renew = () => act(async () => sheet?.renewSetupIntentSecret());
  expect(await renew()).toMatch(/./);
  expect(await renew()).not.toBe(sheet?.setupIntentSecret);
  rules.add({ operation: 'CreateCustomerSession', fail: 'network', times: 1 });
  expect(await renew()).toBe('');
  expect(screen.getByText('Your cards')).toBeDefined();

  act(() => sheet?.onError());
  expect(await screen.findByText(/wrong loading your payment methods/)).toBeDefined();
  expect(onClose).toHaveBeenCalledTimes(1);
});

it.each([
  ['cannot be opened', 'CreateCustomerSession', 'error'],
  ['has changed the default card', 'setDefaultPaymentMethod', undefined],
] as const)(
  'waits for its page before it closes, when it %s after the customer has left',
  async (_, operation, fail) => {
    const { show, press, rules, onClose } = openSheet();
    rules.add({ operation, fail, delayMs: 50 });
    const { putInFront } = show();
    if (!fail) {
      await press(/^Mastercard/);
      await press('Use this card');
    }
    putInFront(false);
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
    expect(onClose).not.toHaveBeenCalled();
    expect(screen.queryByRole('paragraph')).toBeNull();
    putInFront(true);
    await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  },
);
