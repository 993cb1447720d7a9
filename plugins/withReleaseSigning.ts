import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

const keystore = `
        release {
            if (System.getenv('ANDROID_KEYSTORE')) {
                storeFile file(System.getenv('ANDROID_KEYSTORE'))
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD')
            }
        }`;

/** The template signs releases with the debug key, which everyone has. With this, releases need a keystore. */
const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes(keystore)) return android;
    const parts = /(signingConfigs \{)(.*\n {8}release \{[^}]*signingConfig signingConfigs\.)debug/s;
    if (!parts.test(contents)) throw new Error("The template's build.gradle signs releases in another way by now.");
    android.modResults.contents = contents.replace(parts, (_, start, middle) => `${start}${keystore}${middle}release`);
    return android;
  });

export default withReleaseSigning;
