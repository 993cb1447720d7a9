import {
  composeExchanges,
  type Exchange,
  makeOperation,
  mapExchange,
  type Operation,
  type OperationResult,
} from '@urql/core';

import { keepKnownFields } from './keepKnownFields';
import { onReconnect } from './onReconnect';

/**
 * Around the cache: a query that fails shows what is known, with its error. What is on screen is asked again when the
 * device is back online, since anything may have changed meanwhile. A mutation is never repeated.
 */
export function rememberFailedReads(cache: Exchange): Exchange {
  return (input) => {
    const failures = new Map<number, OperationResult>();
    const onScreen = new Map<number, Operation>();

    onReconnect(() => {
      for (const operation of onScreen.values()) {
        const context = { ...operation.context, requestPolicy: 'network-only' as const };
        input.client.reexecuteOperation(makeOperation(operation.kind, operation, context));
      }
    });

    const fromNetwork = mapExchange({
      onResult(result) {
        const { operation, error } = result;
        if (operation.kind !== 'query') return result;
        if (!error) {
          failures.delete(operation.key);
          return result;
        }
        failures.set(operation.key, result);
        return { ...result, data: keepKnownFields(result) };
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
        const hasGaps = result.operation.context.meta?.cacheOutcome === 'partial' && !result.stale;
        const failure = hasGaps ? failures.get(result.operation.key) : undefined;
        return failure ? { ...result, error: failure.error } : result;
      },
    });

    return composeExchanges([toScreen, cache, fromNetwork])(input);
  };
}
