const { createHash } = require('node:crypto');
const { join } = require('node:path');

const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The settings are written into the browser's script when it is transformed, but Metro's cache does not know that:
// without this, a build with another port or key would still carry the old one.
const { exp } = getConfig(__dirname, { skipSDKVersionRequirement: true });
config.cacheVersion = createHash('sha256').update(JSON.stringify(exp.extra)).digest('hex');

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
 * What modules ask for, and the smaller piece that does. `from` is the folder of those modules; `names` are what they
 * call it, or how that ends.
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
    // The package of the storage would load the one of the animations, to share its objects with their thread.
    { from: 'react-native-nitro-modules/src', names: ['react-native-worklets'], part: 'nothing.js' },
    // React Native's own buttons do.
    { from: 'react-native-gesture-handler/src', names: ['components/Pressable'], part: 'nothing.js' },
    { from: 'src/plinth/icons', names: ['react-native-svg'], part: 'svgForArtwork.js' },
    // Metro would take the package's other form, which brings a second client and cache along.
    { from: 'src', names: ['urql'], part: 'urql.js' },
  ],
};

/**
 * A phone evaluates a module when it is first used, and looks it up again at every use. These are used thousands of times
 * while a menu opens: a module that imports one of them gets it at once, and keeps it.
 */
const busyModules = [
  ...['react', 'react/jsx-runtime', 'react/compiler-runtime', 'react-native', 'react-native/react-private-interface'],
  ...['scheduler', 'wonka', '@urql/core', './urql-core-chunk.mjs', '@0no-co/graphql.web'],
  // The insides of the package that shares values with the thread of the animations.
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

/** After an upgrade of a package a rule may match nothing, which only shows as a larger and slower app: the build fails. */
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
  // A browser's build that reads each import once is a tenth smaller and starts sooner. Circles of imports would break
  // in it, so that phones and development go without.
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
  // The page that the bench compares the app with shows what the stack costs as it comes.
  config.resolver.resolveRequest = (context, name, platform) =>
    name === './layouts' && context.originModulePath === join(__dirname, 'index.web.ts')
      ? { type: 'empty' }
      : context.resolveRequest(context, name, platform);
}

module.exports = config;
