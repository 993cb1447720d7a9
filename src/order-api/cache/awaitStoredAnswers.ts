import { type Exchange, mapExchange } from '@urql/core';

/** Two exchanges around the cache: they hold back what would come to it before its copy from the device. */
export function awaitStoredAnswers(stored: Promise<void>): { aboveCache: Exchange; belowCache: Exchange } {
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
