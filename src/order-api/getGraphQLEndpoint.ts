import { checkIfInLocalDevelopmentMode } from '@/common/settings/checkIfInLocalDevelopmentMode';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { getLocalDevelopmentHost } from '@/common/settings/getLocalDevelopmentHost';

/**
 * A phone that runs the app from a developer's machine can't reach that machine as "localhost": there the host of
 * the development server takes its place.
 */
export function getGraphQLEndpoint(): string {
  const endpoint = getEnvVars().GRAPHQL_ENDPOINT ?? '';
  if (!endpoint.includes('localhost') || !checkIfInLocalDevelopmentMode()) return endpoint;
  return endpoint.replace('localhost', getLocalDevelopmentHost());
}
