import { spawnSync } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { getBundleOrigin } from 'expo/internal/bundle-origin';
import Constants from 'expo-constants';

import { checkIfInLocalDevelopmentMode, getAppVersion, getLocalDevelopmentHost } from './environment';

jest.mock('expo-constants', () => ({ __esModule: true, default: {} }));
jest.mock('expo/internal/bundle-origin', () => ({ getBundleOrigin: jest.fn() }));

function readBuild() {
  return [getAppVersion(), getLocalDevelopmentHost(), checkIfInLocalDevelopmentMode()];
}

it('knows the version and the machine that a development build comes from', () => {
  Object.assign(Constants, { expoConfig: { version: '2.1.0' } });
  jest.mocked(getBundleOrigin).mockReturnValue('http://192.168.1.20:8081');
  expect(readBuild()).toEqual(['2.1.0', '192.168.1.20', true]);
});

it('does without a version and without such a machine', () => {
  Object.assign(Constants, { expoConfig: {} });
  jest.mocked(getBundleOrigin).mockReturnValue(null);
  expect(readBuild()).toEqual(['0.0.0', '', false]);
});

it('takes the host of a shipped browser build for no development machine', () => {
  jest.mocked(getBundleOrigin).mockReturnValue('https://order.ostrel.example');
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', false);
  expect(checkIfInLocalDevelopmentMode()).toBe(false);
  jest.restoreAllMocks();
});

it('reads the settings that came with the build, and only those', () => {
  Object.assign(Constants, { expoConfig: { extra: { APP_URL: 'https://ostrel.example', router: {} } } });
  jest.isolateModules(() => {
    const { getEnvVars } = require('./getEnvVars') as typeof import('./getEnvVars');
    expect(getEnvVars()).toEqual({ APP_URL: 'https://ostrel.example' });
  });
});

it.each([
  ['production', '', /GRAPHQL_ENDPOINT.* is missing/],
  ['production', 'https://api.ostrel.example', /^$/],
  ['development', '', /^$/],
])('lets no phone’s release go without the order API: %s with "%s"', (mode, GRAPHQL_ENDPOINT, complaint) => {
  // Gradle and Xcode start the script in this way.
  const script = 'node_modules/expo-constants/scripts/getAppConfig.js';
  const folder = mkdtempSync(join(tmpdir(), 'settings-'));
  const env = { ...process.env, EXPO_NO_DOTENV: '1', GRAPHQL_ENDPOINT };
  const { stderr } = spawnSync(process.execPath, [script, '.', folder, 'android', 'false', mode], { env });
  expect(stderr.toString()).toMatch(complaint);
});
