import { getEnvVars } from '@/common/settings/getEnvVars';

import { getAzureAuthEmbeddedFrameLogoutUrl, getAzureAuthEmbeddedFrameUrl } from './frameUrls';

jest.mock('@/common/settings/environment', () => ({
  ...jest.requireActual('@/common/settings/environment'),
  getAppVersion: () => '1.2.0 beta',
}));
jest.mock('@/common/settings/getEnvVars', () => ({ getEnvVars: jest.fn(() => ({})) }));

afterEach(() => jest.restoreAllMocks());

it.each([
  ['https://id.example/sign-in/', 'https://id.example/sign-in?orderAppVersion=1.2.0+beta'],
  ['https://id.example', 'https://id.example?orderAppVersion=1.2.0+beta'],
  ['https://id.example/a?p=x%2Fy', 'https://id.example/a?p=x%2Fy&orderAppVersion=1.2.0+beta'],
])('tells the page at %s the version', (setting, address) => {
  jest.mocked(getEnvVars).mockReturnValue({ AZURE_AD_EMBEDDED_AUTH_URL: setting });
  expect(getAzureAuthEmbeddedFrameUrl()).toBe(address);
});

it.each([undefined, 'sign-in'])('has no address, and says so, when the setting is %j', (setting) => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(getEnvVars).mockReturnValue({
    AZURE_AD_TENANT_HOST: 'id.example',
    AZURE_AD_EMBEDDED_AUTH_LOGOUT_URL: setting,
  });
  expect(getAzureAuthEmbeddedFrameLogoutUrl()).toBe('');
  expect(error).toHaveBeenCalledTimes(1);
});

it('goes to the sandbox when the build names no identity provider', () => {
  jest.mocked(getEnvVars).mockReturnValue({ GRAPHQL_ENDPOINT: 'http://localhost:4021/graphql' });
  expect(getAzureAuthEmbeddedFrameUrl()).toBe('http://localhost:4021/identity/embedded?orderAppVersion=1.2.0+beta');
});
