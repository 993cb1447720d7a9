import { checkIfInLocalDevelopmentMode, getLocalDevelopmentHost } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';

const SANDBOX_ENDPOINT = 'http://localhost:4001/graphql';

/**
 * A phone that runs the app from a developer's machine can't reach that machine as "localhost": there the host of
 * the development server takes its place.
 */
export function getGraphQLEndpoint(): string {
  const endpoint = getEnvVars().GRAPHQL_ENDPOINT || SANDBOX_ENDPOINT;
  if (!endpoint.includes('localhost') || !checkIfInLocalDevelopmentMode()) return endpoint;
  const port = /localhost:(\d+)/.exec(endpoint)?.[1] ?? '4001';
  return `http://${getLocalDevelopmentHost()}:${port}/graphql`;
}
