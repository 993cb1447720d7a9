import { Platform } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';

/** The credentials of this build at the messaging service. They must never be shown or logged. */
export function getBrazeNativeCredentials() {
  const { BRAZE_APP_ID_ANDROID, BRAZE_APP_ID_IOS, BRAZE_APP_ID_WEB, BRAZE_APP_SDK_ENDPOINT } = getEnvVars();
  return {
    apiKey: Platform.select({ android: BRAZE_APP_ID_ANDROID, ios: BRAZE_APP_ID_IOS, web: BRAZE_APP_ID_WEB }),
    endpoint: BRAZE_APP_SDK_ENDPOINT,
  };
}
