/** How phones pay with the real vendor: by its SDK's own JavaScript. Only what that asks of the phone is played. */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { IntlProvider } from 'react-intl';
import { DeviceEventEmitter, Platform } from 'react-native';

import type { PaymentFormHandle, PaymentVendor, StartPayment } from '@/services/payments/PaymentVendor';

import { createVendorSide } from './bundles/phone/vendorSide';

let paymentVendor: PaymentVendor;
let mockSide: ReturnType<typeof createVendorSide>;

jest.mock('@stripe/stripe-react-native/lib/commonjs/specs/NativeStripeSdkModule', () => ({
  __esModule: true,
  default: new Proxy(
    { addListener() {}, removeListeners() {}, getConstants: () => ({ API_VERSIONS: {} }) },
    { get: (own, name) => Reflect.get(own, name) ?? Reflect.get(mockSide.module, name) },
  ),
}));
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererProxy'),
  dispatchCommand: (_: unknown, name: 'confirm' | 'update') => mockSide.commands[name](),
}));

const settings = { amount: 900, stripeCustomerId: 'c', stripeCustomerKey: 'k', sessionId: 's', returnPath: '/bag' };

type Answer = { status: string; error?: { message: string } };

/** Opens the form on a phone whose vendor confirms a payment with the first answer, and knows the last of it. */
async function openForm(platform: 'android' | 'ios', confirmed: Answer, known = confirmed) {
  jest.replaceProperty(Platform, 'OS', platform);
  const answers: Record<string, object> = {
    '/payments/methods': { id: 'pm1' },
    '/payments/confirm': confirmed,
    '/payments/intent': known,
  };
  mockSide = createVendorSide({
    platform,
    tell: (event, data) => DeviceEventEmitter.emit(event, data),
    ask: async (path) => answers[path],
  });
  const form = createRef<PaymentFormHandle>();
  const handlers = { onChoose: jest.fn(), onError: jest.fn(), onUpdatingTotal: jest.fn() };
  const load = () =>
    act(async () => {
      if (platform === 'android') mockSide.show({ configuration: {} });
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
  const open = async (customer = {}) => {
    await render(
      <IntlProvider locale="en-US" defaultLocale="en-US">
        <paymentVendor.PaymentForm ref={form} isPollingEnabled {...settings} {...customer} {...handlers} />
      </IntlProvider>,
    );
    await load();
  };
  return { open, load, handlers, confirm: (startPayment?: StartPayment) => form.current?.confirm(startPayment) };
}

const declined = { status: 'failed', error: { message: 'Your card was declined.' } };
const disconnected = { status: 'failed', error: { message: 'The network connection was lost.' } };

beforeAll(async () => {
  // The SDK's way of importing React Native is on its way out.
  jest.spyOn(console, 'warn').mockImplementation();
  ({ paymentVendor } = await import('@/services/payments/stripe/stripeVendor'));
});
afterEach(() => jest.restoreAllMocks());

describe.each(['android', 'ios'] as const)('on %s', (platform) => {
  it.each<[string, Answer, Answer, object]>([
    ['is good', { status: 'completed' }, { status: 'completed' }, { status: 'completed', paymentMethodId: 'pm1' }],
    [
      'is declined',
      declined,
      declined,
      { status: 'failed', message: 'Your card was declined.', code: 'card_declined' },
    ],
    [
      'may have gone through',
      disconnected,
      { status: 'completed' },
      { status: 'failed', message: 'The network connection was lost.', code: undefined },
    ],
    ['is closed', { status: 'canceled' }, { status: 'canceled' }, { status: 'canceled' }],
  ])('tells what became of a payment that %s', async (_, confirmed, known, end) => {
    const { open, confirm } = await openForm(platform, confirmed, known);
    await paymentVendor.start?.();
    await open();
    const startPayment = jest.fn(async () => 'secret');
    expect(await confirm(startPayment)).toEqual(end);
    expect(startPayment).toHaveBeenCalledWith({ id: 'pm1', type: 'Card', shouldSetupFutureUsage: false });
  });

  it('names the card where the order API charges it, and fails as the order API does', async () => {
    const { open, confirm } = await openForm(platform, declined);
    await paymentVendor.start?.();
    await open();
    expect(await confirm()).toEqual({ status: 'completed', paymentMethodId: 'pm1' });
    await expect(confirm(() => Promise.reject(new Error('closed')))).rejects.toThrow('closed');
  });

  it('takes new cards before the vendor knows the customer', async () => {
    const { open, confirm } = await openForm(platform, declined);
    await paymentVendor.start?.();
    await open({ stripeCustomerId: '', stripeCustomerKey: '' });
    expect(await confirm()).toEqual({ status: 'completed', paymentMethodId: 'pm1' });
  });

  /** Opens the sheet with the saved cards, which ends as the phone says. */
  async function openSavedCards(presentCustomerSheet: () => Promise<object>) {
    await openForm(platform, declined);
    await paymentVendor.start?.();
    const takeSetupSecret = jest.fn(async () => {});
    Object.assign(mockSide.module, {
      presentCustomerSheet,
      clientSecretProviderSetupIntentClientSecretCallback: takeSetupSecret,
    });
    const secrets = { customerId: 'c', setupIntentSecret: 'first', customerSessionClientSecret: 'k' };
    const handlers = { onResult: jest.fn(), onError: jest.fn(), renewSetupIntentSecret: async () => 'next' };
    await render(<paymentVendor.SavedCards {...secrets} {...handlers} />);
    return { ...handlers, takeSetupSecret };
  }

  it.each<[string, object, unknown[][], unknown[][]]>([
    ['the chosen card', {}, [['pm1']], []],
    ['no card after a mere look', { error: { code: 'Canceled' } }, [[undefined]], []],
    ['a failure', { error: { code: 'Failed' } }, [], [[]]],
  ])('reports %s when the sheet with the saved cards has closed', async (_, end, results, errors) => {
    const { onResult, onError } = await openSavedCards(async () => ({ paymentMethod: { id: 'pm1' }, ...end }));
    await waitFor(() => expect([onResult.mock.calls, onError.mock.calls]).toEqual([results, errors]));
  });

  it('saves each new card of the same visit with a secret of its own', async () => {
    const { takeSetupSecret } = await openSavedCards(() => new Promise(() => {}));
    for (const secret of ['first', 'next']) {
      await act(async () => DeviceEventEmitter.emit('onCustomerSessionProviderSetupIntentClientSecret', {}));
      expect(takeSetupSecret).toHaveBeenLastCalledWith(secret);
    }
  });

  it('refuses at once with a form that has not loaded', async () => {
    const { open, confirm, handlers } = await openForm(platform, declined);
    await open();
    expect(handlers.onError).toHaveBeenCalledWith('Stripe has not been initialized.');
    const startPayment = jest.fn();
    expect(await confirm(startPayment)).toEqual({ status: 'failed', message: '', code: 'not_ready' });
    expect(startPayment).not.toHaveBeenCalled();
  });
  it('loads a form anew that was never ready, and keeps one that was', async () => {
    const { open, load, confirm } = await openForm(platform, declined);
    await paymentVendor.start?.();
    mockSide.setReachable(false);
    await open();
    mockSide.setReachable(true);
    await fireEvent.press(screen.getByText('Try again'));
    await load();
    expect(screen.queryByText('Try again')).toBeNull();

    await act(async () => DeviceEventEmitter.emit('embeddedPaymentElementLoadingFailed', { message: 'No new total.' }));
    expect(screen.queryByText('Try again')).toBeNull();
    expect(await confirm()).toEqual({ status: 'completed', paymentMethodId: 'pm1' });
  });
});
