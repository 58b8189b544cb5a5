const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The build's settings are written into the code. Without this, a build with other settings gets them from the cache.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { skipSDKVersionRequirement: true }).exp);
// The development server hands out every file that could belong to the app, to the whole network: the family's data
// mustn't, nor a copy of its database that lies elsewhere in the project.
config.resolver.blockList = [config.resolver.blockList, /[\\/]\.data[\\/]/].flat();
config.resolver.assetExts = config.resolver.assetExts.filter((ending) => ending !== 'db');

module.exports = config;
