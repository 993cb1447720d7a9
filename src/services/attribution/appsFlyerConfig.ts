import { getEnvVars } from '@/common/settings/getEnvVars';

const settings = getEnvVars();

export const appsFlyerConfig = {
  appId: settings.APPSFLYER_APP_ID_ANDROID,
  devKey: settings.APPSFLYER_API_KEY,
  isDebug: false,
  onInstallConversionDataListener: true,
  onDeepLinkListener: true,
  timeToWaitForATTUserAuthorization: 30,
} as const;
