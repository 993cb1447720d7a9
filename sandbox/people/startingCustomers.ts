/*
 * Builds four customers for different situations: one with addresses, cards, credits, points and
 * rewards, one fresh account, one with a premium date, and one whose `memberSince` is null. The
 * first is written out in full, while the others start from `newCustomer` and replace single
 * fields. Each call makes new customer objects, so what happens to them doesn't leak into the next
 * call. Tests address them by `id` and `key`, which must therefore stay stable.
 */
import { addDays } from 'date-fns';

import { earnedRules } from '../rewards/rewardRules.ts';
import type { Address, Customer } from './customer.ts';
import { newCustomer } from './newCustomer.ts';

/**
 * The parts that most of the addresses share. The `Omit` type lists what each address has to
 * supply itself, so the compiler complains when, say, a street or a position is forgotten.
 */
const inNewYork: Omit<Address, 'id' | 'name' | 'street' | 'zipCode' | 'latitude' | 'longitude' | 'googlePlaceId'> = {
  secondaryStreet: '',
  city: 'New York',
  state: 'NY',
  country: 'US',
  deliveryPreference: 'LEAVE_AT_DOOR',
  notes: '',
};

/**
 * Each entry spreads the shared part first, so its own fields win: 'Beach house' replaces the city
 * but keeps the state NY. The first and the last address keep LEAVE_AT_DOOR, the other two choose
 * DOOR and CURBSIDE. These objects live as long as the module. `startingCustomers` copies each of
 * them, since otherwise a changed address would show up in customers built later. The copy is
 * shallow, which is enough as long as the fields are plain values.
 */
const regularsAddresses: Address[] = [
  {
    ...inNewYork,
    id: '2001',
    name: 'home',
    street: '48 Perry St',
    secondaryStreet: 'Apt 3B',
    zipCode: '10014',
    latitude: 40.7355,
    longitude: -74.0027,
    googlePlaceId: 'place-perry-street',
    notes: 'The bell is broken, please call.',
  },
  {
    ...inNewYork,
    id: '2002',
    name: 'work',
    street: '1180 Avenue of the Americas',
    secondaryStreet: 'Floor 8',
    zipCode: '10036',
    latitude: 40.7571,
    longitude: -73.9823,
    googlePlaceId: 'place-avenue-of-the-americas',
    deliveryPreference: 'DOOR',
    notes: 'Leave it with Sam at the front desk.',
  },
  {
    ...inNewYork,
    id: '2003',
    name: 'Studio',
    street: '210 Bowery',
    zipCode: '10012',
    latitude: 40.7214,
    longitude: -73.9938,
    googlePlaceId: 'place-bowery',
    deliveryPreference: 'CURBSIDE',
  },
  {
    ...inNewYork,
    id: '2004',
    name: 'Beach house',
    street: '73 Old Montauk Hwy',
    city: 'Montauk',
    zipCode: '11954',
    latitude: 41.0236,
    longitude: -71.9796,
    googlePlaceId: 'place-montauk',
  },
];

/** The customers whom the order API knows at its start. Their past orders and expiry dates are counted from `now`. */
export function startingCustomers(now: Date): Customer[] {
  // Gives ISO text, which the credits use; points, rewards and challenges keep `Date` objects.
  // Negative days lie in the past, so -34 is 34 days before `now`.
  const inDays = (days: number) => addDays(now, days).toISOString();
  // The point entries of the first customer add up to 100 - 1600 - 800 - 1600 - 178 = -4078. Her
  // past orders therefore have to bring 5318 points to reach the 1240 noted below, and changing an
  // entry shifts that total. `defaultCardId` has to name one of her cards, which show three
  // different expiration states. For the premium and the last customer, the fields after the
  // spread must stay there, or the values of `newCustomer` would replace them.
  return [
    {
      id: '1001',
      key: 'regular',
      email: 'regular@example.com',
      firstName: 'June',
      lastName: 'Okafor',
      phoneNumber: '2125550142',
      zipCode: '10014',
      birthday: '1752-03-07',
      addresses: regularsAddresses.map((address) => ({ ...address })),
      cards: [
        { id: '3001', cardType: 'VISA', last4: '4242', nickname: 'Everyday', expirationState: 'OK' },
        { id: '3002', cardType: 'MASTER_CARD', last4: '4444', nickname: null, expirationState: 'NEARING' },
        { id: '3003', cardType: 'AMERICAN_EXPRESS', last4: '0005', nickname: 'Old one', expirationState: 'EXPIRED' },
      ],
      defaultCardId: '3001',
      credits: [
        {
          id: '4001',
          title: 'A sorry from our kitchen',
          description: 'For the soup that never came.',
          amount: 1000,
          remainingAmount: 650,
          creditType: 'ONLINE_ONLY',
          createdAt: inDays(-34),
          expiresAt: inDays(56),
        },
        {
          id: '4002',
          title: 'Neighborhood day',
          description: 'Thank you for stopping by.',
          amount: 500,
          remainingAmount: 500,
          creditType: 'IN_STORE_ONLY',
          createdAt: inDays(-12),
          expiresAt: null,
        },
      ],
      memberSince: new Date(0),
      premiumUntil: null,
      // Together with the points of her past orders, she has 1240.
      pointEntries: [
        {
          id: 'birthday',
          at: addDays(now, -78),
          type: 'EARNED',
          value: 100,
          source: 'BONUS_POINTS',
          expiresAt: addDays(now, 12),
        },
        { id: 'free-salad', at: addDays(now, -33), type: 'REDEEMED', value: -1600, source: 'OSTREL' },
        { id: 'free-side', at: addDays(now, -64), type: 'REDEEMED', value: -800, source: 'OSTREL' },
        { id: 'free-salad-before', at: addDays(now, -85), type: 'REDEEMED', value: -1600, source: 'OSTREL' },
        { id: 'sent-back', at: addDays(now, -90), type: 'REMOVED', value: -178, source: 'VOIDED_ORDER' },
      ],
      takenChallenges: new Map([['harvest-hurdles', addDays(now, -3)]]),
      hasSeenChallenges: false,
      rewards: [
        { id: '5001', rule: earnedRules.freeSide, expiresAt: addDays(now, 12) },
        { id: '5002', rule: earnedRules.midweek, expiresAt: addDays(now, 25) },
        { id: '5003', rule: earnedRules.bigBag, expiresAt: addDays(now, 40) },
      ],
      usedCodes: [],
      allergens: ['PEANUTS', 'TREE_NUTS'],
      hasSyncedRestrictions: true,
      hasAskedForDeletion: false,
    },
    newCustomer({
      id: '1002',
      key: 'new',
      email: 'new@example.com',
      firstName: 'Theo',
      lastName: 'Lindqvist',
      phoneNumber: '6465550117',
      zipCode: '11201',
      birthday: null,
    }),
    {
      ...newCustomer({
        id: '1003',
        key: 'premium',
        email: 'premium@example.com',
        firstName: 'Ada',
        lastName: 'Brandt',
        phoneNumber: '6465550163',
        zipCode: '10011',
        birthday: null,
      }),
      premiumUntil: addDays(now, 200),
      pointEntries: [{ id: 'welcome', at: addDays(now, -8), type: 'EARNED', value: 1250, source: 'BONUS_POINTS' }],
      rewards: [{ id: '5011', rule: earnedRules.bigBag, expiresAt: addDays(now, 20) }],
    },
    {
      ...newCustomer({
        id: '1004',
        key: 'left',
        email: 'left@example.com',
        firstName: 'Noor',
        lastName: 'Haddad',
        phoneNumber: '6465550188',
        zipCode: '10025',
        birthday: null,
      }),
      memberSince: null,
    },
  ];
}
