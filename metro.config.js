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

// On phones, a module is evaluated when one of its named exports is first used, not when it is imported.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entryFiles, options, ...rest) => {
  const defaults = await getTransformOptions(entryFiles, options, ...rest);
  return { ...defaults, transform: { ...defaults.transform, inlineRequires: options.platform !== 'web' } };
};

module.exports = config;
