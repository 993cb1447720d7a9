import { getLocalDevelopmentHost } from './getLocalDevelopmentHost';

/** Whether the bundle came from a developer's machine that serves it in development mode. */
export function checkIfInLocalDevelopmentMode(): boolean {
  return getLocalDevelopmentHost() !== '';
}
