/*
 * Completes an identity into a full customer record that has no addresses, cards, credits or
 * rewards yet. The lists and the map are made on each call, so no two customers share them.
 */
import type { Customer } from './customer.ts';

export type Identity = Pick<
  Customer,
  'id' | 'key' | 'email' | 'firstName' | 'lastName' | 'phoneNumber' | 'zipCode' | 'birthday'
>;

/** Makes the record of a customer who has just joined. */
export function newCustomer(identity: Identity): Customer {
  // The memberSince date is the epoch and not null, so a new customer counts as a loyalty member
  // at once.
  return {
    ...identity,
    addresses: [],
    cards: [],
    defaultCardId: null,
    credits: [],
    memberSince: new Date(0),
    premiumUntil: null,
    pointEntries: [],
    takenChallenges: new Map(),
    hasSeenChallenges: false,
    rewards: [],
    usedCodes: [],
    allergens: [],
    hasSyncedRestrictions: false,
    hasAskedForDeletion: false,
  };
}
