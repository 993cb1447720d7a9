import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useFormatPrice } from '@/common/money/useFormatPrice';
import { webOnlyProps } from '@/device/platform/platform';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useCustomerPaymentInfoQuery } from '@/domain/gift-cards/GiftCardPurchase.generated';
import { describeGiftCard, type GiftCardPurchaseInput } from '@/domain/gift-cards/giftCardRules';
import type { GiftCardPurchase } from '@/domain/gift-cards/useGiftCardPurchase';
import { useStripeConfirmPayment } from '@/domain/payments/confirmPayment';
import { useNotifyStripeCancel, useNotifyStripeError } from '@/domain/payments/paymentNotices';
import { findPaymentMethod, getStripeKeyPrefix, type SavedCard } from '@/domain/payments/paymentRules';
import { getLocalStorageOrderId, OrderTypeValues } from '@/domain/payments/pendingPayment';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { useContainerSpacing } from '@/plinth/container/useContainerSpacing';
import { LoadingAnimation, LoadingPlaceholder } from '@/plinth/loading';
import { Modal, useModalBottomSpacingStyle } from '@/plinth/modals';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { StripeElementsProvider, useStripePaymentElement } from '@/ui/payments/paymentElement';

import { RetryView } from '../RetryView';
import { GiftCardCheckoutFormGroup } from './FormGroup';
import { GiftCardCheckoutAmount } from './GiftCardAmount';
import { GiftCardCheckoutDeliveryDate, GiftCardCheckoutDeliveryMethod } from './GiftCardDelivery';
import { GiftCardCheckoutDetails } from './GiftCardDetails';
import type { GiftCardSectionProps } from './giftCardForm';

interface CheckoutFormProps extends Omit<GiftCardSectionProps, 'isLocked'> {
  assetId: string;
  purchase: GiftCardPurchase;
  paymentMethods: readonly SavedCard[];
  /** Whether a purchase is under way, from the press on "Buy now" until its outcome is known. */
  isBuying: boolean;
  setIsBuying: (isBuying: boolean) => void;
}

const FORM_ERROR_ID = 'gift-card-checkout-form-submit-error';

/** The form in which the customer describes the card and pays for it. */
export function GiftCardCheckoutForm(props: CheckoutFormProps) {
  const { assetId, form, purchase } = props;
  const { payment, purchaseAttempt } = purchase;
  const isPollingEnabled = useFeatureFlag('DEZO-4828-gift-card-payment-state-polling-enabled');
  const amount = useWatch({ control: form.control, name: 'amount' });
  const [{ data, fetching }, refetch] = useCustomerPaymentInfoQuery({ requestPolicy: 'network-only' });
  const answer = data?.customerPaymentInfo;
  const [payer, setPayer] = useState<typeof answer>();
  // The first keys stay. With others, or without any, the payment form would begin anew while the guest types a card.
  if (!payer && answer?.id && answer.paymentEphemeralKey && answer.paymentSessionId) setPayer(answer);
  const { id, paymentEphemeralKey, paymentSessionId } = payer ?? {};

  // This is read only once. Otherwise, the purchase's own stored payment would replace the form.
  const [pending] = useState(() => getLocalStorageOrderId(OrderTypeValues.GiftCardOrder));
  const resume = useEffectEvent(() => {
    if (pending.orderId) payment.startPolling(pending.orderId);
  });
  useEffect(() => {
    resume();
  }, []);

  if (id && paymentEphemeralKey && paymentSessionId) {
    return (
      <StripeElementsProvider
        amount={amount}
        stripeCustomerId={id}
        stripeCustomerKey={paymentEphemeralKey}
        sessionId={paymentSessionId}
        returnPath={`/gift/checkout/${encodeURIComponent(assetId)}`}
        isPollingEnabled={isPollingEnabled}
      >
        {/* After a failed payment, the form starts anew. */}
        <FormContent key={getStripeKeyPrefix(purchaseAttempt)} {...props} isPollingEnabled={isPollingEnabled} />
      </StripeElementsProvider>
    );
  }
  return fetching ? (
    <LoadingPlaceholder rows={4} rowHeight={[160, 400, 160, 400]} palette="cream" style={styles.column} />
  ) : (
    <RetryView onRetry={() => refetch({ requestPolicy: 'network-only' })} />
  );
}

function FormContent({ isPollingEnabled, ...props }: CheckoutFormProps & { isPollingEnabled: boolean }) {
  const { form, rules, purchase, isBuying } = props;
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const spacing = useContainerSpacing();
  const element = useStripePaymentElement();
  const buy = useBuying({ ...props, element, isPollingEnabled });
  const recipientName = useWatch({ control: form.control, name: 'recipientName' });
  const { errors } = useFormState({ control: form.control });

  const canSubmit = recipientName !== '' && Object.keys(errors).length === 0;
  // A payment of the last visit may still come through, so the button is disabled.
  const hasToWait = purchase.payment.isPollingPayment || purchase.isCardUnderWay;
  const section = { form, rules, isLocked: isBuying };
  return (
    <View style={styles.column}>
      <View
        {...useA11ySelector(A11Y_SELECTORS.GIFT_CARDS.CUSTOMIZATION.CONTAINER).props}
        style={isXS ? styles.narrowFrame : styles.frame}
      >
        <GiftCardCheckoutAmount {...section} />
        <GiftCardCheckoutDetails {...section} />
        <GiftCardCheckoutDeliveryDate {...section} />
        <GiftCardCheckoutDeliveryMethod {...section} />
        <GiftCardCheckoutFormGroup selector={A11Y_SELECTORS.GIFT_CARDS.CUSTOMIZATION.PAYMENT_OPTION}>
          <View {...(isBuying && webOnlyProps({ inert: true }))} style={isBuying && styles.locked}>
            {element.embeddedPaymentElementView}
          </View>
        </GiftCardCheckoutFormGroup>
      </View>
      <GiftCardCheckoutLedger form={form} />
      <View style={isXS && { paddingHorizontal: spacing }}>
        <Button
          size="large"
          width="100%"
          isLoading={isBuying}
          disabled={!isBuying && (!canSubmit || element.isUpdatingTotal || hasToWait)}
          onPress={buy}
        >
          {formatMessage({ id: 'gift-card-checkout.buy', defaultMessage: 'Buy now' })}
        </Button>
        <BodyText role="status" sizeMatch={['16']} style={purchase.isCardUnderWay && styles.underWay}>
          {purchase.isCardUnderWay &&
            formatMessage({
              id: 'gift-card-checkout.underWay',
              defaultMessage: 'Your gift card is still being paid for. This can take a minute.',
            })}
        </BodyText>
      </View>
    </View>
  );
}

interface BuyingOptions extends CheckoutFormProps {
  element: ReturnType<typeof useStripePaymentElement>;
  isPollingEnabled: boolean;
}

/** Gives a function that buys the card. It checks the current values first, and pays only once. */
function useBuying({ assetId, form, purchase, paymentMethods, element, isPollingEnabled, ...props }: BuyingOptions) {
  const { isBuying, setIsBuying } = props;
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push, clear } = useNoticeBannersStackContext();
  const notifyStripeError = useNotifyStripeError();
  const notifyStripeCancel = useNotifyStripeCancel();
  const total = useWatch({ control: form.control, name: 'amount' });
  const order = useRef<{ submission?: Promise<boolean> }>({});
  const { payment } = purchase;

  /** The fields are locked during the purchase, so these are the checked values. */
  const describe = (): GiftCardPurchaseInput => describeGiftCard(assetId, form.getValues());

  const { confirmPayment } = useStripeConfirmPayment(
    {
      isAsyncPaymentsEnabled: isPollingEnabled,
      total,
      paymentMethods,
      selectedPaymentMethod: element.selectedPaymentMethod,
      confirmStripe: element.confirmStripe,
      settleEarlierPayment: purchase.settleEarlierPurchase,
      createPaymentIntent: (method) => purchase.createPaymentIntent(describe(), method),
      trackStripeUsage: (payload) => track('gift-card.stripe-usage', payload),
      onOrderReadyForPayment(paymentMethodId) {
        order.current.submission = purchase.submitOrder(describe(), element.getShownCard() ?? paymentMethodId);
      },
      onIntentConfirmed: purchase.followPayment,
      onPaymentFailure(message) {
        // The vendor's text is shown because a customer whose card was declined needs another card, not a new attempt.
        notifyStripeError(message, { canShowErrorMessage: true });
        payment.failPayment();
      },
      onPaymentCanceled() {
        notifyStripeCancel();
        purchase.abandonPayment();
      },
    },
    purchase.lock,
  );

  const refuse = (text: string) => push({ id: FORM_ERROR_ID, palette: 'caution', autoHideTimeout: 4000, text }, true);

  return async () => {
    track('gift.purchase_cta_tapped');
    if (isBuying) return;
    clear();
    // The fields aren't locked yet, as a locked one can't take the focus.
    if (!(await form.trigger(undefined, { shouldFocus: true }))) {
      refuse(
        formatMessage({
          id: 'gift-card-checkout.incorrect',
          defaultMessage: 'Make sure all fields are correct to continue.',
        }),
      );
    } else if (element.checkIfChoosing()) {
      refuse(
        formatMessage({
          id: 'gift-card-checkout.paymentMethodUnfinished',
          defaultMessage: 'Finish adding your card first, or choose another way to pay.',
        }),
      );
    } else if (!findPaymentMethod({ total, paymentMethods, selectedPaymentMethod: element.selectedPaymentMethod })) {
      refuse(
        formatMessage({
          id: 'gift-card-checkout.paymentMethodRequired',
          defaultMessage: 'Payment method is required',
        }),
      );
    } else if (purchase.lock.holders === 0) {
      setIsBuying(true);
      order.current = {};
      await confirmPayment();
      // After a purchase, the next screen is about to open.
      if (!(await order.current.submission)) setIsBuying(false);
    }
  };
}

function GiftCardCheckoutLedger({ form }: Pick<GiftCardSectionProps, 'form'>) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const { isXS } = useResponsive().currentBreakpoint;
  const spacing = useContainerSpacing();
  const amount = useWatch({ control: form.control, name: 'amount' });
  return (
    <View
      {...useA11ySelector(A11Y_SELECTORS.GIFT_CARDS.CUSTOMIZATION.LEDGER).props}
      style={[styles.ledger, { paddingHorizontal: isXS ? spacing : theme.spacing[6] }, isXS && styles.ruled]}
    >
      <BodyText sizeMatch={['18']} bold>
        {formatMessage({ id: 'gift-card-checkout.total', defaultMessage: 'Total' })}
      </BodyText>
      <BodyText sizeMatch={['18']} bold aria-live="polite">
        {formatPrice(amount)}
      </BodyText>
    </View>
  );
}

/** The dialog while a payment is under way. The customer can leave only when it is paid or canceled. */
export function GiftCardCheckoutFormPolling({ payment }: Pick<GiftCardPurchase, 'payment'>) {
  const { formatMessage } = useIntl();
  const bottomSpacing = useModalBottomSpacingStyle();
  const isFocused = useIsFocused();
  const isVisible = isFocused && (payment.isPaymentPending || payment.isPaymentFulfilled);
  const title = formatMessage({
    id: 'gift-card-checkout.waiting',
    defaultMessage: 'Waiting for payment confirmation...',
  });
  const cancel = formatMessage({ id: 'gift-card-checkout.cancelPayment', defaultMessage: 'Cancel payment' });
  return (
    // After the payment, the dialog stays until the next screen opens.
    <Modal visible={isVisible} size="small" accessibilityLabel={title}>
      <Modal.Row style={[styles.waiting, bottomSpacing]}>
        <View style={styles.animation}>
          <LoadingAnimation />
        </View>
        <View role="status" style={styles.waitingTexts}>
          <BodyText sizeMatch={['24']} style={styles.centred}>
            {title}
          </BodyText>
          {payment.isPaymentDelayed && (
            <BodyText sizeMatch={['16']} style={styles.centred}>
              {formatMessage({
                id: 'gift-card-checkout.delayed',
                defaultMessage: 'This is taking longer than expected. You might have to confirm the payment again.',
              })}
            </BodyText>
          )}
        </View>
        {(payment.isPaymentDelayed || payment.isCancelingPayment) && (
          <Button
            size="large-wide"
            palette="kaleLightest"
            accessibilityLabel={cancel}
            isLoading={payment.isCancelingPayment}
            onPress={payment.requestPaymentCancelation}
          >
            {cancel}
          </Button>
        )}
      </Modal.Row>
    </Modal>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 600, alignSelf: 'center' },
  frame: { borderWidth: 1, borderColor: theme.colors.GRAY, borderRadius: theme.radius.large },
  locked: { opacity: 0.5, pointerEvents: 'none' },
  narrowFrame: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.colors.GRAY },
  ledger: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: theme.spacing[6] },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.colors.GRAY },
  underWay: { paddingTop: theme.spacing[4], textAlign: 'center' },
  waiting: { alignItems: 'center', gap: theme.spacing[6], paddingTop: theme.spacing[6] },
  animation: { height: 200, justifyContent: 'center' },
  waitingTexts: { gap: theme.spacing[4] },
  centred: { textAlign: 'center' },
});
