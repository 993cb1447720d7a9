import { getBundleOrigin } from 'expo/internal/bundle-origin';
import Constants, { ExecutionEnvironment } from 'expo-constants';

import { getEnvVars } from './getEnvVars';

/** Whether the bundle came from a developer's machine that serves it in development mode. */
export function checkIfInLocalDevelopmentMode(): boolean {
  return getLocalDevelopmentHost() !== '';
}

/** Whether the app runs inside the platform's development client instead of as its own installed app. */
export function checkIfInDevelopmentClient(): boolean {
  return Constants.executionEnvironment === ExecutionEnvironment.StoreClient;
}

/** The challenge needs both its page's address and its key: a build without them goes without the challenge. */
export function checkIfRecaptchaEnabled(): boolean {
  const { RECAPTCHA_DOMAIN, RECAPTCHA_SITE_KEY } = getEnvVars();
  return Boolean(RECAPTCHA_DOMAIN && RECAPTCHA_SITE_KEY);
}

/**
 * The address of the developer's machine that serves the bundle, without its port; empty when there is none. A phone's
 * build always carries its configuration, so only the bundle's address tells.
 */
export function getLocalDevelopmentHost(): string {
  const origin = __DEV__ ? getBundleOrigin() : null;
  return origin ? new URL(origin).hostname : '';
}

export function getAppVersion(): string {
  return Constants.expoConfig?.version ?? '0.0.0';
}
