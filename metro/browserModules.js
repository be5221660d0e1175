/** What libraries bring along and the app never calls, by the end of its path. */
const UNUSED = [
  /react-native-web\/.*\/Animated(Flat|Section)List\.js$/,
  // The navigators' own headers, their own ways with addresses, and the phones' native screens.
  /@react-navigation\/elements\/.*\/Header(BackButton|Background|Button|Title)?\.js$/,
  /@react-navigation\/.*\/(getStateFromPath|getPathFromState|createStaticNavigation|ServerContainer)\.js$/,
  /node_modules\/react-native-screens\//,
  // Blurred stand-ins for pictures.
  /expo-image\/.*\/(thumbhash|decode)\.ts$/,
];

const STAND_INS = new Map([
  ['expo/internal/async-require-module', require.resolve('./importLater')],
  ['@expo/vector-icons/Ionicons', require.resolve('../src/components/LateIonicons.tsx')],
]);

/** Keeps the first script of the exported browser app small. Phones and development get every module as it is. */
module.exports = function resolveRequest(context, name, platform) {
  const resolved = context.resolveRequest(context, name, platform);
  if (platform !== 'web' || context.dev) return resolved;
  if (UNUSED.some((pattern) => pattern.test(resolved.filePath?.replaceAll('\\', '/')))) return { type: 'empty' };
  const filePath = STAND_INS.get(name);
  return filePath && filePath !== context.originModulePath ? { type: 'sourceFile', filePath } : resolved;
};
