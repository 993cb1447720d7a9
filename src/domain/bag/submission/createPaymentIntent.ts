import { useClient } from 'urql';

import { useNotificationType } from '@/domain/notifications/orderStatusNotifications';
import type { PaymentIntent } from '@/domain/payments/confirmPayment';
import { OrderTypeValues, storePendingPaymentInfo } from '@/domain/payments/pendingPayment';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { sendOnce } from '@/order-api/requests';
import type { CreateOrderPaymentIntentInput } from '@/order-api/schemaTypes.generated';
import type { ConfirmedMethod } from '@/services/payments/PaymentVendor';

import { sumLedgerTotal } from '../ledger';
import type { OrderingMachineContext } from '../ordering/OrderingMachineContext';
import { checkIfCreditShows } from '../ordering/orderingRules';
import { getDeliveryParams } from '../preparedCart';
import { CreateOrderPaymentIntentDocument, type CreateOrderPaymentIntentMutation } from './BagPayment.generated';

/** The order as the guest sees it, with the sum that they agree to pay. */
function describeOrder(
  context: OrderingMachineContext,
  { id, shouldSetupFutureUsage }: ConfirmedMethod,
): CreateOrderPaymentIntentInput {
  const { cart, selectedTip, availableCredit, shouldUseCredit, wantedTime } = context;
  return {
    paymentMethodId: id,
    amount: sumLedgerTotal(cart.ledger, selectedTip, availableCredit, shouldUseCredit).total,
    orderId: cart.orderId,
    orderType: OrderTypeValues.TureenOrder,
    restaurantId: cart.restaurantId,
    restaurantEntityId: cart.restaurantEntityId,
    restaurantSlug: cart.restaurantSlug,
    deliveryOrderDetail: getDeliveryParams(cart.orderChannel, selectedTip, cart.deliveryOrderDetail),
    dropoffLocationId: context.dropoffLocation,
    includeUtensils: context.shouldIncludeUtensils,
    notificationType: '',
    pickupTip: selectedTip,
    useCredit: checkIfCreditShows(context),
    wantedTime: wantedTime?.time ?? '',
    shouldSetupFutureUsage,
  };
}

/**
 * Gives a function that has the order API start the payment. The phone stores it, in case the app is closed. The function
 * gives undefined after a refusal, which comes without a reason, and rejects when the answer got lost.
 */
export function usePaymentIntentCreation() {
  const client = useClient();
  const { track } = useTelemetry();
  const getNotificationType = useNotificationType();

  async function createPaymentIntent(
    context: OrderingMachineContext,
    method: ConfirmedMethod,
  ): Promise<PaymentIntent | undefined> {
    const order = describeOrder(context, method);
    const { orderId, wantedTime } = order;
    const { canTrackOrderStatus } = context.cart;
    const { notificationType, reason } = getNotificationType({ wantedTime, canTrackOrderStatus });
    const input = { ...order, notificationType: notificationType ?? '' };
    track('checkout.stripe-usage', { event: 'create_payment_intent', paymentMethodType: method.type, params: input });
    track('notification_preferences.order_notification_type', {
      orderId,
      notificationType,
      notificationTypeReason: reason,
    });

    const { outcome, data } = await sendOnce<CreateOrderPaymentIntentMutation>(
      client,
      CreateOrderPaymentIntentDocument,
      { input },
    );
    if (outcome === 'unknown') throw new Error('The order API gave no answer.');
    const { id: paymentIntentId, secret: clientSecret } = data?.createOrderPaymentIntent ?? {};
    if (!paymentIntentId || !clientSecret) return undefined;
    storePendingPaymentInfo(orderId, OrderTypeValues.TureenOrder);
    track('checkout.stripe-usage', { event: 'confirm_payment_intent', paymentIntentId });
    return { paymentIntentId, clientSecret };
  }

  return { createPaymentIntent };
}
