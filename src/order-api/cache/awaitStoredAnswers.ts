import { type Exchange, mapExchange } from '@urql/core';

/** A device that can't read its copy any faster has none. */
const PATIENCE_MS = 1000;

/** Holds queries back until the cache has its copy from the device: a screen shows what it knew before it asks. */
export function awaitStoredAnswers(stored: Promise<void>): Exchange {
  let isReady = false;
  const ready = Promise.race([stored, new Promise((resolve) => setTimeout(resolve, PATIENCE_MS))]).then(() => {
    isReady = true;
  });
  return mapExchange({
    onOperation(operation) {
      const readsCache = operation.kind === 'query' && operation.context.requestPolicy !== 'network-only';
      return isReady || !readsCache ? operation : ready.then(() => operation);
    },
  });
}
