const resolve = require('@react-native/jest-preset/jest/resolver');

/** On phones, worklets run in a separate runtime. The package's non-native files run them inline. */
module.exports = (request, options) =>
  resolve(
    request,
    `${options.basedir}/${request}`.includes('react-native-worklets')
      ? { ...options, extensions: options.extensions?.filter((extension) => !extension.includes('native')) }
      : options,
  );
