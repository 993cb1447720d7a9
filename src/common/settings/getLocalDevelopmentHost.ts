import { getBundleOrigin } from 'expo/internal/bundle-origin';

/**
 * The machine that serves the bundle in development, without its port; empty when there is none. A phone's own build
 * carries its configuration with it, so only the address of the bundle tells.
 */
export function getLocalDevelopmentHost(): string {
  const origin = __DEV__ ? getBundleOrigin() : null;
  return origin ? new URL(origin).hostname : '';
}
