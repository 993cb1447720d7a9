const { createHash } = require('node:crypto');
const { join } = require('node:path');

const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The settings are written into the browser's script when it is transformed, but Metro's cache does not know that:
// without this, a build with another port or key would still carry the old one.
const { exp } = getConfig(__dirname, { skipSDKVersionRequirement: true });
config.cacheVersion = createHash('sha256').update(JSON.stringify(exp.extra)).digest('hex');

/** What packages ask for, and the smaller piece that does in a browser. */
const lighterParts = [
  {
    from: /[\\/]expo-router[\\/]build[\\/]/,
    name: /^react-native(-web\/dist\/index)?$/,
    part: 'reactNativeForRouter.js',
  },
  {
    from: /[\\/]react-native-screens[\\/]lib[\\/]/,
    name: /^react-native-web\/dist\/exports\/Animated$/,
    part: 'animatedAtRest.js',
  },
  {
    from: /[\\/]expo-router[\\/]build[\\/]/,
    name: /[\\/](react-helmet-async[\\/]lib|toolbar([\\/]StackToolbar)?|HeaderSearchBar|BottomTabBar|LinkWithPreview|HrefPreview|Sitemap)$/,
    part: 'routerParts.js',
  },
  {
    from: /[\\/]react-native-reanimated[\\/]lib[\\/]/,
    name: /[\\/](validate-worklets-version|(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Slide|Stretch|Zoom|FlatList|PerformanceMonitor)\.js)$/,
    part: 'nothing.js',
  },
];

if ((process.env.APP_ROOT ?? 'app') === 'app') {
  // A browser's build that reads each import once is a tenth smaller and starts sooner. Circles of imports would break
  // in it, so that phones and development go without.
  if (process.argv.includes('export') && process.argv.includes('web')) process.env.EXPO_UNSTABLE_LIVE_BINDINGS ??= '0';

  config.resolver.resolveRequest = (context, name, platform) => {
    const lighter =
      platform === 'web' &&
      lighterParts.find((part) => part.name.test(name) && part.from.test(context.originModulePath));
    if (!lighter) return context.resolveRequest(context, name, platform);
    return { type: 'sourceFile', filePath: join(__dirname, 'scripts/bundler', lighter.part) };
  };
} else {
  // The page that the bench compares the app with shows what the stack costs as it comes.
  config.resolver.resolveRequest = (context, name, platform) =>
    name === './layouts' && context.originModulePath === join(__dirname, 'index.web.ts')
      ? { type: 'empty' }
      : context.resolveRequest(context, name, platform);
}

module.exports = config;
