import type { Customer } from './customer.ts';

export type Identity = Pick<
  Customer,
  'id' | 'key' | 'email' | 'firstName' | 'lastName' | 'phoneNumber' | 'zipCode' | 'birthday'
>;

/** Somebody who has just joined. */
export function newCustomer(identity: Identity): Customer {
  return {
    ...identity,
    addresses: [],
    cards: [],
    defaultCardId: null,
    credits: [],
    points: 0,
    rewards: [],
    usedCodes: [],
    allergens: [],
    hasSyncedRestrictions: false,
  };
}
