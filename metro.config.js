const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

// Sentry's variant adds the debug ids that match crash reports to their source maps.
const config = process.env.CRASH_REPORTS_URL
  ? require('@sentry/react-native/metro').getSentryExpoConfig(__dirname)
  : getDefaultConfig(__dirname);

const { exp } = getConfig(__dirname);

// Build settings are inlined in the bundle, so Metro's cache must be invalidated when they change.
config.cacheVersion = createHash('sha1').update(JSON.stringify(exp)).digest('hex');

// Builds without developer tools have no routes to these pages, so they don't contain them either.
const developerPages = ['@/app/developer/NetworkLog', '@/screens/designs/SampleFrame'];
config.resolver.resolveRequest = (context, name, platform) =>
  developerPages.includes(name) && !context.dev && exp.extra.settings.developerTools !== 'true'
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

// On phones, a module is evaluated when one of its named exports is first used, not when it is imported.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entryFiles, options, ...rest) => {
  const defaults = await getTransformOptions(entryFiles, options, ...rest);
  return { ...defaults, transform: { ...defaults.transform, inlineRequires: options.platform !== 'web' } };
};

module.exports = config;
