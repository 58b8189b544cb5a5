const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The build's settings are written into the code. Without this, a build with other settings gets them from the cache.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp);
// The development server hands out every file that could belong to the app, to the whole network: the family's data
// mustn't, nor a copy of its database that lies elsewhere in the project.
config.resolver.blockList = [config.resolver.blockList, /[\\/]\.data[\\/]/].flat();
config.resolver.assetExts = config.resolver.assetExts.filter((ending) => ending !== 'db');
// In a browser, packages run a file when something of it is first used: the first screen needs half of them. Our own
// files run in their order.
const { getTransformOptions } = config.transformer;
const ownFiles = new Proxy({}, { has: (_, path) => !path.includes('node_modules') });
config.transformer.getTransformOptions = async (entries, options, getDependencies) => {
  const { transform } = await getTransformOptions(entries, options, getDependencies);
  const inlineRequires = options.platform === 'web' && !options.dev && { blockList: ownFiles };
  return { transform: { ...transform, inlineRequires } };
};

module.exports = config;
