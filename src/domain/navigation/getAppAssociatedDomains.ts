import { getEnvVars } from '@/common/settings/getEnvVars';

/** The sites whose pages are the app's own screens. */
export function getAppAssociatedDomains(): string[] {
  return [new URL(getEnvVars().APP_URL || 'https://order.ostrel.example').host];
}
