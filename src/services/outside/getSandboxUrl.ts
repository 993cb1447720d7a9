import { checkIfInLocalDevelopmentMode, getLocalDevelopmentHost } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';

/** An address of the sandbox, which stands beside its order API and plays the services that have no key. */
export function getSandboxUrl(path: string): URL {
  const url = new URL(path, getEnvVars().GRAPHQL_ENDPOINT || 'http://localhost:4001');
  // A phone can't reach the developer's machine as "localhost".
  if (url.hostname === 'localhost' && checkIfInLocalDevelopmentMode()) url.hostname = getLocalDevelopmentHost();
  return url;
}
