module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // Paper's plugin imports each component from its own file instead of the package's index.
  plugins: ['react-native-paper/babel', ...(api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [])],
});
