import type { Allergen } from '../kitchen/types.ts';
import type { PointEntry } from '../rewards/points.ts';
import type { RewardRule } from '../rewards/rewardRules.ts';

export interface Address {
  id: string;
  /** "home" and "work" are special; empty: not kept in the customer's list. */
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
  /** What tests and the control address call them: "new", "regular". */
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
  /** Of the loyalty programme; null for who has left it. */
  memberSince: Date | null;
  premiumUntil: Date | null;
  /** Points that came or went by other ways than orders and challenges. */
  pointEntries: PointEntry[];
  /** When they took on a challenge, by its id. */
  takenChallenges: Map<string, Date>;
  hasSeenChallenges: boolean;
  rewards: EarnedReward[];
  /** Promo codes. */
  usedCodes: string[];
  allergens: Allergen[];
  hasSyncedRestrictions: boolean;
  hasAskedForDeletion: boolean;
}
