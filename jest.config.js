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
  'nitro-core',
  '@maplibre',
  '@preeternal',
];

const phone = require('jest-expo/android/jest-preset');
/** How the preset reads source files, for a Babel plugin more. */
const [sources, [babelJest, babelOptions]] = Object.entries(phone.transform).find(([, [, options]]) => options?.caller);

module.exports = {
  testTimeout: 30_000,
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
      // The app on React Native itself. Only what is native code has stand-ins.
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
