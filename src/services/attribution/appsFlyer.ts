import { Platform } from 'react-native';

import { noop } from '@/common/functions/functions';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { getPhoneSystem } from '@/device/platform/platform';
import { checkIfMayInvent, createRecorder } from '@/services/outside/listeningServices';

import { connectAppsFlyer } from './connectAppsFlyer';

/** Loads the script that records which advertisement brought the guest. The app doesn't wait for it. */
export const injectAppsFlyerSmartScript: () => Promise<void> = createRecorder('AppsFlyer')('loadSmartScript');

const answer = async () => 'disabled';

/** Accepts every call, and sends nothing. */
export const disabledAppsFlyerClient: AppsFlyerClient = {
  start: answer,
  onInstallConversionData: noop,
  setCustomerUserId: answer,
  logEvent: answer,
};

const settings = getEnvVars();

export const appsFlyerConfig = {
  appId: getPhoneSystem() === 'ios' ? settings.APPSFLYER_APP_ID_IOS : settings.APPSFLYER_APP_ID_ANDROID,
  devKey: settings.APPSFLYER_API_KEY ?? '',
  isDebug: false,
  onInstallConversionDataListener: true,
  onDeepLinkListener: true,
  timeToWaitForATTUserAuthorization: 30,
} as const;

/** Finds out which advertisement brought a guest to the app. Each operation gives back the service's answer. */
export interface AppsFlyerClient {
  start(config: typeof appsFlyerConfig): Promise<unknown>;
  /** Calls the listener whenever the service knows the source of this installation. */
  onInstallConversionData(listener: (data: object) => void): void;
  setCustomerUserId(id: string): Promise<unknown>;
  logEvent(name: string, values: object): Promise<unknown>;
}

const record = createRecorder('AppsFlyer');

const standIn: AppsFlyerClient = {
  start: record('start'),
  onInstallConversionData: (listener) => {
    if (checkIfMayInvent()) queueMicrotask(() => listener({ af_status: 'Organic' }));
  },
  setCustomerUserId: record('setCustomerUserId'),
  logEvent: record('logEvent'),
};

export const appsFlyerClient = Platform.OS !== 'web' && appsFlyerConfig.devKey ? connectAppsFlyer() : standIn;
