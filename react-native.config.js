// Decides which optional native packages are linked into this brand's build.
const { getConfig } = require('expo/config');

const plugins = getConfig(__dirname).exp.plugins.flat();

/** Links a package on `platform` only, and only if the build has `plugin`. */
const linkedOn = (platform, plugin) => ({
  platforms: { android: null, ios: null, ...(plugins.includes(plugin) && { [platform]: {} }) },
});

// On Android, Firebase's messaging service would take the chat's pushes away from expo-notifications.
const firebase = linkedOn('ios', '@react-native-firebase/app');

module.exports = {
  dependencies: {
    '@react-native-firebase/app': firebase,
    '@react-native-firebase/messaging': firebase,
    'react-native-webengage': linkedOn('android', './plugins/withAnalytics'),
  },
};
