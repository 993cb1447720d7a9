import { createURL } from 'expo-linking';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { LoadingPlaceholder } from '@/plinth/loading';
import { SIZES } from '@/plinth/theme/sizes';

import { LoadingFailure } from '../formLoading';
import type { ConfirmAnswer, PaymentFormProps } from '../PaymentVendor';
import { CardForm } from './CardForm';
import { leaveForStep } from './leaveForStep';
import { OptionRow } from './OptionRow';
import { PaymentStep } from './PaymentStep';
import { addMethod, getMethodIcon, listCards, takePayment, type VendorCard, type VendorMethod } from './vendorRequests';

interface Chosen extends VendorMethod {
  shouldSave: boolean;
}

/** The form with all payment methods: saved cards, a new card, and wallets. */
export function PaymentForm({
  ref,
  stripeCustomerKey,
  returnPath,
  isPollingEnabled,
  onChoose,
  onError,
}: PaymentFormProps) {
  const { formatMessage } = useIntl();
  const { cards, reload } = useSavedCards(stripeCustomerKey);
  const [chosen, setChosen] = useState<Chosen>();
  const [isAddingCard, setIsAddingCard] = useState(false);
  const [typedCards, setTypedCards] = useState<readonly Chosen[]>([]);
  const step = usePaymentStep();
  /** Until the guest chooses, the default card is selected. */
  const usualCard = typeof cards === 'object' ? (cards.find(({ isDefault }) => isDefault) ?? cards[0]) : undefined;
  const currentId = isAddingCard ? undefined : (chosen ?? usualCard)?.id;

  const choose = (method: VendorMethod, shouldSave = false) => {
    setChosen({ ...method, shouldSave });
    setIsAddingCard(false);
    onChoose({ type: method.type, label: method.label, icon: getMethodIcon(method) });
  };

  const wallets = isPollingEnabled
    ? (['apple_pay', 'google_pay', 'cashapp'] as const)
    : (['apple_pay', 'google_pay'] as const);
  const chooseWallet = async (type: VendorMethod['type']) => {
    try {
      const answer = await addMethod({ type });
      if ('error' in answer) onError(answer.error.message);
      else choose(answer);
    } catch {
      onError('');
    }
  };

  useImperativeHandle(ref, () => ({
    async confirm(startPayment): Promise<ConfirmAnswer> {
      if (!chosen) return { status: 'failed', message: formatMessage(messages.nothingChosen), code: 'nothing_chosen' };
      const { id, type, shouldSave } = chosen;
      if (!startPayment) return { status: 'completed', paymentMethodId: id };
      const clientSecret = await startPayment({ id, type, shouldSetupFutureUsage: shouldSave });
      const leavesApp = type === 'cashapp';
      const returnUrl = leavesApp ? createURL(returnPath) : undefined;
      return takePayment({ clientSecret, paymentMethodId: id, returnUrl }, leavesApp ? leaveForStep : step.show);
    },
    checkIfChoosing: () => isAddingCard,
    getShownCard: () => (chosen ? undefined : usualCard?.id),
  }));

  return (
    <View style={styles.options}>
      {cards === undefined && <LoadingPlaceholder rows={2} rowHeight={SIZES[14]} />}
      {cards === 'failed' && <LoadingFailure text={formatMessage(messages.noSavedCards)} onRetry={reload} />}
      {typeof cards === 'object' &&
        cards.map((card) => (
          <OptionRow
            key={card.id}
            icon={getMethodIcon(card)}
            label={card.label}
            hint={card.expirationState === 'OK' ? undefined : formatMessage(messages[card.expirationState])}
            isDisabled={card.expirationState === 'EXPIRED'}
            isChosen={card.id === currentId}
            onPress={() => choose(card)}
          />
        ))}
      {typedCards.map((card) => (
        <OptionRow
          key={card.id}
          icon={getMethodIcon(card)}
          label={card.label}
          isChosen={card.id === currentId}
          onPress={() => choose(card, card.shouldSave)}
        />
      ))}
      <OptionRow
        icon="IconCreditCard"
        label={formatMessage(messages.newCard)}
        isChosen={isAddingCard}
        isExpanded={isAddingCard}
        onPress={() => setIsAddingCard(!isAddingCard)}
      />
      {isAddingCard && (
        <View style={styles.card}>
          <CardForm
            canBeSaved
            buttonText={formatMessage(messages.useCard)}
            onCard={(card, shouldSave) => {
              setTypedCards([...typedCards, { ...card, shouldSave }]);
              choose(card, shouldSave);
              return undefined;
            }}
          />
        </View>
      )}
      {wallets.map((type) => (
        <OptionRow
          key={type}
          icon={getMethodIcon({ type, brand: null })}
          label={walletNames[type]}
          isChosen={!isAddingCard && chosen?.type === type}
          onPress={() => chooseWallet(type)}
        />
      ))}
      {step.url && <PaymentStep url={step.url} onClose={step.close} />}
    </View>
  );
}

/** These are brand names, so they aren't translated. */
const walletNames = { apple_pay: 'Apple Pay', google_pay: 'Google Pay', cashapp: 'Cash App Pay' };

const messages = {
  newCard: { id: 'payments.newCard', defaultMessage: 'New card' },
  useCard: { id: 'payments.useCard', defaultMessage: 'Use this card' },
  EXPIRED: { id: 'payments.expired', defaultMessage: 'Expired' },
  NEARING: { id: 'payments.expiresSoon', defaultMessage: 'Expires soon' },
  noSavedCards: { id: 'payments.noSavedCards', defaultMessage: 'Your saved cards could not be loaded.' },
  nothingChosen: { id: 'payments.nothingChosen', defaultMessage: 'Please choose how you would like to pay.' },
} as const;

function useSavedCards(customerSecret: string) {
  const [cards, setCards] = useState<readonly VendorCard[] | 'failed'>();
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt must ask again
  useEffect(() => {
    let isCurrent = true;
    setCards(undefined);
    listCards(customerSecret).then(
      (answer) => isCurrent && setCards(answer.cards),
      () => isCurrent && setCards('failed'),
    );
    return () => {
      isCurrent = false;
    };
  }, [customerSecret, attempt]);

  return { cards, reload: () => setAttempt(attempt + 1) };
}

/** Shows the page on which the guest confirms a payment, while there is one. */
function usePaymentStep() {
  const [url, setUrl] = useState<string>();
  const finish = useRef<() => void>(undefined);

  const close = () => {
    setUrl(undefined);
    finish.current?.();
  };
  const finishAtLast = useEffectEvent(() => finish.current?.());
  useEffect(() => () => finishAtLast(), []);

  const show = (stepUrl: string) =>
    new Promise<void>((resolve) => {
      finish.current = resolve;
      setUrl(stepUrl);
    });
  return { url, close, show };
}

const styles = StyleSheet.create({
  options: { gap: SIZES[1] },
  card: { paddingTop: SIZES[2], paddingHorizontal: SIZES[3], paddingBottom: SIZES[6] },
});
