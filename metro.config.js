const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const withSharedScriptLater = require('./metro/sharedScript');

const config = getDefaultConfig(__dirname);

// The bundle holds the build's settings, which Metro's cache doesn't know of.
config.cacheVersion = createHash('sha1')
  .update(JSON.stringify(getConfig(__dirname).exp))
  .digest('hex');

config.serializer.customSerializer = withSharedScriptLater(config.serializer.customSerializer);

const IMPORT_LATER = require.resolve('./metro/importLater');
// The browser's `Animated` brings two kinds of list along that the app has no use for.
const UNUSED = /^\.\/components\/Animated(Flat|Section)List$/;

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web') {
    if (UNUSED.test(name)) return { type: 'empty' };
    if (name === config.transformer.asyncRequireModulePath && context.originModulePath !== IMPORT_LATER) {
      return { type: 'sourceFile', filePath: IMPORT_LATER };
    }
  }
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
