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
 * When an answer changes, the cache repeats its queries with `cache-first`. A query that was limited to the cache must
 * stay so: sent by a guest, "who is signed in" would end in a log-out.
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

/** Failed answers lack fields on purpose, and a missing entry in the cache is normal. These aren't logged. */
function logWarning(severity: 'debug' | 'warn' | 'error', message: string): void {
  if (severity !== 'debug' && !message.startsWith('Invalid undefined')) log[severity](message);
}

/**
 * Caches every record from the API, and stores a copy on the device. The library's own offline exchange isn't used,
 * because it hides a failed read behind an empty answer, and its queue would send mutations by itself.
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

/** Two exchanges around the cache. They hold everything back until it has loaded its copy from the device. */
function awaitStoredAnswers(stored: Promise<void>): { aboveCache: Exchange; belowCache: Exchange } {
  let isReady = false;
  const ready = stored.then(() => {
    isReady = true;
  });
  const hold = <Item>(item: Item) => (isReady ? item : ready.then(() => item));

  return {
    /** Queries wait for the stored copy, so that a screen first shows what is known. */
    aboveCache: mapExchange({
      onOperation(operation) {
        const readsCache = operation.kind === 'query' && operation.context.requestPolicy !== 'network-only';
        return readsCache ? hold(operation) : operation;
      },
    }),
    /** Otherwise the copy would bring back what a faster answer has removed, such as a signed-out customer. */
    belowCache: mapExchange({ onResult: hold }),
  };
}

function text(value: unknown): string | null {
  return value == null ? null : String(value);
}

/** Records that have no meaning outside the record that holds them, even if some have an `id`. */
const embeddedTypes = ['DeliveryOrderDetail', 'LedgerItem', 'LocationSearchResult', 'Menu'];

const typesWithoutId = [...fieldsByType].flatMap(([type, fields]) => (fields.includes('id') ? [] : [type]));

/** How the cache identifies records of types without a unique `id`. Answers with the same key are merged. */
export const keys: KeyingConfig = {
  ...Object.fromEntries([...embeddedTypes, ...typesWithoutId].map((type) => [type, () => null])),
  Asset: ({ url }) => text(url),
  CanCancel: ({ orderId }) => text(orderId),
  GiftCardBalance: ({ customerId }) => text(customerId),
  LoyaltyProfile: ({ customerId }) => text(customerId),
  Product: ({ restaurantId, id }) => (restaurantId && id ? `${restaurantId}:${id}` : text(id)),
  // An answer without the slug would create a second record, and its orders would no longer belong to the first.
  Restaurant: ({ slug, id }) => text(slug ?? id),
  Session: ({ csrf }) => text(csrf),
};

function readText(cache: Cache, entity: Entity, field: string): string | undefined {
  const value = cache.resolve(entity, field);
  return typeof value === 'string' ? value : undefined;
}

/**
 * A status from the device's storage may be outdated, so the order's time decides. A status that the API has sent since
 * the app started is used as it is: on a device in another time zone, a new order would look like an old one.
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
        /** A query may ask for the order after its status, or not at all, so its times are read from the cache. */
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
 * Surrounds the cache. A failed query returns the known data with its error. When the device is online again, or the
 * guest back after a long time, all queries on the screen are repeated, since the data may have changed. When the guest
 * returns sooner, only failed queries are, as a server doesn't report that it is back. A mutation is never repeated.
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
      askAll: () => [...onScreen.values()].forEach(askAgain),
      askFailed: () => [...onScreen.values()].filter(({ key }) => failures.has(key)).forEach(askAgain),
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

    // When a part of an answer changes, the cache returns all of it again, but without its error. This adds that.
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
      // The cache stays silent about a query that was sent a moment ago and has no data. This returns its failure, as
      // the caller would otherwise wait for ever.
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
        // The client ignores a repeated question until it has passed on this answer.
        Promise.resolve().then(() => input.client.reexecuteOperation(question));
        return { ...result, stale: true };
      },
    });
    return composeExchanges([toScreen, cache, fromNetwork])(input);
  };
}

let subscriptions: { remove: () => void }[] = [];
let lastNetwork: string | undefined;
let leftAt: number | undefined;

/** After this time, a menu may have other dishes and prices. */
const LONG_ABSENCE_MS = 15 * 60_000;

/**
 * Tells the current cache when the guest is back in the app, and when the data may have changed: after a long absence, or
 * while the device was offline. Earlier caches hear nothing.
 */
function listenForReturns({ askFailed, askAll }: Record<'askFailed' | 'askAll', () => void>): void {
  for (const subscription of subscriptions) subscription.remove();
  subscriptions = [
    // Phones also report each change of the signal's strength, so only a change of the network counts.
    addNetworkStateListener(({ isInternetReachable, type = 'UNKNOWN' }) => {
      const network = isInternetReachable ? type : undefined;
      if (network && network !== lastNetwork) askAll();
      lastNetwork = network;
    }),
    AppState.addEventListener('change', (state) => {
      if (state !== 'active') {
        leftAt ??= Date.now();
        return;
      }
      const isLate = leftAt !== undefined && Date.now() - leftAt >= LONG_ABSENCE_MS;
      leftAt = undefined;
      if (isLate) askAll();
      else askFailed();
    }),
  ];
}

/**
 * Removes the fields that the API couldn't read from a failed answer. For a missing field, the cache keeps its known
 * value; a null would replace that.
 */
function keepKnownFields({ data, error }: OperationResult): Record<string, unknown> {
  for (const { path = [] } of error?.graphQLErrors ?? []) {
    let holder = data;
    for (const step of path) {
      const value = holder?.[step];
      if (value == null) {
        // A null in a list stays, since removing it would lose the list's valid entries, too.
        if (holder && typeof step === 'string') delete holder[step];
        break;
      }
      holder = value;
    }
  }
  return data ?? {};
}

/** Tells errors of single fields, beside a usable answer, from those that leave no new data. */
function classifyError(error: CombinedError, data: Record<string, unknown>): CombinedError {
  const { networkError, graphQLErrors, response } = error;
  const hasAnswer = !networkError && graphQLErrors.every(({ path: [field = ''] = [] }) => data[field] != null);
  return hasAnswer ? new FieldError({ graphQLErrors: [...graphQLErrors], response }) : error;
}
