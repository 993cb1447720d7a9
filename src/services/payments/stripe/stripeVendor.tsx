import {
  CustomerSheet,
  CustomerSheetError,
  handleURLCallback,
  initStripe,
  PaymentSheet,
  PlatformPay,
  PlatformPayButton,
  retrievePaymentIntent,
  useEmbeddedPaymentElement,
} from '@stripe/stripe-react-native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { SIZES } from '@/plinth/theme/sizes';
import { settleWithin } from '@/services/outside/requests';

import { type LoadingProps, withRetry } from '../formLoading';
import type {
  ConfirmAnswer,
  PaymentChoice,
  PaymentFormProps,
  PaymentFormSettings,
  PaymentVendor,
  SavedCardsProps,
  StartPayment,
  WalletButtonProps,
} from '../PaymentVendor';
import { getMinimumAmount } from './getMinimumAmount';

const appScheme = 'ostrel-order';

/** The vendor sends guests back to this address after a step outside the app. */
const getReturnUrl = (path: string) => `${appScheme}:/${path}`;

const getKeys = () => {
  const { STRIPE_PUBLIC_KEY = '', STRIPE_MERCHANT_ID } = getEnvVars();
  return { publishableKey: STRIPE_PUBLIC_KEY, merchantIdentifier: STRIPE_MERCHANT_ID, urlScheme: appScheme };
};

const wallet = { currencyCode: 'usd', merchantCountryCode: 'US' };

/** The time in ms that the vendor has to tell the outcome of a payment. Afterwards, the order API is asked. */
const PATIENCE_MS = 10_000;

/** The vendor's form in the app's colours. */
const stripeAppearance: PaymentSheet.AppearanceParams = {
  colors: {
    primary: '#00473C',
    icon: '#00473C',
    background: '#F8F7F0',
    componentBackground: '#F8F7F0',
    componentBorder: '#F8F7F0',
    componentDivider: '#F8F7F0',
    primaryText: '#0E150E',
    secondaryText: '#484D48',
    componentText: '#484D48',
    placeholderText: '#BDBDB1',
    error: '#AB3726',
  },
  shapes: {
    borderRadius: 8,
    borderWidth: 1,
    shadow: { color: '#000000', opacity: 0.1, offset: { x: 0, y: 2 }, blurRadius: 4 },
  },
  primaryButton: {
    shapes: { borderRadius: 24, borderWidth: 1 },
    colors: { background: '#00473C', text: '#F8F7F0', border: '#0E150E' },
  },
  embeddedPaymentElement: {
    row: {
      style: PaymentSheet.RowStyle.FlatWithRadio,
      flat: {
        separatorColor: '#F8F7F0',
        checkmark: { color: '#52775B' },
        radio: { selectedColor: '#484D48', unselectedColor: '#52775B' },
      },
    },
  },
};

export function getElementConfig({ returnPath, stripeCustomerId, stripeCustomerKey }: PaymentFormSettings) {
  const { publishableKey, merchantIdentifier } = getKeys();
  return {
    merchantDisplayName: 'Ostrel',
    returnURL: getReturnUrl(returnPath),
    // With an empty merchant's or customer's id, iPhones wouldn't show the form at all.
    ...(merchantIdentifier && { applePay: wallet }),
    googlePay: { ...wallet, testEnv: publishableKey.startsWith('pk_test_') },
    ...(stripeCustomerId && { customerId: stripeCustomerId, customerEphemeralKeySecret: stripeCustomerKey }),
    appearance: stripeAppearance,
  };
}

export function getIntentConfig(
  { isPollingEnabled, amount, keepsNewCards }: PaymentFormSettings,
  confirmHandler: PaymentSheet.IntentConfiguration['confirmHandler'],
): PaymentSheet.IntentConfiguration {
  const mode: PaymentSheet.IntentConfiguration['mode'] = {
    amount: getMinimumAmount(amount),
    currencyCode: 'usd',
    paymentMethodOptions: keepsNewCards ? { setupFutureUsageValues: { card: 'OffSession' } } : undefined,
  };
  return {
    confirmHandler,
    paymentMethodTypes: isPollingEnabled ? ['card', 'cashapp'] : ['card'],
    mode: isPollingEnabled ? mode : { ...mode, setupFutureUsage: 'OffSession' },
  };
}

/** The state after one press on "Place order". */
interface Attempt {
  startPayment?: StartPayment;
  paymentMethodId?: string;
  /** While the vendor doesn't have this secret, it can't charge the guest. */
  clientSecret?: string;
  /** The error with which the order API refused to start the payment. */
  failure?: unknown;
}

/** The package gives only a text, whether the bank refused or the connection broke. The payment's record tells. */
async function findRefusal(clientSecret: string): Promise<string | undefined> {
  const answer = await settleWithin(PATIENCE_MS, retrievePaymentIntent(clientSecret));
  const error = answer?.paymentIntent?.lastPaymentError;
  return error ? error.declineCode || error.code || 'refused' : undefined;
}

const choiceTypes: readonly PaymentChoice['type'][] = ['card', 'apple_pay', 'google_pay', 'cashapp'];

function VendorForm({
  ref,
  onChoose,
  onError,
  onUpdatingTotal,
  onLoadingFailure,
  ...settings
}: PaymentFormProps & LoadingProps) {
  const { amount } = settings;
  const attempt = useRef<Attempt>({});

  // The vendor makes a new form for each new configuration, so these stay the same.
  const [configs] = useState(() => {
    const confirmHandler: PaymentSheet.IntentConfiguration['confirmHandler'] = async (method, shouldSave, answer) => {
      const { current } = attempt;
      current.paymentMethodId = method.id;
      try {
        // Without a payment to start, the caller only needs the payment method. This error ends the vendor's part.
        if (!current.startPayment) throw new Error('The order API charges the payment method.');
        const type = method.paymentMethodType ?? 'Card';
        const order = { id: method.id, type, shouldSetupFutureUsage: shouldSave };
        current.clientSecret = await current.startPayment(order);
        answer({ clientSecret: current.clientSecret });
      } catch (error) {
        current.failure = error;
        answer({ error: { code: 'Failed', message: 'The payment was not started.' } });
      }
    };
    return { confirmHandler, intent: getIntentConfig(settings, confirmHandler), element: getElementConfig(settings) };
  });
  const { embeddedPaymentElementView, paymentOption, confirm, update, loadingError, isLoaded } =
    useEmbeddedPaymentElement(configs.intent, configs.element);
  // An iPhone's form reports its height before it is ready.
  const isReady = isLoaded && embeddedPaymentElementView !== null;
  const wasReady = useRef(false);
  useEffect(() => {
    wasReady.current ||= isReady;
  }, [isReady]);

  const report = useEffectEvent((option: typeof paymentOption) => {
    const type = choiceTypes.find((known) => known === option?.paymentMethodType) ?? 'card';
    onChoose(option ? { type, label: option.label, image: option.image } : undefined);
  });
  useEffect(() => report(paymentOption), [paymentOption]);

  // A form that could not take a new total has an error, too.
  const reportError = useEffectEvent((error: Error) => {
    onError(error.message);
    if (!wasReady.current) onLoadingFailure();
  });
  useEffect(() => {
    if (loadingError) reportError(loadingError);
  }, [loadingError]);

  const changeTotal = useEffectEvent(async () => {
    onUpdatingTotal(true);
    try {
      await update(getIntentConfig(settings, configs.confirmHandler));
    } finally {
      onUpdatingTotal(false);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new total must go to the vendor
  useEffect(() => {
    if (isReady) changeTotal();
  }, [amount, isReady]);

  useImperativeHandle(ref, () => ({
    async confirm(startPayment): Promise<ConfirmAnswer> {
      // On an iPhone, a form that isn't ready would never answer.
      if (!isReady) return { status: 'failed', message: '', code: 'not_ready' };
      const current: Attempt = { startPayment };
      attempt.current = current;
      const result = await confirm();
      const paymentMethodId = current.paymentMethodId ?? '';
      if (!startPayment && paymentMethodId) return { status: 'completed', paymentMethodId };
      if (current.failure) throw current.failure;
      if (result.status === 'completed') return { status: 'completed', paymentMethodId };
      if (result.status === 'canceled') return { status: 'canceled' };
      // The vendor's type is an error object here, but both kinds of phones send only its text.
      const error: unknown = result.error;
      const message = error instanceof Error ? error.message : String(error ?? '');
      const code = current.clientSecret ? await findRefusal(current.clientSecret) : 'not_started';
      return { status: 'failed', message, code };
    },
    // Guests type their cards on a separate sheet of the vendor's.
    checkIfChoosing: () => false,
  }));

  return <View>{embeddedPaymentElementView}</View>;
}

function SavedCards({
  customerId,
  setupIntentSecret,
  customerSessionClientSecret,
  renewSetupIntentSecret,
  onResult,
  onError,
}: SavedCardsProps) {
  const isSecretUsed = useRef(false);
  return (
    <CustomerSheet.Component
      visible
      intentConfiguration={{ paymentMethodTypes: ['card'] }}
      clientSecretProvider={{
        provideCustomerSessionClientSecret: async () => ({ customerId, clientSecret: customerSessionClientSecret }),
        async provideSetupIntentClientSecret() {
          if (isSecretUsed.current) return renewSetupIntentSecret();
          isSecretUsed.current = true;
          return setupIntentSecret;
        },
      }}
      returnURL={getReturnUrl('/payments')}
      appearance={stripeAppearance}
      onResult={({ paymentMethod, error }) => {
        // When the guest only looks, the vendor reports an error beside the card that its sheet showed last.
        if (error?.code === CustomerSheetError.Canceled) onResult();
        else if (error) onError();
        else onResult(paymentMethod?.id);
      }}
    />
  );
}

function WalletButton({ isDisabled, onPress }: WalletButtonProps) {
  return (
    <PlatformPayButton
      type={PlatformPay.ButtonType.Pay}
      appearance={PlatformPay.ButtonStyle.Black}
      borderRadius={SIZES[16]}
      disabled={isDisabled}
      onPress={onPress}
      style={styles.walletButton}
    />
  );
}

const styles = StyleSheet.create({ walletButton: { width: '100%', minHeight: SIZES[16] } });

export const paymentVendor: PaymentVendor = {
  start: () => initStripe(getKeys()),
  PaymentForm: withRetry(VendorForm),
  SavedCards,
  WalletButton,
  takeReturnUrl: async (url) => {
    await handleURLCallback(url);
  },
};
