import { getAppStoreAppUrl, getPlayMarketAppUrl } from '@/common/settings/appLinks';

import { getPhoneSystem } from '../platform/platform';

interface StoreUrls {
  appStoreUrl?: string;
  playMarketUrl?: string;
}

/** The app's page in the store of this phone: the one that content names, or else the usual one. */
export function getStoreUrl({ appStoreUrl, playMarketUrl }: StoreUrls = {}): string {
  return getPhoneSystem() === 'ios' ? appStoreUrl || getAppStoreAppUrl() : playMarketUrl || getPlayMarketAppUrl();
}
