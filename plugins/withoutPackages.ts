import { type ConfigPlugin, withPodfile, withSettingsGradle } from 'expo/config-plugins';

function replaceParts(contents: string, replacements: Readonly<Record<string, string>>): string {
  return Object.entries(replacements).reduce((text, [part, replacement]) => {
    if (!text.includes(part)) throw new Error(`The template of the native projects no longer has "${part}".`);
    return text.replace(part, () => replacement);
  }, contents);
}

/** Gradle and Xcode link every installed package that has a native side. This leaves out the given ones. */
const withoutPackages: ConfigPlugin<readonly string[]> = (config, packages) => {
  if (packages.length === 0) return config;
  const names = packages.map((name) => `'${name}'`).join(', ');
  const options = packages.map((name) => `'--exclude', '${name}'`).join(', ');
  const withGradle = withSettingsGradle(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes(names)) return android;
    android.modResults.contents = replaceParts(contents, {
      'FromCommand(expoAutolinking.rnConfigCommand)': `FromCommand(expoAutolinking.rnConfigCommand + [${options}])`,
      'expoAutolinking.useExpoModules()': `expoAutolinking.exclude = [${names}]\nexpoAutolinking.useExpoModules()`,
    });
    return android;
  });
  return withPodfile(withGradle, (ios) => {
    const { contents } = ios.modResults;
    if (contents.includes(names)) return ios;
    ios.modResults.contents = replaceParts(contents, {
      'use_expo_modules!': `use_expo_modules!(exclude: [${names}])`,
      'use_native_modules!(config_command)': `use_native_modules!(config_command + [${options}])`,
    });
    return ios;
  });
};

export default withoutPackages;
