import { type Client, type CombinedError, createRequest, type DocumentInput } from '@urql/core';
import { AppState } from 'react-native';

import { noop } from '@/common/functions/functions';
import { CartDocument, type CartQuery } from '@/order-api/documents/Cart.generated';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, askInTime, askNetworkInTime, readCache } from '@/order-api/requests';

import { type Bag, type BagCheck, checkIfDifferent } from './bagChecks';

/** A change or a read can delay the next one by this time at most. */
const PATIENCE_MS = 8_000;

/** A change without an answer may still arrive within this time. The bag is read again after each pause. */
const LONGEST_DELAY_MS = 60_000;
const PAUSE_MS = 5_000;

export interface BagChange {
  /** The mutation. It is sent once at most. */
  document: DocumentInput;
  /** A function makes them of the bag, which is read anew for it: another window may have changed the same dish. */
  variables: object | ((bag: Bag) => object);
  /** Tells from the bag whether the change has come about when there is no answer. */
  checkIfHappened?: BagCheck;
  /** Checks the bag before the change is sent. When it gives false, the change isn't sent. */
  checkIfWelcome?: (bag: Bag) => boolean;
  /** Gets the bag when the change comes about after it has ended as "unknown". */
  onHappenedLate?: (bag: Bag) => void;
}

export interface BagChangeEnd<Data> {
  /** "held-back" when `checkIfWelcome` gave false; "unknown" when the answer got lost, and the bag had to be read. */
  outcome: 'answered' | 'refused' | 'unknown' | 'held-back';
  /** Whether the bag has changed as asked: then the caller goes on as after a success, whatever the outcome. */
  happened: boolean;
  data?: Data;
  /** Why there is no answer. */
  error?: CombinedError;
  bag: Bag;
  before: Bag;
}

/** A mutation's answer: an object with one field, which has the mutation's name. */
type Answer = Record<string, { __typename: string } | null>;

interface BagQueue {
  run: <Data extends Answer>(change: BagChange) => Promise<BagChangeEnd<Data>>;
  /** Reads the bag again, as another window or phone may have changed it. */
  refresh: () => Promise<void>;
  /** Calls back when a change without an answer turns out to have changed the bag after all. */
  onLateChange: (listener: () => void) => () => void;
  /** Resolves when all changes that were requested so far are done. */
  whenIdle: () => Promise<void>;
}

const queues = new WeakMap<Client, BagQueue>();

/** The one queue for all changes of the bag. Each answer is the whole bag, so an old one must not replace a newer. */
export function getBagQueue(client: Client): BagQueue {
  const queue = queues.get(client) ?? createBagQueue(client);
  queues.set(client, queue);
  return queue;
}

function createBagQueue(client: Client): BagQueue {
  let lastTurn: Promise<unknown> = Promise.resolve();
  /** `doubts` counts the reasons to read the bag again; `settledDoubts` is the count at the last good answer. */
  let doubts = 0;
  let settledDoubts = -1;
  let failedReads = 0;
  let lastError: CombinedError | undefined;
  /** The last change, when it left no trace: it may still be on its way. */
  let lostChange:
    | { key: number; checkIfHappened: (bag: Bag) => boolean; onHappenedLate?: (bag: Bag) => void }
    | undefined;

  const isBagKnown = () => settledDoubts === doubts;
  const doubtBag = () => {
    doubts += 1;
  };
  const readCachedBag = async (): Promise<Bag> => (await readCache<CartQuery>(client, CartDocument))?.cart ?? null;

  function takeTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const turn = lastTurn.then(work);
    lastTurn = turn.catch(noop);
    return turn;
  }

  async function readBag(): Promise<void> {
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

  const listeners = new Set<() => void>();
  let watchEnd = 0;

  async function watchForLateChange(): Promise<void> {
    const isWatching = watchEnd > 0;
    watchEnd = Date.now() + LONGEST_DELAY_MS;
    if (isWatching) return;
    while (Date.now() < watchEnd) {
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      await takeTurn(async () => {
        const before = await readCachedBag();
        await readBag();
        const bag = await readCachedBag();
        if (checkIfDifferent(bag, before)) for (const tell of listeners) tell();
        if (lostChange?.checkIfHappened(bag)) {
          watchEnd = 0;
          lostChange.onHappenedLate?.(bag);
        } else if (lostChange) {
          // It may come through before the guest tries again.
          doubtBag();
        }
      });
    }
    watchEnd = 0;
  }

  return {
    run<Data extends Answer>({
      document,
      variables,
      checkIfHappened = checkIfDifferent,
      checkIfWelcome,
      onHappenedLate,
    }: BagChange) {
      const failedBefore = failedReads;
      return takeTurn(async (): Promise<BagChangeEnd<Data>> => {
        // A page that is being closed still sends the change, but would get no answer to a read before it.
        if (typeof variables === 'function' && AppState.currentState !== 'background') doubtBag();
        // Who has waited while a read failed has waited long enough.
        if (!isBagKnown() && failedReads === failedBefore) await readBag();
        const before = await readCachedBag();
        const unchanged = { happened: false, bag: before, before };
        if (!isBagKnown()) return { ...unchanged, outcome: 'unknown', error: lastError };

        const request = createRequest<Data, object>(
          document,
          typeof variables === 'function' ? variables(before) : variables,
        );
        const lost = lostChange;
        lostChange = undefined;
        // The guest was told that this change failed, and tries again. But it has come late, so it isn't sent twice.
        if (lost?.key === request.key && lost.checkIfHappened(before)) {
          return { ...unchanged, outcome: 'unknown', happened: true };
        }
        if (checkIfWelcome && !checkIfWelcome(before)) return { ...unchanged, outcome: 'held-back' };

        const mutation = client.createRequestOperation('mutation', request);
        const { data, error } = await askInTime(client, mutation, PATIENCE_MS);
        const result = Object.values(data ?? {})[0];
        if (result) {
          const happened = result.__typename.endsWith('Success');
          return { outcome: happened ? 'answered' : 'refused', happened, data, bag: await readCachedBag(), before };
        }

        doubtBag();
        await readBag();
        const bag = await readCachedBag();
        const happened = isBagKnown() && checkIfHappened(bag, before);
        if (!happened) {
          doubtBag();
          lostChange = { key: request.key, checkIfHappened: (now) => checkIfHappened(now, before), onHappenedLate };
          watchForLateChange();
        }
        return { outcome: 'unknown', happened, error, bag, before };
      });
    },

    onLateChange(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    whenIdle: () => takeTurn(async () => {}),

    refresh() {
      doubtBag();
      return takeTurn(async () => {
        if (!isBagKnown()) await readBag();
      });
    },
  };
}
