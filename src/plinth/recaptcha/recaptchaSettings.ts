import { getEnvVars } from '@/common/settings/getEnvVars';

/** What a form sends in place of a token while the check is off. Servers that require a token have no such text. */
export const TEST_GRECAPTCHA = getEnvVars().TEST_GRECAPTCHA ?? '';

export const RECAPTCHA_SERVICE = 'https://www.google.com';

/** The messages from the page to the app. */
export const RECAPTCHA_EVENTS = {
  LOAD: 'LOAD',
  CHALLENGE: 'CHALLENGE',
  VERIFIED: 'VERIFIED',
  ERROR: 'ERROR',
} as const;

export type ReCaptchaEvent = (typeof RECAPTCHA_EVENTS)[keyof typeof RECAPTCHA_EVENTS];

const { RECAPTCHA_DOMAIN = '', RECAPTCHA_SITE_KEY = '' } = getEnvVars();

export const RECAPTCHA_CONFIG = {
  /** The address that the phone gives the page: the service knows the site by it. */
  domain: RECAPTCHA_DOMAIN,
  siteKey: RECAPTCHA_SITE_KEY,
} as const;
