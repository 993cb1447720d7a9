import { type Exchange, makeOperation, mapExchange } from '@urql/core';

/**
 * When the answer to a query changes, the cache repeats the query as `cache-first`. One that was to read the cache
 * only must stay with it: asked as a guest, "who is signed in" would end in a log-out.
 */
export const keepOffNetworkExchange: Exchange = mapExchange({
  onOperation(operation) {
    const { context } = operation;
    if (context.requestPolicy !== 'cache-only' && !('isKeptOffNetwork' in context)) return operation;
    const kept = { ...context, requestPolicy: 'cache-only' as const, isKeptOffNetwork: true };
    return makeOperation(operation.kind, operation, kept);
  },
});
