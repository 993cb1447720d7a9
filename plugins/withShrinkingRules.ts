import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

const rules = `
# The payment vendor's package names these classes, which only apps that issue cards bring along.
-dontwarn com.stripe.android.pushProvisioning.**
# The attribution vendor's package looks for its classes by their names.
-keep class com.appsflyer.** { *; }
`;

/** A release leaves out unused code, and can't be built while a class that is named somewhere is missing. */
const withShrinkingRules: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    async (android) => {
      const file = join(android.modRequest.platformProjectRoot, 'app', 'proguard-rules.pro');
      const contents = await readFile(file, 'utf8');
      if (!contents.includes(rules)) await writeFile(file, contents + rules);
      return android;
    },
  ]);

export default withShrinkingRules;
