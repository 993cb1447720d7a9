/*
 * Answers queries and changes for a customer's saved cards and payment keys. Each field first
 * calls `signedInCustomer`, which throws for guests, so nothing is read or changed without a
 * customer. Changes are made on the session's customer, and the answer is a view of that same
 * object.
 */
import type { RootFields } from '../order-api/types.ts';
import type { Customer } from './customer.ts';
import { cardViews, removeCard } from './savedCards.ts';
import { signedInCustomer } from './signedInCustomer.ts';

const profileView = ({ id, defaultCardId }: Customer) => ({ id, defaultCardId });

/**
 * Goes through `cardViews`, so that `isDefault` reflects the default at the time of the call. An
 * unknown id gives null.
 */
const findCardView = (customer: Customer, cardId: string) =>
  cardViews(customer).find(({ id }) => id === cardId) ?? null;

export const walletFields: RootFields = {
  paymentMethodCards: (_, context) => cardViews(signedInCustomer(context)),
  paymentProfile: (_, context) => profileView(signedInCustomer(context)),

  // The id has the same form as in `createSetupIntent`, such as 'customer-1001'. Each of the two
  // keys comes from its own call.
  customerPaymentInfo: (_, context) => {
    const customer = signedInCustomer(context);
    const { payments } = context.world;
    return {
      id: `customer-${customer.id}`,
      paymentEphemeralKey: payments.issueKey(customer),
      paymentSessionId: payments.issueKey(customer),
    };
  },

  createSetupIntent: (_, context) => {
    const customer = signedInCustomer(context);
    const { payments } = context.world;
    return {
      customerId: `customer-${customer.id}`,
      customerSessionClientSecret: payments.issueKey(customer),
      setupIntentSecret: payments.issueKey(customer),
    };
  },

  setDefaultPaymentMethod: ({ paymentMethodId }, context) => {
    const customer = signedInCustomer(context);
    // The app sends the method that paid for the last order, which may not be a saved card.
    if (customer.cards.some(({ id }) => id === paymentMethodId)) customer.defaultCardId = paymentMethodId;
    return profileView(customer);
  },

  updatePaymentMethod: ({ input }, context) => {
    const customer = signedInCustomer(context);
    const card = customer.cards.find(({ id }) => id === input.id);
    if (!card) return null;
    // An undefined nickname leaves the old one, while null replaces it. `isDefault: false` changes
    // nothing: a default is only moved by choosing another card.
    if (input.nickname !== undefined) card.nickname = input.nickname;
    if (input.isDefault) customer.defaultCardId = card.id;
    return findCardView(customer, card.id);
  },

  deletePaymentMethodCard: ({ input }, context) => {
    const customer = signedInCustomer(context);
    // The view has to be made before the removal; afterwards the card couldn't be found and the
    // answer would be null.
    const removed = findCardView(customer, input.id);
    removeCard(customer, input.id);
    return removed;
  },
};
