const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

// Sentry's variant adds the debug ids that match crash reports to their source maps.
const config = process.env.CRASH_REPORTS_URL
  ? require('@sentry/react-native/metro').getSentryExpoConfig(__dirname)
  : getDefaultConfig(__dirname);

// Build settings are inlined in the bundle, so Metro's cache must be invalidated when they change.
config.cacheVersion = createHash('sha1')
  .update(JSON.stringify(getConfig(__dirname).exp))
  .digest('hex');

module.exports = config;
