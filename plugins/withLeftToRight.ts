import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** The app speaks English only. Without this, Android mirrors it on phones that speak Arabic or Hebrew. */
const withLeftToRight: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    // A library's manifest may say otherwise, which would end the build.
    Object.assign(application.$, { 'android:supportsRtl': 'false', 'tools:replace': 'android:supportsRtl' });
    return android;
  });

export default withLeftToRight;
