import { noop } from '@/common/functions/functions';

import type { AppsFlyerClient } from './appsFlyer';

/** Phones use the company's own package. Only a build with its key has the native side, which loading it needs. */
export function connectAppsFlyer(): AppsFlyerClient {
  const load = async () => (await import('react-native-appsflyer')).default;
  let tellSource: (data: object) => void = noop;
  const source = new Promise<object>((resolve) => {
    tellSource = resolve;
  });
  return {
    async start(config) {
      const appsFlyer = await load();
      // The package tells it once, maybe before it says that it has started.
      appsFlyer.onInstallConversionData(({ data }) => tellSource(data));
      return appsFlyer.initSdk(config);
    },
    onInstallConversionData: (listener) => void source.then(listener),
    async setCustomerUserId(id) {
      const appsFlyer = await load();
      return new Promise((resolve) => appsFlyer.setCustomerUserId(id, resolve));
    },
    logEvent: async (name, values) => (await load()).logEvent(name, values),
  };
}
