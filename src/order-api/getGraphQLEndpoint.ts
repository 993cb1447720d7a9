import { checkIfInLocalDevelopmentMode, getLocalDevelopmentHost } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';

const SANDBOX_ENDPOINT = 'http://localhost:4001/graphql';

/**
 * The order API's address. On a phone that runs the app from a developer's machine, "localhost" is the phone itself, so
 * the address of that machine replaces it.
 */
export function getGraphQLEndpoint(): string {
  const endpoint = getEnvVars().GRAPHQL_ENDPOINT || SANDBOX_ENDPOINT;
  if (!endpoint.includes('localhost') || !checkIfInLocalDevelopmentMode()) return endpoint;
  const port = /localhost:(\d+)/.exec(endpoint)?.[1] ?? '4001';
  return `http://${getLocalDevelopmentHost()}:${port}/graphql`;
}
