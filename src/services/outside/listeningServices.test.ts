import { getEnvVars } from '@/common/settings/getEnvVars';
import { appsFlyerClient } from '@/services/attribution/appsFlyer';
import { radarClient } from '@/services/geofencing/radar';

jest.mock('@/common/settings/getEnvVars', () => ({ getEnvVars: jest.fn(() => ({})) }));

it.each([
  [{}, 'GRANTED_FOREGROUND', 1],
  [{ MIXPANEL_PROJECT_TOKEN: 'project' }, 'UNKNOWN', 0],
])('makes up no answers for real analytics: %j', async (settings, permission, conversions) => {
  jest.mocked(getEnvVars).mockReturnValue(settings);
  const onConversion = jest.fn();
  appsFlyerClient.onInstallConversionData(onConversion);
  expect(await radarClient.getPermissionsStatus()).toBe(permission);
  expect(onConversion).toHaveBeenCalledTimes(conversions);
});
