import Constants from 'expo-constants';

import { checkIfInLocalDevelopmentMode } from './checkIfInLocalDevelopmentMode';
import { getAppVersion } from './getAppVersion';
import { getLocalDevelopmentHost } from './getLocalDevelopmentHost';

jest.mock('expo-constants', () => ({ __esModule: true, default: {} }));

function readBuild() {
  return [getAppVersion(), getLocalDevelopmentHost(), checkIfInLocalDevelopmentMode()];
}

it('knows the version and the machine that a development build comes from', () => {
  Object.assign(Constants, {
    expoConfig: { version: '2.1.0', hostUri: '192.168.1.20:8081' },
    expoGoConfig: { packagerOpts: { dev: true } },
  });
  expect(readBuild()).toEqual(['2.1.0', '192.168.1.20', true]);
});

it('does without a version and without such a machine', () => {
  Object.assign(Constants, { expoConfig: {}, expoGoConfig: null });
  expect(readBuild()).toEqual(['0.0.0', '', false]);
});

it('reads the settings that came with the build, and only those', () => {
  Object.assign(Constants, { expoConfig: { extra: { APP_URL: 'https://ostrel.example', router: {} } } });
  jest.isolateModules(() => {
    const { getEnvVars } = require('./getEnvVars') as typeof import('./getEnvVars');
    expect(getEnvVars()).toEqual({ APP_URL: 'https://ostrel.example' });
  });
});
