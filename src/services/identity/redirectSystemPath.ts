import { isProviderResponse } from './isProviderResponse';

interface SystemPath {
  path: string;
  /** Whether the address has started the app. */
  initial: boolean;
}

/** Keeps the router from following the provider's response to a running app, where the sign-in waits for it itself. */
export function redirectSystemPath({ path, initial }: SystemPath): string {
  return !initial && isProviderResponse(path) ? '' : path;
}
