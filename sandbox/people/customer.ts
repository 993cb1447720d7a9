import type { Allergen } from '../kitchen/types.ts';
import type { PointEntry } from '../rewards/points.ts';
import type { RewardRule } from '../rewards/rewardRules.ts';

export interface Address {
  id: string;
  /** "home" and "work" are special. An address without a name isn't in the customer's list. */
  name: string;
  street: string;
  secondaryStreet: string;
  city: string;
  state: string;
  zipCode: string;
  country: string;
  latitude: number;
  longitude: number;
  googlePlaceId: string;
  deliveryPreference: 'CURBSIDE' | 'DOOR' | 'LEAVE_AT_DOOR';
  notes: string;
}

export interface PaymentCard {
  id: string;
  cardType: 'AMERICAN_EXPRESS' | 'DISCOVER' | 'MASTER_CARD' | 'UNSUPPORTED' | 'VISA';
  last4: string;
  nickname: string | null;
  expirationState: 'EXPIRED' | 'NEARING' | 'OK';
}

export interface Credit {
  id: string;
  title: string;
  description: string;
  amount: number;
  remainingAmount: number;
  creditType: 'ALL_NATIVE_STOREFRONTS' | 'IN_STORE_ONLY' | 'ONLINE_ONLY';
  createdAt: string;
  expiresAt: string | null;
  /** The number of the gift card that it came from. */
  giftCard?: string;
}

export interface EarnedReward {
  id: string;
  rule: RewardRule;
  expiresAt: Date;
}

export interface Customer {
  id: string;
  /** The name that tests and the control address use: "new", "regular". */
  key: string;
  email: string;
  firstName: string;
  lastName: string;
  phoneNumber: string;
  zipCode: string;
  birthday: string | null;
  addresses: Address[];
  cards: PaymentCard[];
  defaultCardId: string | null;
  credits: Credit[];
  /** When the customer joined the loyalty programme; null after leaving it. */
  memberSince: Date | null;
  premiumUntil: Date | null;
  /** Points that didn't come from orders or challenges, and points that were spent. */
  pointEntries: PointEntry[];
  /** When the customer accepted each challenge, by its id. */
  takenChallenges: Map<string, Date>;
  hasSeenChallenges: boolean;
  rewards: EarnedReward[];
  /** The promo codes that the customer has used. */
  usedCodes: string[];
  allergens: Allergen[];
  hasSyncedRestrictions: boolean;
  hasAskedForDeletion: boolean;
}
