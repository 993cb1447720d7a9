import { shallowEqual, useActorRef, useSelector } from '@xstate/react';
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { type Client, useClient } from 'urql';

import { useCheckIfMounted } from '@/device/useCheckIfStillHere';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useAwsWafTokenRef } from '@/domain/gift-cards/awsWafToken';
import { clearLocalStorageOrderId, setFailureAlreadyShown } from '@/domain/payments/pendingPayment';

import type { BagTracking } from '../bagTracking';
import { fetchCredits } from '../credits';
import { sumLedgerTotal } from '../ledger';
import type { AddressPreferences } from '../preparedCart';
import { useBagLoyaltyRewardsDeferred } from '../rewards';
import { getMaxAvailableUpsellItems } from '../upsellItems';
import { isWantedTimeTomorrow, type WantedTime } from '../wantedTimes';
import type { LineItemChange, OrderingMachineContext, UpsellRequest } from './OrderingMachineContext';
import { getOrderingFlags } from './orderingFlags';
import { type OrderingActor, orderingMachine } from './orderingMachine';
import { makeOrderingActors, type OrderingOperations } from './orderingSetup';

/** A payment that is followed while the bag is open, until the order API tells its outcome. */
export interface FollowedPayment {
  isPollingPayment: boolean;
  isPaymentPending: boolean;
  isPaymentDelayed: boolean;
  isPaymentFulfilled: boolean;
  isCancelingPayment: boolean;
  startPolling: (orderId: string) => void;
  clearPaymentState: () => void;
  failPayment: () => void;
  requestPaymentCancelation: () => void;
}

type ContextAction = (context: OrderingMachineContext) => void;

/** What the bag does outside itself: navigation, telemetry, notifications. Each action gets the bag's current state. */
export interface OrderingActions {
  changeChannelOrLocation: ContextAction;
  requestLogin: () => void;
  handlePostOrderPurchaseModal: ContextAction;
  handlePostOrderNotifications: ContextAction;
  handlePostOrderTracking: ContextAction;
  handlePostOrderHistory: ContextAction;
  handlePostOrderAppReview: () => void;
  navigatePostOrder: () => void;
}

interface Options {
  isLoggedIn: boolean;
  isPaymentStatePollingEnabled: boolean;
  orderSubmissionDelay: number;
  bagCartPollingInterval: number;
  bagTracking: BagTracking;
  operations: OrderingOperations;
  actions: OrderingActions;
  payment: FollowedPayment;
  /** Receives the running machine, so that the payments can send it events. */
  orderingActorRef: RefObject<OrderingActor | null>;
}

/** The bag that was opened last. It also learns what an earlier one has changed, when that answer comes late. */
const openBags = new WeakMap<Client, OrderingActor>();

const getOrderId = ({ orderId, cart }: OrderingMachineContext) => orderId ?? cart.orderId;

/** Runs the bag's machine while its screen is open. Gives that screen all values and functions that it needs. */
export function useOrderingMachine({
  isLoggedIn,
  isPaymentStatePollingEnabled,
  orderSubmissionDelay,
  bagCartPollingInterval,
  bagTracking,
  operations,
  actions,
  payment,
  orderingActorRef,
}: Options) {
  const wantedTimesPollingInterval = useFeatureFlag('permanent-bag-wanted-times-polling-interval-milliseconds');
  const maxNumberOfUpsellProducts = useFeatureFlag('permanent-order-upsell-number-of-products');
  const placementVariation = useFeatureFlag('dezo-5394-order-upsell-placement-experiment');
  const generateAwsWafTokenRef = useAwsWafTokenRef();
  const client = useClient();

  const actor = useActorRef(
    orderingMachine.provide({
      actors: makeOrderingActors(operations, async ({ availableCredit }) => {
        openBags.get(client)?.send({ type: 'REFETCH_REWARDS' });
        // Nobody waits for this. But without the credit, an open checkout would close to ask for it.
        const params = { availableCredit: availableCredit ?? (await fetchCredits(client).catch(() => undefined)) };
        openBags.get(client)?.send({ type: 'CREDIT_CHANGED', params });
      }),
      guards: {
        checkIfLoggedIn: () => isLoggedIn,
        checkIfShouldFetchInitialPaymentState: () => isLoggedIn,
        checkIfPaying: () => payment.isPollingPayment || payment.isPaymentPending,
        checkIfBagCartPollingEnabled: () => bagCartPollingInterval > 0,
      },
      // The flag may change while the bag is open. The timer must follow it, too, as its old value may mean no pause.
      delays: { bagCartPolling: () => bagCartPollingInterval },
      actions: {
        trackUpsellExperimentStarted: ({ context }) =>
          bagTracking.trackUpsellExperimentStarted(context.placementVariation),
        startPollingPaymentState: ({ context }) => payment.startPolling(getOrderId(context)),
        setStripeFailureAsAlreadyShown: ({ context }) => setFailureAlreadyShown(context.paymentMethodOrIntentId),
        clearLocalStorageOrderId: ({ context }) => clearLocalStorageOrderId(context.orderId),
        changeChannelOrLocation: ({ context }) => actions.changeChannelOrLocation(context),
        requestLogin: () => actions.requestLogin(),
        handlePostOrderPurchaseModal: ({ context }) => actions.handlePostOrderPurchaseModal(context),
        handlePostOrderNotifications: ({ context }) => actions.handlePostOrderNotifications(context),
        handlePostOrderTracking: ({ context }) => actions.handlePostOrderTracking(context),
        handlePostOrderHistory: ({ context }) => actions.handlePostOrderHistory(context),
        handlePostOrderAppReview: () => actions.handlePostOrderAppReview(),
        navigatePostOrder: () => actions.navigatePostOrder(),
      },
    }),
    {
      input: {
        orderSubmissionDelay,
        wantedTimesPollingInterval,
        bagCartPollingInterval,
        isPaymentStatePollingEnabled,
        maxNumberOfUpsellProducts,
        placementVariation,
      },
    },
  );
  useEffect(() => {
    orderingActorRef.current = actor;
    openBags.set(client, actor);
  }, [actor, orderingActorRef, client]);

  const context = useSelector(actor, (state) => state.context);
  const { isBeingOrdered, isPlayingBack, ...flags } = useSelector(actor, getOrderingFlags, shallowEqual);

  useBagLoyaltyRewardsDeferred({
    request: context.rewardsRequest,
    onSuccess: (rewards) => actor.send({ type: 'ASSIGN_REWARDS', data: { rewards } }),
    onFailure: () => actor.send({ type: 'REWARDS_FETCH_ERROR' }),
  });
  const { changeLineItemQuantity, addUpsell } = useLastingChanges(actor, operations);
  /** What the guest has typed. The bag's page is drawn anew when they come back to it, so the page can't keep this. */
  const [promoCode, setPromoCode] = useState('');

  const { cart, selectedTip, availableCredit, shouldUseCredit } = context;
  const { total, creditToBeApplied } = sumLedgerTotal(cart.ledger, selectedTip, availableCredit, shouldUseCredit);

  const isSubmittingOrder = payment.isPaymentPending || isBeingOrdered;
  const isShowingOrderPlayback = context.hasTriggeredOrderSubmission && (isPlayingBack || isSubmittingOrder);
  const isShowingModal =
    flags.isChangingTime ||
    flags.isChangingDeliveryPreferences ||
    flags.isShowingCheckoutLedger ||
    flags.isChangingPaymentMethod ||
    flags.isShowingGiftCardForm ||
    flags.isShowingLoyaltyInfo ||
    flags.isShowingLoyaltyTerms ||
    flags.isShowingNextDayOrderNotice ||
    flags.isShowingUpsellInterstitial ||
    isShowingOrderPlayback;
  const hasLineItems = cart.lineItems.length > 0;

  const requestCheckoutLedger = () => actor.send({ type: 'REQUEST_CHECKOUT_LEDGER' });
  const requestPaymentMethodChange = () => {
    actor.send({ type: 'REQUEST_PAYMENT_METHOD_CHANGE' });
    bagTracking.trackChangePaymentMethodPressed();
  };
  const goBackFromGiftCard = flags.isShowingGiftCardForm ? requestPaymentMethodChange : undefined;

  return {
    ...context,
    ...flags,
    upsellItems: getMaxAvailableUpsellItems({ ...context, lineItems: cart.lineItems }),
    total,
    creditToBeApplied,
    bagTracking,
    generateAwsWafTokenRef,

    isPollingPayment: payment.isPollingPayment,
    isPaymentPending: payment.isPaymentPending,
    isPaymentDelayed: payment.isPaymentDelayed,
    isPaymentFulfilled: payment.isPaymentFulfilled,
    isCancelingPayment: payment.isCancelingPayment,
    isSubmittingOrder,
    isShowingOrderPlayback,
    isShowingModal,
    isShowingWarning:
      flags.isShowingRewardWarning || flags.isShowingFutureDateWarning || flags.isShowingTimeslotAdjustedNotice,
    areUpsellInteractionsDisabled: flags.isPerformingBagAction || flags.isLineItemQuantityChangePending,
    isBagEmpty: !flags.isFetchingInitialData && !flags.hasFailedToLoadBag && !hasLineItems && !isShowingModal,
    isBagValid: !flags.isFetchingInitialData && hasLineItems && !flags.isPostOrder,

    /** Leads back to the sheet below; undefined where there is none. */
    goBack: flags.isChangingPaymentMethod ? requestCheckoutLedger : goBackFromGiftCard,

    startOrdering() {
      actor.send({ type: 'START' });
      bagTracking.trackBagView();
    },
    /** The guest has just come back from paying outside the app. The waiting time for the payment starts now. */
    startPostRedirectDelay() {
      if (payment.isPaymentPending) payment.startPolling(getOrderId(context));
    },
    /** Closes the open dialog. During a payment this needs `true`, from a caller who knows that it is over. */
    cancelRequest(force?: unknown) {
      if (!isSubmittingOrder || force === true) actor.send({ type: 'CANCEL_REQUEST' });
    },

    requestChannelOrLocationChange() {
      actor.send({ type: 'REQUEST_CHANNEL_LOCATION_CHANGE' });
      bagTracking.trackLocationNamePressed();
    },
    requestTimeChange() {
      actor.send({ type: 'REQUEST_TIME_CHANGE' });
      bagTracking.trackWantedTimePressed();
    },
    changeTime(wantedTime: WantedTime) {
      const isFutureDate = isWantedTimeTomorrow(wantedTime, cart.utcOffset);
      actor.send({ type: 'CHANGE_TIME', params: { wantedTime, isFutureDate } });
      bagTracking.trackWantedTimeChanged();
    },
    startWantedTimesPolling: () => actor.send({ type: 'START_WANTED_TIMES_POLLING' }),
    stopWantedTimesPolling: () => actor.send({ type: 'STOP_WANTED_TIMES_POLLING' }),
    startBagCartPolling: () => actor.send({ type: 'START_CART_POLLING' }),
    stopBagCartPolling: () => actor.send({ type: 'STOP_CART_POLLING' }),
    /** Reads the cart again, as another window may have changed it. */
    readCartAgain: () => actor.send({ type: 'READ_CART_AGAIN' }),
    requestDeliveryPreferencesChange() {
      actor.send({ type: 'REQUEST_DELIVERY_PREFERENCES_CHANGE' });
      bagTracking.trackDeliveryPreferencesPressed();
    },
    /** Takes the saved preferences. */
    changeDeliveryPreferences: (params: AddressPreferences) =>
      openBags.get(client)?.send({ type: 'CHANGE_DELIVERY_PREFERENCES', params }),
    changeDropoffLocation(dropoffLocation: string) {
      actor.send({ type: 'CHANGE_DROPOFF_LOCATION', params: { dropoffLocation } });
      bagTracking.trackDropoffLocationChanged();
    },
    changeUtensilsUsage(params: { shouldIncludeUtensils: boolean }) {
      actor.send({ type: 'CHANGE_UTENSILS_USAGE', params });
      bagTracking.trackUtensilsUsagePressed();
    },

    addUpsell,
    startChangingLineItemQuantity: (lineItemId: string) =>
      actor.send({ type: 'START_CHANGING_LINE_ITEM_QUANTITY', params: { lineItemId } }),
    stopChangingLineItemQuantity: (lineItemId: string) =>
      actor.send({ type: 'STOP_CHANGING_LINE_ITEM_QUANTITY', params: { lineItemId } }),
    /** Tells whether the cart now has the new quantity. */
    changeLineItemQuantity(params: Omit<LineItemChange, 'onSettled'>): Promise<boolean> {
      const hasFollowed = changeLineItemQuantity(params);
      if (params.quantity > 0) bagTracking.trackLineItemQuantityChanged();
      else bagTracking.trackLineItemRemoved();
      return hasFollowed;
    },

    showLoyaltyInfo() {
      actor.send({ type: 'SHOW_LOYALTY_INFO' });
      bagTracking.trackLoyaltyInfoPressed();
    },
    showLoyaltyTerms(rewardId: string) {
      actor.send({ type: 'SHOW_LOYALTY_TERMS', params: { rewardId } });
      bagTracking.trackLoyaltyTermsPressed();
    },
    applyBagReward(rewardId: string) {
      actor.send({ type: 'APPLY_REWARD', params: { rewardId, orderId: cart.orderId } });
      bagTracking.trackApplyRewardPressed();
    },
    removeBagReward(rewardId: string) {
      actor.send({ type: 'REMOVE_REWARD', params: { rewardId, orderId: cart.orderId } });
      bagTracking.trackRemoveRewardPressed();
    },
    refetchRewards: () => actor.send({ type: 'REFETCH_REWARDS' }),
    promoCode,
    changePromoCode: setPromoCode,
    applyBagPromoCode(code: string) {
      // By the time that a code is accepted, the guest may be typing the next one.
      const onAccepted = () => setPromoCode((typed) => (typed === code ? '' : typed));
      actor.send({ type: 'APPLY_PROMO_CODE', params: { code, onAccepted } });
      bagTracking.trackPromoCodeAddPressed();
    },

    requestCheckoutLedger,
    changeTip: (tip: number) => actor.send({ type: 'CHANGE_TIP', params: { tip } }),
    changeCreditUsage(isWanted: boolean) {
      actor.send({ type: 'CHANGE_CREDIT_USAGE', params: { shouldUseCredit: isWanted } });
      bagTracking.trackCreditPressed();
    },
    requestPaymentMethodChange,
    changePaymentMethod: (paymentMethodId: string) =>
      actor.send({ type: 'CHANGE_PAYMENT_METHOD', params: { paymentMethodId } }),
    finishPaymentSelection: () => actor.send({ type: 'FINISH_PAYMENT_SELECTION' }),
    requestGiftCardForm() {
      actor.send({ type: 'REQUEST_GIFT_CARD_FORM' });
      bagTracking.trackRedeemGiftCardPressed();
    },
    submitGiftCardForm(code: string, regCode: string) {
      const getAwsWafToken = () => generateAwsWafTokenRef.current();
      actor.send({ type: 'APPLY_GIFT_CARD', params: { code, regCode, getAwsWafToken } });
      bagTracking.trackRedeemGiftCardSubmitted();
    },

    requestOrderPlayback: (paymentMethodId?: string) =>
      actor.send({ type: 'SHOW_ORDER_PLAYBACK', params: { paymentMethodId } }),
    requestOrderSubmission: (paymentMethodId?: string) =>
      actor.send({ type: 'SUBMIT_ORDER', params: { paymentMethodId } }),
    setConfirmStripe: (confirmStripe: OrderingMachineContext['confirmStripe']) =>
      actor.send({ type: 'SET_CONFIRM_STRIPE', params: { confirmStripe } }),
    startStripeConfirmation() {
      if (!isPaymentStatePollingEnabled) return;
      actor.send({ type: 'START_STRIPE_CONFIRMATION' });
      payment.clearPaymentState();
    },
    startOrderPolling(paymentMethodId: string) {
      actor.send({ type: 'CHANGE_PAYMENT_METHOD', params: { paymentMethodId } });
      actor.send({ type: 'HAS_STARTED_POLLING' });
      payment.startPolling(getOrderId(actor.getSnapshot().context));
    },
    failPayment: payment.failPayment,
    cancelPreviousIntent: payment.requestPaymentCancelation,
    flagFailureAsShown: () => actor.send({ type: 'SET_STRIPE_FAILURE_AS_ALREADY_SHOWN' }),
  };
}

/** The values and functions that the bag's screens get. */
export type OrderState = ReturnType<typeof useOrderingMachine>;

/**
 * Gives the functions that change a quantity and that add an extra. They also work while the bag is closing, so that
 * the guest's last choice isn't lost.
 */
function useLastingChanges(
  actor: OrderingActor,
  { updateLineItem, addUpsellToBag }: Pick<OrderingOperations, 'updateLineItem' | 'addUpsellToBag'>,
) {
  const checkIfOpen = useCheckIfMounted();

  const changeWithoutBag = async (change: LineItemChange) => {
    const { lineItems } = actor.getSnapshot().context.cart;
    const cart = await updateLineItem({ ...change, lineItems });
    const lineItem = cart?.lineItems.find(({ id }) => id === change.lineItemId);
    return cart !== undefined && (lineItem?.quantity ?? 0) === change.quantity;
  };
  const addWithoutBag = (request: UpsellRequest) =>
    void addUpsellToBag({ ...request, cart: actor.getSnapshot().context.cart });
  const finish = useEffectEvent(() => {
    const { lineItemChanges, upsellRequests } = actor.getSnapshot().context;
    for (const change of lineItemChanges) changeWithoutBag(change);
    for (const request of upsellRequests) addWithoutBag(request);
  });

  useEffect(() => () => finish(), []);

  return {
    changeLineItemQuantity: (params: LineItemChange): Promise<boolean> =>
      checkIfOpen()
        ? new Promise((onSettled) => {
            actor.send({ type: 'CHANGE_LINE_ITEM_QUANTITY', params: { ...params, onSettled } });
          })
        : changeWithoutBag(params),
    addUpsell(params: UpsellRequest): void {
      if (checkIfOpen()) actor.send({ type: 'ADD_UPSELL_TO_BAG', params });
      else addWithoutBag(params);
    },
  };
}
