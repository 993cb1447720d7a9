import { Elements, PaymentElement, useElements, useStripe } from '@stripe/react-stripe-js';
import type { Appearance, StripeError } from '@stripe/stripe-js';
import { createURL } from 'expo-linking';
import { useImperativeHandle, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { Button } from '@/plinth/buttons';
import { Modal } from '@/plinth/modals';
import { BodyText } from '@/plinth/text';
import { COLORS } from '@/plinth/theme';
import { SIZES } from '@/plinth/theme/sizes';

import type {
  ConfirmAnswer,
  PaymentChoice,
  PaymentFormProps,
  PaymentVendor,
  SavedCardsProps,
  WalletButtonProps,
} from '../PaymentVendor';
import { loadStripeWithRetry } from './loadStripeWithRetry';

/** Asked for when the first form shows, and then kept: the vendor's script wants to be loaded once. */
let stripe: ReturnType<typeof loadStripeWithRetry> | undefined;

function getStripe() {
  stripe ??= loadStripeWithRetry(getEnvVars().STRIPE_PUBLIC_KEY ?? '').catch((error) => {
    // The next form asks again.
    stripe = undefined;
    throw error;
  });
  return stripe;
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

/** While the vendor has no secret, no money can move: whatever goes wrong then is a refusal. */
const refuse = ({ type, code = type, message = '' }: StripeError): ConfirmAnswer => ({
  status: 'failed',
  message,
  code,
});

/** After that, only the bank's own no is certain. */
const describeFailure = (error: StripeError): ConfirmAnswer =>
  error.type === 'card_error' ? refuse(error) : { status: 'failed', message: error.message ?? '' };

const choices: Readonly<Record<string, PaymentChoice>> = {
  card: { type: 'card', label: 'Card', icon: 'IconCreditCard' },
  apple_pay: { type: 'apple_pay', label: 'Apple Pay', icon: 'IconApplePayPayment' },
  google_pay: { type: 'google_pay', label: 'Google Pay', icon: 'IconGooglePay' },
  cashapp: { type: 'cashapp', label: 'Cash App Pay', icon: 'IconCashApp' },
};

const messages = {
  use: { id: 'payments.use', defaultMessage: 'Use this' },
  save: { id: 'payments.cards.save', defaultMessage: 'Save card' },
  title: { id: 'payments.cards.title', defaultMessage: 'Your cards' },
  close: { id: 'payments.cards.close', defaultMessage: 'Close your cards' },
} as const;

function Form({ ref, returnPath, onChoose, onError }: PaymentFormProps) {
  const { formatMessage } = useIntl();
  const vendor = useStripe();
  const elements = useElements();
  const [type, setType] = useState('card');
  const [shouldSave, setShouldSave] = useState(false);
  const [isFilled, setIsFilled] = useState(false);
  const [hasChosen, setHasChosen] = useState(false);

  const choose = async () => {
    const answer = await elements?.submit();
    if (!answer || answer.error) return;
    setHasChosen(true);
    onChoose(choices[type] ?? choices.card);
  };

  useImperativeHandle(ref, () => ({
    async confirm(startPayment): Promise<ConfirmAnswer> {
      if (!vendor || !elements) return { status: 'failed', message: '', code: 'not_ready' };
      const { error: inputError } = await elements.submit();
      if (inputError) return refuse(inputError);
      const { error: methodError, paymentMethod } = await vendor.createPaymentMethod({ elements });
      if (methodError) return refuse(methodError);

      const { id } = paymentMethod;
      if (!startPayment) return { status: 'completed', paymentMethodId: id };
      const clientSecret = await startPayment({ id, type, shouldSetupFutureUsage: shouldSave });
      const { error, paymentIntent } = await vendor.confirmPayment({
        clientSecret,
        confirmParams: { payment_method: id, return_url: createURL(returnPath) },
        redirect: 'if_required',
      });
      if (error) return describeFailure(error);
      // The guest has closed the bank's page.
      const isOpen = paymentIntent.status === 'requires_action' || paymentIntent.status === 'requires_payment_method';
      return isOpen ? { status: 'canceled' } : { status: 'completed', paymentMethodId: id };
    },
    // Once something is chosen, whatever the form shows is what pays.
    checkIfChoosing: () => isFilled && !hasChosen,
  }));

  return (
    <View style={styles.form}>
      <PaymentElement
        onChange={({ value, empty }) => {
          setIsFilled(!empty);
          setType(value.type);
          setShouldSave(value.savePaymentMethod ?? false);
        }}
        onLoadError={({ error }) => onError(error.message ?? '')}
      />
      <Button size="large" onPress={choose}>
        {formatMessage(messages.use)}
      </Button>
    </View>
  );
}

function PaymentForm(props: PaymentFormProps) {
  const { amount, sessionId, isPollingEnabled } = props;
  return (
    <Elements
      stripe={getStripe()}
      options={{
        mode: 'payment',
        amount,
        currency: 'usd',
        setupFutureUsage: isPollingEnabled ? undefined : 'off_session',
        allowedPaymentMethodTypes: isPollingEnabled ? ['card', 'cashapp'] : ['card'],
        paymentMethodCreation: 'manual',
        customerSessionClientSecret: sessionId,
        appearance,
      }}
    >
      <Form {...props} />
    </Elements>
  );
}

function SaveCardForm({ onResult }: Pick<SavedCardsProps, 'onResult'>) {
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
      <PaymentElement />
      <BodyText role="alert" style={styles.failure}>
        {failure}
      </BodyText>
      <Button size="large" isLoading={isBusy} onPress={save}>
        {formatMessage(messages.save)}
      </Button>
    </View>
  );
}

function SavedCards({ setupIntentSecret, customerSessionClientSecret, onResult }: SavedCardsProps) {
  const { formatMessage } = useIntl();
  const options = { clientSecret: setupIntentSecret, customerSessionClientSecret, appearance };
  return (
    <Modal visible size="medium" accessibilityLabel={formatMessage(messages.title)} onRequestClose={() => onResult()}>
      <Modal.Header accessibilityLabel={formatMessage(messages.close)} onClose={() => onResult()}>
        {formatMessage(messages.title)}
      </Modal.Header>
      <Modal.Row>
        <Elements stripe={getStripe()} options={options}>
          <SaveCardForm onResult={onResult} />
        </Elements>
      </Modal.Row>
    </Modal>
  );
}

/** The browser's own sheet opens when the payment is taken. */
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
  PaymentForm,
  SavedCards,
  WalletButton,
  // The vendor's script reads the page's address by itself.
  takeReturnUrl: async () => {},
};
