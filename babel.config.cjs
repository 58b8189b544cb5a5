const preset = require('expo/internal/babel-preset');

/** Worklets carry their source text along, for the second thread of a phone. Browsers have none. */
const workletsInBrowsers = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [[preset, { web: { worklets: false, reanimated: false } }]],
    plugins: isWeb ? [workletsInBrowsers] : [],
  };
};
