/*
 * Runs operations through a real client against a fake order API, and checks what the cache knows
 * afterwards. All cases but the one for payments go through `change`: a first query fills the
 * cache, a mutation changes it, and the same query is read again from the cache alone. The payment
 * case builds its own client, since there a query causes the change. A refused or unrelated
 * mutation has to leave the first answer as it was.
 */
import { createClient } from '../createClient';
import { fakeOrderApi } from '../testing/fakeOrderApi';

/** Sends a query, then a mutation, and returns what the cache knows afterwards. */
async function change(query: string, known: object, mutation: string, result: object): Promise<unknown> {
  const api = fakeOrderApi({ Known: { data: known }, Change: { data: result } });
  const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
  // This has to come before the mutation: the lists of addresses and cards are only updated when
  // they are already cached.
  await client.query(`query Known { ${query} }`, {}).toPromise();
  await client.mutation(`mutation Change { ${mutation} }`, {}).toPromise();
  const { data } = await client.query(`query Known { ${query} }`, {}, { requestPolicy: 'cache-only' }).toPromise();
  // Only two requests went out, so what is returned comes from the update rules and not from a
  // second answer of the API.
  expect(api.names()).toEqual(['Known', 'Change']);
  return data;
}

describe('the cart', () => {
  const query = 'cart { __typename id }';
  const cart = (id: string) => ({ __typename: 'Order', id });

  it.each([
    ['addLineItemToCart', 'AddLineItemToCartSuccess'],
    ['editLineItemInCart', 'EditLineItemInCartSuccess'],
    ['removeFromCart', 'RemoveFromCartSuccess'],
    ['reorderOrder', 'ReorderSuccess'],
    ['reorderLineItem', 'ReorderSuccess'],
  ])('is replaced by %s, and survives its refusal', async (field, success) => {
    const mutation = `${field} { __typename ... on ${success} { cart { __typename id } } }`;
    // Null is a cart known to be empty, and a new cart must replace it just as it replaces order
    // 1.
    for (const before of [null, cart('1')]) {
      const replaced = { [field]: { __typename: success, cart: cart('2') } };
      expect(await change(query, { cart: before }, mutation, replaced)).toEqual({ cart: cart('2') });
      // A refusal has no `cart` field at all, which is how the update tells it from a success.
      const refused = { [field]: { __typename: 'ValidationError' } };
      expect(await change(query, { cart: before }, mutation, refused)).toEqual({ cart: before });
    }
  });

  it.each([
    ['7', 'Fulfilled', null],
    ['7', 'Created', cart('7')],
    ['6', 'Fulfilled', cart('7')],
  ])('is empty once it is paid: order %s is %s', async (orderId, status, after) => {
    // The payment has an id of its own, 1, so the order can only be recognized by the `orderId`
    // argument of the query. With order 6 the key differs from that of the cached cart, 7, and the
    // cart stays even though the payment is fulfilled.
    const payment = { __typename: 'OrderPaymentState', id: '1', status };
    fakeOrderApi({ Known: { data: { cart: cart('7') } }, Payment: { data: { orderPaymentState: payment } } });
    const client = createClient({ errorHandlerReference: {}, logOutHandlerReference: {} });
    await client.query(`query Known { ${query} }`, {}).toPromise();
    const ask = `query Payment { orderPaymentState(orderId: "${orderId}", orderType: "tureen:order") { id status } }`;
    await client.query(ask, {}).toPromise();
    const { data } = await client.query(`query Known { ${query} }`, {}, { requestPolicy: 'cache-only' }).toPromise();
    expect(data).toEqual({ cart: after });
  });

  it('becomes the latest order when it is submitted', async () => {
    const placed = { ...cart('7'), wantedTime: '2025-03-05T12:30:00' };
    // The cache keeps an answer for each set of arguments. These must equal the page 1 and take 1
    // that the update writes, or the order would be stored where this query doesn't look.
    const latest = 'orders(input: { page: 1, take: 1 }) { ... on OrdersResponseSuccess { orders { id wantedTime } } }';
    const mutation =
      'submitOrderUsingPaymentMethod { ... on SubmitOrderUsingPaymentMethodSuccess { order { id wantedTime } } }';
    const result = {
      submitOrderUsingPaymentMethod: { __typename: 'SubmitOrderUsingPaymentMethodSuccess', order: placed },
    };
    expect(await change(query, { cart: cart('7') }, mutation, result)).toEqual({ cart: null });
    // The first answer leaves out `orders`, so the order found here can only have been written by
    // the mutation's update.
    expect(await change(`${latest} getPreferences { id }`, { getPreferences: null }, mutation, result)).toEqual({
      getPreferences: null,
      orders: { orders: [{ id: '7', wantedTime: placed.wantedTime }] },
    });
    // It may be a delivery, so the cache no longer knows that none is on its way.
    const delivery = 'inFlightDeliveryOrder { id }';
    // The field was known to be null and is now unknown. As it is the query's only field, there is
    // no answer left to return.
    expect(await change(delivery, { inFlightDeliveryOrder: null }, mutation, result)).toBeFalsy();
  });
});

describe('the saved addresses', () => {
  const query = 'currentCustomer { id addresses { id name googlePlaceId } }';
  const address = (id: string, name = 'home') => ({ __typename: 'Address', id, name, googlePlaceId: '' });
  // The answer leaves out `googlePlaceId`, although the query for the list asks for it. A new
  // address such as 9 can therefore only be read back if the update fills this gap. The mutation
  // selects both success types, so that one text serves to add and to update.
  const add = (field: string, { googlePlaceId, ...rest }: ReturnType<typeof address>) =>
    [
      `${field} { ... on AddAddressSuccess { address { id name } } ... on UpdateAddressSuccess { address { id name } } }`,
      {
        [field]: {
          __typename: field.startsWith('update') ? 'UpdateAddressSuccess' : 'AddAddressSuccess',
          address: rest,
        },
      },
    ] as const;
  const remove = (success: boolean) =>
    [
      'deleteAddress(addressId: "2") { ... on DeleteAddressSuccess { success } }',
      { deleteAddress: { __typename: 'DeleteAddressSuccess', success } },
    ] as const;

  // The list is sorted by the keys of its records, as text: `Address:10` comes before `Address:2`,
  // so 10 is listed first. An updated address is taken out and put in again, and the sorting
  // returns it to its place.
  it.each([
    ['lists a new one by id as text', add('addAddress', address('10')), ['10 home', '2 home', '3 home']],
    ['lists one that was found without a place', add('addAddressV2', address('9')), ['2 home', '3 home', '9 home']],
    ['lists no address without a name', add('addAddress', address('9', '')), ['2 home', '3 home']],
    ['renames one in its place', add('updateAddress', address('2', 'work')), ['2 work', '3 home']],
    ['takes one out', remove(true), ['3 home']],
    ['keeps one that the API keeps', remove(false), ['2 home', '3 home']],
  ])('%s', async (_, [mutation, result], expected) => {
    const known = { currentCustomer: { __typename: 'Customer', id: '1', addresses: [address('2'), address('3')] } };
    const after = (await change(query, known, mutation, result)) as typeof known;
    expect(after.currentCustomer.addresses.map(({ id, name }) => `${id} ${name}`)).toEqual(expected);
  });

  // The restaurant is cached for address 2. A change to that address makes it unknown, while
  // adding address 9 doesn't match the `addressId` argument and leaves it.
  it.each([
    ['moved', add('updateAddress', address('2')), false],
    ['moved to a place that Radar found', add('updateAddressV2', address('2')), false],
    ['removed', remove(true), false],
    ['added beside it', add('addAddress', address('9')), true],
  ])('have a known restaurant until one is %s', async (_, [mutation, result], isKnown) => {
    const known = { locationByAddress: { __typename: 'NoValidRestaurants' } };
    const after = await change('locationByAddress(input: { addressId: "2" }) { __typename }', known, mutation, result);
    expect(Boolean(after)).toBe(isKnown);
  });
});

describe('the saved cards', () => {
  const query = 'paymentMethodCards { id description isDefault }';
  const card = (id: string, isDefault = false) => ({
    __typename: 'PaymentMethodCard',
    id,
    description: `Card ${id}`,
    isDefault,
  });
  // The answer names the default card by its id only. The update has to find the card's record in
  // the cache and correct `isDefault` on all the listed cards.
  const setDefault = (defaultCardId: string) =>
    [
      'setDefaultPaymentMethod { id defaultCardId }',
      { setDefaultPaymentMethod: { __typename: 'PaymentProfile', id: '1', defaultCardId } },
    ] as const;
  const update = (changed: ReturnType<typeof card>) =>
    ['updatePaymentMethod { id description isDefault }', { updatePaymentMethod: changed }] as const;
  const remove = (id: string) =>
    [
      `deletePaymentMethodCard(input: { id: "${id}" }) { id }`,
      { deletePaymentMethodCard: { __typename: 'PaymentMethodCard', id } },
    ] as const;

  // Sorted as text, the keys give 10, 3, 9. When 9 goes, no default is left and the first of the
  // rest, 10, takes over. When 10 goes, 9 is still the default and nothing is rewritten. An id
  // without a cached description is no saved card: the update ends before it sorts, so the order
  // stays 9, 10, 3.
  it.each([
    ['makes one the default by its id alone', setDefault('10'), ['10 default', '3', '9']],
    ['lists nothing for a default that is no card', setDefault('NO_PAYMENT_METHOD_NEEDED'), ['9 default', '10', '3']],
    ['follows an update', update(card('3', true)), ['10', '3 default', '9']],
    ['makes the first card left the default', remove('9'), ['10 default', '3']],
    ['keeps the default when another card goes', remove('10'), ['9 default', '3']],
  ])('%s', async (_, [mutation, result], expected) => {
    // The cards start unsorted, so the expected order also shows whether the list was written
    // again.
    const known = { paymentMethodCards: [card('9', true), card('10'), card('3')] };
    const after = (await change(query, known, mutation, result)) as typeof known;
    const cards = after.paymentMethodCards.map(({ id, isDefault }) => (isDefault ? `${id} default` : id));
    expect(cards).toEqual(expected);
    // The update writes only the id and `isDefault` to a card, and must not lose its other fields.
    expect(after.paymentMethodCards.every(({ id, description }) => description === `Card ${id}`)).toBe(true);
  });
});

it('invents no list that was never asked for', async () => {
  const mutation = 'deletePaymentMethodCard(input: { id: "1" }) { id }';
  const result = { deletePaymentMethodCard: { __typename: 'PaymentMethodCard', id: '1' } };
  const query = 'getPreferences { id } paymentMethodCards { id } cart { id }';
  // `getPreferences` is known, so the cache can still answer, with null for what it doesn't know.
  // A list made up by the update would show as an empty array instead.
  const answer = { getPreferences: null };
  expect(await change(query, answer, mutation, result)).toEqual({ ...answer, paymentMethodCards: null, cart: null });
});

it('leaves other records of a type alone when a mutation brings a new one', async () => {
  // No rule adds a favorite to this list. It must neither gain item 2 nor become unknown because a
  // record of the same type arrived.
  const known = { favoritedLineItems: [{ __typename: 'LineItem', id: '1' }] };
  const result = { favoriteLineItem: { __typename: 'LineItem', id: '2' } };
  expect(await change('favoritedLineItems { id }', known, 'favoriteLineItem { id }', result)).toEqual({
    favoritedLineItems: [{ id: '1' }],
  });
});

it('forgets every answer at a log-out, but not when it is refused', async () => {
  const query = 'currentCustomer { id }';
  const known = { currentCustomer: { __typename: 'Customer', id: '1' } };
  const mutation = 'logout { __typename }';
  // The answer brings no CSRF token, so this tests the forgetting alone.
  expect(await change(query, known, mutation, { logout: { __typename: 'LogoutSuccess' } })).toBeNull();
  for (const logout of [null, { __typename: 'ValidationError' }]) {
    expect(await change(query, known, mutation, { logout })).toEqual({ currentCustomer: { id: '1' } });
  }
});

it('knows that an order from a restaurant has been claimed, and no longer how many points there are', async () => {
  // The mutation's answer has no receipt. The link to order 7 is what leads from the `orderId`
  // argument to receipt `r`.
  const receipt = (isClaimed: boolean) => ({
    receipt: { __typename: 'Receipt', id: 'r', isClaimed, order: { __typename: 'Order', id: '7' } },
  });
  const profile = (points: object | null) => ({ __typename: 'LoyaltyProfile', customerId: '1', points });
  const query = `receipt(id: "r") { __typename ... on Receipt { id isClaimed order { __typename id } } }
    loyaltyProfile { __typename customerId points { __typename available } }`;
  const points = { __typename: 'UserPointsStatus', available: 10 };
  const mutation = `identifyAndClaimInStoreOrder(input: { orderId: "7", restaurantZip: "", date: "", total: 0 }) {
    __typename
  }`;
  const claim = (__typename: string) =>
    change(query, { ...receipt(false), loyaltyProfile: profile(points) }, mutation, {
      identifyAndClaimInStoreOrder: { __typename },
    });
  expect(await claim('TimeRestrictionError')).toEqual({ ...receipt(false), loyaltyProfile: profile(points) });
  // The claim doesn't tell the new number of points, so the old 10 become unknown, read here as
  // null. The rest of the profile stays.
  expect(await claim('IdentifyAndClaimInStoreOrderSuccess')).toEqual({
    ...receipt(true),
    loyaltyProfile: profile(null),
  });
});
