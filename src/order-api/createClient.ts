import { Client, fetchExchange } from '@urql/core';

import { getGraphQLEndpoint } from './getGraphQLEndpoint';

export function createClient(): Client {
  return new Client({ url: getGraphQLEndpoint(), exchanges: [fetchExchange], preferGetMethod: false });
}
