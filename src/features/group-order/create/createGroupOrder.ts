import type { Client } from '@urql/core';

import { getCartQueue } from '@/domain/cart/cartQueue';
import {
  GroupOrderJoinCodeDocument,
  type GroupOrderJoinCodeQuery,
} from '@/domain/group-order/GroupOrderJoinCode.generated';
import { askAnew, findSentChange, LONGEST_DOUBT_MS } from '@/order-api/requests';
import type { CreateOrderInput } from '@/order-api/schemaTypes.generated';

import { GroupOrderCreateOrderDocument, type GroupOrderCreateOrderMutation } from './GroupOrderCreate.generated';

interface Creation {
  /** The code for the order's invitation. Without it, there is no order, or none yet. */
  joinCode?: string | null;
  /** Whether the answer got lost. The order may still come. */
  isUnknown?: boolean;
}

/** A creation whose answer got lost. Its order may exist, or may still come. */
interface Doubt {
  input: CreateOrderInput;
  /** The id of the cart before the creation. It isn't the new order's. */
  oldCartId?: string;
}

const doubts = new WeakMap<Client, Doubt>();

/** The creation for the form that was sent last, until its answer. */
const creations = new WeakMap<Client, { input: CreateOrderInput; end: Promise<Creation> }>();

const checkIfSamePlace = (one: CreateOrderInput, other: CreateOrderInput) =>
  one.restaurantId === other.restaurantId &&
  one.deliveryOrderDetail?.addressId === other.deliveryOrderDetail?.addressId;

/**
 * Creates a group order, which is the host's cart from then on. A host may close the form and send another one before the
 * answer. The new form gets the order that is under way, or for another place a new one, which replaces that. The closed
 * form gets undefined.
 */
export async function createGroupOrder(client: Client, input: CreateOrderInput): Promise<Creation | undefined> {
  const last = creations.get(client);
  const isShared = last && checkIfSamePlace(last.input, input);
  const end = isShared ? last.end : Promise.resolve(last?.end).then(() => create(client, input));
  const creation = { input, end };
  creations.set(client, creation);
  const result = await end;
  if (creations.get(client) !== creation) return undefined;
  creations.delete(client);
  return result;
}

async function create(client: Client, input: CreateOrderInput): Promise<Creation> {
  const queue = getCartQueue(client);
  // The last attempt may have succeeded. A second order would split the group, so the first one is used.
  const doubt = doubts.get(client);
  doubts.delete(client);
  const lateCode = doubt && checkIfSamePlace(doubt.input, input) && (await askForJoinCode(client, doubt));
  if (lateCode) {
    await queue.refresh();
    return { joinCode: lateCode };
  }

  const { happened, data, error, before } = await queue.run<GroupOrderCreateOrderMutation>({
    document: GroupOrderCreateOrderDocument,
    variables: { input },
    checkIfHappened: (cart, last) => cart !== null && cart.id !== last?.id,
  });
  if (happened) await queue.refresh();
  const answer = data?.createOrder;
  if (answer?.__typename === 'CreateOrderSuccess') return { joinCode: answer.order.multipartyDetails?.joinCode };
  if (!happened && !error?.networkError) return {};

  const newDoubt = { input, oldCartId: happened ? undefined : before?.id };
  const joinCode = happened ? await askForJoinCode(client, newDoubt) : undefined;
  if (!joinCode) doubts.set(client, newDoubt);
  return { joinCode, isUnknown: !joinCode };
}

/** Waits for the order of a creation without an answer, until the host tries again. */
export async function findLateOrder(client: Client): Promise<string | null | undefined> {
  const doubt = doubts.get(client);
  if (!doubt) return undefined;
  const look = async () => {
    const joinCode = await askForJoinCode(client, doubt);
    // The next attempt looks for this order itself, so null ends the search.
    return doubts.get(client) === doubt ? joinCode : null;
  };
  const joinCode = await findSentChange(look, Date.now() + LONGEST_DOUBT_MS);
  if (joinCode !== null) doubts.delete(client);
  if (joinCode) await getCartQueue(client).refresh();
  return joinCode;
}

async function askForJoinCode(client: Client, { oldCartId }: Doubt): Promise<string | undefined> {
  const { data } = await askAnew<GroupOrderJoinCodeQuery>(client, GroupOrderJoinCodeDocument);
  const cart = data?.cart;
  return (cart?.id !== oldCartId && cart?.multipartyDetails?.joinCode) || undefined;
}
