const { settingNames } = require('./src/common/settings/settingNames.js');

// Tests run as a build without settings. Settings from the shell would even stay in Jest's cache for the next run.
for (const name of ['SANDBOX_PORT', ...settingNames]) delete process.env[name];

/** react-intl and related packages only exist as ES modules. */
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
  'nitro-core',
  '@maplibre',
  '@preeternal',
  '@launchdarkly',
];

const phone = require('jest-expo/android/jest-preset');
/** The preset's rule for source files, to which a Babel plugin is added below. */
const [sources, [babelJest, babelOptions]] = Object.entries(phone.transform).find(([, [, options]]) => options?.caller);

module.exports = {
  // Only a test that hangs waits this long. On a busy machine, loading the whole app can take a minute.
  testTimeout: 300_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/web',
      roots: ['<rootDir>/src'],
      setupFiles: ['<rootDir>/scripts/jest-setup.ts'],
      setupFilesAfterEnv: ['<rootDir>/scripts/jest-patience.ts'],
      // The preset knows all other kinds of files that the bundler packs.
      transform: { '\\.woff2$': 'jest-expo/src/preset/assetFileTransformer.js' },
      transformIgnorePatterns: [`node_modules/(?!(${esModules.join('|')}))`],
    },
    {
      // Runs the app on React Native itself. Only native code is replaced.
      displayName: 'phone',
      preset: 'jest-expo/android',
      roots: ['<rootDir>/native-tests'],
      // Node's own runner runs these.
      testPathIgnorePatterns: ['<rootDir>/native-tests/bundles'],
      testEnvironment: '<rootDir>/native-tests/setup/environment.js',
      resolver: 'react-native-reanimated/jest/resolver.js',
      setupFiles: ['<rootDir>/native-tests/setup/engine.js', 'react-native-gesture-handler/jestSetup.js'],
      setupFilesAfterEnv: ['<rootDir>/native-tests/setup/nativeModules.js'],
      transform: {
        [sources]: [
          babelJest,
          { ...babelOptions, plugins: [require.resolve('./native-tests/setup/babelDynamicImport.js')] },
        ],
      },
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
