import Constants from 'expo-constants';

/** Whether a phone loaded its bundle from a developer's machine that serves it in development mode. */
export function checkIfInLocalDevelopmentMode(): boolean {
  return Constants.expoGoConfig?.packagerOpts?.dev === true;
}
