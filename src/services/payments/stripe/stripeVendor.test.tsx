import { act, render } from '@testing-library/react';
import { createRef } from 'react';
import { IntlProvider } from 'react-intl';

import type { PaymentFormHandle, PaymentVendor, StartPayment } from '../PaymentVendor';

type Outcome = 'completed' | 'declined' | 'disconnected' | 'closed';
let mockOutcome: Outcome = 'completed';

const mockErrors = {
  declined: { type: 'card_error', code: 'card_declined', declineCode: 'generic_decline', message: 'Declined.' },
  disconnected: { type: 'api_connection_error', code: 'Failed', message: 'Offline.' },
};

jest.mock('@stripe/stripe-js/pure', () => ({ loadStripe: jest.fn() }));
jest.mock('@stripe/react-stripe-js', () => ({
  Elements: ({ children }: { children: unknown }) => children,
  PaymentElement: () => null,
  useElements: () => ({ submit: async () => ({}) }),
  useStripe: () => ({
    createPaymentMethod: async () => ({ paymentMethod: { id: 'pm1' } }),
    confirmPayment: async () => {
      if (mockOutcome === 'completed') return { paymentIntent: { status: 'succeeded' } };
      if (mockOutcome === 'closed') return { paymentIntent: { status: 'requires_action' } };
      return { error: mockErrors[mockOutcome] };
    },
  }),
}));

/** The phone's vendor asks for the payment while it confirms. */
jest.mock('@stripe/stripe-react-native', () => ({
  PaymentSheet: { RowStyle: {} },
  useEmbeddedPaymentElement: ({ confirmHandler }: { confirmHandler: (...given: unknown[]) => Promise<void> }) => ({
    paymentOption: null,
    confirm: async () => {
      const answer = jest.fn();
      await confirmHandler({ id: 'pm1', paymentMethodType: 'Card' }, false, answer);
      const { error } = answer.mock.calls[0][0];
      if (error) return { status: 'failed', error };
      if (mockOutcome === 'completed') return { status: 'completed' };
      return mockOutcome === 'closed' ? { status: 'canceled' } : { status: 'failed', error: mockErrors[mockOutcome] };
    },
  }),
}));

const vendors: Record<string, PaymentVendor> = {
  browser: jest.requireActual('./stripeVendor.web.tsx').paymentVendor,
  phone: jest.requireActual('./stripeVendor.tsx').paymentVendor,
};

function openForm(platform: string) {
  const vendor = vendors[platform];
  const ref = createRef<PaymentFormHandle>();
  if (!vendor) throw new Error('There is no such vendor.');
  const settings = { amount: 900, stripeCustomerId: 'c', stripeCustomerKey: 'k', sessionId: 's', returnPath: '/bag' };
  const handlers = { onChoose: jest.fn(), onError: jest.fn(), onUpdatingTotal: jest.fn() };
  render(
    <IntlProvider locale="en-US">
      <vendor.PaymentForm ref={ref} isPollingEnabled {...settings} {...handlers} />
    </IntlProvider>,
  );
  return (startPayment?: StartPayment) => act(async () => ref.current?.confirm(startPayment));
}

describe.each(['browser', 'phone'])('in the %s', (platform) => {
  it.each<[Outcome, object]>([
    ['completed', { status: 'completed', paymentMethodId: 'pm1' }],
    ['declined', { status: 'failed', message: 'Declined.', code: expect.any(String) }],
    ['disconnected', { status: 'failed', message: 'Offline.', code: undefined }],
    ['closed', { status: 'canceled' }],
  ])('tells what became of a payment that was %s', async (outcome, answer) => {
    mockOutcome = outcome;
    const startPayment = jest.fn(async () => 'secret');
    expect(await openForm(platform)(startPayment)).toEqual(answer);
    expect(startPayment).toHaveBeenCalledWith(expect.objectContaining({ id: 'pm1' }));
  });

  it('names the payment method where the order API charges it', async () => {
    mockOutcome = 'declined';
    expect(await openForm(platform)()).toEqual({ status: 'completed', paymentMethodId: 'pm1' });
  });

  it('fails as the order API does', async () => {
    const confirm = openForm(platform);
    await expect(confirm(() => Promise.reject(new Error('closed')))).rejects.toThrow('closed');
  });
});
