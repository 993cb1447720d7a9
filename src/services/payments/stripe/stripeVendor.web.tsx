import { Elements, PaymentElement, useElements, useStripe } from '@stripe/react-stripe-js';
import type { Appearance, PaymentMethod, StripeError } from '@stripe/stripe-js';
import { createURL } from 'expo-linking';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { getPaymentMethodIcon } from '@/common/payments/getPaymentMethodIcon';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { capitalizeFirstLetter } from '@/common/text/text';
import { Button } from '@/plinth/buttons';
import { Modal } from '@/plinth/modals';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { COLORS } from '@/plinth/theme';
import { SIZES } from '@/plinth/theme/sizes';

import { type LoadingProps, withRetry } from '../formLoading';
import type {
  ConfirmAnswer,
  PaymentChoice,
  PaymentFormProps,
  PaymentVendor,
  SavedCardsProps,
  WalletButtonProps,
} from '../PaymentVendor';
import { waitForReturn } from '../waitForReturn';
import { getMinimumAmount } from './getMinimumAmount';
import { loadStripeWithRetry } from './loadStripeWithRetry';

/** The vendor's script is loaded with the first form. It may be loaded only once, so it is kept. */
let stripe: ReturnType<typeof loadStripeWithRetry> | undefined;

function getStripe() {
  stripe ??= loadStripeWithRetry(getEnvVars().STRIPE_PUBLIC_KEY ?? '').catch((error) => {
    // After a failure, the next form loads it again.
    stripe = undefined;
    throw error;
  });
  return stripe;
}

/** Begins to load the vendor's script, and tells when it can't be loaded. */
function useVendorScript(onFailure: () => void) {
  const [script] = useState(getStripe);
  const fail = useEffectEvent(onFailure);
  useEffect(() => {
    script.catch(() => fail());
  }, [script]);
  return script;
}

const appearance: Appearance = {
  variables: {
    colorPrimary: '#00473C',
    colorBackground: '#F8F7F0',
    colorText: '#0E150E',
    colorTextSecondary: '#484D48',
    colorTextPlaceholder: '#BDBDB1',
    colorDanger: '#AB3726',
    borderRadius: '8px',
  },
};

const notReady: StripeError = { type: 'api_error', code: 'not_ready' };

/** While the vendor doesn't have the secret, it can't charge the guest. So every failure is a certain refusal. */
const refuse = ({ type, code = type, message = '' }: StripeError): ConfirmAnswer => ({
  status: 'failed',
  message,
  code,
});

/** Once the vendor has the secret, only the bank's refusal and a failed check by the bank are certain. */
const describeFailure = (error: StripeError): ConfirmAnswer =>
  error.type === 'card_error' || error.payment_intent?.status === 'requires_payment_method'
    ? refuse(error)
    : { status: 'failed', message: error.message ?? '' };

const wallets: Readonly<Record<string, PaymentChoice>> = {
  apple_pay: { type: 'apple_pay', label: 'Apple Pay', icon: 'IconApplePayPayment' },
  google_pay: { type: 'google_pay', label: 'Google Pay', icon: 'IconGooglePay' },
  cashapp: { type: 'cashapp', label: 'Cash App Pay', icon: 'IconCashApp' },
};

const messages = {
  use: { id: 'payments.use', defaultMessage: 'Use this' },
  save: { id: 'payments.cards.save', defaultMessage: 'Save card' },
  title: { id: 'payments.cards.title', defaultMessage: 'Your cards' },
  close: { id: 'payments.cards.close', defaultMessage: 'Close your cards' },
  newTotal: {
    id: 'payments.newTotal',
    defaultMessage: 'Your total has changed. To pay with {wallet}, please choose it again.',
  },
} as const;

/** Marks the notice that asks for a wallet again. It goes with the next choice. */
const NEW_TOTAL_ID = 'payments.new-total';

/** Gives a label such as "Visa ending in 4242". */
function describeCard({ card }: PaymentMethod): PaymentChoice {
  const brand = card?.display_brand ?? card?.brand ?? 'card';
  const name = brand.split('_').map(capitalizeFirstLetter).join(' ');
  return { type: 'card', label: `${name} ending in ${card?.last4}`, icon: getPaymentMethodIcon(brand) };
}

interface Chosen {
  type: string;
  shouldSave: boolean;
  /** The id of the saved card that the form shows. */
  savedCardId?: string;
  /** The id of a chosen card or wallet. It pays, whatever the guest types later. Cash App pays as the form shows it. */
  methodId?: string;
  /** The amount in cents that a wallet's own sheet has shown. The wallet pays no other. */
  amount?: number;
}

function Form({ ref, amount, returnPath, onChoose, onError, onLoadingFailure }: PaymentFormProps & LoadingProps) {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  const vendor = useStripe();
  const elements = useElements();
  const [shown, setShown] = useState<Chosen>({ type: 'card', shouldSave: false });
  const [isChoosing, setIsChoosing] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const [failure, setFailure] = useState('');
  const [chosen, setChosen] = useState<Chosen>();
  const hasSavedCards = useRef(false);

  const createMethod = async () => {
    if (!vendor || !elements) return { error: notReady };
    const { error } = await elements.submit();
    return error ? { error } : vendor.createPaymentMethod({ elements });
  };

  const takeChoice = (choice: PaymentChoice | undefined, method?: Chosen) => {
    remove(NEW_TOTAL_ID);
    setChosen(method);
    setIsChoosing(!method);
    onChoose(choice);
  };
  const choose = async () => {
    if (isBusy) return;
    setFailure('');
    const wallet = wallets[shown.type];
    if (shown.type === 'cashapp') return takeChoice(wallet, shown);
    // The wallet's own sheet would ask for the vendor's lowest amount.
    if (wallet && amount === 0) return takeChoice(wallet, { ...shown, amount });
    setIsBusy(true);
    // Browsers open a wallet's sheet only right after a press, so this can't wait until the guest pays.
    const { error, paymentMethod } = await createMethod();
    setIsBusy(false);
    if (paymentMethod) {
      const method = { ...shown, methodId: paymentMethod.id, amount: wallet && amount };
      takeChoice(wallet ?? describeCard(paymentMethod), method);
    }
    // The form itself shows errors of its fields.
    else if (error.type !== 'validation_error') setFailure(error.message ?? '');
  };

  const dropWallet = useEffectEvent((wallet?: string) => {
    takeChoice(undefined);
    push({ id: NEW_TOTAL_ID, palette: 'caution', text: formatMessage(messages.newTotal, { wallet }) });
  });
  useEffect(() => {
    const hasNewTotal = amount > 0 && chosen?.amount !== undefined && chosen.amount !== amount;
    if (hasNewTotal) dropWallet(wallets[chosen.type]?.label);
  }, [chosen, amount]);

  useImperativeHandle(ref, () => ({
    async confirm(startPayment): Promise<ConfirmAnswer> {
      const { type, shouldSave, methodId } = chosen ?? shown;
      const { error: methodError, paymentMethod } = methodId ? {} : await createMethod();
      if (methodError) return refuse(methodError);
      const id = methodId ?? paymentMethod?.id ?? '';
      if (!vendor) return refuse(notReady);

      if (!startPayment) return { status: 'completed', paymentMethodId: id };
      const clientSecret = await startPayment({ id, type, shouldSetupFutureUsage: shouldSave });
      const { isBack, stop } = waitForReturn();
      const { error, paymentIntent } = await Promise.race([
        vendor.confirmPayment({
          clientSecret,
          confirmParams: { payment_method: id, return_url: createURL(returnPath) },
          redirect: 'if_required',
        }),
        // The vendor has opened the bank's page in place of the app, and the guest went back. The browser has kept the
        // app as it was, but the vendor no longer answers.
        isBack.then(() => vendor.retrievePaymentIntent(clientSecret)),
      ]).finally(stop);
      if (error) return describeFailure(error);
      // The guest has closed the bank's page.
      const isOpen = paymentIntent.status === 'requires_action' || paymentIntent.status === 'requires_payment_method';
      return isOpen ? { status: 'canceled' } : { status: 'completed', paymentMethodId: id };
    },
    checkIfChoosing: () => isChoosing,
    getShownCard: () => (chosen ? undefined : shown.savedCardId),
  }));

  return (
    <View style={styles.form}>
      <PaymentElement
        onChange={({ value, empty }) => {
          const savedCardId = value.payment_method?.id;
          if (savedCardId) hasSavedCards.current = true;
          // Cash App pays only while the form shows it.
          const kept = chosen?.type === 'cashapp' && value.type !== 'cashapp' ? undefined : chosen;
          if (kept !== chosen) takeChoice(undefined);
          // Without a choice, the saved card that the form shows pays. Where it has none, it may stay empty.
          const isReady = savedCardId
            ? !kept || kept.savedCardId === savedCardId
            : empty && !kept && !hasSavedCards.current;
          setIsChoosing(!isReady);
          setShown({ type: value.type, shouldSave: value.savePaymentMethod ?? false, savedCardId });
        }}
        onLoadError={({ error }) => {
          onError(error.message ?? '');
          onLoadingFailure();
        }}
      />
      <BodyText role="alert" style={styles.failure}>
        {failure}
      </BodyText>
      <Button size="large" isLoading={isBusy} onPress={choose}>
        {formatMessage(messages.use)}
      </Button>
    </View>
  );
}

function VendorForm(props: PaymentFormProps & LoadingProps) {
  const { amount, sessionId, isPollingEnabled, onError, onLoadingFailure } = props;
  const vendor = useVendorScript(() => {
    onError('');
    onLoadingFailure();
  });
  return (
    <Elements
      stripe={vendor}
      options={{
        mode: 'payment',
        amount: getMinimumAmount(amount),
        currency: 'usd',
        setupFutureUsage: isPollingEnabled ? undefined : 'off_session',
        allowedPaymentMethodTypes: isPollingEnabled ? ['card', 'cashapp'] : ['card'],
        paymentMethodCreation: 'manual',
        customerSessionClientSecret: sessionId || undefined,
        appearance,
      }}
    >
      <Form {...props} />
    </Elements>
  );
}

function SaveCardFields({ onResult, onLoadingFailure }: Pick<SavedCardsProps, 'onResult'> & LoadingProps) {
  const { formatMessage } = useIntl();
  const vendor = useStripe();
  const elements = useElements();
  const [failure, setFailure] = useState('');
  const [isBusy, setIsBusy] = useState(false);

  const save = async () => {
    if (!vendor || !elements || isBusy) return;
    setIsBusy(true);
    const { error, setupIntent } = await vendor.confirmSetup({
      elements,
      confirmParams: { return_url: createURL('/payments') },
      redirect: 'if_required',
    });
    setIsBusy(false);
    setFailure(error?.message ?? '');
    const method = setupIntent?.payment_method;
    if (method) onResult(typeof method === 'string' ? method : method.id);
  };

  return (
    <View style={styles.form}>
      <PaymentElement onLoadError={onLoadingFailure} />
      <BodyText role="alert" style={styles.failure}>
        {failure}
      </BodyText>
      <Button size="large" isLoading={isBusy} onPress={save}>
        {formatMessage(messages.save)}
      </Button>
    </View>
  );
}

const SaveCardForm = withRetry((props: SavedCardsProps & LoadingProps) => {
  const { setupIntentSecret: clientSecret, customerSessionClientSecret, onLoadingFailure } = props;
  return (
    <Elements
      stripe={useVendorScript(onLoadingFailure)}
      options={{ clientSecret, customerSessionClientSecret, appearance }}
    >
      <SaveCardFields {...props} />
    </Elements>
  );
});

function SavedCards(props: SavedCardsProps) {
  const { formatMessage } = useIntl();
  const { onResult } = props;
  return (
    <Modal visible size="medium" accessibilityLabel={formatMessage(messages.title)} onRequestClose={() => onResult()}>
      <Modal.Header accessibilityLabel={formatMessage(messages.close)} onClose={() => onResult()}>
        {formatMessage(messages.title)}
      </Modal.Header>
      <Modal.Row>
        <SaveCardForm {...props} />
      </Modal.Row>
    </Modal>
  );
}

/** The button for a wallet, whose own sheet the guest has already confirmed. */
function WalletButton({ isDisabled, onPress }: WalletButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <Button
      palette="black"
      size="large-wide"
      disabled={isDisabled}
      rightIcon="IconGooglePay"
      accessibilityLabel={formatMessage({ id: 'payments.googlePay', defaultMessage: 'Pay with Google Pay' })}
      onPress={onPress}
    >
      {formatMessage({ id: 'payments.payWith', defaultMessage: 'Pay with' })}
    </Button>
  );
}

const styles = StyleSheet.create({
  form: { gap: SIZES[6], paddingVertical: SIZES[4] },
  failure: { color: COLORS.CAUTION },
});

export const paymentVendor: PaymentVendor = {
  PaymentForm: withRetry(VendorForm),
  SavedCards,
  WalletButton,
  // The vendor's script reads the page's address by itself.
  takeReturnUrl: async () => {},
};
