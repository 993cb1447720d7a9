/*
 * Remembers which notifications a customer wants by e-mail and by push, in memory and apart from
 * the customer record. Reading walks through the fixed categories and lays the stored choices over
 * them, so the list is complete even if only some were saved.
 */
import type { RootFields } from '../order-api/types.ts';
import type { Customer } from './customer.ts';
import { signedInCustomer } from './signedInCustomer.ts';

interface Choice {
  id: string;
  emailSubscribe: boolean;
  pushSubscribe: boolean;
}

const categories = { marketing: 'News and offers', 'order-status': 'Order updates' };

/** Customers who have chosen nothing get all notifications. */
const choices = new WeakMap<Customer, readonly Choice[]>();

function listCategories(customer: Customer) {
  return Object.entries(categories).map(([id, displayName]) => {
    // A stored choice whose id isn't among the categories is never looked up, so it doesn't show
    // in the answer.
    const chosen = choices.get(customer)?.find((choice) => choice.id === id);
    const { emailSubscribe, pushSubscribe } = chosen ?? { emailSubscribe: true, pushSubscribe: true };
    return { id, displayName, emailSubscribe, pushSubscribe, hasResolved: true };
  });
}

const preferences = (customer: Customer) => ({
  __typename: 'UserNotificationPreferences',
  notificationCategories: listCategories(customer),
});

export const notificationFields: RootFields = {
  getUserNotificationPreferences: (_, context) => preferences(signedInCustomer(context)),
  getOrderStatusNotificationPreferences: (_, context) =>
    listCategories(signedInCustomer(context)).find(({ id }) => id === 'order-status') ?? null,
  setUserNotificationPreferences: ({ input }, context) => {
    const customer = signedInCustomer(context);
    // Replaces the earlier choices as a whole: a category that the input leaves out goes back to
    // being subscribed to both.
    choices.set(customer, input.notificationCategories);
    return preferences(customer);
  },
};
