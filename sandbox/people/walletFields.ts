import type { RootFields } from '../order-api/types.ts';
import { cardViews } from './cardViews.ts';
import type { Customer } from './customer.ts';
import { signedInCustomer } from './signedInCustomer.ts';

const profileView = ({ id, defaultCardId }: Customer) => ({ id, defaultCardId });

export const walletFields: RootFields = {
  paymentMethodCards: (_, context) => cardViews(signedInCustomer(context)),
  paymentProfile: (_, context) => profileView(signedInCustomer(context)),

  setDefaultPaymentMethod: ({ paymentMethodId }, context) => {
    const customer = signedInCustomer(context);
    // The app sends whatever paid for the last order, which need not be a saved card.
    if (customer.cards.some(({ id }) => id === paymentMethodId)) customer.defaultCardId = paymentMethodId;
    return profileView(customer);
  },
};
