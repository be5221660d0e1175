import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** The app keeps the sizes that it starts with, and the orientation library's own setting reaches iOS alone. */
const withUprightStart: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults).$['android:screenOrientation'] = 'portrait';
    return android;
  });

export default withUprightStart;
