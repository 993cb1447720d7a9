import { getEnvVars } from '@/common/settings/getEnvVars';

import { getCurrentUrl } from './getCurrentUrl';

/** The address under which other people find a page of the app: on the website, or else where the app runs. */
export function getWebsiteUrl(path: string): URL {
  const page = getCurrentUrl();
  const website = getEnvVars().APP_URL || (page.startsWith('http') ? page : 'https://order.ostrel.example');
  return new URL(path, website);
}
