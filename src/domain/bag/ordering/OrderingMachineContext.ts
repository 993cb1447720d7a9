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

/** What the checkout waits for. A credit that could not be read is left out: the bag keeps what it knows of it. */
export interface PaymentData {
  paymentMethods: readonly SavedCard[];
  defaultPaymentMethodId?: string;
  hasDefaultPaymentMethodCard: boolean;
  availableCredit?: number;
  stripeCustomerId: string;
  stripeCustomerKey: string;
  stripeSession: string;
}

/** All that the bag shows when it opens. */
export interface InitialBagData {
  cart: PreparedCart;
  selectedTip: number;
  availableTips: readonly TipValue[];
  upsellItems: readonly UpsellItem[];
  /** Left out when it is late. */
  payment?: PaymentData;
}

/** What else the bag knows of a customer: it takes each piece when that comes. */
export interface SideData {
  customer?: Partial<BagCustomer>;
  availablePoints?: number;
  giftCardBalance?: number;
}

export interface LineItemChange {
  lineItemId: string;
  productId: string;
  /** 0 takes the dish out of the bag. */
  quantity: number;
  /** Hears whether the cart followed. */
  onSettled?: (hasFollowed: boolean) => void;
}

export interface UpsellRequest {
  productId: string;
  productName: string;
  quantity?: number;
  placementVariation?: string;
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
  /** Extras that wait the same way. */
  upsellRequests: readonly UpsellRequest[];
  upsellUnderWay?: UpsellRequest;

  hasShownUpsellModal: boolean;
  upsellItems: readonly UpsellItem[];

  rewards: readonly BagRewardEntry[];
  /** Grows with each opening of the bag that needs the rewards. */
  rewardsRequest: number;
  /** The bag waits for them, but not for long. */
  areRewardsAwaited: boolean;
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

  /** Whether the bag knows what a payment needs. */
  isReadyToPay: boolean;
  paymentMethods: readonly SavedCard[];
  defaultPaymentMethodId?: string;
  hasDefaultPaymentMethodCard: boolean;
  paymentMethodOrIntentId?: string;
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
  upsellRequests: [],
  upsellUnderWay: undefined,

  hasShownUpsellModal: false,
  upsellItems: [],

  rewards: [],
  rewardsRequest: 0,
  areRewardsAwaited: false,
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
