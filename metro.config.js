const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

// The bundle holds the build's settings, which Metro's cache doesn't know of.
const settings = JSON.stringify(getConfig(__dirname).exp);

module.exports = {
  ...getDefaultConfig(__dirname),
  cacheVersion: createHash('sha1').update(settings).digest('hex'),
};
