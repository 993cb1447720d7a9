import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import type { ConfigContext, ExpoConfig } from 'expo/config';

import { settingNames } from './src/common/settings/settingNames.js';

/** Gradle and Xcode start this script to get the settings for a phone's app. */
const isForPhoneRelease = /getAppConfig\.js$/.test(process.argv[1] ?? '') && process.env.NODE_ENV === 'production';

/** The build's settings, from its environment. Without an address for the order API, the sandbox is used. */
function readSettings(): Record<string, string> {
  if (isForPhoneRelease && !process.env.GRAPHQL_ENDPOINT) {
    throw new Error("GRAPHQL_ENDPOINT, the order API's address, is missing: write it into .env.production.");
  }
  const given = settingNames.flatMap((name) => {
    const value = process.env[name];
    return value ? [[name, value] as const] : [];
  });
  return {
    GRAPHQL_ENDPOINT: `http://localhost:${process.env.SANDBOX_PORT ?? 4001}/graphql`,
    ...Object.fromEntries(given),
  };
}

const quickActions = ['menu', 'scan', 'reorder', 'rewards'];
const quickActionIcons = {
  androidIcons: Object.fromEntries(
    quickActions.map((name) => [
      `quick_action_${name}`,
      { foregroundImage: `./assets/quick-actions/${name}.png`, backgroundColor: '#F4F3E7' },
    ]),
  ),
  // An iPhone uses only the icon's shape, and colors it itself.
  iosIcons: Object.fromEntries(
    quickActions.map((name) => [`quick_action_${name}`, { '3x': `./assets/quick-actions/${name}-ios.png` }]),
  ),
};

/** The app opens the links to this site. */
const website = process.env.APP_URL ? new URL(process.env.APP_URL).hostname : undefined;

const { BRAZE_APP_SDK_ENDPOINT, BRAZE_APP_ID_ANDROID, BRAZE_APP_ID_IOS, GOOGLE_SERVICES_FILE } = process.env;

const hasMessaging = Boolean(BRAZE_APP_SDK_ENDPOINT && (BRAZE_APP_ID_ANDROID || BRAZE_APP_ID_IOS));

const notificationLook = { icon: './assets/notification.png', color: '#00473C' };

/** Without a service's keys, a phone's app has nothing of its native side. */
const unusedPackages = [
  ...(hasMessaging ? [] : ['@braze/expo-plugin', '@braze/react-native-sdk']),
  ...(process.env.APPSFLYER_API_KEY ? [] : ['react-native-appsflyer']),
];

function getMessagingPlugin(projectRoot: string): NonNullable<ExpoConfig['plugins']>[number] {
  const google = GOOGLE_SERVICES_FILE
    ? JSON.parse(readFileSync(resolve(projectRoot, GOOGLE_SERVICES_FILE), 'utf8'))
    : undefined;
  return [
    '@braze/expo-plugin',
    {
      // Android shows pushes while the app is closed, when nothing could hand over its key. An iPhone gets its from the app.
      androidApiKey: BRAZE_APP_ID_ANDROID,
      baseUrl: BRAZE_APP_SDK_ENDPOINT,
      enableBrazeIosPush: true,
      iosForwardUniversalLinks: true,
      enableFirebaseCloudMessaging: Boolean(google),
      firebaseCloudMessagingSenderId: google?.project_info.project_number,
      // Otherwise, a tap on a push wouldn't even open the app.
      androidHandlePushDeepLinksAutomatically: true,
      androidNotificationSmallIcon: '@drawable/notification_icon',
      androidNotificationAccentColor: notificationLook.color,
    },
  ];
}

export default ({ config, projectRoot }: ConfigContext): ExpoConfig => ({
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
    googleServicesFile: hasMessaging ? GOOGLE_SERVICES_FILE : undefined,
    adaptiveIcon: { foregroundImage: './assets/icon-android.png', backgroundColor: '#00473C' },
    // Libraries add these permissions for features that the app doesn't use.
    blockedPermissions: [
      'READ_EXTERNAL_STORAGE',
      'WRITE_EXTERNAL_STORAGE',
      'SYSTEM_ALERT_WINDOW',
      'WRITE_SETTINGS',
    ].map((name) => `android.permission.${name}`),
    intentFilters: website
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            data: { scheme: 'https', host: website },
            category: ['BROWSABLE', 'DEFAULT'],
          },
        ]
      : undefined,
  },
  ios: {
    bundleIdentifier: 'com.ostrel.order',
    supportsTablet: true,
    associatedDomains: website ? [`applinks:${website}`] : undefined,
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  runtimeVersion: { policy: 'appVersion' },
  updates: process.env.UPDATES_URL ? { url: process.env.UPDATES_URL } : { enabled: false },
  plugins: [
    ['expo-router', { root: process.env.APP_ROOT ?? 'app', sitemap: false }],
    'expo-font',
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 160, backgroundColor: '#F8F7F0' }],
    // Pushes need a paid Apple account.
    ['expo-notifications', { ...notificationLook, enableRemoteNotifications: hasMessaging }],
    ...(hasMessaging ? [getMessagingPlugin(projectRoot), './plugins/withDirectPushLinks.ts'] : []),
    ['./plugins/withoutPackages.ts', unusedPackages],
    '@maplibre/maplibre-react-native',
    [
      '@stripe/stripe-react-native',
      // Without `disableSPM`, the iPhone's project would have to link its libraries differently from all others.
      { merchantIdentifier: process.env.STRIPE_MERCHANT_ID ?? [], enableGooglePay: true, disableSPM: true },
    ],
    // This plugin's rules exclude the session, the device's storage and the cached answers from Android's backups.
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Your position shows you the restaurants nearby.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        locationFullAccuracyPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: 'The camera reads the codes of gift cards and offers.',
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    ['expo-tracking-transparency', { userTrackingPermission: 'This helps us to show you offers that fit you.' }],
    ['expo-quick-actions', quickActionIcons],
    './plugins/withSceneDelegate.ts',
    './plugins/withReleaseSigning.ts',
    './plugins/withShrinkingRules.ts',
    './plugins/withOwnManifest.ts',
  ],
  experiments: { typedRoutes: true, reactCompiler: true, chunking: { mode: 'granular' } },
  extra: readSettings(),
});
