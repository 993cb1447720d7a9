import type { UpdateResolver, UpdatesConfig } from '@urql/exchange-graphcache';

import { noop } from '@/common/functions/noop';

import type {
  Mutation,
  MutationDeleteAddressArgs,
  MutationDeletePaymentMethodCardArgs,
  Query,
} from '../schemaTypes.generated';
import { fieldsByType } from './fieldsByType';
import { forgetAnswers } from './forgetAnswers';
import { updateCacheWithAddressChanges } from './updateCacheWithAddressChanges';
import { updateCacheWithPaymentMethodCardChanges } from './updateCacheWithPaymentMethodCardChanges';
import { updateCartCache } from './updateCartCache';
import { updateOrderPostSubmission } from './updateOrderPostSubmission';

type CartResults = Pick<
  Mutation,
  'addLineItemToCart' | 'editLineItemInCart' | 'removeFromCart' | 'reorderOrder' | 'reorderLineItem'
>;

/** Refusals carry no cart. */
const replaceCart =
  (fieldName: keyof CartResults): UpdateResolver<CartResults> =>
  (results, _, cache) => {
    const result = results[fieldName];
    if (result && 'cart' in result) updateCartCache(cache, result.cart);
  };

type AddressResults = Pick<Mutation, 'addAddress' | 'addAddressV2' | 'updateAddress'>;

/** An address without a name is for one delivery only: it isn't listed. */
const listAddress =
  (fieldName: keyof AddressResults): UpdateResolver<AddressResults> =>
  (results, _, cache) => {
    const result = results[fieldName];
    if (result && 'address' in result && result.address.name) updateCacheWithAddressChanges(cache, result);
  };

/** Left to itself, the cache forgets all records of a type when a mutation answers with a new one of it. */
const unchanged = Object.fromEntries((fieldsByType.get('Mutation') ?? []).map((field) => [field, noop]));

/** What the results of mutations change in the cache, beyond the records that they bring. */
export const updates: UpdatesConfig = {
  Query: {
    /** The API may have ended a session while the app was closed: the next guest must not see its customer's data. */
    session({ session }: Pick<Query, 'session'>, _, cache) {
      if (session?.isLoggedIn === false && cache.resolve('Query', 'currentCustomer')) {
        forgetAnswers(cache, { except: 'session' });
      }
    },
  },
  Mutation: {
    ...unchanged,
    logout({ logout }: Pick<Mutation, 'logout'>, _, cache) {
      if (logout) forgetAnswers(cache);
    },

    addLineItemToCart: replaceCart('addLineItemToCart'),
    editLineItemInCart: replaceCart('editLineItemInCart'),
    removeFromCart: replaceCart('removeFromCart'),
    reorderOrder: replaceCart('reorderOrder'),
    reorderLineItem: replaceCart('reorderLineItem'),
    submitOrderUsingPaymentMethod(results: Pick<Mutation, 'submitOrderUsingPaymentMethod'>, _, cache) {
      const result = results.submitOrderUsingPaymentMethod;
      if (result && 'order' in result) updateOrderPostSubmission(cache, result.order);
    },

    addAddress: listAddress('addAddress'),
    addAddressV2: listAddress('addAddressV2'),
    updateAddress: listAddress('updateAddress'),
    deleteAddress({ deleteAddress }: Pick<Mutation, 'deleteAddress'>, args: MutationDeleteAddressArgs, cache) {
      if (deleteAddress && 'success' in deleteAddress && deleteAddress.success) {
        updateCacheWithAddressChanges(cache, { address: { id: args.addressId }, removed: true });
      }
    },

    updatePaymentMethod({ updatePaymentMethod }: Pick<Mutation, 'updatePaymentMethod'>, _, cache) {
      if (updatePaymentMethod?.id) {
        updateCacheWithPaymentMethodCardChanges(cache, { paymentMethod: updatePaymentMethod });
      }
    },
    deletePaymentMethodCard(
      { deletePaymentMethodCard }: Pick<Mutation, 'deletePaymentMethodCard'>,
      { input }: MutationDeletePaymentMethodCardArgs,
      cache,
    ) {
      if (deletePaymentMethodCard?.id) {
        updateCacheWithPaymentMethodCardChanges(cache, { paymentMethod: { id: input.id }, removed: true });
      }
    },
    setDefaultPaymentMethod({ setDefaultPaymentMethod }: Pick<Mutation, 'setDefaultPaymentMethod'>, _, cache) {
      const id = setDefaultPaymentMethod?.defaultCardId;
      if (id) updateCacheWithPaymentMethodCardChanges(cache, { paymentMethod: { id, isDefault: true } });
    },
  },
};
