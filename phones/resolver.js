const resolve = require('@react-native/jest-preset/jest/resolver');

/** Uses the source of libraries with worklets, as Metro does: in CommonJS builds they capture all of React Native. */
function packageFilter(pkg) {
  const source = pkg.peerDependencies?.['react-native-reanimated'] && pkg['react-native'];
  return typeof source === 'string' ? { ...pkg, main: source } : pkg;
}

module.exports = (request, options) => {
  // On phones, worklets run in a separate runtime. The package's non-native files run them inline.
  const extensions = `${options.basedir}/${request}`.includes('react-native-worklets')
    ? options.extensions?.filter((extension) => !extension.includes('native'))
    : options.extensions;
  return resolve(request, { ...options, extensions, packageFilter });
};
