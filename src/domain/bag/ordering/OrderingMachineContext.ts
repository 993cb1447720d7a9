import type { SavedCard } from '@/domain/payments/paymentRules';

import type { BagRewardEntry } from '../bagRewardEntries';
import { emptyCart, type PreparedCart } from '../preparedCart';
import type { TipValue } from '../tips';
import type { UpsellItem } from '../upsellItems';
import type { WantedTime } from '../wantedTimes';

export interface BagCustomer {
  customerId: string;
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
  /** Whether the customer has never ordered. This also holds when the past orders can't be read. */
  isNewCustomer: boolean;
  /** Whether the bag still waits for the answer about past orders. */
  areOrdersAwaited: boolean;
  isOptedOutFromLoyalty: boolean;
}

/** The checkout waits for this data. Without one part of it, such as the credit, a guest could pay too much. */
export interface PaymentData {
  paymentMethods: readonly SavedCard[];
  defaultPaymentMethodId?: string;
  hasDefaultPaymentMethodCard: boolean;
  availableCredit: number;
  stripeCustomerId: string;
  stripeCustomerKey: string;
  stripeSession: string;
}

/** The data with which the bag opens. */
export interface InitialBagData {
  cart: PreparedCart;
  selectedTip: number;
  availableTips: readonly TipValue[];
  upsellItems: readonly UpsellItem[];
  /** Missing when it comes too late. The bag then takes it later. */
  payment?: PaymentData;
}

/** The customer's other data. The bag takes each part as it comes. */
export interface SideData {
  customer?: Partial<BagCustomer>;
  availablePoints?: number;
  giftCardBalance?: number;
}

export interface LineItemChange {
  lineItemId: string;
  productId: string;
  /** With 0, the dish is removed from the bag. */
  quantity: number;
  /** Is called with whether the cart now has this quantity. */
  onSettled?: (hasFollowed: boolean) => void;
}

export interface UpsellRequest {
  productId: string;
  productName: string;
  quantity?: number;
  placementVariation?: string;
}

/** The settings of the bag, which don't change while it is open. */
export interface OrderingMachineInput {
  /** How long the guest can still cancel after "Place order", in ms. */
  orderSubmissionDelay: number;
  /** The interval in ms. */
  wantedTimesPollingInterval: number;
  /** The interval in ms. With 0 or less, the cart isn't polled. */
  bagCartPollingInterval: number;
  isPaymentStatePollingEnabled: boolean;
  maxNumberOfUpsellProducts: number;
  /** "control", "bag-rail-above", "bag-rail-below" or "bag-to-checkout-modal". */
  placementVariation: string;
}

/** All amounts of money are in cents. */
export interface OrderingMachineContext extends OrderingMachineInput {
  cart: PreparedCart;
  /** The id of the order that is being paid or was just placed; otherwise the cart's. */
  orderId?: string;
  hasEarnedLoyaltyPoints?: boolean;
  customer: BagCustomer;

  wantedTime?: WantedTime;
  /** The time that the restaurant refused. */
  previousWantedTime?: WantedTime;
  /** Whether the guest wants the order as soon as possible: then its time follows the first one on offer. */
  isWantedTimeAsap: boolean;
  hasShownFutureDateWarning: boolean;
  /** The id of the place at the outpost where the order is left. */
  dropoffLocation?: string;
  shouldIncludeUtensils: boolean;

  /** The ids of dishes whose quantity is changing, and of extras that are being added. */
  lineItemIdsBeingUpdated: readonly string[];
  /** New quantities that the order API doesn't know yet. Each is sent once the bag is at rest. */
  lineItemChanges: readonly LineItemChange[];
  lineItemChangeUnderWay?: LineItemChange;
  /** Extras that wait the same way. */
  upsellRequests: readonly UpsellRequest[];
  upsellUnderWay?: UpsellRequest;

  hasShownUpsellModal: boolean;
  upsellItems: readonly UpsellItem[];

  rewards: readonly BagRewardEntry[];
  /** Whether the order API has listed them. Without that, an empty list doesn't mean that there are none. */
  areRewardsKnown: boolean;
  /** The bag raises this number to ask for the rewards. */
  rewardsRequest: number;
  /** Whether the bag still waits for the rewards. It does so only for a short time. */
  areRewardsAwaited: boolean;
  appliedRewardId?: string;
  rewardIdBeingUpdated?: string;
  rewardTermsBeingShown?: string;
  /** Why a reward or a code was refused, as text for the guest. */
  rewardError?: string;
  /** Whether the reward was refused because it needs a dish that isn't in the bag. */
  isRewardMissingSku: boolean;
  /** Missing while it isn't known. */
  availablePoints?: number;

  selectedTip: number;
  availableTips: readonly TipValue[];
  shouldUseCredit: boolean;
  availableCredit: number;
  giftCardBalance: number;

  /** Whether the data that a payment needs has loaded. */
  isReadyToPay: boolean;
  paymentMethods: readonly SavedCard[];
  defaultPaymentMethodId?: string;
  hasDefaultPaymentMethodCard: boolean;
  paymentMethodOrIntentId?: string;
  stripeCustomerId: string;
  stripeCustomerKey: string;
  stripeSession: string;
  /** Asks the payment vendor to confirm the payment. The checkout sheet provides this function. */
  confirmStripe: () => Promise<unknown>;
  hasTriggeredOrderSubmission: boolean;
  /** The number of failed payments. Each failure brings a new payment form. */
  purchaseAttempt: number;
  /** How long the guest sees that the order is placed, in ms. */
  postOrderDelay: number;
}

export const noCustomer: BagCustomer = {
  customerId: '',
  firstName: '',
  lastName: '',
  email: '',
  phoneNumber: '',
  isNewCustomer: true,
  areOrdersAwaited: true,
  isOptedOutFromLoyalty: false,
};

export const initialContext: OrderingMachineContext = {
  orderSubmissionDelay: 0,
  wantedTimesPollingInterval: 0,
  bagCartPollingInterval: -1,
  isPaymentStatePollingEnabled: false,
  maxNumberOfUpsellProducts: 6,
  placementVariation: 'control',

  cart: emptyCart,
  orderId: undefined,
  hasEarnedLoyaltyPoints: undefined,
  customer: noCustomer,

  wantedTime: undefined,
  previousWantedTime: undefined,
  isWantedTimeAsap: true,
  hasShownFutureDateWarning: false,
  dropoffLocation: undefined,
  shouldIncludeUtensils: false,

  lineItemIdsBeingUpdated: [],
  lineItemChanges: [],
  lineItemChangeUnderWay: undefined,
  upsellRequests: [],
  upsellUnderWay: undefined,

  hasShownUpsellModal: false,
  upsellItems: [],

  rewards: [],
  areRewardsKnown: false,
  rewardsRequest: 0,
  areRewardsAwaited: false,
  appliedRewardId: undefined,
  rewardIdBeingUpdated: undefined,
  rewardTermsBeingShown: undefined,
  rewardError: undefined,
  isRewardMissingSku: false,
  availablePoints: undefined,

  selectedTip: 0,
  availableTips: [],
  shouldUseCredit: true,
  availableCredit: 0,
  giftCardBalance: 0,

  isReadyToPay: false,
  paymentMethods: [],
  defaultPaymentMethodId: undefined,
  hasDefaultPaymentMethodCard: false,
  paymentMethodOrIntentId: undefined,
  stripeCustomerId: '',
  stripeCustomerKey: '',
  stripeSession: '',
  confirmStripe: async () => ({ status: 'canceled' }),
  hasTriggeredOrderSubmission: false,
  purchaseAttempt: 0,
  postOrderDelay: 1500,
};
