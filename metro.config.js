const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const resolveRequest = require('./metro/browserModules');
const withSharedScriptLater = require('./metro/sharedScript');

const config = getDefaultConfig(__dirname);

// The bundle holds the build's settings, which Metro's cache doesn't know of.
config.cacheVersion = createHash('sha1')
  .update(JSON.stringify(getConfig(__dirname).exp))
  .digest('hex');

config.serializer.customSerializer = withSharedScriptLater(config.serializer.customSerializer);
config.resolver.resolveRequest = resolveRequest;

module.exports = config;
