import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';

import { type ConfirmInputs, useStripeConfirmPayment } from '@/domain/payments/confirmPayment';
import { useNotifyStripeCancel, useNotifyStripeError } from '@/domain/payments/paymentNotices';
import { useTelemetry } from '@/domain/telemetry/telemetry';

import type { OrderState } from '../ordering/useOrderingMachine';
import type { PayableBag } from './useBagPayments';

interface Options {
  orderState: OrderState;
  payments: PayableBag;
  /** The vendor's form. */
  element: Pick<ConfirmInputs, 'selectedPaymentMethod' | 'confirmStripe'>;
}

/** Gives a function that pays for the bag. The bag also calls it when the guest's time to cancel is over. */
export function useBagConfirmation({ orderState, payments, element }: Options) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const notifyStripeError = useNotifyStripeError();
  const notifyStripeCancel = useNotifyStripeCancel();

  const giveUp = () => {
    orderState.cancelRequest(true);
    orderState.failPayment();
    orderState.flagFailureAsShown();
  };

  const { confirmPayment } = useStripeConfirmPayment(
    {
      isAsyncPaymentsEnabled: orderState.isPaymentStatePollingEnabled,
      total: orderState.total,
      paymentMethods: orderState.paymentMethods,
      selectedPaymentMethod: element.selectedPaymentMethod,
      confirmStripe: element.confirmStripe,
      settleEarlierPayment: payments.settleEarlierPayment,
      createPaymentIntent: payments.createPaymentIntent,
      trackStripeUsage: (payload) => track('checkout.stripe-usage', payload),
      startStripeConfirmation: orderState.startStripeConfirmation,
      onOrderReadyForPayment: orderState.requestOrderSubmission,
      onIntentConfirmed: orderState.startOrderPolling,
      onPaymentFailure(message) {
        const hasCartChanged = payments.hasCartChanged.current;
        payments.hasCartChanged.current = false;
        // Only the reports name this reason. Guests read that something went wrong.
        const notStarted = { id: 'lDR1m3', defaultMessage: 'Something went wrong setting up your payment.' };
        const canShowErrorMessage = message !== undefined;
        if (!hasCartChanged) notifyStripeError(message ?? formatMessage(notStarted), { canShowErrorMessage });
        giveUp();
        if (hasCartChanged) orderState.startOrdering();
      },
      onPaymentCanceled() {
        notifyStripeCancel();
        orderState.cancelPreviousIntent();
        giveUp();
      },
    },
    payments.lock,
  );

  const pay = useEffectEvent(async () => {
    if (payments.checkWantedTime()) await confirmPayment();
    else orderState.cancelRequest(true);
  });
  const [payOnce] = useState(() => () => pay());

  const register = useEffectEvent(() => orderState.setConfirmStripe(payOnce));
  /** The chosen payment method goes with this form. So the order is canceled, and not paid with another method. */
  const stopPlayback = useEffectEvent(() => {
    if (orderState.isShowingOrderPlayback) orderState.cancelRequest();
  });
  useEffect(() => {
    register();
    return () => stopPlayback();
  }, []);

  return { confirmPayment: payOnce };
}
