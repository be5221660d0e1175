const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The bundle holds the build's settings, which Metro's cache doesn't know of.
config.cacheVersion = createHash('sha1')
  .update(JSON.stringify(getConfig(__dirname).exp))
  .digest('hex');

module.exports = config;
