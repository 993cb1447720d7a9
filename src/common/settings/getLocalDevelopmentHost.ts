import Constants from 'expo-constants';

/** The machine that serves the bundle in development, without its port; empty when there is none. */
export function getLocalDevelopmentHost(): string {
  return Constants.expoConfig?.hostUri?.split(':')[0] ?? '';
}
