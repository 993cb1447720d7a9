import type { Client } from '@urql/core';
import { type IntlShape, useIntl } from 'react-intl';
import { useClient } from 'urql';

import { getCartQueue } from '@/domain/cart/cartQueue';
import { useNotificationType } from '@/domain/notifications/orderStatusNotifications';
import { findSentOrder } from '@/domain/payments/paymentRequests';
import { clearLocalStorageOrderId, storeSubmittedOrder } from '@/domain/payments/pendingPayment';
import { setDefaultPaymentMethod } from '@/domain/payments/savedPaymentMethods';
import { useCustomerData } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { checkIfDidAuthError, checkIfNone, checkIfOutOfReach, checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, sendOnce } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { BagPostOrderDocument, type BagPostOrderQuery } from '../BagPostOrder.generated';
import { fetchCart } from '../bagCart';
import { fetchCredits } from '../credits';
import { sumLedgerTotal } from '../ledger';
import { checkIfSameOrder } from '../ordering/orderingRules';
import {
  NOT_SENT_AS_CHANGED,
  type PlacedOrder,
  type SubmitOrderInput,
  type SubmitOrderOutcome,
} from '../ordering/orderingSetup';
import { getDeliveryParams, type PreparedCart } from '../preparedCart';
import { checkIfLongGone } from '../wantedTimes';
import {
  SubmitBagOrderWithPaymentMethodDocument,
  type SubmitBagOrderWithPaymentMethodMutation,
} from './BagPayment.generated';

/** The order API charges the card and tells the kitchen before it answers. */
const PATIENCE_MS = 30_000;

/** A cart whose answer took longer may have changed while that answer was under way. */
const FRESH_MS = 2_000;

const messages = {
  noTime: { id: 'kpuqAI', defaultMessage: 'Please select a time for this order' },
  tooSmallForDelivery: { id: 'SAF1yY', defaultMessage: "You haven't met the minimum subtotal for delivery." },
  storeOffline: {
    id: 'emWHJt',
    defaultMessage: 'This store is currently offline. Please try again later or choose a different store.',
  },
  unknown: {
    id: 'bag.orderOutcomeUnknown',
    defaultMessage: 'We have not heard back about your order. Please look at your orders before you try again.',
  },
  changed: {
    id: 'bag.changedMeanwhile',
    defaultMessage: 'Your bag has changed meanwhile. Please look at it again before you order.',
  },
  refused: {
    id: 'ImaauB',
    defaultMessage: `{type, select,
      IncorrectPaymentMethod {The card information provided is invalid. If the issue persists, please contact your card issuer for further assistance.}
      DeclinedPaymentMethod {We're sorry but this transaction has been declined. Please contact your card issuer or choose an alternative payment method.}
      InvalidCustomerPhone {Your phone number is invalid. Please use a 10 digit US phone number, without country code.}
      InvalidTip {Selected tip cannot be applied. Please choose another option.}
      DeliveryAlreadyInFlight {Sorry, you already have an active delivery order. Please try Pickup, or check the status of your active delivery order.}
      DeliverySpecifyAddress {More than one result was returned for this address. Please make this address as specific as possible.}
      other {Something went wrong, please try again later.}}`,
  },
} as const;

type Answer = SubmitBagOrderWithPaymentMethodMutation['submitOrderUsingPaymentMethod'];

/** Gives the reason why an order wasn't placed. For a time that is gone, the bag itself tells the guest. */
function describeRefusal(answer: NonNullable<Answer>, { formatMessage }: IntlShape): string | undefined {
  switch (answer.__typename) {
    case 'TimeslotUnavailable':
      return undefined;
    case 'MinimumDeliverySubtotalNotMet':
      return formatMessage(messages.tooSmallForDelivery);
    case 'StoreOffline':
      return formatMessage(messages.storeOffline);
    case 'ProductUnavailable':
    case 'RestaurantIsNotAcceptingOrders':
    case 'RewardNotValidated':
    case 'ValidationError': {
      const [fieldError] = 'fieldErrors' in answer ? answer.fieldErrors : [];
      return answer.message || fieldError?.message || formatMessage(messages.refused, { type: 'other' });
    }
    default:
      return formatMessage(messages.refused, { type: answer.__typename });
  }
}

/**
 * Gives the order if it was placed, null if the order API says that it wasn't, and undefined if that stays open. Rejects
 * when the order API can't be reached.
 */
export async function askForPlacedOrder(client: Client, id: string): Promise<PlacedOrder | null | undefined> {
  const { data, error } = await askAnew<BagPostOrderQuery>(client, BagPostOrderDocument, { variables: { id } });
  if (checkIfOutOfReach(error)) throw error;
  const status = data?.orderStatus;
  const hasNoCart = checkIfNone(error, 'cart');
  // Beside any other error, the cache repeats an earlier answer. An order may have been placed since.
  const isAnswer = hasNoCart || !checkIfUnanswered(error);
  // The open cart may have a status, too.
  const isOpen = data?.cart?.id === id && !hasNoCart;
  if (isOpen || status?.__typename === 'InvalidOrder') return isAnswer ? null : undefined;
  return status?.__typename === 'OrderStatus' ? (status.order ?? undefined) : undefined;
}

/** The sum, the dishes and the time that the guest has agreed to, as the bag showed them. */
type AgreedOrder = Pick<
  SubmitOrderInput,
  'cart' | 'wantedTime' | 'selectedTip' | 'availableCredit' | 'shouldUseCredit'
>;

function checkIfSameSum(
  agreed: AgreedOrder,
  { ledger, availableCredit }: Pick<PreparedCart, 'ledger'> & Pick<AgreedOrder, 'availableCredit'>,
): boolean {
  const { cart, selectedTip, shouldUseCredit } = agreed;
  const then = sumLedgerTotal(cart.ledger, selectedTip, agreed.availableCredit, shouldUseCredit);
  const now = sumLedgerTotal(ledger, selectedTip, availableCredit, shouldUseCredit);
  return then.total === now.total && then.credit === now.credit;
}

/** Reads the credit and the cart. After a slow answer the cart is read anew: on a slow line, guests can still order. */
async function fetchNewest(client: Client, shouldUseCredit: boolean) {
  const askedAt = Date.now();
  const [availableCredit, cart] = await Promise.all([shouldUseCredit ? fetchCredits(client) : 0, fetchCart(client)]);
  const isSlow = Date.now() - askedAt > FRESH_MS;
  return { availableCredit, cart: isSlow ? await fetchCart(client) : cart };
}

const failure = (error?: string): SubmitOrderOutcome => ({ success: false, isTimeslotUnavailable: false, error });

interface Options {
  /** Gives the id of an earlier payment that may still pay for this order. Rejects when that can't be found out. */
  settleEarlierPayment: () => Promise<string | undefined>;
  /** Waits for the earlier payment instead of starting a second one. */
  followPayment: () => void;
}

/** Gives a function that places the order. It sends the order once, and finds out whether it was placed. */
export function useSubmitOrder({ settleEarlierPayment, followPayment }: Options) {
  const client = useClient();
  const intl = useIntl();
  const { track } = useTelemetry();
  const { replace } = useNoticeBannersStackContext();
  const getNotificationType = useNotificationType();
  const customerId = useCustomerData()?.id;

  const warn = (text?: string) => text && replace({ id: text, palette: 'caution', text });
  const trackFailure = (systemError?: string) => track('checkout.failure', { systemError });

  /** An order without a time can't be placed, so it must not be paid. */
  const checkWantedTime = (wantedTime: SubmitOrderInput['wantedTime']): boolean => {
    if (!wantedTime?.time) warn(intl.formatMessage(messages.noTime));
    return Boolean(wantedTime?.time);
  };

  const tellOfChange = () => warn(intl.formatMessage(messages.changed));

  /**
   * Compares the current cart with the one that the guest agreed to. Their credit may have been spent elsewhere, too.
   * When the dishes or the price differ, or the time is long gone, this gives undefined, and the guest sees a notice.
   * Order or pay right after this, as nothing slow may come between: the cart can change meanwhile.
   */
  const readAgreedCart = async (agreed: AgreedOrder): Promise<PreparedCart | undefined> => {
    const { availableCredit, cart } = await fetchNewest(client, agreed.shouldUseCredit);
    const isSame =
      checkIfSameOrder(agreed.cart, cart) &&
      checkIfSameSum(agreed, { ledger: cart.ledger, availableCredit }) &&
      !checkIfLongGone(agreed.wantedTime, cart);
    if (isSame) return cart;
    tellOfChange();
    return undefined;
  };

  async function submitOrder(input: SubmitOrderInput): Promise<SubmitOrderOutcome> {
    const { cart, selectedTip, paymentMethodOrIntentId = '' } = input;
    const { orderId, orderChannel, canTrackOrderStatus } = cart;
    if (!checkWantedTime(input.wantedTime)) return failure('MissingWantedTime');

    try {
      if ((await settleEarlierPayment()) !== undefined) {
        followPayment();
        return failure('PaymentUnderWay');
      }
      if (!(await readAgreedCart(input))) return failure(NOT_SENT_AS_CHANGED);
    } catch {
      trackFailure();
      warn(intl.formatMessage(messages.refused, { type: 'other' }));
      return failure();
    }

    const wantedTime = (input.wantedTime?.time ?? '').slice(0, 19).replace(' ', 'T');
    const { notificationType, reason } = getNotificationType({ wantedTime, canTrackOrderStatus });
    track('notification_preferences.order_notification_type', {
      orderId,
      notificationType,
      notificationTypeReason: reason,
    });

    storeSubmittedOrder(orderId, customerId);
    const askForOrder = () => askForPlacedOrder(client, orderId);
    const end = await sendOnce<SubmitBagOrderWithPaymentMethodMutation, PlacedOrder>(
      client,
      SubmitBagOrderWithPaymentMethodDocument,
      {
        input: {
          dropoffLocationId: input.dropoffLocationId,
          paymentMethodId: paymentMethodOrIntentId,
          orderId,
          pickupTip: selectedTip,
          notificationType,
          wantedTime,
          useCredit: input.shouldUseCredit,
          includeUtensils: input.shouldIncludeUtensils,
          deliveryOrderDetail: getDeliveryParams(orderChannel, selectedTip, cart.deliveryOrderDetail),
          shouldTrackPurchase: true,
        },
      },
      {
        limitMs: PATIENCE_MS,
        doubt: {
          ask: async () => (await askForOrder()) ?? undefined,
          hasHappened: () => true,
          movesMoney: true,
          // `settleEarlierPayment` has asked for the order, too.
          hasAsked: true,
        },
      },
    );
    const answer = end.data?.submitOrderUsingPaymentMethod;

    const succeed = (order: PlacedOrder): SubmitOrderOutcome => {
      setDefaultPaymentMethod(client, paymentMethodOrIntentId);
      // After a group order, the host's earlier cart is back.
      getCartQueue(client).refresh();
      return { success: true, isTimeslotUnavailable: false, order };
    };
    if (answer?.__typename === 'SubmitOrderUsingPaymentMethodSuccess') return succeed(answer.order);

    // A guest whose session has ended is told about that elsewhere.
    if (end.error && checkIfDidAuthError(end.error)) {
      trackFailure();
      clearLocalStorageOrderId(orderId);
      return failure();
    }
    if (!answer) {
      const { fate, order } = await findSentOrder(end, askForOrder);
      if (order) return succeed(order);
      trackFailure();
      if (fate === 'missing') clearLocalStorageOrderId(orderId);
      // Nobody waits for it, but the next attempt asks once more.
      if (fate === 'stopped') storeSubmittedOrder(orderId, customerId, 0);
      warn(intl.formatMessage(fate === 'unknown' ? messages.unknown : messages.refused, { type: 'other' }));
      return failure();
    }

    clearLocalStorageOrderId(orderId);
    const type = answer.__typename;
    trackFailure(type);
    warn(describeRefusal(answer, intl));
    return {
      ...failure(namedFailures.has(type) ? type : undefined),
      isTimeslotUnavailable: type === 'TimeslotUnavailable',
    };
  }

  return { submitOrder, checkWantedTime, readAgreedCart, tellOfChange };
}

/** The failures that the bag may handle in different ways. */
const namedFailures: ReadonlySet<string> = new Set([
  'TimeslotUnavailable',
  'IncorrectPaymentMethod',
  'MinimumDeliverySubtotalNotMet',
  'ProductUnavailable',
  'StoreOffline',
]);
