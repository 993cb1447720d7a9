/*
 * Starts orders, alone or as a group, and lets guests look at and join a group order by its code.
 * A code leads through findOpen, which both preview and join call, so a closed order is refused
 * alike in both. The first participant of a party is its host throughout. An order reaches a
 * session through startCart or share, after the checks on the input have passed.
 */
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { findRestaurant } from '../restaurants/findRestaurant.ts';
import { restaurantView } from '../restaurants/restaurantView.ts';
import { type AskedDelivery, checkRestaurant, readDelivery } from './cartChecks.ts';
import { participantOf } from './groupOrders.ts';
import type { Order, Party } from './order.ts';
import { orderView } from './orderView.ts';
import { answer, Refused, refuseIf } from './refused.ts';

interface CreateInput {
  restaurantId: number;
  deliveryOrderDetail?: AskedDelivery | null;
  multipartyOrderDetails?: { orderName: string; hostName: string } | null;
}

interface JoinInput {
  joinCode: string;
  customerName: string;
}

/**
 * The lower limit looks at the trimmed name and the upper one at what was typed: 49 letters
 * between two spaces make 51 characters and are refused. The field tells the app which input to
 * point at.
 */
function readName(typed: string, field: string): string {
  const name = typed.trim();
  refuseIf(
    name.length < 1 || typed.length > 50,
    'ValidationError',
    'Please give a name of up to 50 characters.',
    field,
  );
  return name;
}

function createOrder({ restaurantId, deliveryOrderDetail: asked, ...input }: CreateInput, context: ApiContext) {
  const { session, world } = context;
  const { ids, orders, payments, restaurants } = world;
  const customer = signedInCustomer(context);
  const cart = orders.cartOf(session);
  // The new order takes the place of the session's cart, which mustn't happen while that cart is
  // being paid.
  const isPaying = cart !== undefined && payments.isPaying(cart.id);
  refuseIf(isPaying, 'UnauthorizedOrderModification', 'Your last order is being paid. Please wait a moment.');
  const restaurant = findRestaurant(restaurants, String(restaurantId));
  if (!restaurant) throw new Refused('ValidationError', 'Please choose a restaurant.', 'restaurantId');
  checkRestaurant(restaurant);
  const delivery = asked ? readDelivery(asked, restaurant, context) : null;

  const details = input.multipartyOrderDetails;
  // Without group details this is an ordinary cart. Delivery is assigned onto the very object that
  // startCart returned, so the stored cart has it too.
  if (!details) {
    const order = Object.assign(orders.startCart(session, restaurant), { delivery });
    return { __typename: 'CreateOrderSuccess', order: orderView(order, context) };
  }
  const name = readName(details.orderName, 'orderName');
  // Both names are read before anything is shared, so a blank one leaves no half-made group order
  // behind.
  const host = { name: readName(details.hostName, 'hostName'), id: ids.next(), customer };
  const id = ids.next();
  // The code is the order's id in base 36, so different ids give different codes: 1000 becomes RS.
  // This needs ids that are numeric.
  const joinCode = Number(id).toString(36).toUpperCase();
  // The host has to stay first, because findOpen and preview take the first participant for the
  // host.
  const party: Party = { name, joinCode, participants: [host] };
  const order: Order = { id, restaurant, delivery, lineItems: [], reward: null, placement: null, party };
  orders.share(order, joinCode, host);
  return { __typename: 'CreateOrderSuccess', order: orderView(order, context) };
}

/** Finds a group order. It is open until its host places it, or begins another one. */
function findOpen(joinCode: string, { world }: ApiContext): { order: Order; party: Party } {
  const order = world.orders.groupOrder(joinCode);
  if (!order?.party) throw new Refused('MultipartyOrderNotFound', 'There is no group order behind this link.');
  const [host] = order.party.participants;
  // Whether it is open depends on the host and not on the guest who asks. An order whose payment
  // is under way already counts as closed.
  const isOpen = world.orders.isOpen(order, host.customer) && !world.payments.isPaying(order.id);
  refuseIf(!isOpen, 'OrderLocked', `${host.name}’s group order is closed.`);
  return { order, party: order.party };
}

function preview(joinCode: string, context: ApiContext) {
  const { order, party } = findOpen(joinCode, context);
  // An order without delivery has no address: all three parts are then undefined and the summary
  // becomes null. With an address, empty parts are skipped, so no stray commas appear.
  const { street, secondaryStreet, city } = order.delivery?.address ?? {};
  return {
    __typename: 'MultipartyOrderPreviewSuccess',
    hostDisplayName: party.participants[0].name,
    orderDisplayName: party.name,
    restaurant: restaurantView(order.restaurant, context),
    deliveryAddressSummary: [street, secondaryStreet, city].filter(Boolean).join(', ') || null,
  };
}

function join({ joinCode, customerName }: JoinInput, context: ApiContext) {
  const customer = signedInCustomer(context);
  const name = readName(customerName, 'customerName');
  // Comes before the participant is looked up, so even somebody who has already joined can't come
  // back to a closed order.
  const { order, party } = findOpen(joinCode, context);
  const known = participantOf(order, context.session);
  // Joining again reuses the participant and its id, so dishes added earlier keep their owner, and
  // just the name is updated. A new guest gets a new id and is added to the party.
  const participant = known ?? { id: context.world.ids.next(), name, customer };
  participant.name = name;
  if (!known) party.participants.push(participant);
  // Done on a repeated join as well, which ties this participant to the group order again.
  context.world.orders.share(order, joinCode, participant);
  return { __typename: 'JoinMultipartyOrderSuccess', order: orderView(order, context) };
}

export const groupOrderFields: RootFields = {
  multipartyOrderPreview: ({ joinCode }, context) =>
    answer('MultipartyOrderPreviewResponseUnion', () => preview(joinCode, context)),
  createOrder: ({ input }, context) => answer('CreateOrderResponseUnion', () => createOrder(input, context)),
  joinMultipartyOrder: ({ input }, context) => answer('JoinMultipartyOrderResponseUnion', () => join(input, context)),
};
