import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { IntlProvider } from 'react-intl';

import { NoticeBannersStackProvider } from '@/plinth/notices';

import type { PaymentFormHandle, PaymentVendor, StartPayment } from '../PaymentVendor';

/** The script from the vendor's host, which reads the cards and communicates with the banks. */
const mockScript = {
  type: 'card',
  card: '4242',
  end: {} as object,
  change: (_: { value: { type: string; payment_method?: { id: string } }; empty: boolean }) => {},
  loaderror: (_: { error: object }) => {},
};
const mockElement = {
  ...{ mount() {}, destroy() {}, update() {}, off() {} },
  on(name: string, listener: () => void) {
    Object.assign(mockScript, { [name]: listener });
  },
};
const mockElements = {
  ...{ create: () => mockElement, getElement: () => mockElement, update() {} },
  /** Browsers open a wallet's sheet only while they handle a press. */
  async submit() {
    const isLate = mockScript.type === 'apple_pay' && !window.event;
    return isLate ? { error: { type: 'invalid_request_error', message: 'Unable to show Apple Pay.' } } : {};
  },
};
const mockStripe = {
  ...{ elements: () => mockElements, createToken() {}, confirmCardPayment() {} },
  async createPaymentMethod() {
    const { card } = mockScript;
    return { paymentMethod: { id: `pm${card}`, card: { brand: 'visa', display_brand: 'visa', last4: card } } };
  },
  confirmPayment: jest.fn(async (_: object) => mockScript.end),
  retrievePaymentIntent: async () => mockScript.end,
};
jest.mock('@stripe/stripe-js/pure', () => ({ loadStripe: async () => mockStripe }));

/** In tests, the import without an extension gives the phones' version. */
const { paymentVendor }: { paymentVendor: PaymentVendor } = jest.requireActual('./stripeVendor.web.tsx');

async function openForm() {
  const ref = createRef<PaymentFormHandle>();
  const settings = { stripeCustomerId: 'c', stripeCustomerKey: 'k', sessionId: 's', returnPath: '/bag' };
  const handlers = { onChoose: jest.fn(), onError: jest.fn(), onUpdatingTotal: jest.fn() };
  const draw = (amount: number) => (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <NoticeBannersStackProvider>
        <paymentVendor.PaymentForm ref={ref} isPollingEnabled {...settings} amount={amount} {...handlers} />
      </NoticeBannersStackProvider>
    </IntlProvider>
  );
  const { rerender } = await act(async () => render(draw(900)));
  const show = (type: string, card = '', savedId?: string) =>
    act(async () => {
      Object.assign(mockScript, { type, card });
      const value = { type, payment_method: savedId ? { id: savedId } : undefined };
      mockScript.change({ value, empty: type === 'card' && !card && !savedId });
    });
  return {
    ...handlers,
    show,
    async choose(type: string, card?: string) {
      await show(type, card);
      await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Use this' })));
    },
    confirm: (startPayment?: StartPayment) => act(async () => ref.current?.confirm(startPayment)),
    checkIfChoosing: () => ref.current?.checkIfChoosing(),
    getShownCard: () => ref.current?.getShownCard?.(),
    changeTotal: (amount: number) => rerender(draw(amount)),
  };
}

beforeEach(() => {
  Object.assign(mockScript, { type: 'card', card: '4242' });
});

it.each<[string, object, object]>([
  ['completed', { paymentIntent: { status: 'succeeded' } }, { status: 'completed', paymentMethodId: 'pm4242' }],
  [
    'declined',
    { error: { type: 'card_error', code: 'card_declined', message: 'Declined.' } },
    { status: 'failed', message: 'Declined.', code: 'card_declined' },
  ],
  [
    "stopped by the bank's check",
    {
      error: {
        ...{ type: 'invalid_request_error', code: 'payment_intent_authentication_failure', message: 'Not you.' },
        payment_intent: { status: 'requires_payment_method' },
      },
    },
    { status: 'failed', message: 'Not you.', code: 'payment_intent_authentication_failure' },
  ],
  [
    'disconnected',
    { error: { type: 'api_connection_error', code: 'Failed', message: 'Offline.' } },
    { status: 'failed', message: 'Offline.' },
  ],
  ['closed', { paymentIntent: { status: 'requires_action' } }, { status: 'canceled' }],
])('reports the outcome of a payment that was %s', async (_, end, answer) => {
  mockScript.end = end;
  const { confirm } = await openForm();
  const startPayment = jest.fn(async () => 'secret');
  expect(await confirm(startPayment)).toEqual(answer);
  expect(startPayment).toHaveBeenCalledWith(expect.objectContaining({ id: 'pm4242' }));
});

it.each([
  ['goes back from the page of their bank', true, 'canceled'],
  ['pays before the page of the app has loaded', false, 'completed'],
])('takes nothing but a return for one: the guest %s', async (_, persisted, status) => {
  mockScript.end = { paymentIntent: { status: 'requires_action' } };
  mockStripe.confirmPayment.mockImplementationOnce(async () => {
    window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted }));
    await new Promise((resolve) => setTimeout(resolve, 10));
    return { paymentIntent: { status: 'succeeded' } };
  });
  const { confirm } = await openForm();
  expect(await confirm(async () => 'secret')).toMatchObject({ status });
});

it('gives the payment method where the order API charges it, and fails with the error of the order API', async () => {
  const { confirm } = await openForm();
  expect(await confirm()).toEqual({ status: 'completed', paymentMethodId: 'pm4242' });
  await expect(confirm(() => Promise.reject(new Error('closed')))).rejects.toThrow('closed');
});

it('pays with the chosen card, whatever the guest types later', async () => {
  const { choose, show, confirm, onChoose, checkIfChoosing } = await openForm();
  await choose('card', '1111');
  expect(onChoose).toHaveBeenLastCalledWith(expect.objectContaining({ label: 'Visa ending in 1111' }));
  expect(checkIfChoosing()).toBe(false);
  await show('card', '2222');
  expect(checkIfChoosing()).toBe(true);
  expect(await confirm()).toEqual({ status: 'completed', paymentMethodId: 'pm1111' });
});

it('pays with a wallet as its sheet was confirmed, and never another amount', async () => {
  const { choose, confirm, changeTotal, onChoose, checkIfChoosing } = await openForm();
  await choose('apple_pay', '1111');
  expect(onChoose).toHaveBeenLastCalledWith(expect.objectContaining({ label: 'Apple Pay' }));
  expect(await confirm()).toEqual({ status: 'completed', paymentMethodId: 'pm1111' });
  changeTotal(1000);
  expect(onChoose).toHaveBeenLastCalledWith(undefined);
  expect(checkIfChoosing()).toBe(true);
});

it('has a wallet confirm nothing for an order that costs nothing, until the total rises', async () => {
  const createMethod = jest.spyOn(mockStripe, 'createPaymentMethod');
  const { choose, changeTotal, onChoose } = await openForm();
  changeTotal(0);
  await choose('apple_pay');
  expect(createMethod).not.toHaveBeenCalled();
  expect(onChoose.mock.lastCall).toEqual([expect.objectContaining({ label: 'Apple Pay' })]);
  changeTotal(1000);
  expect(onChoose.mock.lastCall).toEqual([undefined]);
});

it('keeps a confirmed wallet while a credit pays for the whole order', async () => {
  const { choose, changeTotal, onChoose } = await openForm();
  await choose('apple_pay', '1111');
  changeTotal(0);
  changeTotal(900);
  expect(onChoose).toHaveBeenCalledTimes(1);
});

it('names the saved card that it shows, until the guest chooses another way to pay', async () => {
  const { show, choose, getShownCard, checkIfChoosing } = await openForm();
  await show('card', '', 'pm-saved');
  expect([getShownCard(), checkIfChoosing()]).toEqual(['pm-saved', false]);
  await choose('card', '1111');
  expect([getShownCard(), checkIfChoosing()]).toEqual([undefined, false]);
  await show('card', '', 'pm-saved');
  expect([getShownCard(), checkIfChoosing()]).toEqual([undefined, true]);
});

it('waits for the card that the guest is about to type in place of another way to pay', async () => {
  const { show, choose, checkIfChoosing } = await openForm();
  await show('card');
  expect(checkIfChoosing()).toBe(false);
  await choose('apple_pay', '1111');
  await show('card');
  expect(checkIfChoosing()).toBe(true);
  await choose('cashapp');
  await show('card', '', 'pm-saved');
  expect(checkIfChoosing()).toBe(false);
  await show('card');
  expect(checkIfChoosing()).toBe(true);
});

it('drops a wallet that the form no longer shows', async () => {
  const { choose, show, onChoose, getShownCard, checkIfChoosing } = await openForm();
  await choose('cashapp');
  expect(onChoose).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'cashapp' }));
  await show('card', '', 'pm-saved');
  expect(onChoose).toHaveBeenLastCalledWith(undefined);
  expect(getShownCard()).toBe('pm-saved');
  expect(checkIfChoosing()).toBe(false);
});

it('loads the form anew when the guest asks for it', async () => {
  const { onError } = await openForm();
  await act(async () => mockScript.loaderror({ error: { message: 'Offline.' } }));
  expect(onError).toHaveBeenCalledWith('Offline.');
  await act(async () => fireEvent.click(screen.getByText('Try again')));
  expect(screen.queryByText('Try again')).toBeNull();
});
