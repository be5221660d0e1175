import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** Launches Android in portrait. The option of expo-screen-orientation does so on iOS alone. */
const withUprightStart: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults).$['android:screenOrientation'] = 'portrait';
    return android;
  });

export default withUprightStart;
