/** On phones, animations carry their code as text for the thread that draws. Browsers have no such thread. */
const animationsForBrowser = () => ({
  plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true, substituteWebPlatformChecks: true }]],
});

module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.name === 'metro' && caller.platform === 'web');
  const expo = require.resolve('expo/internal/babel-preset');
  if (!isForBrowser) return { presets: [expo] };
  return {
    presets: [animationsForBrowser, [expo, { worklets: false, reanimated: false }]],
    // This package has circular imports, which the mode that `metro.config.js` chooses for browsers would break.
    overrides: [{ test: /[\\/]@braze[\\/]web-sdk[\\/]/, plugins: ['@babel/plugin-transform-modules-commonjs'] }],
  };
};
