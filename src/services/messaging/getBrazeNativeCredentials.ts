import { Platform } from 'react-native';

import { getEnvVars } from '@/common/settings/getEnvVars';

/** By which this build of the app signs in to the messaging service. Never to be shown or logged. */
export function getBrazeNativeCredentials() {
  const { BRAZE_APP_ID_ANDROID, BRAZE_APP_ID_IOS, BRAZE_APP_SDK_ENDPOINT } = getEnvVars();
  return {
    apiKey: Platform.OS === 'ios' ? BRAZE_APP_ID_IOS : BRAZE_APP_ID_ANDROID,
    endpoint: BRAZE_APP_SDK_ENDPOINT,
  };
}
