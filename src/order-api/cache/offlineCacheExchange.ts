import {
  type CombinedError,
  composeExchanges,
  type Exchange,
  makeOperation,
  mapExchange,
  type Operation,
  type OperationResult,
} from '@urql/core';
import {
  type Cache,
  cacheExchange,
  type Entity,
  type KeyingConfig,
  type ResolverConfig,
  type UpdatesConfig,
} from '@urql/exchange-graphcache';
import { addNetworkStateListener } from 'expo-network';
import { AppState } from 'react-native';
import { filter, makeSubject, map, merge, pipe } from 'wonka';

import { logger } from '@/common/logger/logger';

import { FieldError } from '../errors/errorChecks';
import { overwriteOrderStatus } from '../order-status/orderStatus';
import type { OrderStatus } from '../schemaTypes.generated';
import { fieldsByType, schema } from './schema';
import { openOfflineStorage } from './storage/offlineStorage';
import { updates } from './updates';

/**
 * When the answer to a query changes, the cache repeats the query as `cache-first`. One that was to read the cache
 * only must stay with it: asked as a guest, "who is signed in" would end in a log-out.
 */
const keepOffNetworkExchange: Exchange = mapExchange({
  onOperation(operation) {
    const { context } = operation;
    if (context.requestPolicy !== 'cache-only' && !('isKeptOffNetwork' in context)) return operation;
    const kept = { ...context, requestPolicy: 'cache-only' as const, isKeptOffNetwork: true };
    return makeOperation(operation.kind, operation, kept);
  },
});

const log = logger.extend('API_CLIENT');

/** A failed answer leaves fields out on purpose, and what the cache misses is no news. */
function logWarning(severity: 'debug' | 'warn' | 'error', message: string): void {
  if (severity !== 'debug' && !message.startsWith('Invalid undefined')) log[severity](message);
}

/**
 * Keeps every record that the API has told, and a copy of them on the device. The library's own offline exchange
 * isn't used: it hides a failed read behind an empty answer, and its queue would send mutations by itself.
 */
export const offlineCacheExchange: Exchange = (input) => {
  let onStored = () => {};
  const stored = new Promise<void>((resolve) => {
    onStored = resolve;
  });
  const storage = openOfflineStorage(onStored);
  const orderStatuses = judgeOrderStatuses();
  const cache = cacheExchange({
    schema,
    keys,
    resolvers: orderStatuses.resolvers,
    updates: { ...updates, ...orderStatuses.updates },
    storage,
    logger: logWarning,
  });
  const { aboveCache, belowCache } = awaitStoredAnswers(stored);
  return composeExchanges([
    aboveCache,
    keepOffNetworkExchange,
    rememberFailedReads(preferNewerAnswers(cache)),
    belowCache,
  ])(input);
};

/** Two exchanges around the cache: they hold back what would come to it before its copy from the device. */
function awaitStoredAnswers(stored: Promise<void>): { aboveCache: Exchange; belowCache: Exchange } {
  let isReady = false;
  const ready = stored.then(() => {
    isReady = true;
  });
  const hold = <Item>(item: Item) => (isReady ? item : ready.then(() => item));

  return {
    /** A screen shows what it knew before it asks. */
    aboveCache: mapExchange({
      onOperation(operation) {
        const readsCache = operation.kind === 'query' && operation.context.requestPolicy !== 'network-only';
        return readsCache ? hold(operation) : operation;
      },
    }),
    /** The copy would bring back what a quicker answer, such as that nobody is signed in, has made the cache forget. */
    belowCache: mapExchange({ onResult: hold }),
  };
}

function text(value: unknown): string | null {
  return value == null ? null : String(value);
}

/** Records that say nothing outside the record that holds them, whatever `id` some of them have. */
const embeddedTypes = ['DeliveryOrderDetail', 'LedgerItem', 'LocationSearchResult', 'Menu'];

const typesWithoutId = [...fieldsByType].flatMap(([type, fields]) => (fields.includes('id') ? [] : [type]));

/** How the cache tells records of one type apart, where it isn't by `id`: answers with the same key are merged. */
export const keys: KeyingConfig = {
  ...Object.fromEntries([...embeddedTypes, ...typesWithoutId].map((type) => [type, () => null])),
  Asset: ({ url }) => text(url),
  CanCancel: ({ orderId }) => text(orderId),
  GiftCardBalance: ({ customerId }) => text(customerId),
  LoyaltyProfile: ({ customerId }) => text(customerId),
  Product: ({ restaurantId, id }) => (restaurantId && id ? `${restaurantId}:${id}` : text(id)),
  // An answer without the slug makes a second record, and takes the orders that it names away from the first.
  Restaurant: ({ slug, id }) => text(slug ?? id),
  Session: ({ csrf }) => text(csrf),
};

function readText(cache: Cache, entity: Entity, field: string): string | undefined {
  const value = cache.resolve(entity, field);
  return typeof value === 'string' ? value : undefined;
}

/**
 * A status from the device's storage may have grown old, and is judged by the order's time. What the API has told since
 * the app started is believed: a device in another time zone would take a new order for an old one.
 */
function judgeOrderStatuses(): { resolvers: ResolverConfig; updates: UpdatesConfig } {
  const toldSinceStart = new Set<string>();
  return {
    updates: {
      OrderStatus: {
        flattenedOrderStatus(_parent, _args, _cache, { parentKey }) {
          toldSinceStart.add(parentKey);
        },
      },
    },
    resolvers: {
      OrderStatus: {
        /** Queries ask for the order after its status, or not at all: its times are looked up in the cache. */
        flattenedOrderStatus(status: Pick<OrderStatus, 'flattenedOrderStatus'>, _, cache, { parentKey }) {
          const { flattenedOrderStatus } = status;
          if (toldSinceStart.has(parentKey)) return flattenedOrderStatus;
          const order = readText(cache, parentKey, 'order');
          const deliveryOrderDetail = readText(cache, order, 'deliveryOrderDetail');
          return overwriteOrderStatus({
            flattenedOrderStatus,
            order: {
              wantedTime: readText(cache, order, 'wantedTime'),
              deliveryOrderDetail: {
                estimatedDeliveryTime: readText(cache, deliveryOrderDetail, 'estimatedDeliveryTime'),
              },
            },
          });
        },
      },
    },
  };
}

/**
 * Around the cache: a query that fails shows what is known, with its error. What is on screen is asked again when the
 * device is back online, since anything may have changed meanwhile, and what failed also when the guest comes back to
 * the app: a server that was out of reach sends no word. A mutation is never repeated.
 */
function rememberFailedReads(cache: Exchange): Exchange {
  return (input) => {
    const failures = new Map<number, OperationResult>();
    const onScreen = new Map<number, Operation>();
    const answered = new Set<number>();

    const askAgain = (operation: Operation) => {
      const context = { ...operation.context, requestPolicy: 'network-only' as const };
      input.client.reexecuteOperation(makeOperation(operation.kind, operation, context));
    };
    listenForReturns({
      onReconnect: () => [...onScreen.values()].forEach(askAgain),
      onVisible: () => [...onScreen.values()].filter(({ key }) => failures.has(key)).forEach(askAgain),
    });

    const fromNetwork = mapExchange({
      onOperation({ key }) {
        answered.add(key);
        failures.delete(key);
      },
      onResult(result) {
        const { operation } = result;
        if (operation.kind !== 'query') return result;
        if (!result.error) {
          failures.delete(operation.key);
          return result;
        }
        const data = keepKnownFields(result);
        const failure = { ...result, data, error: classifyError(result.error, data) };
        failures.set(operation.key, failure);
        return failure;
      },
    });

    // Whenever something of an answer changes, the cache gives the whole again, gaps included, but not its error.
    const toScreen = mapExchange({
      onOperation(operation) {
        if (operation.kind === 'teardown') onScreen.delete(operation.key);
        if (operation.kind !== 'query' || operation.context.requestPolicy === 'cache-only') return;
        onScreen.set(operation.key, operation);
      },
      onResult(result) {
        answered.add(result.operation.key);
        const hasGaps = result.operation.context.meta?.cacheOutcome !== 'hit' && !result.stale;
        const failure = hasGaps ? failures.get(result.operation.key) : undefined;
        return failure ? { ...result, error: failure.error } : result;
      },
    });

    const connect = composeExchanges([toScreen, cache, fromNetwork])(input);
    return (operations) => {
      const { source, next } = makeSubject<Operation>();
      // The cache passes a query over in silence that it knows nothing of and that has just been asked: whoever waits
      // for it would wait for ever.
      const unanswered = pipe(
        operations,
        map((operation) => {
          answered.delete(operation.key);
          next(operation);
          const failure = answered.has(operation.key) ? undefined : failures.get(operation.key);
          return failure && { ...failure, operation, data: null };
        }),
        filter((result) => result !== undefined),
      );
      return merge([connect(source), unanswered]);
    };
  };
}

/**
 * Around the cache: while an older question is open, the cache shows a late answer as it came, even if it knows a newer
 * one by then. The late question is therefore put to it once more.
 */
function preferNewerAnswers(cache: Exchange): Exchange {
  return (input) => {
    let moment = 0;
    let newestAnswered = 0;
    /** When each question was asked, the oldest first. */
    const open = new Map<number, number>();
    const late = new Set<number>();

    const fromNetwork = mapExchange({
      onOperation({ kind, key }) {
        moment += 1;
        open.delete(key);
        if (kind === 'query') open.set(key, moment);
      },
      onResult({ operation: { key }, error }) {
        moment += 1;
        // The answer to a mutation tells how things stand now.
        const asked = open.get(key) ?? moment;
        open.delete(key);
        const [oldest = moment] = open.values();
        if (!error && oldest < asked && asked < newestAnswered) late.add(key);
        newestAnswered = Math.max(newestAnswered, asked);
      },
    });
    const toScreen = mapExchange({
      onResult(result) {
        const { kind, key, context } = result.operation;
        if (!late.delete(key)) return result;
        const question = makeOperation(kind, result.operation, { ...context, requestPolicy: 'cache-first' });
        input.client.reexecuteOperation(question);
        return { ...result, stale: true };
      },
    });
    return composeExchanges([toScreen, cache, fromNetwork])(input);
  };
}

let subscriptions: { remove: () => void }[] = [];
let lastNetwork: string | undefined;

/** Tells the cache in use that the device is online again, or the app before the guest. The last cache hears no more. */
function listenForReturns({ onReconnect, onVisible }: Record<'onReconnect' | 'onVisible', () => void>): void {
  for (const subscription of subscriptions) subscription.remove();
  subscriptions = [
    // Phones also tell of each change in the signal's strength.
    addNetworkStateListener(({ isInternetReachable, type = 'UNKNOWN' }) => {
      const network = isInternetReachable ? type : undefined;
      if (network && network !== lastNetwork) onReconnect();
      lastNetwork = network;
    }),
    AppState.addEventListener('change', (state) => {
      if (state === 'active') onVisible();
    }),
  ];
}

/**
 * Leaves out of a failed answer what the API could not read. The cache keeps what it knows of a missing field, and
 * answers with that; a null would replace it.
 */
function keepKnownFields({ data, error }: OperationResult): Record<string, unknown> {
  for (const { path = [] } of error?.graphQLErrors ?? []) {
    let holder = data;
    for (const step of path) {
      const value = holder?.[step];
      if (value == null) {
        // A gap in a list stays: without it, the good entries would be lost as well.
        if (holder && typeof step === 'string') delete holder[step];
        break;
      }
      holder = value;
    }
  }
  return data ?? {};
}

/** Tells an error that only concerns fields inside what came from one that leaves nothing new to show. */
function classifyError(error: CombinedError, data: Record<string, unknown>): CombinedError {
  const { networkError, graphQLErrors, response } = error;
  const hasAnswer = !networkError && graphQLErrors.every(({ path: [field = ''] = [] }) => data[field] != null);
  return hasAnswer ? new FieldError({ graphQLErrors: [...graphQLErrors], response }) : error;
}
