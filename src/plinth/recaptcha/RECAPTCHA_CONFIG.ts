import { getEnvVars } from '@/common/settings/getEnvVars';

const { RECAPTCHA_DOMAIN = '', RECAPTCHA_SITE_KEY = '' } = getEnvVars();

export const RECAPTCHA_CONFIG = {
  /** The address that the phone gives the page: the service knows the site by it. */
  domain: RECAPTCHA_DOMAIN,
  siteKey: RECAPTCHA_SITE_KEY,
} as const;
