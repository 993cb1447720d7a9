import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** What the manifests of libraries may set otherwise, which would end the build. */
const own = ['supportsRtl', 'fullBackupContent', 'dataExtractionRules'].map((name) => `android:${name}`).join();

/** The app speaks English only. Without this, Android mirrors it on phones that speak Arabic or Hebrew. */
const withOwnManifest: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    Object.assign(application.$, { 'android:supportsRtl': 'false', 'tools:replace': own });
    return android;
  });

export default withOwnManifest;
