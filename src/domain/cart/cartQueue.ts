import { type Client, CombinedError, createRequest, type DocumentInput } from '@urql/core';
import { AppState } from 'react-native';

import { createListeners } from '@/common/functions/createListeners';
import { noop } from '@/common/functions/functions';
import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import { LastSessionDocument, type LastSessionQuery } from '@/domain/session/Session.generated';
import { CartDocument, type CartQuery } from '@/order-api/documents/Cart.generated';
import { LastOrderDateDocument } from '@/order-api/documents/LastOrderDate.generated';
import { checkIfNone, checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, askInTime, askNetworkInTime, readCache } from '@/order-api/requests';
import type { EditLineItemInCartInput } from '@/order-api/schemaTypes.generated';

import { type Cart, type CartCheck, checkIfDifferent, checkIfEdited } from './cartChecks';
import { LONGEST_DELAY_MS, rememberEdits } from './undoneEdits';

/** A change or a read can delay the next one by this time at most. */
const PATIENCE_MS = 8_000;

/** While a change without an answer may still arrive, the cart is read again after each pause. */
const PAUSE_MS = 5_000;

/** A browser needs less than this time to close a page. */
const CLOSING_MS = 100;

export interface CartChange {
  /** The mutation. It is sent once at most, except for an edit that an older one has undone. */
  document: DocumentInput;
  /**
   * For the edit of a dish, a function makes them of the cart, which is read anew for it: another window may have
   * changed the same dish.
   */
  variables: object | ((cart: Cart) => { input: EditLineItemInCartInput });
  /** Tells from the cart whether the change has come about when there is no answer. An edit needs none. */
  checkIfHappened?: CartCheck;
  /** Checks after a no, too: a browser may send a request twice, and the second is refused because of the first. */
  doubtsRefusal?: boolean;
  /** Checks the cart before the change is sent, for customers a fresh one. When it gives false, the change isn't sent. */
  checkIfWelcome?: (cart: Cart) => boolean;
  /** Gets the cart when the change comes about after it has ended as "unknown". */
  onHappenedLate?: (cart: Cart) => void;
}

export interface CartChangeEnd<Data> {
  /**
   * "held-back" when `checkIfWelcome` gave false; "unknown" when the answer got lost, and the cart had to be read;
   * "not-sent" when the cart couldn't be read before.
   */
  outcome: 'answered' | 'refused' | 'unknown' | 'held-back' | 'not-sent';
  /** Whether the cart has changed as asked: then the caller goes on as after a success, whatever the outcome. */
  happened: boolean;
  data?: Data;
  /** Why there is no answer. It has a `networkError` only if the change may still come about. */
  error?: CombinedError;
  cart: Cart;
  before: Cart;
}

/** A mutation's answer: an object with one field, which has the mutation's name. */
type Answer = Record<string, { __typename: string } | null>;

interface CartQueue {
  run: <Data extends Answer>(change: CartChange) => Promise<CartChangeEnd<Data>>;
  /** Reads the cart again, as another window or phone may have changed it. Gives false when it couldn't be read. */
  refresh: () => Promise<boolean>;
  /** Calls back when a change without an answer turns out to have changed the cart after all. */
  onLateChange: (listener: () => void) => () => void;
  /** Resolves when all changes that were requested so far are done. */
  whenIdle: () => Promise<void>;
  /**
   * Resolves when the cart has been read since the app's start, and with false when it couldn't be. Until then, the cache
   * may have that of an earlier one.
   */
  whenKnown: () => Promise<boolean>;
}

/** Makes the request of a change, for the cart as it is now. */
function prepare<Data extends Answer>(change: CartChange, cart: Cart) {
  const { document, variables, checkIfHappened = checkIfDifferent } = change;
  const edit = typeof variables === 'function' ? variables(cart) : undefined;
  return {
    request: createRequest<Data, object>(document, edit ?? variables),
    input: edit?.input,
    checkIfHappened: edit ? checkIfEdited(edit.input) : checkIfHappened,
  };
}

const queues = new WeakMap<Client, CartQueue>();

/** The one queue for all changes of the cart. Each answer is the whole cart, so an old one must not replace a newer. */
export function getCartQueue(client: Client): CartQueue {
  const queue = queues.get(client) ?? createCartQueue(client);
  queues.set(client, queue);
  return queue;
}

function createCartQueue(client: Client): CartQueue {
  let lastTurn: Promise<unknown> = Promise.resolve();
  /** Whether the cached cart is the newest. Only turns change this, so it holds until the turn's next request. */
  let isCartKnown = false;
  let lastError: CombinedError | undefined;
  /** Whether the order API has told "no cart" by null. Then it hardly tells it by an error. */
  let isNoneNull = false;
  /** At the start, one request can serve the screens, too. Later, theirs may be older than the last change. */
  let ask = askNetworkInTime;
  /** A refresh that waits for its turn serves all who ask for one until then. */
  let nextRefresh: Promise<boolean> | undefined;
  /** The last change, when it left no trace: it may still be on its way. */
  let lostChange:
    | { key: number; checkIfHappened: (cart: Cart) => boolean; onHappenedLate?: (cart: Cart) => void }
    | undefined;

  const readCachedCart = async (): Promise<Cart> => (await readCache<CartQuery>(client, CartDocument))?.cart ?? null;

  function takeTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const turn = lastTurn.then(work);
    lastTurn = turn.catch(noop);
    return turn;
  }

  const edits = rememberEdits();

  /** Whether a change may still arrive, be it from another window, or from before the page was loaded anew. */
  const checkIfAnyIsUnderWay = () =>
    Math.abs(Date.now() - Number(getStoredText(customerNotes.cartChange))) < LONGEST_DELAY_MS ||
    edits.checkIfAnyIsLost();

  /** Reads the cart into the cache. Gives false when it stays unknown. */
  async function readCart(): Promise<boolean> {
    const answer = ask<CartQuery>(client, CartDocument, { limitMs: PATIENCE_MS });
    ask = askAnew;
    const { data, error } = await answer;
    if (!error && !data?.cart) isNoneNull = true;
    // A known cart may have been ordered, be it in another window. Then the cache empties it with the latest order.
    if (checkIfNone(error, 'cart') && (await readCachedCart()) && (await checkIfShared())) {
      await askAnew(client, LastOrderDateDocument, { variables: { input: { page: 1, take: 1 } } });
    }
    // The cart's own error may tell that there is none. But it may also hide a dish that has arrived and must not double.
    const isDoubtful = checkIfAnyIsUnderWay() && (isNoneNull || (await readCachedCart()) !== null);
    const isNone = checkIfNone(error, 'cart') && !isDoubtful;
    if (isNone || !checkIfUnanswered(error)) return true;
    lastError = error;
    return false;
  }

  /** Reads a known cart again. An app that is being closed has no time for that, so it goes on with the known one. */
  async function renewCart(): Promise<boolean> {
    const checkIfLeft = () => AppState.currentState === 'background';
    if (checkIfLeft()) return true;
    let subscription: { remove: () => void } | undefined;
    const whenLeft = new Promise<boolean>((resolve) => {
      subscription = AppState.addEventListener('change', () => checkIfLeft() && resolve(true));
    });
    const read = async () => {
      if (await readCart()) return true;
      // A browser cuts off the read of a closing page just before it tells that the page is closing.
      await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
      return false;
    };
    const isRead = await Promise.race([whenLeft, read()]);
    subscription?.remove();
    return isRead;
  }

  async function getToKnowCart(): Promise<boolean> {
    if (isCartKnown) return true;
    isCartKnown = await readCart();
    await repeatUndoneEdits();
    return isCartKnown;
  }

  /** A customer may have filled the cart on another phone. Guests have none, so they needn't wait for a read. */
  const checkIfShared = async () =>
    Boolean((await readCache<LastSessionQuery>(client, LastSessionDocument))?.currentCustomer);

  /** Sends a change. When the answer gets lost, the cart is read to see whether the change has come about. */
  async function send<Data extends Answer>(
    change: CartChange,
    { request, input, checkIfHappened }: ReturnType<typeof prepare<Data>>,
    before: Cart,
    repeatedEdit?: string,
  ): Promise<CartChangeEnd<Data>> {
    const mutation = client.createRequestOperation('mutation', request);
    setStoredText(customerNotes.cartChange, String(Date.now()));
    const edit = input && edits.begin(change, input, before, repeatedEdit);
    const { data, error } = await askInTime(client, mutation, PATIENCE_MS);
    const result = Object.values(data ?? {})[0];
    const isAccepted = result?.__typename.endsWith('Success') ?? false;
    const isDoubtful = !result || (!isAccepted && change.doubtsRefusal === true);
    if (isDoubtful) isCartKnown = await readCart();
    const cart = await readCachedCart();
    const happened = isAccepted || (isDoubtful && isCartKnown && checkIfHappened(cart, before));
    if (edit && happened) edits.settle(edit, cart);
    if (!result) {
      if (!happened) watchForLateChange();
      return { outcome: 'unknown', happened, error, cart, before };
    }
    if (edit && !happened) edits.forget(edit);
    // An older change may still arrive, be it from another window. Then the note stays, for a page loaded anew.
    if (edits.checkIfAnyIsLost()) watchForLateChange();
    else if (watchEnd === 0) removeStoredText(customerNotes.cartChange);
    return { outcome: isAccepted ? 'answered' : 'refused', happened, data, cart, before };
  }

  /** Repeats the edits that a late one has undone, before anything else changes the cart. */
  async function repeatUndoneEdits(): Promise<void> {
    const found = await readCachedCart();
    const late = edits.findLate(found);
    if (!late) return;
    for (const { id, change } of late.undone) {
      const cart = await readCachedCart();
      await send(change, prepare(change, cart), cart, id);
    }
    // Only now, as the page may close before all are repeated.
    edits.settle(late.id, found);
  }

  const lateChanges = createListeners();
  let watchEnd = 0;

  async function watchForLateChange(): Promise<void> {
    const isWatching = watchEnd > 0;
    watchEnd = Date.now() + LONGEST_DELAY_MS;
    if (isWatching) return;
    let pauseMs = PAUSE_MS;
    // Another read may find the change before the next look does, and tells no one.
    let lastSeen = await readCachedCart();
    while (Date.now() < watchEnd) {
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
      await takeTurn(async () => {
        const isRead = await readCart();
        isCartKnown ||= isRead;
        // An overloaded server should get fewer questions.
        pauseMs = isRead ? PAUSE_MS : 2 * PAUSE_MS;
        await repeatUndoneEdits();
        const cart = await readCachedCart();
        if (checkIfDifferent(cart, lastSeen)) lateChanges.tell();
        lastSeen = cart;
        if (lostChange?.checkIfHappened(cart)) {
          lostChange.onHappenedLate?.(cart);
          lostChange.onHappenedLate = undefined;
          if (!edits.checkIfAnyIsLost()) watchEnd = 0;
        } else if (lostChange) {
          // It may come through before the guest tries again.
          isCartKnown = false;
        }
      });
    }
    watchEnd = 0;
  }

  // The app was closed, or its page loaded anew, while a change was under way. That change may still arrive.
  if (checkIfAnyIsUnderWay()) watchForLateChange();

  return {
    run<Data extends Answer>(change: CartChange) {
      const { variables, checkIfWelcome, onHappenedLate } = change;
      const errorBefore = lastError;
      return takeTurn(async (): Promise<CartChangeEnd<Data>> => {
        const needsNewest = typeof variables === 'function' || (checkIfWelcome && (await checkIfShared()));
        if (needsNewest && isCartKnown) isCartKnown = await renewCart();
        // A change that has waited for a failed read has waited long enough.
        if (!isCartKnown && lastError === errorBefore) isCartKnown = await readCart();
        await repeatUndoneEdits();
        const before = await readCachedCart();
        const unchanged = { happened: false, cart: before, before };
        if (!isCartKnown) {
          const reason = `The cart is unknown. ${lastError?.message ?? ''}`;
          return { ...unchanged, outcome: 'not-sent', error: new CombinedError({ graphQLErrors: [reason] }) };
        }

        const prepared = prepare<Data>(change, before);
        const hasComeLate = lostChange?.key === prepared.request.key && lostChange.checkIfHappened(before);
        if (!hasComeLate && checkIfWelcome?.(before) === false) return { ...unchanged, outcome: 'held-back' };
        lostChange = undefined;
        // The guest tries the last change again. It isn't sent twice.
        if (hasComeLate) return { ...unchanged, outcome: 'unknown', happened: true };

        const end = await send(change, prepared, before);
        if (end.outcome === 'unknown' && !end.happened) {
          isCartKnown = false;
          const { request, checkIfHappened } = prepared;
          lostChange = { key: request.key, checkIfHappened: (cart) => checkIfHappened(cart, before), onHappenedLate };
        }
        return end;
      });
    },

    onLateChange: lateChanges.follow,

    whenIdle: () => takeTurn(async () => {}),

    refresh() {
      nextRefresh ??= takeTurn(() => {
        nextRefresh = undefined;
        isCartKnown = false;
        return getToKnowCart();
      });
      return nextRefresh;
    },
    whenKnown: () => takeTurn(getToKnowCart),
  };
}
