import { assign, fromPromise, setup } from 'xstate';

import { logger } from '@/common/logger/logger';

import { SIDE_PATIENCE_MS } from '../askApi';
import { storeHandover } from '../handover';
import type { AddressPreferences, PreparedCart } from '../preparedCart';
import { getMaxAvailableUpsellItems } from '../upsellItems';
import { getInitialWantedTime, storeWantedTime, type WantedTime } from '../wantedTimes';
import {
  type InitialBagData,
  initialContext,
  type LineItemChange,
  type OrderingMachineContext,
  type OrderingMachineInput,
  type PaymentData,
  type SideData,
  type UpsellRequest,
} from './OrderingMachineContext';
import {
  checkIfOtherCart,
  chooseWantedTime,
  moveOffRefusedTime,
  takeCartOfElsewhere,
  takeChangedCart,
  takeInitialData,
  takePaymentData,
  takePolledCart,
  takeRewards,
  takeSideData,
  takeWantedTimes,
} from './orderingRules';

type Rewards = OrderingMachineContext['rewards'];

/** All events that a screen or a payment can send to the bag. */
export type OrderingMachineEvent =
  | {
      type:
        | 'START'
        | 'FETCH_INITIAL_DATA'
        | 'CANCEL_REQUEST'
        | 'SET_STRIPE_FAILURE_AS_ALREADY_SHOWN'
        | 'START_STRIPE_CONFIRMATION'
        | 'HAS_STARTED_POLLING'
        | 'INCREMENT_PURCHASE_ATTEMPT'
        | 'PAYMENT_FULFILLED'
        | 'PAYMENT_CANCELED'
        | 'SHOW_LOYALTY_INFO'
        | 'REQUEST_CHANNEL_LOCATION_CHANGE'
        | 'REQUEST_TIME_CHANGE'
        | 'REQUEST_DELIVERY_PREFERENCES_CHANGE'
        | 'REQUEST_CHECKOUT_LEDGER'
        | 'REQUEST_PAYMENT_METHOD_CHANGE'
        | 'FINISH_PAYMENT_SELECTION'
        | 'REQUEST_GIFT_CARD_FORM'
        | 'START_WANTED_TIMES_POLLING'
        | 'STOP_WANTED_TIMES_POLLING'
        | 'START_CART_POLLING'
        | 'STOP_CART_POLLING'
        | 'READ_CART_AGAIN'
        | 'REWARDS_FETCH_ERROR'
        | 'REFETCH_REWARDS'
        /** The machine sends this to itself: a cart that is being read may be older than the machine's own. */
        | 'CART_CHANGED';
    }
  | { type: 'SET_CONFIRM_STRIPE'; params: { confirmStripe: OrderingMachineContext['confirmStripe'] } }
  | { type: 'SHOW_ORDER_PLAYBACK' | 'SUBMIT_ORDER' | 'CHANGE_PAYMENT_METHOD'; params: { paymentMethodId?: string } }
  | { type: 'ADD_UPSELL_TO_BAG'; params: UpsellRequest }
  | {
      type: 'START_CHANGING_LINE_ITEM_QUANTITY' | 'STOP_CHANGING_LINE_ITEM_QUANTITY';
      params: { lineItemId: string };
    }
  | { type: 'CHANGE_LINE_ITEM_QUANTITY'; params: LineItemChange }
  | { type: 'CHANGE_UTENSILS_USAGE'; params: { shouldIncludeUtensils: boolean } }
  | { type: 'CHANGE_DROPOFF_LOCATION'; params: { dropoffLocation: string } }
  | { type: 'SHOW_LOYALTY_TERMS'; params: { rewardId: string } }
  | { type: 'APPLY_REWARD' | 'REMOVE_REWARD'; params: { rewardId: string; orderId: string } }
  | { type: 'APPLY_PROMO_CODE'; params: PromoCodeRequest }
  | { type: 'CHANGE_TIME'; params: { wantedTime: WantedTime; isFutureDate: boolean } }
  | { type: 'CHANGE_DELIVERY_PREFERENCES'; params: AddressPreferences }
  | { type: 'CHANGE_TIP'; params: { tip: number } }
  | { type: 'CHANGE_CREDIT_USAGE'; params: { shouldUseCredit: boolean } }
  | { type: 'APPLY_GIFT_CARD'; params: GiftCardRequest }
  /** A code or a gift card was redeemed after its own bag or sheet had closed. */
  | { type: 'CREDIT_CHANGED'; params: CreditChange }
  | { type: 'ASSIGN_REWARDS'; data: { rewards: Rewards } }
  | { type: 'ASSIGN_SIDE_DATA'; data: SideData };

export interface GiftCardRequest {
  code: string;
  regCode: string;
  /** Gets a token that shows the firewall that a person asks. The form is already busy while this runs. */
  getAwsWafToken?: () => Promise<string>;
}

/** Either the cart with the reward, or the reason for a refusal. */
export type RewardOutcome = { cart: PreparedCart } | { error: string; isRewardMissingSku?: boolean };

export interface PromoCodeRequest {
  code: string;
  /** Is called once the code is redeemed, also when the bag has begun something else meanwhile. */
  onAccepted?: () => void;
}

/** The credit after a code or a gift card was redeemed. Missing when it isn't known. */
export interface CreditChange {
  availableCredit?: number;
}

/** Some codes are worth money. */
export interface PromoCodeOutcome extends CreditChange {
  success: boolean;
  /** Whether the code may have been redeemed all the same. */
  isUnknown?: boolean;
  /** The error as text for the guest. */
  error?: string;
}

export interface PlacedOrder {
  id: string;
  hasEarnedLoyaltyPoints?: boolean | null;
}

export interface SubmitOrderInput {
  paymentMethodOrIntentId?: string;
  cart: PreparedCart;
  dropoffLocationId?: string;
  wantedTime?: WantedTime;
  selectedTip: number;
  shouldUseCredit: boolean;
  /** The credit that the guest was shown. */
  availableCredit: number;
  shouldIncludeUtensils: boolean;
}

/** The error of an order that wasn't sent because the cart has changed. */
export const NOT_SENT_AS_CHANGED = 'CartChanged';

export interface SubmitOrderOutcome {
  success: boolean;
  isTimeslotUnavailable: boolean;
  error?: string;
  order?: PlacedOrder;
}

/** The bag's requests, by name. A refusal is an ordinary result; only a lost answer or a bug rejects. */
export interface OrderingOperations {
  fetchInitialData: () => Promise<InitialBagData>;
  /** Loads the payment data, for a checkout that starts before the bag has it. */
  fetchPaymentData: () => Promise<PaymentData>;
  fetchStatePostOrder: (input: { orderId: string }) => Promise<{ order: PlacedOrder; cart: PreparedCart }>;
  fetchRewards: () => Promise<{ rewards: Rewards }>;
  /** `orderId` tells for which order the times are. Another phone may have begun a new one. */
  fetchWantedTimes: () => Promise<{ orderId?: string; wantedTimes: readonly WantedTime[] }>;
  /** `cart` is missing when it couldn't be read. */
  fetchBagCartPolling: () => Promise<{ cart?: PreparedCart }>;
  addUpsellToBag: (input: UpsellRequest & { cart: PreparedCart }) => Promise<{ cart?: PreparedCart }>;
  /** Gives undefined when the cart hasn't changed. */
  updateLineItem: (input: LineItemChange & Pick<PreparedCart, 'lineItems'>) => Promise<PreparedCart | undefined>;
  applyReward: (input: { orderId: string; rewardId: string }) => Promise<RewardOutcome>;
  removeReward: (input: { orderId: string }) => Promise<RewardOutcome>;
  applyPromoCode: (input: PromoCodeRequest) => Promise<PromoCodeOutcome>;
  /** Gives undefined when the card was refused, and no balance when the outcome isn't known. */
  applyGiftCard: (input: GiftCardRequest) => Promise<(CreditChange & { giftCardBalance?: number }) | undefined>;
  submitOrder: (input: SubmitOrderInput) => Promise<SubmitOrderOutcome>;
}

/**
 * Turns the operations into actors for the machine. `onLateCredit` is called when a code or a gift card was redeemed, or
 * may have been, but the machine no longer waits for it.
 */
export function makeOrderingActors(operations: OrderingOperations, onLateCredit: (change: CreditChange) => void) {
  return {
    fetchInitialData: run<'fetchInitialData'>(operations.fetchInitialData),
    fetchPaymentData: run<'fetchPaymentData'>(operations.fetchPaymentData),
    fetchStatePostOrder: run<'fetchStatePostOrder'>(operations.fetchStatePostOrder),
    fetchRewards: run<'fetchRewards'>(operations.fetchRewards),
    fetchWantedTimes: run<'fetchWantedTimes'>(operations.fetchWantedTimes),
    fetchBagCartPolling: run<'fetchBagCartPolling'>(operations.fetchBagCartPolling),
    addUpsellToBag: run<'addUpsellToBag'>(operations.addUpsellToBag),
    updateLineItem: run<'updateLineItem'>(operations.updateLineItem),
    applyReward: run<'applyReward'>(operations.applyReward),
    removeReward: run<'removeReward'>(operations.removeReward),
    applyPromoCode: fromPromise<PromoCodeOutcome, PromoCodeRequest>(async ({ input, signal }) => {
      const outcome = await operations.applyPromoCode(input);
      if (signal.aborted && (outcome.success || outcome.isUnknown)) onLateCredit(outcome);
      return outcome;
    }),
    applyGiftCard: fromPromise<OutputOf<'applyGiftCard'>, GiftCardRequest>(async ({ input, signal }) => {
      const outcome = await operations.applyGiftCard(input);
      if (signal.aborted && outcome) onLateCredit(outcome);
      return outcome;
    }),
    submitOrder: run<'submitOrder'>(operations.submitOrder),
  };
}

function run<Name extends Operation>(operation: (input: InputOf<Name>) => Promise<OutputOf<Name>>) {
  return fromPromise<OutputOf<Name>, InputOf<Name>>(({ input }) => operation(input));
}

type Operation = keyof OrderingOperations;
type InputOf<Name extends Operation> = Parameters<OrderingOperations[Name]>[0];
type OutputOf<Name extends Operation> = Awaited<ReturnType<OrderingOperations[Name]>>;

function notProvided<Name extends Operation>(name: Name) {
  return fromPromise<OutputOf<Name>, InputOf<Name>>(() => Promise.reject(new Error(`Please provide \`${name}\`.`)));
}

const log = logger.extend('ORDERING_MACHINE');

logger.enable('ORDERING_MACHINE');

/** The app replaces these actions. */
const ofApp = () => {};

/** Adds a new quantity. It replaces a waiting one for the same dish, and reports the outcome to both callers. */
function keepLineItemChange(changes: readonly LineItemChange[], change: LineItemChange): LineItemChange[] {
  const replaced = changes.find(({ lineItemId }) => lineItemId === change.lineItemId);
  const onSettled = (hasFollowed: boolean) => {
    replaced?.onSettled?.(hasFollowed);
    change.onSettled?.(hasFollowed);
  };
  return [...changes.filter((one) => one !== replaced), { ...change, onSettled }];
}

/** Adds an extra, unless the guest has already pressed the same one. */
function keepUpsellRequest(
  { upsellRequests, upsellUnderWay, lineItemIdsBeingUpdated }: OrderingMachineContext,
  request: UpsellRequest,
): Partial<OrderingMachineContext> {
  const { productId } = request;
  if ([upsellUnderWay, ...upsellRequests].some((one) => one?.productId === productId)) return {};
  return {
    upsellRequests: [...upsellRequests, request],
    lineItemIdsBeingUpdated: [...lineItemIdsBeingUpdated, productId],
  };
}

/** The bag's actions, guards and actors. The app provides those for the order API, navigation and telemetry. */
export const orderingSetup = setup({
  types: {
    context: {} as OrderingMachineContext,
    events: {} as OrderingMachineEvent,
    input: {} as Partial<OrderingMachineInput>,
  },
  actors: {
    getInitialWantedTime: fromPromise<WantedTime | undefined, PreparedCart>(async ({ input }) =>
      getInitialWantedTime(input.orderId, input.wantedTimes, input.utcOffset),
    ),
    fetchInitialData: notProvided('fetchInitialData'),
    fetchPaymentData: notProvided('fetchPaymentData'),
    fetchStatePostOrder: notProvided('fetchStatePostOrder'),
    fetchRewards: notProvided('fetchRewards'),
    fetchWantedTimes: notProvided('fetchWantedTimes'),
    fetchBagCartPolling: notProvided('fetchBagCartPolling'),
    addUpsellToBag: notProvided('addUpsellToBag'),
    updateLineItem: notProvided('updateLineItem'),
    applyReward: notProvided('applyReward'),
    removeReward: notProvided('removeReward'),
    applyPromoCode: notProvided('applyPromoCode'),
    applyGiftCard: notProvided('applyGiftCard'),
    submitOrder: notProvided('submitOrder'),
  },
  delays: {
    wantedTimesPolling: ({ context }) => context.wantedTimesPollingInterval,
    bagCartPolling: ({ context }) => context.bagCartPollingInterval,
    postOrderDelay: ({ context }) => context.postOrderDelay,
    orderSubmissionDelay: ({ context }) => context.orderSubmissionDelay,
    lineItemWindow: 2000,
    rewardsPatience: SIDE_PATIENCE_MS,
    nextDayNotice: 100,
  },
  guards: {
    checkIfLoggedIn: () => false,
    checkIfShouldFetchInitialPaymentState: () => false,
    /** Whether a payment is followed beside the bag. Until its outcome is known, the bag stays as it is. */
    checkIfPaying: () => false,
    checkIfBagCartPollingEnabled: ({ context }) => context.bagCartPollingInterval > 0,
    checkIfHasCart: ({ context }) => context.cart.orderId !== '',
    /** Another phone may have begun a new order. Times, extras and choices in the bag still belong to the old one. */
    checkIfOtherCart: ({ context }, cart: PreparedCart | undefined) => checkIfOtherCart(context, cart),
    checkIfHasLineItemChange: ({ context }) => context.lineItemChanges.length > 0,
    checkIfHasUpsellRequest: ({ context }) => context.upsellRequests.length > 0,
    checkIfReadyToPay: ({ context }) => context.isReadyToPay,
    checkIfEligibleForUpsellExperiment: ({ context }) => context.upsellItems.length > 0,
    checkIfModalCohort: ({ context }) => context.placementVariation === 'bag-to-checkout-modal',
    checkIfUpsellModalNotShown: ({ context }) => !context.hasShownUpsellModal,
    checkIfNoAvailableUpsellItems: ({ context }) =>
      getMaxAvailableUpsellItems({ ...context, lineItems: context.cart.lineItems }).length === 0,
  },
  actions: {
    trackUpsellExperimentStarted: ofApp,
    changeChannelOrLocation: ofApp,
    requestLogin: ofApp,
    startPollingPaymentState: ofApp,
    setStripeFailureAsAlreadyShown: ofApp,
    clearLocalStorageOrderId: ofApp,
    handlePostOrderPurchaseModal: ofApp,
    handlePostOrderNotifications: ofApp,
    handlePostOrderTracking: ofApp,
    handlePostOrderHistory: ofApp,
    handlePostOrderAppReview: ofApp,
    navigatePostOrder: ofApp,

    onFetchInitialDataDone: assign(({ context }, data: InitialBagData) => takeInitialData(context, data)),
    takePaymentData: assign((_, data: PaymentData) => takePaymentData(data)),
    /** The sum that the guest has agreed to stays. The next checkout asks for the credit. */
    doubtCredit: assign({ isReadyToPay: false }),
    takeSideData: assign(({ context }, data: SideData) => takeSideData(context, data)),
    updateCartFromPolling: assign(({ context }, cart: PreparedCart | undefined) =>
      cart ? takePolledCart(context, cart) : {},
    ),
    takeCartOfElsewhere: assign(({ context }, cart: PreparedCart | undefined) =>
      cart ? takeCartOfElsewhere(context, cart) : {},
    ),
    changeTime: assign(({ context }, wantedTime: WantedTime | undefined) => chooseWantedTime(context, wantedTime)),
    storeWantedTime: ({ context: { cart, wantedTime } }) => {
      if (cart.orderId && wantedTime?.time) storeWantedTime(cart.orderId, wantedTime.time);
    },
    /** These choices are kept while the order is open, like its time. */
    storeHandover: ({ context: { cart, dropoffLocation, shouldIncludeUtensils } }) =>
      storeHandover(cart.orderId, { dropoffLocation, shouldIncludeUtensils }),
    updateWantedTimes: assign(({ context }, times: readonly WantedTime[]) => takeWantedTimes(context, times)),
    handleTimeslotUnavailable: assign(({ context }) => moveOffRefusedTime(context)),

    keepLineItemChange: assign(({ context }, change: LineItemChange) => ({
      lineItemChanges: keepLineItemChange(context.lineItemChanges, change),
    })),
    takeLineItemChange: assign(({ context: { lineItemChanges } }) => ({
      lineItemChangeUnderWay: lineItemChanges[0],
      lineItemChanges: lineItemChanges.slice(1),
    })),
    /** Tells the screen whether the cart has the new quantity, also when the answer got lost. */
    settleLineItemChange: ({ context: { cart, lineItemChangeUnderWay: change } }) => {
      const lineItem = cart.lineItems.find(({ id }) => id === change?.lineItemId);
      change?.onSettled?.((lineItem?.quantity ?? 0) === change.quantity);
    },
    keepUpsellRequest: assign(({ context }, request: UpsellRequest) => keepUpsellRequest(context, request)),
    takeUpsellRequest: assign(({ context: { upsellRequests } }) => ({
      upsellUnderWay: upsellRequests[0],
      upsellRequests: upsellRequests.slice(1),
    })),
    settleUpsellRequest: assign({ upsellUnderWay: undefined, lineItemIdsBeingUpdated: [] }),
    markAsBeingUpdated: assign(({ context }, id: string) => ({
      lineItemIdsBeingUpdated: [...context.lineItemIdsBeingUpdated, id],
    })),
    removeLineItemIdBeingUpdated: assign(({ context }, { lineItemId }: { lineItemId: string }) => ({
      lineItemIdsBeingUpdated: context.lineItemIdsBeingUpdated.filter((id) => id !== lineItemId),
    })),
    clearLineItemIdsBeingUpdated: assign({ lineItemIdsBeingUpdated: [] }),
    /** There is no cart when the change was refused. */
    takeChangedCart: assign(({ context }, cart: PreparedCart | undefined) =>
      cart ? takeChangedCart(context, cart) : {},
    ),

    requestRewards: assign({ rewardsRequest: ({ context }) => context.rewardsRequest + 1 }),
    startAwaitingRewards: assign({ areRewardsAwaited: true }),
    stopAwaitingRewards: assign({ areRewardsAwaited: false }),
    updateRewards: assign(({ context }, rewards: Rewards) => takeRewards(context, rewards)),
    clearRewards: assign({ rewards: [], areRewardsKnown: false, appliedRewardId: undefined }),
    onFetchRewardsError: () => log.error('Failed to fetch rewards'),
    takeRewardOutcome: assign(({ context }, outcome: RewardOutcome) =>
      'cart' in outcome
        ? takeChangedCart(context, outcome.cart)
        : { rewardError: outcome.error, isRewardMissingSku: outcome.isRewardMissingSku ?? false },
    ),

    changePaymentMethod: assign(({ context }, { paymentMethodId }: { paymentMethodId?: string }) => ({
      paymentMethodOrIntentId: paymentMethodId || context.paymentMethodOrIntentId,
    })),
    setHasTriggeredOrderSubmission: assign({ hasTriggeredOrderSubmission: true }),
    clearHasTriggeredOrderSubmission: assign({ hasTriggeredOrderSubmission: false }),
    incrementPurchaseAttempt: assign({ purchaseAttempt: ({ context }) => context.purchaseAttempt + 1 }),
    confirmStripe: ({ context }) => {
      context.confirmStripe();
    },

    storeOrderPostSubmission: assign(({ context }, order: PlacedOrder | undefined) => ({
      orderId: order?.id ?? context.orderId,
      hasEarnedLoyaltyPoints: order?.hasEarnedLoyaltyPoints ?? context.hasEarnedLoyaltyPoints,
    })),
    /** The settings stay, and so do the counters, because their readers compare them with the last value. */
    resetContext: assign(({ context }) => ({
      ...initialContext,
      orderSubmissionDelay: context.orderSubmissionDelay,
      wantedTimesPollingInterval: context.wantedTimesPollingInterval,
      bagCartPollingInterval: context.bagCartPollingInterval,
      isPaymentStatePollingEnabled: context.isPaymentStatePollingEnabled,
      maxNumberOfUpsellProducts: context.maxNumberOfUpsellProducts,
      placementVariation: context.placementVariation,
      confirmStripe: context.confirmStripe,
      rewardsRequest: context.rewardsRequest,
    })),
  },
});
