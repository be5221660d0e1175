import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** Launches Android in portrait. The library's option does so on iOS alone (expo-screen-orientation 58.0.4). */
const withUprightStart: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults).$['android:screenOrientation'] = 'portrait';
    return android;
  });

export default withUprightStart;
