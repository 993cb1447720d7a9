import type { ConfigContext, ExpoConfig } from 'expo/config';

import { settingNames } from './src/common/settings/settingNames.ts';

/** The settings come with the build: those set in its environment, and the sandbox for the order API otherwise. */
function readSettings(): Record<string, string> {
  const given = settingNames.flatMap((name) => {
    const value = process.env[name];
    return value ? [[name, value] as const] : [];
  });
  return {
    GRAPHQL_ENDPOINT: `http://localhost:${process.env.SANDBOX_PORT ?? 4001}/graphql`,
    ...Object.fromEntries(given),
  };
}

const quickActionIcons = Object.fromEntries(
  ['menu', 'scan', 'reorder', 'rewards'].map((name) => [
    `quick_action_${name}`,
    { foregroundImage: `./assets/quick-actions/${name}.png`, backgroundColor: '#F4F3E7' },
  ]),
);

export default ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: 'Ostrel',
  slug: 'ostrel-order',
  version: '1.0.0',
  scheme: 'ostrel-order',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  android: {
    package: 'com.ostrel.order',
    adaptiveIcon: { foregroundImage: './assets/icon-android.png', backgroundColor: '#00473C' },
  },
  ios: { bundleIdentifier: 'com.ostrel.order', supportsTablet: true },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  runtimeVersion: { policy: 'appVersion' },
  updates: process.env.UPDATES_URL ? { url: process.env.UPDATES_URL } : { enabled: false },
  plugins: [
    ['expo-router', { root: process.env.APP_ROOT ?? 'app' }],
    'expo-font',
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 160, backgroundColor: '#F8F7F0' }],
    'expo-notifications',
    '@maplibre/maplibre-react-native',
    ['expo-location', { locationWhenInUsePermission: 'Your position shows you the restaurants nearby.' }],
    ['expo-camera', { cameraPermission: 'The camera reads the codes of gift cards and offers.' }],
    ['expo-tracking-transparency', { userTrackingPermission: 'This helps us to show you offers that fit you.' }],
    ['expo-quick-actions', { androidIcons: quickActionIcons }],
  ],
  experiments: { typedRoutes: true, reactCompiler: true, chunking: { mode: 'granular' } },
  extra: readSettings(),
});
