import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** Launches Android in portrait: the app measures the window only once, and the library's option is iOS-only. */
const withUprightStart: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults).$['android:screenOrientation'] = 'portrait';
    return android;
  });

export default withUprightStart;
