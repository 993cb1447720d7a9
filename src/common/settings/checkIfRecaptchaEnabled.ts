import { getEnvVars } from './getEnvVars';

/** The challenge needs both its page's address and its key: a build without them goes without the challenge. */
export function checkIfRecaptchaEnabled(): boolean {
  const { RECAPTCHA_DOMAIN, RECAPTCHA_SITE_KEY } = getEnvVars();
  return Boolean(RECAPTCHA_DOMAIN && RECAPTCHA_SITE_KEY);
}
