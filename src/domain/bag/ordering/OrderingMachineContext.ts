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
  /** Has never ordered. */
  isNewCustomer: boolean;
  isOptedOutFromLoyalty: boolean;
}

/** All that the bag shows when it opens. What could not be read is left out: the bag keeps what it knows of it. */
export interface InitialBagData extends BagCustomer {
  cart: PreparedCart;
  paymentMethods: readonly SavedCard[];
  defaultPaymentMethodId?: string;
  hasDefaultPaymentMethodCard: boolean;
  selectedTip: number;
  availableTips: readonly TipValue[];
  availablePoints: number;
  availableCredit?: number;
  giftCardBalance?: number;
  stripeCustomerId: string;
  stripeCustomerKey: string;
  stripeSession: string;
  upsellItems: readonly UpsellItem[];
}

export interface LineItemChange {
  lineItemId: string;
  productId: string;
  /** 0 takes the dish out of the bag. */
  quantity: number;
  /** Hears whether the cart followed. */
  onSettled?: (hasFollowed: boolean) => void;
}

/** What is settled when the bag opens. */
export interface OrderingMachineInput {
  /** How long the guest can think again after "Place order", in ms. */
  orderSubmissionDelay: number;
  /** In ms. */
  wantedTimesPollingInterval: number;
  /** In ms; 0 or less for never. */
  bagCartPollingInterval: number;
  isPaymentStatePollingEnabled: boolean;
  maxNumberOfUpsellProducts: number;
  /** "control", "bag-rail-above", "bag-rail-below" or "bag-to-checkout-modal". */
  placementVariation: string;
}

/** Money is cents. */
export interface OrderingMachineContext extends OrderingMachineInput {
  cart: PreparedCart;
  /** The order being paid or just placed; otherwise the cart's. */
  orderId?: string;
  hasEarnedLoyaltyPoints?: boolean;
  customer: BagCustomer;

  wantedTime?: WantedTime;
  /** The time that the restaurant refused. */
  previousWantedTime?: WantedTime;
  /** The order moves along with the first time on offer. */
  isWantedTimeAsap: boolean;
  hasShownFutureDateWarning: boolean;
  /** The id of the place at the outpost where the order is left. */
  dropoffLocation?: string;
  shouldIncludeUtensils: boolean;

  /** Of dishes whose quantity changes, and of extras on their way into the bag. */
  lineItemIdsBeingUpdated: readonly string[];
  /** Quantities that the API has not been told yet: each waits until nothing else is going on. */
  lineItemChanges: readonly LineItemChange[];
  lineItemChangeUnderWay?: LineItemChange;

  hasShownUpsellModal: boolean;
  upsellItems: readonly UpsellItem[];

  rewards: readonly BagRewardEntry[];
  /** Grows with each opening of the bag that needs the rewards. */
  rewardsRequest: number;
  appliedRewardId?: string;
  rewardIdBeingUpdated?: string;
  rewardTermsBeingShown?: string;
  /** Why a reward or a code was refused, as text for the guest. */
  rewardError?: string;
  /** The reward needs a dish that is not in the bag. */
  isRewardMissingSku: boolean;
  availablePoints: number;

  selectedTip: number;
  availableTips: readonly TipValue[];
  shouldUseCredit: boolean;
  availableCredit: number;
  giftCardBalance: number;

  paymentMethods: readonly SavedCard[];
  defaultPaymentMethodId?: string;
  hasDefaultPaymentMethodCard: boolean;
  paymentMethodOrIntentId?: string;
  /** What the payment form starts with; the vendor takes no less than a dollar. */
  initialPaymentAmount: number;
  stripeCustomerId: string;
  stripeCustomerKey: string;
  stripeSession: string;
  /** Has the payment vendor confirm; the checkout sheet brings it. */
  confirmStripe: () => Promise<unknown>;
  hasTriggeredOrderSubmission: boolean;
  /** Counts those that failed: each gets a fresh payment form. */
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

  hasShownUpsellModal: false,
  upsellItems: [],

  rewards: [],
  rewardsRequest: 0,
  appliedRewardId: undefined,
  rewardIdBeingUpdated: undefined,
  rewardTermsBeingShown: undefined,
  rewardError: undefined,
  isRewardMissingSku: false,
  availablePoints: 0,

  selectedTip: 0,
  availableTips: [],
  shouldUseCredit: true,
  availableCredit: 0,
  giftCardBalance: 0,

  paymentMethods: [],
  defaultPaymentMethodId: undefined,
  hasDefaultPaymentMethodCard: false,
  paymentMethodOrIntentId: undefined,
  initialPaymentAmount: 100,
  stripeCustomerId: '',
  stripeCustomerKey: '',
  stripeSession: '',
  confirmStripe: async () => ({ status: 'canceled' }),
  hasTriggeredOrderSubmission: false,
  purchaseAttempt: 0,
  postOrderDelay: 1500,
};
