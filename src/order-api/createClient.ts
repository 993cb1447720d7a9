/*
 * Builds a urql client for the order API. An operation passes the exchanges from left to right,
 * and its result comes back the other way. So `authExchange` has its turn right before the request
 * is sent, and errors are tracked before a result reaches the cache. Each call makes a separate
 * client.
 */
import { Client, fetchExchange } from '@urql/core';

import { logger } from '@/common/logger/logger';

import { offlineCacheExchange } from './cache/offlineCacheExchange';
import { authExchange } from './credentials/authExchange';
import type { ApiHandlers } from './errors/ApiHandlers';
import { errorTrackingExchange } from './errors/errorTrackingExchange';
import { getFetchOptions } from './getFetchOptions';
import { getGraphQLEndpoint } from './getGraphQLEndpoint';
import { timeLimitExchange } from './requests';

const log = logger.extend('API_CLIENT');

/** Requests that the cache answers go no further: they need no credentials, and can't cause a log-out. */
export function createClient(handlers: ApiHandlers): Client {
  log.debug('Creating a client');
  return new Client({
    url: getGraphQLEndpoint(),
    exchanges: [offlineCacheExchange, errorTrackingExchange(handlers), timeLimitExchange, authExchange, fetchExchange],
    fetchOptions: getFetchOptions(),
    preferGetMethod: false,
  });
}
