const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { relative } = require('node:path');
const babelJest = require('babel-jest').default;

const babelSetup = [
  readFileSync(require.resolve('../babel.config.js'), 'utf8'),
  ...['babel-preset-expo', 'react-native-worklets'].map((name) => require(`${name}/package.json`).version),
];

/** babel-jest, with a cache that survives edits to Jest's config and is shared between checkouts. */
exports.createTransformer = (options) => ({
  process: babelJest.createTransformer(options).process,
  getCacheKey: (source, file, { config }) =>
    createHash('sha1')
      .update(JSON.stringify([babelSetup, options, relative(config.rootDir, file), source]))
      .digest('hex'),
});
