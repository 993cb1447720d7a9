/*
 * Checks what becomes of the payment form when the vendor's code stays away for a minute and the
 * guest then presses the retry button. In both cases the first load hangs, so the provider has no
 * vendor to give to the form. The second load either brings the vendor, and the form appears, or
 * hangs too, and the app restarts once instead.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { otaService } from '@/domain/app-updates/otaService';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { loadPaymentVendor } from '@/services/payments/loadPaymentVendor';
import { renderInApp } from '@/ui/testing/renderInApp';

import { StripeElementsProvider, useStripePaymentElement } from './paymentElement';

jest.mock('@/services/payments/loadPaymentVendor', () => ({ loadPaymentVendor: jest.fn() }));
jest.mock('@/domain/app-updates/otaService', () => ({ otaService: { fetchUpdate: jest.fn(), restart: jest.fn() } }));

const vendor = { PaymentForm: () => 'Choose a card', WalletButton: () => null, SavedCards: () => null };
/**
 * This neither resolves nor rejects, so the hook's catch isn't reached and the wait simply goes
 * on.
 */
const never = () => new Promise<never>(() => {});

const customer = { stripeCustomerId: 'c1', stripeCustomerKey: 'k1', sessionId: 's1' };
const settings = { ...customer, amount: 10, returnPath: '/bag', isPollingEnabled: false };

const Form = () => useStripePaymentElement().embeddedPaymentElementView;

beforeEach(() => {
  jest.useFakeTimers();
  fakeOrderApi({});
});
afterEach(() => jest.useRealTimers());

it.each([
  ['loads the form when the connection is back', async () => vendor, undefined, 0],
  ['loads the page anew when the form has gone with its version', never, { id: '/_expo/index-2b.js' }, 1],
])('%s, once the guest tries again', async (_, load, update, restarts) => {
  // The load on mounting uses up the first answer, and the retry gets the second, so their order
  // matters.
  jest
    .mocked(loadPaymentVendor)
    .mockImplementationOnce(never)
    .mockImplementationOnce(load as never);
  jest.mocked(otaService.fetchUpdate).mockResolvedValue(update);
  await renderInApp(
    <StripeElementsProvider {...settings}>
      <Form />
    </StripeElementsProvider>,
  );
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  // Waiting alone must not restart the app; only the guest's click may.
  expect(otaService.restart).not.toHaveBeenCalled();
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Try again' })));
  await act(() => jest.advanceTimersByTimeAsync(0));
  // With 0 restarts one form is expected, with 1 restart none, hence a query that accepts no
  // match.
  expect(screen.queryAllByText('Choose a card')).toHaveLength(1 - restarts);
  expect(otaService.restart).toHaveBeenCalledTimes(restarts);
});
