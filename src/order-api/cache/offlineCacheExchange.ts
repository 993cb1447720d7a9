import { composeExchanges, type Exchange } from '@urql/core';
import { cacheExchange } from '@urql/exchange-graphcache';

import { logger } from '@/common/logger/logger';

import schema from '../schemaDocument.generated';
import { awaitStoredAnswers } from './awaitStoredAnswers';
import { keepOffNetworkExchange } from './keepOffNetworkExchange';
import { keys } from './keys';
import { rememberFailedReads } from './rememberFailedReads';
import { resolvers } from './resolvers';
import { openOfflineStorage } from './storage/offlineStorage';
import { updates } from './updates';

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
  const cache = cacheExchange({ schema, keys, resolvers, updates, storage, logger: logWarning });
  const { aboveCache, belowCache } = awaitStoredAnswers(stored);
  return composeExchanges([aboveCache, keepOffNetworkExchange, rememberFailedReads(cache), belowCache])(input);
};
