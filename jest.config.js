const { settingNames } = require('./src/common/settings/settingNames.ts');

// Tests speak of a build without settings. Those of the shell would even stay in Jest's cache, for the next run too.
for (const name of ['SANDBOX_PORT', ...settingNames]) delete process.env[name];

/** react-intl and its kin ship as ES modules only. */
const esModules = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  'react-intl',
  'intl-messageformat',
  '@formatjs',
  'urql',
  '@urql',
  'wonka',
  'standard-navigation',
  '@expo-google-fonts',
  'qr',
];

module.exports = {
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/web',
      roots: ['<rootDir>/src'],
      setupFiles: ['<rootDir>/scripts/jest-setup.ts'],
      setupFilesAfterEnv: ['<rootDir>/scripts/jest-patience.ts'],
      transformIgnorePatterns: [`node_modules/(?!(${esModules.join('|')}))`],
    },
    {
      displayName: 'sandbox',
      testEnvironment: 'node',
      roots: ['<rootDir>/sandbox'],
      transform: { '\\.ts$': ['babel-jest', { presets: [require.resolve('expo/internal/babel-preset')] }] },
    },
  ],
};
