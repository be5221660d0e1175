const resolve = require('@react-native/jest-preset/jest/resolver');
// On phones, worklets run in a separate runtime. This picks the files that run them inline.
const resolveWorklets = require('react-native-reanimated/jest/resolver');

/** Uses the libraries' source, as Metro does. */
function packageFilter(pkg) {
  const source = pkg['react-native'];
  return typeof source === 'string' ? { ...pkg, main: source } : pkg;
}

module.exports = (request, { defaultResolver, ...options }) =>
  resolveWorklets(request, {
    ...options,
    defaultResolver: (path, chosen) => resolve(path, { ...chosen, defaultResolver, packageFilter }),
  });
