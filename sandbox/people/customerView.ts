/*
 * Builds the API's picture of a customer from the stored record. It adds what is worked out at the
 * time of the call: a label for each credit, the total still usable by the world's clock, and the
 * saved cards. Addresses without a name are left out of the view but stay in the record.
 */
import type { ApiContext } from '../order-api/types.ts';
import { availableCredit } from './availableCredit.ts';
import type { Credit, Customer } from './customer.ts';
import { cardViews } from './savedCards.ts';

const whereCreditCounts: Record<Credit['creditType'], string> = {
  ALL_NATIVE_STOREFRONTS: 'Use it anywhere',
  IN_STORE_ONLY: 'In-store credit',
  ONLINE_ONLY: 'Online credit',
};

/**
 * The trackingUuid pads the id to twelve characters: id 42 gives a last group of 000000000042.
 */
export function customerView(customer: Customer, { world }: ApiContext) {
  const { id, email, firstName, lastName, phoneNumber, zipCode, birthday, addresses, credits } = customer;
  return {
    __typename: 'Customer',
    id,
    email,
    firstName,
    lastName,
    phoneNumber,
    zipCode,
    birthday,
    addresses: addresses.filter(({ name }) => name !== ''),
    credits: credits.map((credit) => ({
      ...credit,
      storefrontEligibilityTitle: whereCreditCounts[credit.creditType],
    })),
    availableCredit: availableCredit(credits, world.clock.now()),
    useCredit: true,
    billingAccounts: cardViews(customer),
    deletionInProgress: customer.hasAskedForDeletion,
    qrCode: `ostrel-${id}`,
    referralShareUrlEmail: '',
    trackingUuid: `00000000-0000-4000-8000-${id.padStart(12, '0')}`,
  };
}
