import type { Cache, Entity, UpdateResolver, UpdatesConfig } from '@urql/exchange-graphcache';

import { noop } from '@/common/functions/functions';

import { AuthStorage } from '../credentials/AuthStorage';
import { AddressPlaceFragmentDoc } from '../documents/AddressPlace.generated';
import { ClaimedReceiptFragmentDoc } from '../documents/ClaimedReceipt.generated';
import { LastOrderDateDocument, type LastOrderDateQuery } from '../documents/LastOrderDate.generated';
import { type DefaultCardFragment, DefaultCardFragmentDoc } from '../documents/PaymentMethodCards.generated';
import {
  type Address,
  type Mutation,
  type MutationDeleteAddressArgs,
  type MutationDeletePaymentMethodCardArgs,
  type MutationIdentifyAndClaimInStoreOrderArgs,
  type Order,
  OrderPaymentStatus,
  type PaymentMethodCard,
  type Query,
  type QueryOrderPaymentStateArgs,
} from '../schemaTypes.generated';
import { fieldsByType } from './schema';

type CartResults = Pick<
  Mutation,
  'addLineItemToCart' | 'editLineItemInCart' | 'removeFromCart' | 'reorderOrder' | 'reorderLineItem'
>;

/** Updates the cart from a mutation's result. A refusal has no cart. */
const replaceCart =
  (fieldName: keyof CartResults): UpdateResolver<CartResults> =>
  (results, _, cache) => {
    const result = results[fieldName];
    if (result && 'cart' in result) updateCartCache(cache, result.cart);
  };

type AddressResults = Pick<Mutation, 'addAddress' | 'addAddressV2' | 'updateAddress' | 'updateAddressV2'>;

/** Adds an address to the customer's list. One without a name is for a single delivery, so it isn't listed. */
const listAddress =
  (fieldName: keyof AddressResults): UpdateResolver<AddressResults> =>
  (results, _, cache) => {
    const result = results[fieldName];
    if (result && 'address' in result && result.address.name) updateCacheWithAddressChanges(cache, result);
  };

/** Without these empty rules, the cache would forget all records of a type when a mutation returns a new one. */
const unchanged = Object.fromEntries((fieldsByType.get('Mutation') ?? []).map((field) => [field, noop]));

/** What the results of mutations change in the cache, beyond the records that they bring. */
export const updates: UpdatesConfig = {
  Query: {
    /** The API may have ended the session while the app was closed. The next guest must not see the customer's data. */
    session({ session }: Pick<Query, 'session'>, _, cache) {
      if (session?.isLoggedIn === false && cache.resolve('Query', 'currentCustomer')) {
        forgetAnswers(cache, { except: 'session' });
      }
    },
    /** The order API has placed the order by itself. It may tell by an error that there is no cart any more. */
    orderPaymentState(
      { orderPaymentState: payment }: Pick<Query, 'orderPaymentState'>,
      { orderId }: QueryOrderPaymentStateArgs,
      cache,
    ) {
      if (payment?.status === OrderPaymentStatus.Fulfilled) forgetOrderedCart(cache, orderId);
    },
    /** The same for a cart that was ordered with a saved card, or in another window. */
    orders({ orders }: Pick<Query, 'orders'>, _, cache) {
      if (orders?.__typename !== 'OrdersResponseSuccess') return;
      for (const { id } of orders.orders) forgetOrderedCart(cache, id);
    },
  },
  Mutation: {
    ...unchanged,
    logout({ logout }: Pick<Mutation, 'logout'>, _, cache) {
      if (logout?.__typename !== 'LogoutSuccess') return;
      // All queries on the screen are sent again at once. They need the new guest's token.
      if (logout.csrf) AuthStorage.setToken(logout.csrf);
      forgetAnswers(cache);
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
    updateAddressV2: listAddress('updateAddressV2'),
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
    /** A customer who joins gets other points, rewards and challenges, which the answer itself doesn't update. */
    optInFreeTierV2({ optInFreeTierV2 }: Pick<Mutation, 'optInFreeTierV2'>, _, cache) {
      if (!optInFreeTierV2) return;
      for (const field of ['loyaltyProfile', 'challenges', 'hasUnseenChallenges']) cache.invalidate('Query', field);
    },
    identifyAndClaimInStoreOrder(
      { identifyAndClaimInStoreOrder }: Pick<Mutation, 'identifyAndClaimInStoreOrder'>,
      { input }: MutationIdentifyAndClaimInStoreOrderArgs,
      cache,
    ) {
      if (identifyAndClaimInStoreOrder?.__typename === 'IdentifyAndClaimInStoreOrderSuccess') {
        updateCacheWithClaimedOrder(cache, input.orderId);
      }
    },
    setDefaultPaymentMethod({ setDefaultPaymentMethod }: Pick<Mutation, 'setDefaultPaymentMethod'>, _, cache) {
      const id = setDefaultPaymentMethod?.defaultCardId;
      if (id) updateCacheWithPaymentMethodCardChanges(cache, { paymentMethod: { id, isDefault: true } });
    },
  },
};

/** Marks the answers to all queries as unknown, so that those on the screen are sent again. */
function forgetAnswers(cache: Cache, { except }: { except?: string } = {}): void {
  for (const { fieldName, arguments: args } of cache.inspectFields('Query')) {
    if (fieldName !== except) cache.invalidate('Query', fieldName, args);
  }
}

/** Empties the cart after an order, and makes the order the customer's latest. So the home screen needs no request. */
export function updateOrderPostSubmission(
  cache: Cache,
  { id, wantedTime = null }: Pick<Order, 'id' | 'wantedTime'>,
): void {
  updateCartCache(cache, null);
  cache.updateQuery<LastOrderDateQuery>(
    { query: LastOrderDateDocument, variables: { input: { page: 1, take: 1 } } },
    () => ({
      __typename: 'Query',
      orders: { __typename: 'OrdersResponseSuccess', orders: [{ __typename: 'Order', id, wantedTime }] },
    }),
  );
}

/** The customer has more points now, which only the order API can count. The order's receipt becomes a claimed one. */
function updateCacheWithClaimedOrder(cache: Cache, orderId: string): void {
  const profile = cache.resolve('Query', 'loyaltyProfile');
  if (typeof profile === 'string') cache.invalidate(profile, 'points');

  const order = cache.keyOfEntity({ __typename: 'Order', id: orderId });
  for (const { fieldName, arguments: args } of cache.inspectFields('Query')) {
    const receipt = fieldName === 'receipt' ? cache.resolve('Query', fieldName, args) : undefined;
    if (typeof receipt !== 'string' || cache.resolve(receipt, 'order') !== order) continue;
    const id = String(cache.resolve(receipt, 'id'));
    cache.writeFragment(ClaimedReceiptFragmentDoc, { __typename: 'Receipt', id, isClaimed: true });
  }
}

interface AddressChange {
  address: Pick<Address, 'id'>;
  removed?: boolean;
}

/** Adds an address to the customer's cached list, or removes it. Another restaurant may deliver there now, or none. */
function updateCacheWithAddressChanges(cache: Cache, { address: { id }, removed }: AddressChange): void {
  for (const { fieldName, arguments: args } of cache.inspectFields('Query')) {
    const { addressId } = (args?.input ?? {}) as { addressId?: string };
    if (fieldName.startsWith('locationByAddress') && addressId === id) cache.invalidate('Query', fieldName, args);
  }
  const customer = cache.resolve('Query', 'currentCustomer');
  const address = cache.keyOfEntity({ __typename: 'Address', id });
  const addresses = typeof customer === 'string' ? readLinks(cache, customer, 'addresses') : undefined;
  if (!addresses || !address || typeof customer !== 'string') return;

  const rest = addresses.filter((link) => link !== address);
  cache.link(customer, 'addresses', removed ? rest : [...rest, address].sort());
  // An address that was found without a place id has none here. The cache couldn't return a customer with this gap.
  if (!removed && cache.resolve(address, 'googlePlaceId') === undefined) {
    cache.writeFragment(AddressPlaceFragmentDoc, { __typename: 'Address', id, googlePlaceId: '' });
  }
}

interface CardChange {
  paymentMethod: Pick<PaymentMethodCard, 'id'> & Partial<Pick<PaymentMethodCard, 'isDefault'>>;
  removed?: boolean;
}

/** Updates the cached list of saved cards. Exactly one of them is always the default. */
export function updateCacheWithPaymentMethodCardChanges(cache: Cache, { paymentMethod, removed }: CardChange): void {
  const cards = readLinks(cache, 'Query', 'paymentMethodCards');
  const card = cache.keyOfEntity({ __typename: 'PaymentMethodCard', id: paymentMethod.id });
  // The default payment method may not be a saved card. Then there is nothing to update.
  if (!cards || !card || cache.resolve(card, 'description') === undefined) return;

  const rest = cards.filter((link) => link !== card);
  const list = removed ? rest : [...rest, card].sort();
  cache.link('Query', 'paymentMethodCards', list);

  const hasDefault = list.some((link) => cache.resolve(link, 'isDefault') === true);
  const newDefault = !removed && paymentMethod.isDefault ? card : !hasDefault && list[0];
  if (!newDefault) return;
  for (const link of list) {
    cache.writeFragment<DefaultCardFragment>(DefaultCardFragmentDoc, {
      __typename: 'PaymentMethodCard',
      id: String(cache.resolve(link, 'id')),
      isDefault: link === newDefault,
    });
  }
}

/** The keys of the records in a cached list; nothing when the list isn't cached. */
function readLinks(cache: Cache, entity: Entity, field: string): string[] | undefined {
  const links = cache.resolve(entity, field);
  return Array.isArray(links) ? links.filter((link) => typeof link === 'string') : undefined;
}

/** Empties the cached cart if it is this order. */
function forgetOrderedCart(cache: Cache, id: string): void {
  const cart = cache.keyOfEntity({ __typename: 'Order', id });
  if (cache.resolve('Query', 'cart') === cart) updateCartCache(cache, null);
}

/** Replaces the cached cart; null empties it. */
export function updateCartCache(cache: Cache, cart: Pick<Order, 'id'> | null): void {
  // An ordered cart may be a delivery on its way now.
  if (!cart) cache.invalidate('Query', 'inFlightDeliveryOrder');
  cache.link('Query', 'cart', cart && cache.keyOfEntity({ __typename: 'Order', id: cart.id }));
}
