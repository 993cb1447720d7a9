import { checkIfInternalUrl } from './checkIfInternalUrl';

/** The path if it leads somewhere in the app, else home. */
export function getInAppPath(path: string | undefined): string {
  return path && checkIfInternalUrl(path) ? path : '/';
}
