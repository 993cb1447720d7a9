import { useEffect, useEffectEvent, useRef } from 'react';
import { type IntlShape, type MessageDescriptor, useIntl } from 'react-intl';

import { logger } from '@/common/logger/logger';
import { useAppState } from '@/device/useAppState';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { OrderPaymentStatus } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { hideVendorSecrets } from './paymentRules';
import type { PaymentPollingContext } from './paymentStatePolling';
import { checkIfFailureWasAlreadyShown, isOrderPaymentStatePending, setFailureAlreadyShown } from './pendingPayment';

const stripeLog = logger.extend('Stripe');
const stripeErrorLog = logger.extend('Stripe Error');

/** Log only texts that have gone through `hideVendorSecrets`. */
export const StripeLogger = {
  logConfirmResult: (status: string) => stripeLog.info('Confirm Result', status),
  logCancelation: () => stripeLog.info('Cancelation'),
  logSubmitError: (text: string) => stripeErrorLog.error('Submit Error', text),
  logCreatePaymentMethodError: (text: string) => stripeErrorLog.error('Create Payment Method Error', text),
  logStripeNotInitializedError: () => stripeErrorLog.error('Stripe Not Initialized Error'),
  logNoPaymentMethodCreatedError: () => stripeErrorLog.error('No Payment Method Created Error'),
  logConfirmError: (text: string) => stripeErrorLog.error('Confirm Error', text),
  logGenericError: (text: string) => stripeErrorLog.error('Generic Error', text),
};

interface ErrorOptions {
  /** Whether the guest may see the vendor's own text, such as the bank's reason for a refusal. */
  canShowErrorMessage?: boolean;
}

const FAILURE_ID = 'payments.failure';

export function useNotifyStripeError() {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { replace } = useNoticeBannersStackContext();

  return (errorText?: string, { canShowErrorMessage = false }: ErrorOptions = {}): void => {
    const genericText = formatMessage({
      id: 'ECPZCp',
      defaultMessage: 'Something went wrong, try again in a few moments...',
    });
    const error = hideVendorSecrets(errorText || genericText, genericText);
    const message = canShowErrorMessage ? error : genericText;
    StripeLogger.logGenericError(error);
    track('checkout.stripe-usage', { event: 'stripe_failure', error, message });
    replace({ id: FAILURE_ID, palette: 'caution', text: message });
  };
}

export function useNotifyStripeCancel() {
  const { formatMessage } = useIntl();
  const { replace } = useNoticeBannersStackContext();
  return (): void =>
    replace({
      id: 'payments.canceled',
      palette: 'neutral',
      text: formatMessage({ id: 'b6ICwA', defaultMessage: 'Order submission has been canceled.' }),
    });
}

/** When the session of a guest ends who is paying by `checkIfPaying`, this tells them how to learn the outcome. */
export function useSignOutWhilePaying(
  checkIfPaying: () => boolean,
  whenScreenIsGone: () => Promise<unknown> = async () => {},
): void {
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const isLoggedIn = useIsLoggedIn();

  const tell = useEffectEvent(async () => {
    if (!checkIfPaying()) return;
    await whenScreenIsGone();
    const text = {
      id: 'bag.signedOutWhilePaying',
      defaultMessage: 'You have been signed out. Sign in to see whether your order was placed.',
    };
    push({ palette: 'caution', text: formatMessage(text) });
  });
  useEffect(() => {
    if (!isLoggedIn) tell();
  }, [isLoggedIn]);
}

const orderFailed: MessageDescriptor = {
  id: 'pRHXqG',
  defaultMessage: 'There was an error processing your order. Please try again.',
};

/** Gives the text about a payment that ended without success. */
function getPaymentEndText(
  { paymentState }: PaymentPollingContext,
  { formatMessage }: IntlShape,
  failedText: MessageDescriptor,
): string {
  const { paymentStateError, paymentStateStatus } = paymentState ?? {};
  if (paymentStateError) return paymentStateError;
  if (paymentStateStatus === OrderPaymentStatus.Failed) return formatMessage(failedText);
  if (paymentStateStatus === OrderPaymentStatus.Released) {
    return formatMessage({
      id: 'payments.released',
      defaultMessage: 'Your payment was not completed, and you have not been charged. Please try again.',
    });
  }
  return formatMessage({
    id: 'payments.unknown',
    defaultMessage:
      'We could not find out whether your payment went through. Please look at your orders before you pay again.',
  });
}

/**
 * Gives a function that tells the guest once how a payment has ended: at once, or when they come back to the app.
 * `failedText` is for a failure without a reason.
 */
export function useOrderPaymentStateErrorHandler(failedText = orderFailed) {
  const intl = useIntl();
  const { replace } = useNoticeBannersStackContext();
  const untold = useRef<PaymentPollingContext>(undefined);

  const tell = (context: PaymentPollingContext) => {
    const { paymentIntentId, paymentStateStatus, paymentStateError } = context.paymentState ?? {};
    untold.current = undefined;
    if (paymentIntentId && checkIfFailureWasAlreadyShown(paymentIntentId)) return;
    const text = getPaymentEndText(context, intl, failedText);
    replace({ id: text, palette: 'caution', text });
    const isOpen = isOrderPaymentStatePending(paymentStateStatus, Number.NaN, 0) && !paymentStateError;
    if (paymentIntentId && !isOpen) setFailureAlreadyShown(paymentIntentId);
  };
  const appState = useAppState({ onVisible: () => untold.current && tell(untold.current) });

  return {
    onOrderPaymentStateError(context: PaymentPollingContext): void {
      if (appState === 'active') tell(context);
      else untold.current = context;
    },
  };
}
