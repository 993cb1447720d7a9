const { createHash } = require('node:crypto');
const { join } = require('node:path');

const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The app's public configuration is written into the browser's script, but Metro's cache doesn't know that. Without
// this, a build with another version, port or key would still contain the old one.
const { exp } = getConfig(__dirname, { isPublicConfig: true, skipSDKVersionRequirement: true });
config.cacheVersion = createHash('sha256').update(JSON.stringify(exp)).digest('hex');

/** The router brings a tab bar, menus and link previews of its own, which are never shown. */
const unusedRouterParts = [
  'toolbar',
  'toolbar/StackToolbar',
  'HeaderSearchBar',
  'BottomTabBar',
  'HrefPreview',
  'Sitemap',
];

/**
 * Replaces imports by smaller modules. `from` is the folder of the importing modules, and `names` are the imports, or
 * their ends.
 */
const lighterParts = {
  web: [
    { from: 'expo-router/build', names: ['react-native-web/dist/index'], part: 'reactNativeForRouter.js' },
    { from: 'react-native-screens/lib', names: ['react-native-web/dist/exports/Animated'], part: 'animatedAtRest.js' },
    {
      from: 'expo-router/build',
      names: [...unusedRouterParts, 'LinkWithPreview', 'react-helmet-async/lib'],
      part: 'routerParts.js',
    },
    {
      from: 'react-native-reanimated/lib',
      names: [
        'validate-worklets-version',
        ...['Bounce', 'Flip', 'Lightspeed', 'Pinwheel', 'Roll', 'Rotate', 'Slide', 'Stretch', 'Zoom'].map(
          (name) => `${name}.js`,
        ),
        'FlatList.js',
        'PerformanceMonitor.js',
      ],
      part: 'nothing.js',
    },
  ],
  phone: [
    { from: 'expo-router/build', names: unusedRouterParts, part: 'routerParts.js' },
    // The storage's package would load the animations' package, to share its objects with the thread that draws.
    { from: 'react-native-nitro-modules/src', names: ['react-native-worklets'], part: 'nothing.js' },
    // The app uses React Native's own buttons.
    { from: 'react-native-gesture-handler/src', names: ['components/Pressable'], part: 'nothing.js' },
    { from: 'src/plinth/icons', names: ['react-native-svg'], part: 'svgForArtwork.js' },
    // Metro would choose the package's other format, which would add a second client and cache.
    { from: 'src', names: ['urql'], part: 'urql.js' },
  ],
};

/**
 * A phone loads a module when it is first used, and looks it up again at every use. These modules are used thousands of
 * times while a menu opens. So an importing module loads them at once, and keeps them.
 */
const busyModules = [
  ...['react', 'react/jsx-runtime', 'react/compiler-runtime', 'react-native', 'react-native/react-private-interface'],
  ...['scheduler', 'wonka', '@urql/core', './urql-core-chunk.mjs', '@0no-co/graphql.web'],
  // Internal modules of the package that shares values with the thread that draws.
  ...['./memory/serializableMappingCache', './serializableMappingCache', './isSynchronizable', './workletFunction'],
  ...['../workletFunction', '../WorkletsModule/NativeWorklets', './WorkletsModule/NativeWorklets'],
];

const usedRules = new Set();

function findLighterPart(origin, name, group) {
  if (busyModules.includes(name)) usedRules.add(name);
  const asker = origin.replaceAll('\\', '/');
  for (const { from, names, part } of lighterParts[group]) {
    const known = names.find((end) => name === end || name.endsWith(`/${end}`));
    if (!known || !asker.includes(`/${from}/`)) continue;
    usedRules.add(`${known} in ${from}`);
    return join(__dirname, 'scripts/bundler', part);
  }
  return undefined;
}

/** After an upgrade, a rule may match nothing, and the app would only get larger and slower. So the build fails. */
function checkRules(group) {
  const rules = lighterParts[group].flatMap(({ from, names }) => names.map((name) => `${name} in ${from}`));
  if (group === 'phone') rules.push(...busyModules);
  const idle = rules.filter((rule) => !usedRules.has(rule));
  if (idle.length === 0) return;
  console.error(`metro.config.js has rules for what no package asks for: ${idle.join(', ')}.`);
  process.exitCode = 1;
}

if ((process.env.APP_ROOT ?? 'app') === 'app') {
  const isExport = process.argv.some((argument) => /^export(:embed)?$/.test(argument));
  // In this mode, a module reads each import once, which makes the browser's build a tenth smaller and faster to start.
  // Circular imports would break, so phones and development don't use it.
  if (isExport && process.argv.includes('web')) process.env.EXPO_UNSTABLE_LIVE_BINDINGS ??= '0';

  // A phone has all modules from the start, and needs half of them only after the home screen.
  config.transformer.getTransformOptions = async (_entries, { platform }) => ({
    transform: {
      experimentalImportSupport: true,
      inlineRequires: platform !== 'web',
      nonInlinedRequires: busyModules,
    },
  });

  const groups = new Set();
  config.resolver.resolveRequest = (context, name, platform) => {
    const group = platform === 'web' ? 'web' : 'phone';
    groups.add(group);
    const filePath = findLighterPart(context.originModulePath, name, group);
    return filePath ? { type: 'sourceFile', filePath } : context.resolveRequest(context, name, platform);
  };
  if (isExport) process.on('exit', (code) => code === 0 && groups.forEach(checkRules));
} else {
  // `npm run bench` compares the app with a bare page, which uses the packages unchanged.
  config.resolver.resolveRequest = (context, name, platform) =>
    name === './layouts' && context.originModulePath === join(__dirname, 'index.web.ts')
      ? { type: 'empty' }
      : context.resolveRequest(context, name, platform);
}

module.exports = config;
