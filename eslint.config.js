const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

// Imports point down this list only.
const layers = ['app', 'screens', 'components', 'state', 'api', 'config', 'platform'];
const areas = ['account', 'community', 'chat', 'offerings', 'learning', 'creator', 'brands'];

const layerZones = layers.slice(1).map((layer, above) => ({
  target: `./src/${layer}`,
  from: layers.slice(0, above + 1).map((higher) => `./src/${higher}`),
  message: `${layer}/ may not import from a layer above it.`,
}));
const areaZones = areas.map((area) => ({
  target: `./src/screens/${area}`,
  from: './src/screens',
  except: [`./${area}`],
  message: 'An area opens the screens of another by route name.',
}));

module.exports = defineConfig([
  { ignores: ['node_modules', 'dist', '.expo', 'ios', 'android', 'test-results'] },
  ...expo,
  {
    files: ['**/*.ts', '**/*.tsx'],
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    rules: {
      'import/no-restricted-paths': ['error', { basePath: __dirname, zones: [...layerZones, ...areaZones] }],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { args: 'after-used', ignoreRestSiblings: true }],
    },
  },
  {
    // The endpoint builder turns rows of every type into functions.
    files: ['src/api/endpoint.ts'],
    rules: { '@typescript-eslint/no-explicit-any': 'off' },
  },
  {
    files: ['scripts/**', '*.config.js', 'jest.setup.js'],
    languageOptions: { globals: require('globals').node },
  },
]);
