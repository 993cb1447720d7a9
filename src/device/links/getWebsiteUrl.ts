import { getEnvVars } from '@/common/settings/getEnvVars';

import { getCurrentUrl } from './getCurrentUrl';

/** The address under which others find a page of the app. Without a website of its own it is where the app runs. */
export function getWebsiteUrl(path: string): URL {
  const page = getCurrentUrl();
  const website = getEnvVars().APP_URL || (page.startsWith('http') ? page : 'https://order.ostrel.example');
  return new URL(path, website);
}
