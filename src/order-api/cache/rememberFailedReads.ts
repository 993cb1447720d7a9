import { composeExchanges, type Exchange, makeOperation, mapExchange, type OperationResult } from '@urql/core';

import { checkIfOutOfReach } from '../errors/checkIfOutOfReach';
import { keepKnownFields } from './keepKnownFields';
import { onReconnect } from './onReconnect';

/**
 * Around the cache: a query that fails shows what is known, with its error, and is asked again when the device is
 * back online. A mutation is never repeated.
 */
export function rememberFailedReads(cache: Exchange): Exchange {
  return (input) => {
    const failures = new Map<number, OperationResult>();

    onReconnect(() => {
      for (const { operation, error } of failures.values()) {
        if (!checkIfOutOfReach(error)) continue;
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
      onResult(result) {
        const hasGaps = result.operation.context.meta?.cacheOutcome === 'partial' && !result.stale;
        const failure = hasGaps ? failures.get(result.operation.key) : undefined;
        return failure ? { ...result, error: failure.error } : result;
      },
    });

    return composeExchanges([toScreen, cache, fromNetwork])(input);
  };
}
