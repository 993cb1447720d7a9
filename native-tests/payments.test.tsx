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
  const open = async () => {
    await render(
      <IntlProvider locale="en-US" defaultLocale="en-US">
        <paymentVendor.PaymentForm ref={form} isPollingEnabled {...settings} {...handlers} />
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

  it.each([
    ['chosen', {}, 'pm1'],
    ['only looked at', { error: { code: 'Canceled' } }, undefined],
  ])('reports the card of a sheet that the guest has %s', async (_, end, id) => {
    await openForm(platform, declined);
    await paymentVendor.start?.();
    const presentCustomerSheet = async () => ({ paymentMethod: { id: 'pm1' }, ...end });
    Object.assign(mockSide.module, { presentCustomerSheet });
    const onResult = jest.fn();
    const secrets = { customerId: 'c', setupIntentSecret: 's', customerSessionClientSecret: 'k' };
    await render(<paymentVendor.SavedCards {...secrets} onResult={onResult} />);
    await waitFor(() => expect(onResult).toHaveBeenCalledWith(id));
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
