import { type Client, type CombinedError, createRequest, type DocumentInput } from '@urql/core';
import { AppState } from 'react-native';

import { noop } from '@/common/functions/functions';
import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import { CartDocument, type CartQuery } from '@/order-api/documents/Cart.generated';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, askInTime, askNetworkInTime, readCache } from '@/order-api/requests';
import type { EditLineItemInCartInput } from '@/order-api/schemaTypes.generated';

import { type Cart, type CartCheck, checkIfDifferent } from './cartChecks';
import { watchOverEdits } from './undoneEdits';

/** A change or a read can delay the next one by this time at most. */
const PATIENCE_MS = 8_000;

/** A change without an answer may still arrive within this time. The cart is read again after each pause. */
const LONGEST_DELAY_MS = 60_000;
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
  /** Tells from the cart whether the change has come about when there is no answer. */
  checkIfHappened?: CartCheck;
  /** Checks the cart before the change is sent. When it gives false, the change isn't sent. */
  checkIfWelcome?: (cart: Cart) => boolean;
  /** Gets the cart when the change comes about after it has ended as "unknown". */
  onHappenedLate?: (cart: Cart) => void;
}

export interface CartChangeEnd<Data> {
  /** "held-back" when `checkIfWelcome` gave false; "unknown" when the answer got lost, and the cart had to be read. */
  outcome: 'answered' | 'refused' | 'unknown' | 'held-back';
  /** Whether the cart has changed as asked: then the caller goes on as after a success, whatever the outcome. */
  happened: boolean;
  data?: Data;
  /** Why there is no answer. */
  error?: CombinedError;
  cart: Cart;
  before: Cart;
}

/** A mutation's answer: an object with one field, which has the mutation's name. */
type Answer = Record<string, { __typename: string } | null>;

interface CartQueue {
  run: <Data extends Answer>(change: CartChange) => Promise<CartChangeEnd<Data>>;
  /** Reads the cart again, as another window or phone may have changed it. */
  refresh: () => Promise<void>;
  /** Calls back when a change without an answer turns out to have changed the cart after all. */
  onLateChange: (listener: () => void) => () => void;
  /** Resolves when all changes that were requested so far are done. */
  whenIdle: () => Promise<void>;
  /** Resolves when the cart has been read since the app's start. Until then, the cache may have that of an earlier one. */
  whenKnown: () => Promise<void>;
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
  /** `doubts` counts the reasons to read the cart again; `settledDoubts` is the count at the last good answer. */
  let doubts = 0;
  let settledDoubts = -1;
  let failedReads = 0;
  let lastError: CombinedError | undefined;
  /** The last change, when it left no trace: it may still be on its way. */
  let lostChange:
    | { key: number; checkIfHappened: (cart: Cart) => boolean; onHappenedLate?: (cart: Cart) => void }
    | undefined;

  const isCartKnown = () => settledDoubts === doubts;
  const doubtCart = () => {
    doubts += 1;
  };
  const readCachedCart = async (): Promise<Cart> => (await readCache<CartQuery>(client, CartDocument))?.cart ?? null;

  function takeTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const turn = lastTurn.then(work);
    lastTurn = turn.catch(noop);
    return turn;
  }

  async function readCart(): Promise<void> {
    const settling = doubts;
    // At the start, one request can serve the screens, too. Later, theirs may be older than the doubt.
    const ask = settling > 1 ? askAnew : askNetworkInTime;
    const { error } = await ask<CartQuery>(client, CartDocument, { limitMs: PATIENCE_MS });
    if (checkIfUnanswered(error)) {
      failedReads += 1;
      lastError = error;
    } else {
      settledDoubts = settling;
    }
  }

  /** Reads a known cart again. An app that is being closed has no time for that, so it goes on with the known one. */
  async function renewCart(): Promise<void> {
    if (AppState.currentState === 'background') return;
    let stopListening = noop;
    const whenLeft = new Promise<'left'>((resolve) => {
      const subscription = AppState.addEventListener('change', (state) => {
        if (state === 'background') resolve('left');
      });
      stopListening = () => subscription.remove();
    });
    const read = async () => {
      await readCart();
      // A browser cuts off the read of a closing page just before it tells that the page is closing.
      if (!isCartKnown()) await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
    };
    doubtCart();
    const settling = doubts;
    if ((await Promise.race([whenLeft, read()])) === 'left') settledDoubts = settling;
    stopListening();
  }

  const whenKnown = () =>
    takeTurn(async () => {
      if (!isCartKnown()) await readCart();
    });

  const listeners = new Set<() => void>();
  const tellOfLateChange = () => {
    for (const tell of listeners) tell();
  };
  const edits = watchOverEdits((change) => void queue.run(change).then(tellOfLateChange));
  let watchEnd = 0;

  async function watchForLateChange(): Promise<void> {
    const isWatching = watchEnd > 0;
    watchEnd = Date.now() + LONGEST_DELAY_MS;
    if (isWatching) return;
    while (Date.now() < watchEnd) {
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      await takeTurn(async () => {
        const before = await readCachedCart();
        await readCart();
        const cart = await readCachedCart();
        edits.checkCart(cart);
        if (checkIfDifferent(cart, before)) tellOfLateChange();
        if (lostChange?.checkIfHappened(cart)) {
          watchEnd = 0;
          lostChange.onHappenedLate?.(cart);
        } else if (lostChange) {
          // It may come through before the guest tries again.
          doubtCart();
        }
      });
    }
    watchEnd = 0;
    edits.forget();
  }

  // The app was closed, or its page loaded anew, while a change was under way. That change may still arrive.
  const sentAt = Number(getStoredText(customerNotes.cartChange));
  if (Math.abs(Date.now() - sentAt) < LONGEST_DELAY_MS) watchForLateChange();

  const queue: CartQueue = {
    run<Data extends Answer>(change: CartChange) {
      const { document, variables, checkIfHappened = checkIfDifferent, checkIfWelcome, onHappenedLate } = change;
      const failedBefore = failedReads;
      return takeTurn(async (): Promise<CartChangeEnd<Data>> => {
        if (typeof variables === 'function' && isCartKnown()) await renewCart();
        // A change that has waited for a failed read has waited long enough.
        if (!isCartKnown() && failedReads === failedBefore) await readCart();
        const before = await readCachedCart();
        const unchanged = { happened: false, cart: before, before };
        if (!isCartKnown()) return { ...unchanged, outcome: 'unknown', error: lastError };

        const edit = typeof variables === 'function' ? variables(before) : undefined;
        const request = createRequest<Data, object>(document, edit ?? variables);
        const lost = lostChange;
        lostChange = undefined;
        // The guest tries the last change again. But it has come late, so it isn't sent twice.
        if (lost?.key === request.key && lost.checkIfHappened(before)) {
          return { ...unchanged, outcome: 'unknown', happened: true };
        }
        if (checkIfWelcome && !checkIfWelcome(before)) return { ...unchanged, outcome: 'held-back' };

        const mutation = client.createRequestOperation('mutation', request);
        setStoredText(customerNotes.cartChange, String(Date.now()));
        const { data, error } = await askInTime(client, mutation, PATIENCE_MS);
        const result = Object.values(data ?? {})[0];
        if (result) {
          removeStoredText(customerNotes.cartChange);
          const happened = result.__typename.endsWith('Success');
          const cart = await readCachedCart();
          if (happened) edits.addDone(change, edit?.input, before, cart);
          return { outcome: happened ? 'answered' : 'refused', happened, data, cart, before };
        }

        doubtCart();
        await readCart();
        const cart = await readCachedCart();
        const happened = isCartKnown() && checkIfHappened(cart, before);
        if (happened) {
          edits.addDone(change, edit?.input, before, cart);
        } else {
          if (edit) edits.addLost(edit.input);
          doubtCart();
          lostChange = { key: request.key, checkIfHappened: (now) => checkIfHappened(now, before), onHappenedLate };
          watchForLateChange();
        }
        return { outcome: 'unknown', happened, error, cart, before };
      });
    },

    onLateChange(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    whenIdle: () => takeTurn(async () => {}),

    refresh() {
      doubtCart();
      return whenKnown();
    },
    whenKnown,
  };
  return queue;
}
